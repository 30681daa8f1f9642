/*
 * Validates a market analysis report and recomputes its figures from the closes it carries. The
 * schemas first check shapes and ranges, then the snapshot's dates are compared with its closes
 * and its `asOf`, and last the reported metrics are held against those computed here. That order
 * matters: the computation relies on the 20 or more closes that the snapshot schema guarantees.
 */
import { parsedAddress } from "../base/addresses";
import { dayKey, isInstantText } from "../base/instants";
import { type Clean, filledText, finite, list, oneOf, optional, record, text, where } from "../base/schema";
import { priceSymbol, priceValue } from "../prices/priceDataset";
import { maxDrawdownPercent, mean } from "../prices/trendMetrics";

export type AnalysisAsset = Clean<typeof validateMarketAsset>;
export type SeriesMetrics = Clean<typeof seriesMetrics>;
/** What the chart-analysis service wrote about one asset, with the daily closes it worked from. */
export type MarketAnalysisReport = Clean<typeof validateMarketAnalysisReport>;

export const validateMarketAsset = record({
  symbol: priceSymbol,
  name: filledText(160),
  exchange: text(0, 80),
  currency: text(0, 12),
  type: filledText(60),
});

/**
 * The order counts: a report's sections must stand in exactly this one.
 */
const sectionIds = ["overview", "trend", "volatility", "options", "risks"] as const;

const dateText = where(text(0, 40), isInstantText);
// These addresses become links on the report page.
const secureAddress = where(filledText(500), (address) => {
  const url = parsedAddress(address);
  return url?.protocol === "https:" && url.username === "" && url.password === "";
});

/**
 * Only finite numbers are asked for here; whether they are right is settled by `hasOwnMetrics`.
 */
const seriesMetrics = record({
  first: finite(),
  last: finite(),
  changePercent: finite(),
  low: finite(),
  high: finite(),
  ma5: finite(),
  ma20: finite(),
  annualizedVolatility: finite(),
  maxDrawdown: finite(),
});

/**
 * Closes and dates pair up by index, 20 to 260 of each. Day keys sort as text, so `<` demands
 * rising days and refuses a repeated one. `asOf` is cut to its written day, with no shift of time
 * zone: 2026-01-20T21:00:00Z needs 2026-01-20 as the last date.
 */
const snapshot = where(
  record({
    asset: validateMarketAsset,
    asOf: dateText,
    interval: oneOf("1day"),
    provider: filledText(160),
    sourceUrl: secureAddress,
    prices: list(priceValue, 260, 20),
    dates: list(dayKey, 260, 20),
    license: optional(filledText(1000)),
    licenseUrl: optional(secureAddress),
    attribution: optional(filledText(1000)),
    sourceCommit: optional(filledText(1000)),
    changes: optional(filledText(1000)),
  }),
  ({ asOf, prices, dates }) =>
    dates.length === prices.length &&
    dates.every((date, i) => i === 0 || dates[i - 1]! < date) &&
    asOf.slice(0, 10) === dates.at(-1),
);

export const validateMarketAnalysisReport = where(
  record({
    version: oneOf(1),
    id: filledText(100),
    createdAt: dateText,
    snapshot,
    metrics: seriesMetrics,
    sections: where(
      list(record({ id: oneOf(...sectionIds), title: filledText(100), body: filledText(5000) }), 5, 5),
      (sections) => sections.every((section, i) => section.id === sectionIds[i]),
    ),
    model: filledText(120),
    limitations: list(filledText(500), 10),
    imageObservation: optional(record({ summary: filledText(1200), timeframe: filledText(80) })),
  }),
  (report) => hasOwnMetrics(report.snapshot, report.metrics),
);

/** Coins are traded every day. */
export function tradingDaysPerYear({ type }: Pick<AnalysisAsset, "type">): number {
  return /crypt/i.test(type) ? 365 : 252;
}

/**
 * Needs at least three closes: two give a single return, and the division by `returns.length - 1`
 * would be 0 / 0. With fewer than 5 or 20 closes, the moving averages take all there are.
 */
export function computeSeriesMetrics(closes: readonly number[], daysPerYear = 252): SeriesMetrics {
  const first = closes[0]!;
  const last = closes.at(-1)!;
  // `slice(1)` shifts the index by one, so `closes[i]` is the close before `close`.
  const returns = closes.slice(1).map((close, i) => Math.log(close / closes[i]!));
  const meanReturn = mean(returns);
  const variance = returns.reduce((sum, one) => sum + (one - meanReturn) ** 2, 0) / (returns.length - 1);
  return {
    first,
    last,
    changePercent: (last / first - 1) * 100,
    low: Math.min(...closes),
    high: Math.max(...closes),
    ma5: mean(closes.slice(-5)),
    ma20: mean(closes.slice(-20)),
    annualizedVolatility: Math.sqrt(variance * daysPerYear) * 100,
    maxDrawdown: maxDrawdownPercent(closes),
  };
}

/** The figures come from a service whose sections are written by a model, so they count only when the closes give them too. */
function hasOwnMetrics({ asset, prices }: Clean<typeof snapshot>, reported: SeriesMetrics): boolean {
  const computed = computeSeriesMetrics(prices, tradingDaysPerYear(asset));
  // These four are picked from the closes without arithmetic, so they must match to the last bit.
  const exact = (["first", "last", "low", "high"] as const).every((name) => reported[name] === computed[name]);
  // The calculated figures may differ by rounding: by 1e-8 up to a size of 1, and in proportion
  // above it, so a mean of 100 may be off by 1e-6.
  return (
    exact &&
    (Object.keys(computed) as (keyof SeriesMetrics)[]).every(
      (name) => Math.abs(reported[name] - computed[name]) <= 1e-8 * Math.max(1, Math.abs(computed[name])),
    )
  );
}
