/*
 * Breaks one part of a sound learning reply at a time and expects the sentence that belongs to
 * that part. The fixtures build on each other: the same plan sits in the preview, the receipt and
 * the list of availability. They also share one id, so swapping it in a single place is enough to
 * break a link.
 */
import { expect, test } from "vitest";
import { correctionReasonText, validatePaperLearning } from "./paperLearningReply";

const owner = "0b5f7c1e-3f0a-4a7e-9c39-2d6f6f0c1a11";
const id = "7a1e4d02-5b1c-4e8b-8b43-9b7c1d2e3f40";
const at = "2026-11-30T05:22:00Z";

/**
 * The sums agree: 600 of notional and 25 of fee make 625 of cash. The receipt's account revision
 * of 8 is the 7 here plus one.
 */
const plan = {
  eligible: true,
  orderId: id,
  accountRevision: 7,
  symbol: "AAPL",
  cashDeltaCents: 625,
  notionalDeltaCents: 600,
  costDeltaCents: -625,
  realizedDeltaCents: 0,
  quantityDelta: -3,
  feeDeltaCents: 25,
  originalTradeSequence: 2,
  originalFeeSequence: 3,
  quoteStep: 0,
  quantityAfter: 0,
  costAfterCents: 0,
};
const correction = {
  id,
  order_id: id,
  request_id: id,
  owner_id: owner,
  generation: 0,
  reason: "练习冲正",
  created_at: at,
};
/**
 * The reason is replaced here and in the receipt because the base one has 4 characters, under the
 * least of 5.
 */
const preview = { ...correction, reason: "练习一次冲正", expires_at: at, plan };
const receipt = { ...correction, reason: "练习一次冲正", preview_id: id, account_revision: 8, plan };
/**
 * Its sequence of 4 has to equal the review's `valuation_sequence`.
 */
const valuation = {
  owner_id: owner,
  sequence: 4,
  cash_cents: 1,
  positions_cents: 1,
  equity_cents: 2,
  contributed_cents: 1,
  quote_step: 5,
  revision: 7,
  valued_at: at,
  performance_index: null,
};
const review = {
  id,
  owner_id: owner,
  generation: 0,
  revision: 1,
  order_id: null,
  valuation_sequence: 4,
  note: "先看仓位。",
  created_at: at,
  updated_at: at,
  context: { source: "synthetic-v1", valuation },
};
const refused = { orderId: id, eligible: false, reason: "not-filled" };
const reply = {
  schemaVersion: 1,
  ownerId: owner,
  generation: 2,
  learningClosed: false,
  reviews: [review],
  previews: [preview],
  corrections: [receipt],
  availability: [plan, refused],
};

test("a sound reply passes as it is", () => expect(validatePaperLearning(reply, owner)).toBe(reply));

// The short reason is 5 characters long with its spaces, but 2 after trimming. The plan that
// doesn't add up has 600 of cash against 600 + 25. The receipt says 9 where 7 + 1 makes 8.
test.each<[string, object, string]>([
  ["another owner", { ownerId: id }, "账户复盘响应无效。"],
  ["too many previews", { previews: Array.from({ length: 21 }, () => preview) }, "账户复盘响应无效。"],
  ["a blank note", { reviews: [{ ...review, note: " " }] }, "账户复盘归属或内容无效。"],
  ["a review of another valuation", { reviews: [{ ...review, valuation_sequence: 5 }] }, "复盘关联的服务器估值无效。"],
  ["a short reason", { previews: [{ ...preview, reason: "冲正   " }] }, "教学冲正预览归属或版本无效。"],
  ["no plan", { previews: [{ ...preview, plan: undefined }] }, "教学冲正预览无效，原请求保留。"],
  [
    "a plan that doesn't add up",
    { previews: [{ ...preview, plan: { ...plan, cashDeltaCents: 600 } }] },
    "教学冲正预览无效，原请求保留。",
  ],
  ["a plan for another order", { previews: [{ ...preview, order_id: owner }] }, "冲正预览关联订单无效。"],
  ["a receipt without its preview", { corrections: [{ ...receipt, preview_id: "" }] }, "教学冲正回执归属或版本无效。"],
  ["a receipt of a later revision", { corrections: [{ ...receipt, account_revision: 9 }] }, "教学冲正回执关联无效。"],
  ["an unnamed order", { availability: [{ ...refused, orderId: "" }] }, "冲正资格响应无效。"],
  ["an unfounded refusal", { availability: [{ ...refused, reason: 1 }] }, "冲正拒绝原因无效。"],
])("a reply with %s is refused in its own words", (_, change, message) =>
  expect(() => validatePaperLearning({ ...reply, ...change }, owner)).toThrow(message),
);

test("refusals without words of their own share one sentence", () => {
  expect(correctionReasonText("not-filled")).toBe("这笔订单尚未成交，使用取消预览即可。");
  // `constructor` exists on the prototype of plain objects, and the lookup must not find it there.
  expect(correctionReasonText("constructor")).toBe("教学冲正未通过服务器核对，原记录保留。");
});
