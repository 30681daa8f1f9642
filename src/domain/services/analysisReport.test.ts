/*
 * Checks the validator of market analysis reports and the figures it recomputes from the closes. A
 * builder makes a consistent report whose metrics come from the same function the validator calls,
 * so that function is also tested by itself against figures worked out by hand. The refusal cases
 * spoil a fresh report, and a property test sends damaged ones through the validator twice.
 */
import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { addDays } from "../base/instants";
import { computeSeriesMetrics, type MarketAnalysisReport, validateMarketAnalysisReport } from "./analysisReport";

function report(count = 20, type = "Common Stock"): MarketAnalysisReport {
  const prices = Array.from({ length: count }, (_, i) => 100 + 3 * Math.sin(i));
  // Twenty closes end on 2026-01-20, and `asOf` below takes its day from the last date, because
  // the validator compares the two.
  const dates = prices.map((_, i) => addDays("2026-01-01", i));
  return {
    version: 1,
    id: "r1",
    createdAt: "2026-02-01T08:00:00Z",
    snapshot: {
      asset: { symbol: "EDU", name: "EDU Inc.", exchange: "NYSE", currency: "USD", type },
      asOf: `${dates.at(-1)}T21:00:00Z`,
      interval: "1day",
      provider: "Quotes",
      sourceUrl: "https://quotes.example/edu",
      prices,
      dates,
    },
    metrics: computeSeriesMetrics(prices, /crypt/i.test(type) ? 365 : 252),
    sections: (["overview", "trend", "volatility", "options", "risks"] as const).map((id) => ({
      id,
      title: id,
      body: "…",
    })),
    model: "m1",
    limitations: [],
  };
}

test("series figures follow their definitions", () => {
  const metrics = computeSeriesMetrics([100, 110, 99, 121]);
  // Three log returns, so the variance divides by 2. Both moving averages find only four closes:
  // 430 / 4 = 107.5. The drawdown is the fall from 110 to 99, 11 / 110 = 10%.
  const returns = [Math.log(1.1), Math.log(0.9), Math.log(121 / 99)];
  const average = Math.log(1.21) / 3;
  const variance = returns.reduce((sum, one) => sum + (one - average) ** 2, 0) / 2;
  expect(metrics).toMatchObject({ first: 100, last: 121, low: 99, high: 121, ma5: 107.5, ma20: 107.5 });
  expect(metrics.changePercent).toBeCloseTo(21, 10);
  expect(metrics.maxDrawdown).toBeCloseTo(10, 10);
  expect(metrics.annualizedVolatility).toBeCloseTo(Math.sqrt(variance * 252) * 100, 10);
});

test.each([
  ["the shortest series", report()],
  ["the longest series", report(260)],
  ["a year of 365 days for coins", report(20, "Cryptocurrency")],
])("a report with %s is accepted and copied", (_, value) => {
  // The unknown keys must be gone from the result, at the top and inside the snapshot.
  const extended = { ...value, extra: 1, snapshot: { ...value.snapshot, extra: 1 } };
  expect(validateMarketAnalysisReport(extended)).toEqual(value);
});

// The nudged mean is about 1e-5 off near 100, where the tolerance is about 1e-6.
test.each<[string, (value: MarketAnalysisReport) => unknown]>([
  ["a date out of order", (r) => r.snapshot.dates.splice(3, 2, r.snapshot.dates[4]!, r.snapshot.dates[3]!)],
  ["a date the calendar lacks", (r) => (r.snapshot.dates[19] = "2026-02-30")],
  ["market data of another day", (r) => (r.snapshot.asOf = "2026-01-21T00:00:00Z")],
  ["a mean that its closes don't give", (r) => (r.metrics.ma20 *= 1 + 1e-7)],
  ["the volatility of a trading year for a coin", (r) => (r.snapshot.asset.type = "crypto")],
  ["sections in another order", (r) => (r.sections = r.sections.toReversed())],
  ["a link that isn't secure", (r) => (r.snapshot.sourceUrl = "javascript:alert(1)")],
  ["a link with a password", (r) => (r.snapshot.licenseUrl = "https://a:b@quotes.example")],
  ["a licence of null", (r) => Object.assign(r.snapshot, { license: null })],
  ["a symbol with a space", (r) => (r.snapshot.asset.symbol = "E DU")],
])("a report with %s is refused", (_, spoil) => {
  // Built anew for each case, since `spoil` changes the report in place.
  const value = report();
  spoil(value);
  expect(validateMarketAnalysisReport(value)).toBeUndefined();
});

test("a report needs 20 to 260 closes", () => {
  // Dates and metrics agree in both reports, so only the list bounds can refuse them.
  expect([report(19), report(261)].map((value) => validateMarketAnalysisReport(value))).toEqual([undefined, undefined]);
});

test("a damaged report is refused or cleaned, never an error", () => {
  assert(
    property(damaged(report()), (value) => {
      // A refused report gives undefined, which must be refused again; an accepted one must pass
      // unchanged.
      const clean = validateMarketAnalysisReport(value);
      expect(validateMarketAnalysisReport(clean)).toEqual(clean);
    }),
  );
});
