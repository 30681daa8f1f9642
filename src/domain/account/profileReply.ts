/*
 * Turns untrusted server answers about a learner's profile into typed values, or throws a message
 * in Chinese. The row parsers check shape and owner, and the receipt parsers build on them: first
 * the row inside the answer, then the receipt against that row's revision. Nothing is returned in
 * part.
 */
import { timeText } from "../base/instants";
import { integer, isPlainRecord, record } from "../base/schema";
import { type LearnerProfile, learnerProfile, parseProfileDocument, type ProfileDocument } from "./learnerProfile";
import { parseRevisionReceipt, type RevisionReceipt } from "../base/revisionReceipt";

export interface ProfileDocumentSnapshot {
  readonly revision: number;
  readonly profile: ProfileDocument;
  readonly updatedAt: string;
}

/**
 * Covers two columns; the owner and the document are read from the raw row.
 */
const documentRow = record({ revision: integer(1), updated_at: timeText });

export function parseLearnerProfile(row: unknown, userId: string): LearnerProfile {
  if (!isPlainRecord(row)) throw new Error("服务端未返回有效学习者资料。");
  const profile = learnerProfile({
    ownerId: row.owner_id,
    revision: row.revision,
    displayName: row.display_name,
    avatar: row.avatar,
    language: row.language,
    timeZone: row.time_zone,
    studyNotifications: row.study_notifications,
    rewardNotifications: row.reward_notifications,
    createdAt: row.created_at,
    updatedAt: row.updated_at,
  });
  // A row that failed the schema gives `undefined` here, which differs from the user's id too, so
  // both cases end in this error.
  if (profile?.ownerId !== userId) throw new Error("学习者资料归属或格式无效，未覆盖本机资料。");
  return profile;
}

export function parseLearnerProfileReceipt(
  answer: unknown,
  userId: string,
): RevisionReceipt & { readonly profile: LearnerProfile } {
  const profile = parseLearnerProfile(isPlainRecord(answer) ? answer.profile : undefined, userId);
  // The revision just read is the upper bound: with a profile at 5, an accepted revision of 6 is
  // refused.
  const receipt = parseRevisionReceipt(answer, profile.revision);
  if (!receipt) throw new Error("资料保存回执无效，请重新读取核对。");
  return { profile, ...receipt };
}

export function parseProfileDocumentRow(row: unknown, userId: string): ProfileDocumentSnapshot {
  const clean = documentRow(row);
  // `clean` carries no owner, so the raw row is narrowed again to reach `owner_id`.
  if (!clean || !isPlainRecord(row) || row.owner_id !== userId)
    throw new Error("云端资料归属或版本无效，未覆盖本机记录。");
  return {
    revision: clean.revision,
    profile: parseProfileDocument(row.document, true),
    updatedAt: clean.updated_at,
  };
}

/** The profile as it stands after a save that was based on `expectedRevision`. */
export function parseProfileDocumentReceipt(
  answer: unknown,
  userId: string,
  expectedRevision: number,
): ProfileDocumentSnapshot {
  const snapshot = parseProfileDocumentRow(isPlainRecord(answer) ? answer.profile : undefined, userId);
  const receipt = parseRevisionReceipt(answer, snapshot.revision);
  // Based on revision 4, the save must have made 5. A first answer must also show 5 as current,
  // while a replay may show 7, since other saves can have followed. A missing receipt fails the
  // first comparison.
  if (
    receipt?.acceptedRevision !== expectedRevision + 1 ||
    (!receipt.replayed && snapshot.revision !== receipt.acceptedRevision)
  )
    throw new Error("个人资料回执无效，固定请求保留供核对。");
  // After a replay this may be newer than what the caller saved.
  return snapshot;
}
