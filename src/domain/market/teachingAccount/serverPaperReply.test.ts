/*
 * Pins down the rules for an account snapshot: what passes, which sentence a given damage earns,
 * and which figures follow from a snapshot that passed. One fixture serves nearly all tests, and
 * its position, order, quote and valuation agree with each other to the cent. Changing a number
 * here therefore means working out the others again. The last test swaps the chosen damage for
 * random damage.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../../base/damaged.testing";
import {
  deriveServerPaperView,
  isServerPaperOrder,
  lacksMeansFor,
  validateServerPaperAccount,
} from "./serverPaperReply";

const owner = "0b5f7c1e-3f0a-4a7e-9c39-2d6f6f0c1a11";
/**
 * In capitals, so the sound snapshot also shows that ids needn't be lower case.
 */
const id = "7A1E4D02-5B1C-4E8B-8B43-9B7C1D2E3F40";
/**
 * Microseconds are finer than a `Date` holds, yet such a time has to pass as text.
 */
const at = "2026-11-30T05:22:00.123456+00:00";

/**
 * The cash is the 120,000 paid in less the 625 that the order below cost.
 */
const account = {
  id,
  owner_id: owner,
  revision: 3,
  cash_cents: 119_375,
  contributed_cents: 120_000,
  quote_step: 2,
  quote_at: at,
  opened_at: at,
};
const position = { owner_id: owner, symbol: "AAPL", quantity: 3, cost_cents: 625 };
/**
 * A purchase takes notional and fee out of the cash: 3 × 200 = 600, plus 25, gives -625. The
 * position's cost of 625 includes the fee too.
 */
const order = {
  id,
  request_id: id,
  owner_id: owner,
  sequence: 1,
  side: "buy",
  symbol: "AAPL",
  quantity: 3,
  state: "filled",
  account_revision: 2,
  quote_step: 0,
  quote_at: at,
  created_at: at,
  expires_at: at,
  filled_at: null,
  reference_price_cents: 199,
  execution_price_cents: 200,
  notional_cents: 600,
  fee_cents: 25,
  cash_delta_cents: -625,
  realized_pnl_cents: null,
  reason: null,
};
const ledgerEntry = {
  owner_id: owner,
  sequence: 1,
  unique_key: "opening",
  kind: "opening",
  amount_cents: 120_000,
  external_flow_cents: 120_000,
  balance_cents: 120_000,
  created_at: at,
  source: "opening",
  order_id: null,
  reversal_of_sequence: null,
};
/**
 * Equity is cash plus positions: 119,375 + 630 = 120,005. The 630 are 3 shares at the quote of
 * 210.
 */
const valuation = {
  owner_id: owner,
  sequence: 1,
  revision: 3,
  cash_cents: 119_375,
  positions_cents: 630,
  equity_cents: 120_005,
  contributed_cents: 120_000,
  external_flow_cents: 0,
  performance_index: 1.5,
  valued_at: at,
  reason: "trade",
  quote_step: 2,
};
const quote = { symbol: "AAPL", priceCents: 210, source: "synthetic-v1", step: 2, at };
/**
 * Counts may exceed the rows, as with 40 orders and 1 delivered, but may not fall below them.
 */
const snapshot = {
  schemaVersion: 1,
  ownerId: owner,
  account,
  positions: [position],
  orders: [order],
  ledger: [ledgerEntry],
  valuations: [valuation],
  quotes: [quote],
  counts: { orders: 40, ledger: 1, valuations: 1 },
  statistics: { feesCents: 25, realizedCents: -3 },
};
const unopened = {
  ...snapshot,
  account: null,
  positions: [],
  orders: [],
  ledger: [],
  valuations: [],
  quotes: [],
};

test("sound snapshots pass as they are", () => {
  expect(validateServerPaperAccount(snapshot, owner)).toBe(snapshot);
  expect(validateServerPaperAccount(unopened, owner)).toBe(unopened);
});

