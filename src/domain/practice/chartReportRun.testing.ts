import { addDays } from "../base/instants";
import { describePriceSeries } from "../prices/trendMetrics";
import { computeSeriesMetrics } from "../services/analysisReport";
import { type ReportRun, validatePracticeRun } from "./practiceRun";
import { createRunHeader } from "./runHeader";
import { defaultScenarioInput } from "./toolDraft";

/** A report of the chart service, as it is saved: a scenario without its bands. */
export function chartReportRun(): ReportRun {
  const dates = Array.from({ length: 20 }, (_, index) => addDays("2026-12-01", index));
  const prices = dates.map((_, index) => 100 + (index % 3));
  const source = { provider: "Quotes", sourceUrl: "https://quotes.example/edu" };
  const asset = { symbol: "EDU", name: "EDU Inc.", exchange: "NYSE", currency: "USD", type: "Common Stock" };
  const run = {
    ...createRunHeader("report", "market-service", "market-ai-v1"),
    kind: "scenario",
    input: { ...defaultScenarioInput, text: prices.join(", "), symbol: asset.symbol },
    result: { prices, description: describePriceSeries(prices, 2), summary: "图表报告" },
    marketAnalysis: {
      version: 1,
      id: "r1",
      createdAt: "2027-01-04T08:00:00Z",
      snapshot: { asset, asOf: `${dates.at(-1)}T21:00:00Z`, interval: "1day", ...source, prices, dates },
      metrics: computeSeriesMetrics(prices, 252),
      sections: ["overview", "trend", "volatility", "options", "risks"].map((id) => ({ id, title: id, body: "…" })),
      model: "m1",
      limitations: [],
    },
  };
  return validatePracticeRun(run) as ReportRun;
}
