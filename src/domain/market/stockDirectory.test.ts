/*
 * Checks that a stock directory is either handed back as the same object or refused with null. One
 * valid directory with two shares is the base, and the refused cases change it in one respect, so
 * that a particular rule has to catch them. Random damage then checks that refusal never turns
 * into a throw.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { validateStockDirectory } from "./stockDirectory";

const source = {
  publisher: "publisher",
  sourceUrl: "https://data.example/stocks",
  licenseUrl: "https://license.example/by-sa",
};
const now = Date.parse("2026-11-28T02:00:00Z");
/**
 * The last two bars supply the closes and the previous day that `row` states. A volume of 0 is
 * allowed.
 */
const bars = [
  { date: "2026-11-25", open: 10, high: 12, low: 9, close: 11, volume: 100 },
  { date: "2026-11-27", open: 11, high: 13, low: 11, close: 12, volume: 0 },
];
const [first, last] = bars;
const row = { symbol: "AAPL", close: 12, previousClose: 11, previousDate: "2026-11-25", history: bars };
/**
 * With a single bar there is no previous session, so both previous members must be null.
 */
const newcomer = { symbol: "NEW", close: 12, previousClose: null, previousDate: null, history: [last] };
const coverage = { mode: "latest-source-session", maxSymbols: 10_000, totalSymbols: 2, hasMore: false };
const directory = {
  version: 1,
  provider: "publisher/stocks",
  currency: "USD",
  license: "CC-BY-SA-4.0",
  sourceUrl: source.sourceUrl,
  licenseUrl: source.licenseUrl,
  sourceCommit: "0123456789abcdefghijklmnopqrstuv",
  asOf: "2026-11-27",
  retrievedAt: "2026-11-28T01:00:00.000Z",
  attribution: "Data by publisher",
  changes: "Selected columns",
  coverage,
  rows: [row, newcomer],
};
/**
 * Keeps the second share, so the row count still fits the coverage and a first row renamed to NEW
 * collides with it.
 */
const withRow = (change: object) => ({ rows: [{ ...row, ...change }, newcomer] });

test("a published directory passes as it is, without coverage and history too", () => {
  // `toBe` asks for the very same object, not an equal copy.
  expect(validateStockDirectory(directory, now, source)).toBe(directory);
  // Without coverage no row count is promised, so one row is enough.
  const bare = { ...directory, coverage: undefined, rows: [{ ...row, history: undefined }] };
  expect(validateStockDirectory(bare, now, source)).toBe(bare);
});

// Some cases drop the history, so that only the row's own members can be at fault. The repeated
// bar leaves the last two bars matching, which leaves the strict date order to refuse it. The
// impossible date comes first for the same reason: it sorts before the others, so only the
// calendar check can object. The 16,000 symbols exceed the maximum while `hasMore` is still false.
test.each<[string, object]>([
  ["a retrieval without milliseconds", { retrievedAt: "2026-11-28T01:00:00Z" }],
  ["a retrieval from the future", { retrievedAt: "2026-11-28T02:06:00.000Z" }],
  ["closes of a session that hadn't completed", { retrievedAt: "2026-11-27T21:00:00.000Z" }],
  ["blank changes", { changes: " " }],
  ["fewer rows than it covers", { coverage: { ...coverage, totalSymbols: 3 } }],
  ["hidden rows", { coverage: { ...coverage, totalSymbols: 16_000 } }],
  ["no rows", { coverage: undefined, rows: [] }],
  ["a coin", withRow({ symbol: "BTC" })],
  ["a share twice", withRow({ symbol: "NEW" })],
  ["a previous day without its close", withRow({ previousClose: null, history: undefined })],
  ["a previous day that isn't one", withRow({ previousDate: "2026-11-27", history: undefined })],
  ["a history that ends at another price", withRow({ close: 12.5 })],
  ["a history with another previous close", withRow({ previousClose: 10 })],
  ["a history that begins with the second bar", withRow({ history: [last] })],
  ["a bar twice", withRow({ history: [first, first, last] })],
  ["a high below the open", withRow({ history: [{ ...first, high: 9.5 }, last] })],
  ["a low above the close", withRow({ history: [{ ...first, low: 11.5, high: 12 }, last] })],
  ["a price that isn't a number", withRow({ history: [{ ...first, open: "10" }, last] })],
  ["a day that the calendar lacks", withRow({ history: [{ ...first, date: "2026-02-30" }, first, last] })],
])("a directory with %s is refused", (_, change) =>
  expect(validateStockDirectory({ ...directory, ...change }, now, source)).toBeNull(),
);

test("anything else is refused without a throw", () =>
  fc.assert(
    fc.property(fc.oneof(damaged(directory), fc.anything()), (file) => {
      // `toContain` compares by identity, so a changed copy would fail.
      expect([null, file]).toContain(validateStockDirectory(file, now, source));
    }),
  ));