// A change replaces whole top-level fields. The low fee of 24 comes with a cash change of -624, so
// the sum still holds and the minimum of 25 is what refuses it. Scenario steps run from 0 to 2,
// which makes 3 the fourth.
test.each<[string, object, string]>([
  ["another owner", { ownerId: id }, "模拟账户响应归属或版本无效。"],
  ["another owner's account", { account: { ...account, owner_id: id } }, "模拟账户余额或修订无效。"],
  ["a debt", { account: { ...account, cash_cents: -1 } }, "模拟账户余额或修订无效。"],
  ["another owner's entry", { ledger: [{ ...ledgerEntry, owner_id: id }] }, "模拟记录归属或数量无效。"],
  ["a symbol twice", { positions: [position, position] }, "模拟持仓无效。"],
  ["a fee below the minimum", { orders: [{ ...order, fee_cents: 24, cash_delta_cents: -624 }] }, "模拟订单回执无效。"],
  ["an order that doesn't add up", { orders: [{ ...order, cash_delta_cents: -624 }] }, "模拟订单回执无效。"],
  ["a fourth scenario", { orders: [{ ...order, quote_step: 3 }] }, "模拟订单回执无效。"],
  ["an entry of unknown kind", { ledger: [{ ...ledgerEntry, kind: "gift" }] }, "模拟流水无效。"],
  ["equity a cent off", { valuations: [{ ...valuation, equity_cents: 120_004 }] }, "模拟估值无效。"],
  ["a quote twice", { quotes: [quote, quote] }, "教学合成报价无效。"],
  ["fewer rows than it delivers", { counts: { orders: 0, ledger: 1, valuations: 1 } }, "模拟记录分页计数无效。"],
  ["no totals", { statistics: {} }, "模拟账户汇总无效。"],
  ["rows without an account", { ...unopened, quotes: [quote] }, "未开户响应包含了账户数据。"],
])("a snapshot with %s is refused in its own words", (_, change, message) =>
  expect(() => validateServerPaperAccount({ ...snapshot, ...change }, owner)).toThrow(message),
);

test("a sale brings the proceeds without the fee", () => {
  // The proceeds of 600 less the fee of 25 are 575. With the fee added instead, 625 must fail.
  const sale = { ...order, side: "sell", cash_delta_cents: 575 };
  expect([isServerPaperOrder(sale), isServerPaperOrder({ ...sale, cash_delta_cents: 625 })]).toEqual([true, false]);
});

test("the view values the account at the teaching quotes", () => {
  const view = deriveServerPaperView(validateServerPaperAccount(snapshot, owner));
  // Equity lies 5 above the 120,000 paid in, and an index of 1.5 reads as 50 percent.
  expect(view).toMatchObject({ equityCents: 120_005, pnlCents: 5, twrPercent: 50, feesCents: 25, realizedCents: -3 });
  expect(view!.rows).toEqual([{ ...position, valueCents: 630, pnlCents: 5 }]);
});

test("one missing quote leaves the totals open and the other rows valued", () => {
  // SPY has no quote in the snapshot. A sum without it would look complete and be too low, so the
  // totals are null while the AAPL row keeps its 5.
  const positions = [position, { ...position, symbol: "SPY" }];
  const view = deriveServerPaperView(validateServerPaperAccount({ ...snapshot, positions }, owner))!;
  expect(view.rows.map((row) => row.pnlCents)).toEqual([5, null]);
  expect([view.equityCents, view.pnlCents, view.twrPercent]).toEqual([null, null, null]);
  expect(deriveServerPaperView(validateServerPaperAccount(unopened, owner))).toBeNull();
});

// At the quote of 210, 569 shares cost 119,490, more than the 119,375 in cash even before a fee,
// while 568 cost 119,280. Sales are bound by the 3 shares held, and SPY isn't held at all.
test.each([
  ["buy", "AAPL", 568, false],
  ["buy", "AAPL", 569, true],
  ["sell", "AAPL", 3, false],
  ["sell", "AAPL", 4, true],
  ["sell", "SPY", 1, true],
] as const)("an order to %s %s × %i is known to fail: %s", (side, symbol, quantity, isKnown) => {
  const open = validateServerPaperAccount(snapshot, owner);
  expect(lacksMeansFor(open, { side, symbol, quantity })).toBe(isKnown);
});

test("damaged replies pass unchanged or fail with a sentence", () => {
  const passesOrExplains = (reply: unknown) => {
    try {
      return validateServerPaperAccount(reply, owner) === reply;
    } catch (error) {
      // The pattern starts at `Error:`, so a `TypeError` from reading a missing field fails the
      // test. So does a message with anything but Han characters before its full stop.
      return /^Error: \p{Script=Han}+。$/u.test(String(error));
    }
  };
  // Damaged copies of a sound snapshot can get deep into the checks, while arbitrary values try
  // the outermost one.
  fc.assert(
    fc.property(fc.oneof(damaged(snapshot), fc.anything()), (reply) => {
      expect(passesOrExplains(reply)).toBe(true);
    }),
  );
});
