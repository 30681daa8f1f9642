/*
 * Turns the answer to a sent request into the account snapshot to go on with. The snapshot is
 * checked first, whatever the kind. Then a review or correction must match the ids in the
 * request's arguments, while an order is merged into the snapshot's list.
 */
import { uuid } from "../../base/ids";
import { conforms, isPlainRecord, integer, record } from "../../base/schema";
import type { PaperIntent } from "./paperIntent";
import { validateCorrectionPreview, validateCorrectionReceipt, validatePaperReview } from "./paperLearningReply";
import { type ServerPaperAccountSnapshot, validateServerPaperAccount } from "./serverPaperReply";

/** The account after a change, from the answer to its request. Throws the sentence that the learner reads. */
export function readPaperIntentReply(intent: PaperIntent, reply: unknown, ownerId: string): ServerPaperAccountSnapshot {
  const parts = isPlainRecord(reply) ? reply : {};
  // Some answers wrap the account, others are the account. A reply that is no record ends up in
  // the same check.
  const snapshot = validateServerPaperAccount(parts["snapshot"] ?? reply, ownerId);
  switch (intent.kind) {
    case "preview":
    case "confirm":
    case "cancel":
      return withOrder(snapshot, parts["order"], ownerId);
    case "review": {
      const { id, revision } = validatePaperReview(parts["review"], ownerId);
      // The accepted revision can't exceed the review's current one, but may lie below it after a
      // later save.
      const accepted = integer(0, revision)(parts["acceptedRevision"]);
      if (id !== intent.args.p_review_id || accepted !== intent.args.p_expected_revision + 1)
        throw new Error("复盘回执版本无效，原请求保留。");
      return snapshot;
    }
    case "correction-preview":
      if (validateCorrectionPreview(parts["preview"], ownerId).order_id !== intent.args.p_order_id)
        throw new Error("冲正预览关联无效。");
      return snapshot;
    case "correction-confirm":
      if (validateCorrectionReceipt(parts["correction"], ownerId).preview_id !== intent.args.p_preview_id)
        throw new Error("冲正确认关联无效。");
      return snapshot;
    default:
      return snapshot;
  }
}

/** The order may be older than those that the snapshot lists. */
function withOrder(snapshot: ServerPaperAccountSnapshot, order: unknown, ownerId: string): ServerPaperAccountSnapshot {
  if (!conforms(record({ id: uuid }), order)) throw new Error("模拟订单回执无效，原请求保留供核对。");
  // Dropping the listed copy keeps the order from appearing twice. The merged snapshot is checked
  // again because, of the order, just the id has been looked at.
  const others = snapshot.orders.filter(({ id }) => id !== order.id);
  return validateServerPaperAccount({ ...snapshot, orders: [order, ...others] }, ownerId);
}
