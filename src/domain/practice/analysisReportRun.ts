/*
 * Converts a chart-analysis report into a scenario activity that can be saved, and finds it again
 * by id. The report is stored whole inside the run, next to a scenario input and result built from
 * its prices. On the way back it has to pass validation again before it's handed out.
 */
import { describePriceSeries } from "../prices/trendMetrics";
import { type MarketAnalysisReport, validateMarketAnalysisReport } from "../services/analysisReport";
import type { LocalActivity, NewLocalActivity } from "./localActivities";
import type { ReportRun } from "./practiceRun";
import { createRunHeader } from "./runHeader";
import { defaultScenarioInput } from "./toolDraft";

/** A report of the chart-analysis service, as a scenario without price bands. */
export function analysisReportActivity(report: MarketAnalysisReport): NewLocalActivity & { run: ReportRun } {
  const { asset, prices, provider } = report.snapshot;
  // Needs at least one section; a longer body is cut to 1900 characters.
  const summary = report.sections[0]!.body.slice(0, 1900);
  return {
    kind: "scenario",
    title: `期权分析 · ${asset.symbol}`,
    summary,
    run: {
      ...createRunHeader(undefined, "market-service", "market-ai-v1"),
      sourceLabel: provider,
      kind: "scenario",
      marketAnalysis: report,
      input: { ...defaultScenarioInput, text: prices.join(", "), symbol: asset.symbol },
      result: { prices, description: describePriceSeries(prices, 2), summary },
    },
  };
}

/** The report that was saved under this id. */
export function savedAnalysisReport(activities: readonly LocalActivity[], id: string | null) {
  const run = activities.find((activity) => activity.id === id)?.run;
  const report = run?.kind === "scenario" && validateMarketAnalysisReport(run.marketAnalysis);
  // An unknown id, another kind of run or a report that fails validation all give undefined.
  return id !== null && report ? { id, report } : undefined;
}
