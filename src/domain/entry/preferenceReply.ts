/*
 * Turns untyped replies of the learner backend into checked records or throws a fixed message.
 * Lists and save receipts both pass through the row parser, so owner, kind, revision and value are
 * checked in one place. The receipt is then held against the request that was sent.
 */
import { areDistinct } from "../base/distinct";
import { parseRevisionReceipt, type RevisionReceipt } from "../base/revisionReceipt";
import { isPlainRecord } from "../base/schema";
import {
  canonicalPreferenceJson,
  preferenceHead,
  preferenceKinds,
  type PreferenceHead,
  type PreferenceKind,
} from "./preferenceValue";

export function parsePreferenceRow(row: unknown, userId: string): PreferenceHead {
  if (!isPlainRecord(row)) throw new Error("偏好同步响应无效。");
  const { kind, revision, value, updated_at: updatedAt } = row;
  // Only these four members reach the schema, so further columns of the row don't make it fail.
  const head = preferenceHead({ kind, revision, value, updatedAt });
  if (!head || row.owner_id !== userId) throw new Error("偏好记录归属、版本或内容无效，未覆盖本机。");
  return { ...head, updatedAt: new Date(head.updatedAt).toISOString() };
}

/** All rows of a learner: at most one of each kind. */
export function parsePreferenceRows(rows: unknown, userId: string): PreferenceHead[] {
  if (!Array.isArray(rows) || rows.length > preferenceKinds.length)
    throw new Error("偏好服务返回无效列表，原记录保留。");
  const heads = rows.map((row) => parsePreferenceRow(row, userId));
  // Two rows pass the length check above even when both are of one kind.
  if (!areDistinct(heads.map(({ kind }) => kind))) throw new Error("偏好服务返回重复记录，原记录保留。");
  return heads;
}

/** The record as it stands after a save. After a repeated request it may already hold what another device saved since. */
export function parsePreferenceReceipt(
  answer: unknown,
  userId: string,
  sent: { readonly kind: PreferenceKind; readonly value: unknown; readonly expectedRevision: number },
): RevisionReceipt & { readonly head: PreferenceHead } {
  const head = parsePreferenceRow(isPlainRecord(answer) ? answer.preference : undefined, userId);
  const receipt = parseRevisionReceipt(answer, head.revision);
  const isCurrent = head.revision === receipt?.acceptedRevision;
  // A first request must have produced the current row, one above the expected revision: 4 gives
  // 5. A repeated one may lag behind, say accepted 5 with the row at 7; the values then differ
  // rightfully and aren't compared.
  const valid =
    receipt &&
    head.kind === sent.kind &&
    (receipt.replayed || (isCurrent && head.revision === sent.expectedRevision + 1)) &&
    (!isCurrent || canonicalPreferenceJson(head.kind, head.value) === canonicalPreferenceJson(sent.kind, sent.value));
  if (!valid) throw new Error("偏好保存回执无效，固定请求保留供重新核对。");
  return { head, ...receipt };
}
