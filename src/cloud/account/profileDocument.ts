import { parseProfileDocument, type ProfileDocument } from "../../domain/account/learnerProfile";
import {
  parseProfileDocumentReceipt,
  parseProfileDocumentRow,
  type ProfileDocumentSnapshot,
} from "../../domain/account/profileReply";
import { isPlainRecord } from "../../domain/base/schema";
import { LiveValue } from "../../platform/liveValue";
import { type LearnerCaller, learnerCall, learnerRows } from "../learner/learnerCall";
import { LearnerProfileConflictError } from "./learnerProfileService";

const reader: LearnerCaller = {
  failures: { unconfirmed: "资料读取失败，请检查后端迁移和连接，本机记录保留。" },
};
const writer: LearnerCaller = {
  deadline: 15_000,
  sendsGeneration: true,
  failures: {
    conflict: () => new LearnerProfileConflictError(),
    unconfirmed: "个人资料未确认，请检查连接后重试，当前修改已保留。",
  },
};

interface LatestProfile {
  readonly owner: string;
  /** Nothing until the learner has saved a profile. */
  readonly snapshot: ProfileDocumentSnapshot | undefined;
}

/** The profile as last read or saved, so that the next page shows it at once. */
export const latestProfile = new LiveValue<LatestProfile | undefined>(undefined);

/** Portraits are large: whoever holds the current profile already is only told that. */
export async function refreshProfileDocument(userId: string, signal?: AbortSignal): Promise<void> {
  const before = latestProfile.get();
  const known = before?.owner === userId ? before.snapshot : undefined;
  if (known && (await isCurrent(userId, known, signal))) return;
  const snapshot = await readProfileDocument(userId, signal);
  // Otherwise something newer came while this was on its way.
  if (latestProfile.get() === before) latestProfile.set({ owner: userId, snapshot });
}

/** The profile that the account's pages show. Nothing until the learner has saved one. */
export async function readProfileDocument(
  userId: string,
  signal?: AbortSignal,
): Promise<ProfileDocumentSnapshot | undefined> {
  const query = { select: "owner_id,revision,document,updated_at" };
  const [row] = await learnerRows(reader, userId, "learner_profiles", query, { signal });
  return row === undefined ? undefined : parseProfileDocumentRow(row, userId);
}

/**
 * Replaces the whole profile, portrait included. `expectedRevision` is that of the profile that the learner changed, 0 for the
 * first one; repeated under the same request id, the save happens once.
 */
export async function saveProfileDocument(
  userId: string,
  document: ProfileDocument,
  expectedRevision: number,
  requestId: string,
): Promise<ProfileDocumentSnapshot> {
  const request = {
    p_document: parseProfileDocument(document, true),
    p_expected_revision: expectedRevision,
    p_request_id: requestId,
  };
  const answer = await learnerCall(writer, userId, "save_learner_profile_document", request);
  const snapshot = parseProfileDocumentReceipt(answer, userId, expectedRevision);
  latestProfile.set({ owner: userId, snapshot });
  return snapshot;
}

/** A new learning space counts its revisions from the start. */
async function isCurrent(
  userId: string,
  { revision, updatedAt }: ProfileDocumentSnapshot,
  signal: AbortSignal | undefined,
): Promise<boolean> {
  const [row] = await learnerRows(reader, userId, "learner_profiles", { select: "revision,updated_at" }, { signal });
  return isPlainRecord(row) && row.revision === revision && row.updated_at === updatedAt;
}
