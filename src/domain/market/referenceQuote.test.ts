/*
 * Checks which reference quotes exist at a given time, and which of them are stale. Fixed feeds
 * are read at different moments, mostly right at a limit, so the expected lists pin down whether
 * that limit still counts. The dates surround a US holiday: 26 November has no session, and the
 * 27th closes early, at 18:00 UTC.
 */
import { describe, expect, test } from "vitest";
import type { CryptoQuotes } from "./cryptoQuotes";
import type { DailyOptionsFeed } from "./optionsFeed";
import { buildReferenceQuotes, optionQuotesFromFeed } from "./referenceQuote";
import type { StockDirectory } from "./stockDirectory";

const source = { sourceUrl: "https://data.example", licenseUrl: "https://license.example" };
const header = {
  ...source,
  provider: "publisher/options",
  currency: "USD",
  license: "CC-BY-SA-4.0",
  sourceCommit: "0".repeat(32),
  asOf: "2026-11-27",
  retrievedAt: "2026-11-28T01:00:00.000Z",
  attribution: "publisher",
  changes: "none",
} as const;

/** What the quotes look like at that time: symbol, price, and whether they are stale. */
const shown = (quotes: ReturnType<typeof buildReferenceQuotes>) =>
  [...quotes.values()].map(({ symbol, price, stale }) => `${symbol} ${price}${stale ? " stale" : ""}`);

describe("option quotes", () => {
  // The rows built from this one cover the filter: a bid of 0 with a positive ask stays and gives
  // a price of 0, while a null bid, a bid above the ask and an ask of 0 give no quote.
  const row = { expiry: "2026-12-11", strike: 250, side: "call", bid: 1.4, ask: 1.5 } as const;
  const feed: DailyOptionsFeed = {
    ...header,
    version: 2,
    latestCompletedSession: "2026-11-27",
    partial: true,
    updateMode: "scheduled-eod",
    symbols: [
      {
        symbol: "AAPL",
        hasMore: false,
        rows: [
          row,
          { ...row, strike: 300, bid: 0, ask: 0.05 },
          { ...row, strike: 310, bid: null },
          { ...row, strike: 320, bid: 2 },
          { ...row, strike: 330, bid: 0, ask: 0 },
          { ...row, expiry: "2026-11-27" },
        ],
      },
    ],
  };

  // At 17:59 the feed's own session hasn't completed, so nothing shows. By the 30th a newer
  // session has, which makes the quotes stale. The window ends four days after midnight UTC of the
  // 27th, and that instant is already outside. The contract expiring on the 27th is missing
  // throughout, since it closed before 22:00.
  test.each([
    ["2026-11-27T17:59:00Z", []],
    ["2026-11-27T22:00:00Z", ["OPT:AAPL:2026-12-11:call:250 1.4", "OPT:AAPL:2026-12-11:call:300 0"]],
    ["2026-11-30T22:00:00Z", ["OPT:AAPL:2026-12-11:call:250 1.4 stale", "OPT:AAPL:2026-12-11:call:300 0 stale"]],
    ["2026-12-01T00:00:00Z", []],
  ])("at %s", (time, quotes) => expect(shown(optionQuotesFromFeed(feed, Date.parse(time)))).toEqual(quotes));

  test("end with their contract", () => {
    // A feed of the 25th has a window up to the 29th, so here the contract's own close comes first
    // and sets `expiresAt`. The quote isn't stale, because no later session has completed by
    // 17:59.
    const earlier = { ...feed, asOf: "2026-11-25" };
    const expiring = "OPT:AAPL:2026-11-27:call:250";
    expect(optionQuotesFromFeed(earlier, Date.parse("2026-11-27T17:59:00Z")).get(expiring)).toEqual({
      ...source,
      symbol: expiring,
      kind: "option-eod",
      price: 1.4,
      bid: 1.4,
      ask: 1.5,
      previousPrice: null,
      currency: "USD",
      provider: "publisher/options",
      quotedAt: "2026-11-25",
      retrievedAt: header.retrievedAt,
      expiresAt: Date.parse("2026-11-27T18:00:00Z"),
      stale: false,
    });
    // The moment of expiry itself no longer counts.
    expect(optionQuotesFromFeed(earlier, Date.parse("2026-11-27T18:00:00Z")).has(expiring)).toBe(false);
  });
});

const stocks: StockDirectory = {
  ...header,
  version: 1,
  rows: [{ symbol: "SPY", close: 600, previousClose: 590, previousDate: "2026-11-25" }],
};
const crypto: CryptoQuotes = {
  ...source,
  provider: "CoinSpectrum",
  license: "CC-BY-4.0",
  generatedAt: "2026-12-01T12:00:00Z",
  retrievedAt: "2026-12-01T12:00:01.000Z",
  rows: [{ symbol: "BTC", price: 90_000, previousPrice: null }],
};

// Shares last from midnight UTC of their day until eight days later. Coins turn stale after more
// than five minutes, so 12:05 is still fresh, and end at exactly 120 minutes. Before 12:00 on 1
// December there are no coins, as their data lies in the future.
test.each([
  ["before the data's day", "2026-11-26T23:59:59Z", []],
  ["after its session", "2026-11-28T01:00:00Z", ["SPY 600"]],
  ["when the coins were just quoted", "2026-12-01T12:05:00Z", ["SPY 600 stale", "BTC 90000"]],
  ["six minutes on", "2026-12-01T12:06:00Z", ["SPY 600 stale", "BTC 90000 stale"]],
  ["two hours on", "2026-12-01T14:00:00Z", ["SPY 600 stale"]],
  ["eight days on", "2026-12-05T00:00:00Z", []],
])("share and coin quotes %s", (_, time, quotes) =>
  expect(shown(buildReferenceQuotes(stocks, crypto, Date.parse(time)))).toEqual(quotes),
);

test("missing feeds leave no quotes", () => {
  expect(buildReferenceQuotes(null, null).size).toBe(0);
  expect(optionQuotesFromFeed(null).size).toBe(0);
});
