/*
 * Checks which price an order gets and what stops it from being sent. Each case runs just before
 * and exactly at the quote's expiry, so the same table covers the order's own obstacle and the
 * expired quote.
 */
import { expect, test } from "vitest";
import { lookupCatalogInstrument } from "./builtInAssets";
import { fillPrice, findOrderObstacle } from "./orderTicket";
import type { ReferenceQuote } from "./referenceQuote";

const expiresAt = Date.parse("2026-12-01T00:00:00Z");
/**
 * The symbol stays empty because the instrument is passed separately.
 */
const shared = {
  symbol: "",
  price: 0,
  previousPrice: null,
  currency: "USD",
  quotedAt: "2026-11-27",
  retrievedAt: "2026-11-28T01:00:00.000Z",
  expiresAt,
  provider: "publisher/stocks",
  sourceUrl: "https://data.example",
  licenseUrl: "https://license.example",
  stale: false,
} as const;
const share: ReferenceQuote = { ...shared, kind: "daily-close", price: 600 };
const coin: ReferenceQuote = { ...shared, kind: "aggregate", price: 90_000, observations: [] };
/**
 * The bid, the ask and the general price differ in part, so taking the wrong one for a purchase
 * shows up.
 */
const option: ReferenceQuote = { ...shared, kind: "option-eod", price: 0, bid: 0, ask: 0.05 };

test("options are bought at the ask and sold at the bid", () => {
  expect([fillPrice(option, "buy"), fillPrice(option, "sell")]).toEqual([0.05, 0]);
  expect([fillPrice(share, "buy"), fillPrice(share, "sell")]).toEqual([600, 600]);
});

const contract = "OPT:AAPL:2026-12-11:call:300";
// A price of zero blocks buying an option and selling a share, but not selling an option, which
// may end worthless.
test.each([
  ["a whole share", "SPY", share, 1, "buy", undefined],
  ["one and a half", "SPY", share, 1.5, "buy", "quantity"],
  ["none", "SPY", share, 0, "buy", "quantity"],
  ["what isn't a number", "SPY", share, Number.NaN, "buy", "quantity"],
  ["the least of a coin", "BTC", coin, 0.000001, "buy", undefined],
  ["less than that", "BTC", coin, 0.0000001, "buy", "quantity"],
  ["so little that it counts as nothing", "BTC", coin, 0.0000000000005, "sell", "quantity"],
  ["a worthless option that is sold", contract, option, 1, "sell", undefined],
  ["an option without a price that is bought", contract, { ...option, ask: 0 }, 1, "buy", "quote"],
  ["a share without a price", "SPY", { ...share, price: 0 }, 1, "sell", "quote"],
] as const)("%s", (_, symbol, quote, quantity, side, obstacle) => {
  const find = (now: number) => findOrderObstacle(lookupCatalogInstrument(symbol)!, quote, quantity, side, now);
  expect(find(expiresAt - 1)).toBe(obstacle);
  // The quote is already unusable at the instant of expiry, and this obstacle is named before a
  // wrong quantity.
  expect(find(expiresAt)).toBe("quote");
});
