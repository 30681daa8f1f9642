/*
 * Runs replies through the reader of request answers and through the export check. Both work on
 * one small account with a single valuation and no orders. The fixtures are sound by themselves,
 * and a test swaps in the part that it wants refused. Where `toBe` is used, the caller must get
 * the very object that was sent in, not a copy.
 */
import { expect, test } from "vitest";
import type { PaperIntent, PaperRequest } from "./paperIntent";
import { checkPaperExport } from "./paperExportReply";
import { readPaperIntentReply } from "./paperIntentReply";

const owner = "0b5f7c1e-3f0a-4a7e-9c39-2d6f6f0c1a11";
const id = "11111111-1111-4111-8111-111111111111";
const another = "22222222-2222-4222-8222-222222222222";
const at = "2027-01-05T05:22:00.123456+00:00";
const valuation = {
  owner_id: owner,
  sequence: 1,
  revision: 1,
  cash_cents: 5,
  positions_cents: 0,
  equity_cents: 5,
  contributed_cents: 5,
  external_flow_cents: 5,
  performance_index: 1,
  valued_at: at,
  reason: "",
  quote_step: 0,
};
const snapshot = {
  schemaVersion: 1,
  ownerId: owner,
  positions: [],
  orders: [],
  ledger: [],
  valuations: [valuation],
  quotes: [],
  account: {
    id,
    owner_id: owner,
    revision: 1,
    cash_cents: 5,
    contributed_cents: 5,
    quote_step: 0,
    quote_at: at,
    opened_at: at,
  },
  counts: { orders: 0, ledger: 0, valuations: 1 },
  statistics: { feesCents: 0, realizedCents: 0 },
};
const intentOf = (request: PaperRequest): PaperIntent => ({
  ...request,
  version: 1,
  scope: "space",
  ownerId: owner,
  generation: 0,
  requestId: id,
  createdAt: at,
});
const read = (request: PaperRequest, reply: object) => readPaperIntentReply(intentOf(request), reply, owner);

const review = {
  id,
  owner_id: owner,
  generation: 0,
  revision: 3,
  order_id: null,
  valuation_sequence: 1,
  note: "太急了",
  created_at: at,
  updated_at: at,
  context: { source: "synthetic-v1", valuation },
};

test("a review counts as saved when the account took this version of it, whatever came later", () => {
  const args = { p_review_id: id, p_expected_revision: 1, p_order_id: null, p_valuation_sequence: 1, p_note: "太急了" };
  const saved = (change: object) => () => read({ kind: "review", args }, { snapshot, review, ...change });
  // The request expected revision 1, so 2 is the one accepted. The review may already stand at 3
  // through a later save.
  expect(saved({ acceptedRevision: 2 })()).toBe(snapshot);
  // In turn: 1 isn't 1 + 1; 2 lies above the review's own revision of 1; and without an accepted
  // revision there is nothing to match.
  for (const wrong of [{ acceptedRevision: 1 }, { acceptedRevision: 2, review: { ...review, revision: 1 } }, {}])
    expect(saved(wrong)).toThrow("复盘回执版本无效，原请求保留。");
  expect(saved({ acceptedRevision: 2, review: { ...review, id: another } })).toThrow("复盘回执版本无效");
});

test("an order needs its receipt, and scenarios come as the account alone", () => {
  // This reply has no `snapshot` part, so the reply itself is checked as the account.
  expect(read({ kind: "scenario", args: { p_expected_revision: 1 } }, snapshot)).toBe(snapshot);
  const confirm = { kind: "confirm", args: { p_order_id: id } } as const;
  expect(() => read(confirm, { snapshot })).toThrow("模拟订单回执无效，原请求保留供核对。");
  // An order with a valid id passes the first look and fails in the account check once it is put
  // into the snapshot. The full stop in the sentence tells this refusal from the one above.
  expect(() => read(confirm, { snapshot, order: { id, owner_id: owner } })).toThrow("模拟订单回执无效。");
});

test("an export that lacks rows makes no file", () => {
  const whole = { ...snapshot, format: "tarnel-educational-paper-export", source: "synthetic-v1", currency: "USD" };
  expect(checkPaperExport(whole, owner)).toBe(whole);
  const learning = { corrections: [], correctionPreviews: [], learningReviews: [review] };
  expect(checkPaperExport({ ...whole, ...learning, correctionCount: 0 }, owner)).toMatchObject(learning);
  // The account check lets a count exceed the rows listed, so it is the export's own comparison
  // that refuses this one.
  const counts = { ...snapshot.counts, ledger: 1 };
  expect(() => checkPaperExport({ ...whole, counts }, owner)).toThrow("模拟导出不完整，未创建文件。");
  expect(() => checkPaperExport({ ...whole, ...learning, correctionCount: 1 }, owner)).toThrow(
    "复盘与冲正导出不完整。",
  );
});
