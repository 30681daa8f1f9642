/*
 * Lets an export of the teaching account through when it is whole. The account check runs first
 * and proves the shape that the next steps read; then row counts and format marks are compared,
 * and last comes the learning part, entry by entry.
 */
import { anything, conforms, list, oneOf, optional, record } from "../../base/schema";
import { validateCorrectionPreview, validateCorrectionReceipt, validatePaperReview } from "./paperLearningReply";
import { type ServerPaperAccountSnapshot, validateServerPaperAccount } from "./serverPaperReply";

const marks = record({
  format: oneOf("tarnel-educational-paper-export"),
  source: oneOf("synthetic-v1"),
  currency: oneOf("USD"),
  correctionCount: optional(anything),
});
const learning = record({
  corrections: list(anything),
  correctionPreviews: list(anything),
  learningReviews: list(anything),
});

/** Gives the backend's export as it came, or throws the sentence that the learner reads: a file must not lack anything. */
export function checkPaperExport(reply: unknown, ownerId: string): ServerPaperAccountSnapshot {
  const account = validateServerPaperAccount(reply, ownerId);
  // An account reply may count more rows than it lists, such as 40 orders with 1 listed. An export
  // may not.
  const isWhole = (["orders", "ledger", "valuations"] as const).every(
    (rows) => account[rows].length === account.counts[rows],
  );
  if (!isWhole || !conforms(marks, reply)) throw new Error("模拟导出不完整，未创建文件。");
  const { correctionCount } = reply;
  // A count of 0 isn't the same as none: it still demands all three learning lists.
  if (correctionCount === undefined) return account;
  if (!conforms(learning, reply) || reply.corrections.length !== correctionCount)
    throw new Error("复盘与冲正导出不完整。");
  for (const receipt of reply.corrections) validateCorrectionReceipt(receipt, ownerId);
  for (const preview of reply.correctionPreviews) validateCorrectionPreview(preview, ownerId);
  for (const review of reply.learningReviews) validatePaperReview(review, ownerId);
  return account;
}
