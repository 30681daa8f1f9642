/*
 * Feeds typed symbols to the parser and compares the exchange and symbol it finds, joined by a
 * colon, with the expected text.
 */
import { expect, test } from "vitest";
import { type MarketRegionId, parseMarketSymbol, type UsExchange } from "./marketRegions";

// A fourth entry replaces the default exchange. Full-width punctuation must read like plain signs,
// and "SSE:000001" fails because its leading zero belongs to Shenzhen.
test.each<[string, MarketRegionId, string | undefined, UsExchange?]>([
  [" nyse:dis ", "us", "NYSE:DIS"],
  ["dis", "us", "NYSE:DIS", "NYSE"],
  ["brk.b", "us", "NASDAQ:BRK.B"],
  ["BF-B", "us", "NASDAQ:BF-B"],
  ["nyse：brk。b", "us", "NYSE:BRK.B"],
  ["LSE:VOD", "us", undefined],
  ["NYSE:DIS:X", "us", undefined],
  ["NYSE:", "us", undefined],
  [":DIS", "us", undefined],
  ["3M", "us", undefined],
  ["BRK..B", "us", undefined],
  ["A".repeat(16), "us", undefined],
  ["苹果", "us", undefined],
  ["", "us", undefined],
  ["600036", "cn", "SSE:600036"],
  ["szse:002594", "cn", "SZSE:002594"],
  ["SSE:000001", "cn", undefined],
  ["430047", "cn", undefined],
  ["60003", "cn", undefined],
])("%s in %s is %s", (typed, market, expected, exchange) => {
  const found = parseMarketSymbol(typed, market, exchange);
  // A refused symbol stays undefined here instead of failing on a missing property.
  expect(found && `${found.exchange}:${found.symbol}`).toBe(expected);
});
