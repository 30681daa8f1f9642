import { parseProfileDocument, type ProfileDocument } from "../../domain/account/learnerProfile";
import {
  parseProfileDocumentReceipt,
  parseProfileDocumentRow,
  type ProfileDocumentSnapshot,
} from "../../domain/account/profileReply";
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
  return parseProfileDocumentReceipt(answer, userId, expectedRevision);
}
