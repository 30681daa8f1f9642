/*
 * Checks what the backend says about reviews and practice corrections, and gives the same values
 * back under narrower types. A whole reply is read from the outside in: first the envelope and the
 * lengths of its lists, then the entries, with checks that other modules also call alone. Within
 * an entry the shape comes before the links between fields, since the links read what the shape
 * check has proved. The first failure throws and ends the check. `currentCorrectionPreview`
 * expects a reply that has been through this.
 */
import { uuid } from "../../base/ids";
import { timeText } from "../../base/instants";
import {
  anything,
  type Clean,
  type CleanRecord,
  conforms,
  filledText,
  flag,
  integer,
  list,
  nullable,
  oneOf,
  record,
  text,
  where,
} from "../../base/schema";
import { entryOf } from "../../base/textMap";
import { expectReply, ownedBy, performanceIndex, scenarioStep, serverPaperSymbol } from "./serverPaperReply";

/** What the learner backend keeps of learning with its teaching account: reviews, and trades taken back for practice. */
export interface PaperLearningResponse {
  schemaVersion: 1;
  ownerId: string;
  /** The learning space of the reply. Previews made in another one no longer count. */
  generation: number;
  learningClosed: boolean;
  reviews: PaperReview[];
  previews: CorrectionPreview[];
  corrections: CorrectionReceipt[];
  availability: CorrectionAvailability[];
}
/** The effect of taking back the latest fill. */
export type CorrectionPlan = Clean<typeof correctionPlan>;
/**
 * Derived from the field table, so a field added there is checked and typed at once.
 */
export type CorrectionPreview = CleanRecord<ReturnType<typeof previewFields>> & { plan: CorrectionPlan };
export type CorrectionReceipt = CleanRecord<ReturnType<typeof receiptFields>> & { plan: CorrectionPlan };
/**
 * `eligible` tells the two apart: true comes with the whole plan, false with just a reason code.
 */
export type CorrectionAvailability = CorrectionPlan | { orderId: string; eligible: false; reason: string };
export type PaperReview = CleanRecord<ReturnType<typeof reviewFields>> & {
  context: { source: "synthetic-v1"; valuation: CleanRecord<ReturnType<typeof reviewedValuationFields>> };
};

const planError = "教学冲正预览无效，原请求保留。";
const correctionReasons: Readonly<Record<string, string>> = {
  "not-filled": "这笔订单尚未成交，使用取消预览即可。",
  "already-corrected": "这笔成交已有冲正回执，原记录继续保留。",
  "later-account-events": "此成交之后已有交易、赠款、冲正或情景估值；反转会影响后续成本或库存，本流程拒绝历史改账。",
  "ledger-inconsistent": "原名义金额、费用或估值记录不一致，请交维护者核对。",
  "position-inconsistent": "反转后的持仓数量、分摊成本或现金不一致，未作任何更改。",
  "correction-preview-expired": "冲正预览已过期，请重新预览。",
  "correction-account-changed": "预览后账户或资格已变化，请重新核对。",
};

const count = integer(0);
const positive = integer(1);

/**
 * Amounts are whole cents and may be negative where `integer()` has no bound. The last condition
 * ties cash to its parts: 600 of notional and 25 of fee must give 625.
 */
const correctionPlan = where(
  record({
    eligible: oneOf(true),
    orderId: uuid,
    accountRevision: positive,
    symbol: serverPaperSymbol,
    cashDeltaCents: integer(),
    notionalDeltaCents: integer(),
    costDeltaCents: integer(),
    realizedDeltaCents: integer(),
    quantityDelta: integer(),
    feeDeltaCents: integer(25),
    originalTradeSequence: positive,
    originalFeeSequence: positive,
    quoteStep: scenarioStep,
    quantityAfter: count,
    costAfterCents: count,
  }),
  ({ cashDeltaCents, notionalDeltaCents, feeDeltaCents }) => cashDeltaCents === notionalDeltaCents + feeDeltaCents,
);

/**
 * The limit of 500 applies to the text as written, the least of 5 to what trimming leaves, so
 * spaces can't pad out a short reason. Stored requests are held to the same schema.
 */
export const correctionReason = where(text(0, 500), (reason) => reason.trim().length >= 5);

/**
 * The owner is part of the schema, so an entry of another learner fails like one with a wrong
 * type.
 */
const correctionFields = (ownerId: string) => ({
  id: uuid,
  order_id: uuid,
  request_id: uuid,
  owner_id: ownedBy(ownerId),
  generation: count,
  reason: correctionReason,
  created_at: timeText,
});
const previewFields = (ownerId: string) => ({ ...correctionFields(ownerId), expires_at: timeText });
const receiptFields = (ownerId: string) => ({
  ...correctionFields(ownerId),
  preview_id: uuid,
  account_revision: positive,
});

/**
 * Shared with the stored requests, so that a note that passed there isn't refused when the same
 * text comes back in the saved review.
 */
export const reviewNote = filledText(2000);

