import { expect, test } from "vitest";
import { lookupCatalogInstrument } from "./builtInAssets";
import { createFundingLedger } from "./fundingLedger";
import type { TradeSide } from "./instrument";
import { applyPaperOrder, type ExecutedOrder, valuePaperAccount } from "./paperOrder";

const now = Date.parse("2026-11-30T02:00:00Z");
const call = "OPT:AAPL:2026-12-11:call:250";
type Step = readonly [TradeSide, symbol: string, quantity: number, price: number];

/** Plays the orders one after another; nothing when one of them is refused. */
function play(dollars: number, ...steps: readonly Step[]): ExecutedOrder | undefined {
  let account = createFundingLedger(dollars, [], [], [], false, now);
  let executed: ExecutedOrder | undefined;
  for (const [side, symbol, quantity, price] of steps) {
    const instrument = lookupCatalogInstrument(symbol)!;
    executed = applyPaperOrder(account, executed?.positions ?? [], instrument, quantity, price, side, now);
    if (!executed) return undefined;
    account = executed.account;
  }
  return executed;
}

const buyThree: Step = ["buy", "SPY", 3, 33.333333];
const sellOne: Step = ["sell", "SPY", 1, 40];

test("the cost leaves a position cent by cent", () => {
  const costs = [[buyThree], [buyThree, sellOne], [buyThree, sellOne, sellOne]].map((steps) => play(1200, ...steps)!);
  expect(costs.map(({ positions }) => positions[0]!.costBasis)).toEqual([100, 66.67, 33.33]);
  expect(costs.map(({ order }) => order.realizedPnl)).toEqual([undefined, 6.67, 6.66]);
  expect(costs.map(({ paperCash }) => paperCash)).toEqual([1100, 1140, 1180]);
  expect(play(1200, buyThree, sellOne, sellOne, sellOne)!.positions).toEqual([]);
});

test("coins add up without floating-point dust", () =>
  expect(play(1200, ["buy", "ETH", 0.1, 2000], ["buy", "ETH", 0.2, 2000])!.positions[0]!.quantity).toBe(0.3));

test("selling all but dust closes the position", () => {
  const almostAll = 0.3 - Number.EPSILON / 2;
  expect(almostAll).not.toBe(0.3);
  const sold = play(1200, ["buy", "ETH", 0.3, 2000], ["sell", "ETH", almostAll, 2000])!;
  expect([sold.positions, sold.paperCash, sold.order.realizedPnl]).toEqual([[], 1200, 0]);
});

test("a hundred shares stand behind an option, and it may end worthless", () => {
  const bought = play(250, ["buy", call, 2, 1.25])!;
  expect(bought.paperCash).toBe(0);
  expect(bought.positions).toEqual([{ symbol: call, quantity: 2, averagePrice: 1.25, costBasis: 250 }]);
  expect(play(250, ["buy", call, 2, 1.25], ["sell", call, 2, 0])!.order.realizedPnl).toBe(-250);
});

test.each<[string, ...Step[]]>([
  ["a cent more than there is", ["buy", "SPY", 1, 100.01]],
  ["more than is held", ["buy", "SPY", 1, 50], ["sell", "SPY", 2, 50]],
  ["what isn't held", ["sell", "SPY", 1, 50]],
  ["what costs nothing", ["buy", call, 1, 0]],
  ["what costs less than half a cent", ["buy", "ETH", 0.000001, 2000]],
])("%s can't be traded", (_, ...steps) => expect(play(100, ...steps)).toBeUndefined());

test("an order keeps checked evidence and refuses any other", () => {
  const evidence = {
    provider: "publisher/stocks",
    sourceUrl: "https://data.example/stocks",
    quotedAt: "2026-11-27",
    retrievedAt: new Date(now).toISOString(),
  };
  const order = (quoteEvidence: typeof evidence, at = now) =>
    applyPaperOrder(
      createFundingLedger(1200, [], [], [], false, now - 3_600_000),
      [],
      lookupCatalogInstrument("SPY")!,
      1,
      100,
      "buy",
      at,
      quoteEvidence,
    )?.order;
  expect(order(evidence)).toMatchObject({ quoteEvidence: evidence, createdAt: evidence.retrievedAt });
  expect(order(evidence, now - 6 * 60_000)).toBeUndefined();
  expect(order({ ...evidence, provider: "" })).toBeUndefined();
});

test("grants raise the cash but are no profit, and one missing price leaves only them", () => {
  const { account, positions, paperCash } = play(1200, ["buy", "SPY", 2, 100], ["buy", call, 1, 1])!;
  const priced = (symbol: string, price: number) => ({ ...lookupCatalogInstrument(symbol)!, price });
  const granted = { ...account.events[0]!, type: "lesson" as const, amountCents: 2_000 };
  const funded = { ...account, events: [...account.events, granted] };
  expect(valuePaperAccount(paperCash + 20, positions, funded, [priced("SPY", 110), priced(call, 0)])).toEqual({
    marketValue: 220,
    accountValue: 1140,
    unrealizedPnl: -80,
    grants: 20,
    netFunding: 1220,
    investmentPnl: -80,
  });
  expect(valuePaperAccount(paperCash + 20, positions, funded, [priced("SPY", 110)])).toEqual({
    grants: 20,
    netFunding: 1220,
  });
  expect(valuePaperAccount(1200, [], null, [])).toEqual({ marketValue: 0, accountValue: 1200, unrealizedPnl: 0 });
});
