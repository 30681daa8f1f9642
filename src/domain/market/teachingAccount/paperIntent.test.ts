/*
 * Checks what the parser of stored requests gives back and which sentence it throws. The tests
 * share one valid set of arguments per kind and bend a copy of it, or of the common marks, so that
 * a refusal comes from the thing that was changed. Bad arguments and bad marks must fail with
 * different sentences.
 */
import { expect, test } from "vitest";
import { parsePaperIntent } from "./paperIntent";

const id = "11111111-1111-4111-8111-111111111111";
const own = { version: 1, scope: "space", ownerId: "learner" };
const marks = { ...own, generation: 2, requestId: id, createdAt: "2027-01-05T04:00:00.000Z" };
const writeStamp = { epoch: "epoch", cycleId: id };
const review = { p_review_id: id, p_expected_revision: 0, p_order_id: null, p_valuation_sequence: 1, p_note: "a" };
/**
 * Some values sit on the limit: 1000 is the largest quantity, and " wrong" trims to exactly 5
 * characters, the least for a reason.
 */
const requests = {
  open: { p_independent: true },
  preview: { p_symbol: "SPY", p_side: "sell", p_quantity: 1000 },
  confirm: { p_order_id: id },
  cancel: { p_order_id: id },
  scenario: { p_expected_revision: 1 },
  "correction-preview": { p_order_id: id, p_reason: " wrong" },
  "correction-confirm": { p_preview_id: id, p_confirm: true },
  review,
};
const parse = (stored: unknown) => parsePaperIntent(stored, "space", "learner");

test.each(Object.entries(requests))("a stored %s comes back with all that it holds", (kind, args) => {
  const stored = { kind, args, ...marks, writeStamp, __commitRevision: 3 };
  // `toBe` asks for the same object, so an extra top-level field such as `__commitRevision`
  // survives.
  expect(parse(stored)).toBe(stored);
  const [extra, another] = [
    { ...args, p_more: 1 },
    { ...marks, ownerId: "another" },
  ];
  expect(() => parse({ ...stored, args: extra })).toThrow("本机模拟请求内容无效");
  expect(() => parse({ ...stored, ...another })).toThrow("本机模拟请求标记损坏");
});

// " abcd " has 6 characters but trims to 4. `constructor` is inherited by plain objects, so kinds
// must be looked up as own keys.
test.each([
  ["preview", { ...requests.preview, p_quantity: 1001 }],
  ["preview", { ...requests.preview, p_quantity: 1.5 }],
  ["correction-preview", { p_order_id: id, p_reason: " abcd " }],
  ["correction-preview", { p_order_id: id, p_reason: "a".repeat(501) }],
  ["review", { ...review, p_note: " \n" }],
  ["constructor", {}],
])("a %s out of bounds is refused", (kind, args) => {
  expect(() => parse({ kind, args, ...marks, writeStamp })).toThrow("本机模拟请求内容无效");
});

test("settled requests leave nothing, and only the first kinds may come without a generation", () => {
  expect(parse({ ...own, cleared: true, __commitRevision: 4 })).toBeNull();
  expect(() => parse({ ...own, scope: "another", cleared: true })).toThrow("标记损坏");
  // Without a generation, `preview` reads as generation 0, but `review` is refused.
  const { generation: _, ...early } = marks;
  expect(parse({ kind: "preview", args: requests.preview, ...early })).toMatchObject({ generation: 0 });
  expect(() => parse({ kind: "review", args: review, ...early, writeStamp })).toThrow("缺少原代次");
  expect(() => parse({ kind: "review", args: review, ...marks })).toThrow("复盘请求缺少原学习空间标记");
});
