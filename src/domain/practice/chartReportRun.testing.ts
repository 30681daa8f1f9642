import { addDays } from "../base/instants";
import { computeSeriesMetrics, type MarketAnalysisReport } from "../services/analysisReport";
import { analysisReportActivity } from "./analysisReportRun";
import type { ReportRun } from "./practiceRun";

/** What the chart-analysis service writes about a made-up share. */
export function chartReport(symbol = "EDU"): MarketAnalysisReport {
  const dates = Array.from({ length: 20 }, (_, index) => addDays("2026-12-01", index));
  const prices = dates.map((_, index) => 100 + (index % 3));
  const source = { provider: "Quotes", sourceUrl: "https://quotes.example/edu" };
  const asset = { symbol, name: `${symbol} Inc.`, exchange: "NYSE", currency: "USD", type: "Common Stock" };
  return {
    version: 1,
    id: `r-${symbol}`,
    createdAt: "2027-01-04T08:00:00Z",
    snapshot: { asset, asOf: `${dates.at(-1)}T21:00:00Z`, interval: "1day", ...source, prices, dates },
    metrics: computeSeriesMetrics(prices, 252),
    sections: (["overview", "trend", "volatility", "options", "risks"] as const).map((id) => ({
      id,
      title: id,
      body: `${symbol} ${id}`,
    })),
    model: "m1",
    limitations: [],
  };
}

/** The report as it is saved: a scenario without its bands. */
export const chartReportRun = (): ReportRun => analysisReportActivity(chartReport()).run;