const reviewFields = (ownerId: string) => ({
  id: uuid,
  owner_id: ownedBy(ownerId),
  generation: count,
  revision: positive,
  order_id: nullable(uuid),
  valuation_sequence: positive,
  note: reviewNote,
  created_at: timeText,
  updated_at: timeText,
});
const reviewedValuationFields = (ownerId: string, sequence: number) => ({
  owner_id: ownedBy(ownerId),
  sequence: oneOf(sequence),
  cash_cents: count,
  positions_cents: count,
  equity_cents: count,
  contributed_cents: count,
  quote_step: count,
  revision: positive,
  valued_at: timeText,
  performance_index: performanceIndex,
});

/** Like each check below, gives the reply itself, or throws the sentence that the learner reads. */
export function validatePaperLearning(reply: unknown, ownerId: string): PaperLearningResponse {
  // The lists are capped here but their entries stay unknown, so that a bad entry is reported in
  // its own sentence and not in this one. With 21 previews the reply fails before an entry is
  // read.
  expectReply(
    reply,
    {
      schemaVersion: oneOf(1),
      ownerId: ownedBy(ownerId),
      generation: count,
      learningClosed: flag,
      reviews: list(anything, 1000),
      previews: list(anything, 20),
      corrections: list(anything, 50),
      availability: list(anything, 50),
    },
    "账户复盘响应无效。",
  );
  for (const review of reply.reviews) validatePaperReview(review, ownerId);
  for (const preview of reply.previews) validateCorrectionPreview(preview, ownerId);
  for (const receipt of reply.corrections) validateCorrectionReceipt(receipt, ownerId);
  for (const entry of reply.availability) {
    expectReply(entry, { orderId: uuid, eligible: flag }, "冲正资格响应无效。");
    // An eligible entry must be a full plan whose sums agree. A refusal needs just a text, whether
    // or not this module has a sentence for it.
    if (entry.eligible) validateCorrectionPlan(entry);
    else expectReply(entry, { reason: text() }, "冲正拒绝原因无效。");
  }
  // The loops check the entries one by one, which doesn't change the type of the lists, hence the
  // cast.
  return reply as PaperLearningResponse;
}

export function validatePaperReview(review: unknown, ownerId: string): PaperReview {
  const context = record({ source: oneOf("synthetic-v1"), valuation: record({}) });
  expectReply(review, { ...reviewFields(ownerId), context }, "账户复盘归属或内容无效。");
  // The valuation's `sequence` must equal the one that the review names. That number can't be read
  // before the shape has passed, so the valuation is checked in a second round.
  const valuation = record(reviewedValuationFields(ownerId, review.valuation_sequence));
  expectReply(review, { context: record({ valuation }) }, "复盘关联的服务器估值无效。");
  return review;
}

export function validateCorrectionPreview(preview: unknown, ownerId: string): CorrectionPreview {
  // Expiry isn't looked at: an outdated preview is still a valid record, and
  // `currentCorrectionPreview` decides whether it can be confirmed.
  expectReply(preview, previewFields(ownerId), "教学冲正预览归属或版本无效。");
  expectReply(preview, { plan: correctionPlan }, planError);
  if (preview.plan.orderId !== preview.order_id) throw new Error("冲正预览关联订单无效。");
  return preview;
}

export function validateCorrectionReceipt(receipt: unknown, ownerId: string): CorrectionReceipt {
  expectReply(receipt, receiptFields(ownerId), "教学冲正回执归属或版本无效。");
  expectReply(receipt, { plan: correctionPlan }, planError);
  const { plan, order_id, account_revision } = receipt;
  // A correction moves the account on by one revision: a plan made at 7 belongs to a receipt at 8.
  if (plan.orderId !== order_id || plan.accountRevision + 1 !== account_revision)
    throw new Error("教学冲正回执关联无效。");
  return receipt;
}

export function validateCorrectionPlan(plan: unknown): CorrectionPlan {
  if (!conforms(correctionPlan, plan)) throw new Error(planError);
  return plan;
}

/** Why a trade can't be taken back, as the learner reads it. */
export function correctionReasonText(code: string): string {
  // Codes without an entry get the general sentence, and so do inherited names such as
  // `constructor`.
  return entryOf(correctionReasons, code) ?? "教学冲正未通过服务器核对，原记录保留。";
}

/** The preview that can still be confirmed: made for the account and the learning space as they are. */
export function currentCorrectionPreview(
  { previews, corrections, generation }: PaperLearningResponse,
  accountRevision: number,
  now: number,
): CorrectionPreview | undefined {
  // Gives the first match in the order of the reply. Any change of the account raises doubt about
  // the plan's figures, so its revision must be equal, not just close. A preview that ends exactly
  // at `now`, in milliseconds, is already out, and one that a receipt names is used up.
  return previews.find(
    (preview) =>
      preview.plan.accountRevision === accountRevision &&
      preview.generation === generation &&
      Date.parse(preview.expires_at) > now &&
      !corrections.some(({ preview_id }) => preview_id === preview.id),
  );
}
