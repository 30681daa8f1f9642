/*
 * Checks the reading of live quotes, the provider's metadata and published price histories, and
 * the series that joins history and quote. Each refusal case changes one part of a valid sample,
 * so that the changed part is what gets it refused. A fixed `now` keeps the time checks
 * repeatable, and a property test feeds in damaged and arbitrary values.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { cryptoHistorySeries, isKnownCryptoMetadata, parseCryptoQuotes, validateCryptoHistory } from "./cryptoQuotes";

const source = { sourceUrl: "https://coins.example/docs", licenseUrl: "https://license.example/by" };
const generated_at = "2026-11-18T13:00:00.5Z";
/**
 * One and a half seconds after `generated_at`, so the quote at 13:00:03 below lies one second in
 * the future.
 */
const now = Date.parse("2026-11-18T13:00:02Z");
/**
 * ETH stands before BTC and DOGE is malformed on purpose: rows come out in the parser's own order,
 * and unknown coins don't matter.
 */
const quotes = { generated_at, assets: { ETH: [3000, null], BTC: [90_000, 89_000], DOGE: "?" } };
/**
 * The last second of a UTC day, in seconds: divided by 86,400 it leaves 86,399.
 */
const dayEnd = (day: string) => Date.parse(`${day}T23:59:59Z`) / 1000;

test("the provider's quotes come out as two rows with their licence", () =>
  expect(parseCryptoQuotes(quotes, now, source)).toEqual({
    generatedAt: generated_at,
    retrievedAt: "2026-11-18T13:00:02.000Z",
    provider: "CoinSpectrum",
    license: "CC-BY-4.0",
    ...source,
    rows: [
      { symbol: "BTC", price: 90_000, previousPrice: 89_000 },
      { symbol: "ETH", price: 3000, previousPrice: null },
    ],
  }));

test.each<[string, object]>([
  ["from the future", { generated_at: "2026-11-18T13:00:03Z" }],
  ["of an hour that a day lacks", { generated_at: "2026-11-17T24:00:00Z" }],
  ["without a coin", { assets: { BTC: [1, 1] } }],
  ["with three numbers", { assets: { ...quotes.assets, BTC: [1, 1, 1] } }],
  ["without a price", { assets: { ...quotes.assets, BTC: [null, 1] } }],
  ["of nothing", { assets: { ...quotes.assets, BTC: [0, 1] } }],
])("quotes %s are refused", (_, change) => expect(parseCryptoQuotes({ ...quotes, ...change }, now, source)).toBeNull());

test("another licence or format is noticed", () => {
  const metadata = { api: "coin-spectrum", version: "v1", schema_version: 4, license: "CC BY 4.0", assets: 2 };
  expect(isKnownCryptoMetadata(metadata)).toBe(true);
  expect(isKnownCryptoMetadata({ ...metadata, license: "proprietary" })).toBe(false);
  expect(isKnownCryptoMetadata({ ...metadata, schema_version: 5 })).toBe(false);
});

/**
 * The middle day lies at the edge of the 90 days before the quote: the window opens on 2026-08-20
 * at 13:00, so the close of the 19th falls out and that of the 20th stays.
 */
const points = ["2026-08-19", "2026-08-20", "2026-11-17"].map((day, i) => ({ time: dayEnd(day), value: 100 + i }));
const history = {
  version: 1,
  provider: "CoinSpectrum",
  license: "CC-BY-4.0",
  ...source,
  retrievedAt: "2026-11-18T12:00:00.000Z",
  attribution: "Prices by CoinSpectrum",
  changes: "Daily closes",
  rows: [
    { symbol: "BTC", points },
    { symbol: "ETH", points },
  ],
};

// `toBe` holds the validator to returning its argument, not a rebuilt copy.
test("a published history passes as it is", () => expect(validateCryptoHistory(history, now, source)).toBe(history));

test.each<[string, unknown]>([
  ["a point at noon", [{ time: dayEnd("2026-11-17") - 43_200, value: 1 }]],
  ["a day that hasn't ended", [{ time: dayEnd("2026-11-18"), value: 1 }]],
  ["days out of order", points.toReversed()],
  ["no points", []],
])("a history with %s is refused", (_, changed) => {
  // BTC stays valid, so a refusal shows that the second row is checked too.
  const rows = [history.rows[0], { symbol: "ETH", points: changed }];
  expect(validateCryptoHistory({ ...history, rows }, now, source)).toBeNull();
});

test("a history of one coin twice is refused", () =>
  expect(validateCryptoHistory({ ...history, rows: [history.rows[0], history.rows[0]] }, now, source)).toBeNull());

test("a series holds the 90 days before the quote and the quote", () => {
  // The quote's half second is gone, since series times are whole seconds.
  const live = { time: Date.parse("2026-11-18T13:00:00Z") / 1000, value: 120 };
  expect(cryptoHistorySeries(points, generated_at, 120)).toEqual([points[1], points[2], live]);
  expect(cryptoHistorySeries(undefined, generated_at, 120)).toEqual([live]);
  expect(cryptoHistorySeries(points, "never", 120)).toEqual([]);
  expect(cryptoHistorySeries(points, generated_at, 0)).toEqual([]);
});

test("anything else is refused without a throw", () =>
  fc.assert(
    fc.property(fc.oneof(damaged(history), damaged(quotes), fc.anything()), (file) => {
      // A damaged file may still be valid, so the result may be the file itself or null, but
      // nothing else.
      expect([null, file]).toContain(validateCryptoHistory(file, now, source));
      parseCryptoQuotes(file, now, source);
    }),
  ));
