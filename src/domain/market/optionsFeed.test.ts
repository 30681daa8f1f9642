/*
 * Holds the daily feed and the release snapshot to their shared and their differing rules. One
 * valid file of each kind is built from common fields, and the tests spread a single change over
 * it, so a refusal can be traced to that change. Time is fixed at the moment of the fetch.
 */
import * as fc from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { optionUnderlyings } from "./instrument";
import {
  dailyOptionsFeedUrl,
  optionContractSymbols,
  validateDailyOptionsFeed,
  validateOptionsEodSnapshot,
} from "./optionsFeed";

const source = {
  publisher: "publisher",
  sourceUrl: "https://data.example/options",
  licenseUrl: "https://license.example/by-sa",
};
/**
 * A Monday, shortly after midnight in New York, so Friday the 27th is still the latest completed
 * session.
 */
const retrievedAt = "2026-11-30T05:22:00Z";
const now = Date.parse(retrievedAt);
/**
 * A missing bid is valid in a file, even though such a contract can't be traded.
 */
const row = { expiry: "2026-12-11", strike: 250, side: "call", bid: null, ask: 1.5 };
const common = {
  provider: "publisher/options",
  currency: "USD",
  license: "CC-BY-SA-4.0",
  sourceUrl: source.sourceUrl,
  licenseUrl: source.licenseUrl,
  sourceCommit: "0123456789abcdefghijklmnopqrstuv",
  asOf: "2026-11-27",
  retrievedAt,
  partial: true,
  attribution: "Data by publisher",
  changes: "Selected contracts",
  symbols: optionUnderlyings.map((symbol) => ({ symbol, hasMore: false, rows: symbol === "AAPL" ? [row] : [] })),
};
const feed = { ...common, version: 2, updateMode: "scheduled-eod", latestCompletedSession: "2026-11-27" };
/**
 * A snapshot's prices must come from before the day named in historicalBefore, so its date is
 * earlier than the feed's, which may equal its session.
 */
const snapshot = {
  ...common,
  version: 1,
  updateMode: "release-snapshot",
  asOf: "2026-11-25",
  historicalBefore: "2026-11-27",
};

/**
 * Replaces the rows of the first underlying and keeps the other blocks, because a shorter list
 * would be refused for its length instead.
 */
const withRows = (...rows: unknown[]) => ({ symbols: [{ ...common.symbols[0], rows }, ...common.symbols.slice(1)] });

test("published files pass as they are", () => {
  // The validators return the very object they were given, not a copy.
  expect(validateDailyOptionsFeed(feed, now, source)).toBe(feed);
  expect(validateOptionsEodSnapshot(snapshot, now, source)).toBe(snapshot);
  expect(optionContractSymbols(validateDailyOptionsFeed(feed, now, source))).toEqual(["OPT:AAPL:2026-12-11:call:250"]);
});

describe("both formats refuse", () => {
  test.each<[string, object]>([
    ["another publisher", { provider: "other/options" }],
    ["another source", { sourceUrl: "https://other.example" }],
    ["an unnamed publisher", { attribution: "Data" }],
    ["five underlyings", { symbols: common.symbols.slice(1) }],
    ["an underlying twice", { symbols: [...common.symbols.slice(1), common.symbols[1]] }],
    ["a contract twice", withRows(row, row)],
    ["a contract from before its prices", withRows({ ...row, expiry: "2026-11-24" })],
    ["a negative bid", withRows({ ...row, bid: -1 })],
    ["a fetch from the future", { retrievedAt: "2026-11-30T05:28:00Z" }],
    ["a fetch from before its prices", { retrievedAt: "2026-11-24T05:22:00Z" }],
  ])("%s", (_, change) => {
    // The changes have to be wrong for both dates: an expiry on the 24th precedes the 25th as well
    // as the 27th. The future fetch lies six minutes ahead, more than clocks may differ.
    expect(validateDailyOptionsFeed({ ...feed, ...change }, now, source)).toBeNull();
    expect(validateOptionsEodSnapshot({ ...snapshot, ...change }, now, source)).toBeNull();
  });
});

test("the named session is the one that had completed when the data was fetched", () => {
  // Monday's session hadn't taken place at the time of the fetch, so naming it is refused.
  const early = { ...feed, latestCompletedSession: "2026-11-30" };
  expect(validateDailyOptionsFeed(early, now, source)).toBeNull();
  expect(validateOptionsEodSnapshot({ ...snapshot, historicalBefore: "2026-11-30" }, now, source)).toBeNull();
  // A fetch that seems four minutes ahead still passes, as clocks may differ a little.
  expect(validateDailyOptionsFeed(feed, now - 4 * 60_000, source)).toBe(feed);
});

test("only the daily feed needs strikes that fit a symbol", () => {
  // Rounded to three decimals the strike becomes 250.123, which is no longer the same number.
  const change = withRows({ ...row, strike: 250.1234 });
  expect(validateDailyOptionsFeed({ ...feed, ...change }, now, source)).toBeNull();
  expect(validateOptionsEodSnapshot({ ...snapshot, ...change }, now, source)).not.toBeNull();
});

test("anything else is refused without a throw", () =>
  fc.assert(
    fc.property(fc.oneof(damaged(feed), damaged(snapshot), fc.anything()), (file) => {
      // Damage may happen to leave a file valid, so either null or the same value is right.
      expect([null, file]).toContain(validateDailyOptionsFeed(file, now, source));
      expect([null, file]).toContain(validateOptionsEodSnapshot(file, now, source));
    }),
  ));

test("an address that can't be the feed's leaves it unconfigured", () => {
  // The host comes back in lower case, while an address with a query is refused altogether.
  expect(dailyOptionsFeedUrl("https://Feed.example/current-options.json")).toBe(
    "https://feed.example/current-options.json",
  );
  expect(dailyOptionsFeedUrl("https://feed.example/current-options.json?key=1")).toBe("");
  expect(dailyOptionsFeedUrl(undefined)).toBe("");
});
