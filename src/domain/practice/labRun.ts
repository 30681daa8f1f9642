import { formatModelNumber } from "../options/modelNumbers";
import { parsePriceDataset } from "../prices/priceDataset";
import { describePriceSeries, priceScenarioBands } from "../prices/trendMetrics";
import type { CourseToolContext } from "./courseTools";
import type { PatternsRun, PracticeRun, ScenarioRun, SimulatorRun } from "./practiceRun";
import { practiceRuleProfiles, runRuleBacktest } from "./ruleSimulator";
import { createRunHeader } from "./runHeader";
import type { ToolInput } from "./toolDraft";

/** What the tools compute that work on a list of prices. */
export type LabRun = ScenarioRun | PatternsRun | SimulatorRun;
export type LabTool = LabRun["kind"];

/** Computes what a price tool shows. What can't be computed throws with a sentence for the learner. */
export function computeLabRun(
  kind: LabTool,
  given: ToolInput,
  { caseId, teaching, now = Date.now() }: { caseId?: string; teaching?: CourseToolContext; now?: number } = {},
): LabRun {
  const { text, dataFormat = "close", threshold, amplitude, initialCash, strategy } = given;
  // A run needs a name for what the prices belong to, or none at all.
  const symbol = given.symbol || undefined;
  const dataset = given.dataset ?? parsePriceDataset(text, dataFormat, symbol, given.timeframe, "manual", now);
  const prices = dataset.bars.map(({ close }) => close);
  const description = describePriceSeries(prices, threshold);
  const common = {
    ...createRunHeader(caseId, "manual", "local-v2", now),
    sourceLabel: dataset.sourceLabel,
    ...(teaching && { teaching }),
    input: { ...given, symbol, dataset },
  };
  const count = `${prices.length} 个输入价格`;

  if (kind === "scenario") {
    const scenario = priceScenarioBands(prices, amplitude);
    const [lower, middle, upper] = [scenario.lower, scenario.middle, scenario.upper].map((price) => figure(price));
    const summary = `${count}；末值 ${middle}，情景幅度 ±${amplitude}%，下行情景 ${lower}、不变情景 ${middle}、上行情景 ${upper}。`;
    return { ...common, kind, result: { prices, description, scenario, summary } };
  }
  if (kind === "simulator") {
    const { feeBps, slippageBps } = given;
    const simulation = runRuleBacktest(prices, initialCash, strategy, { feeBps, slippageBps });
    const { finalValue, returnPercent, maxDrawdown, trades } = simulation;
    const summary = `${practiceRuleProfiles[strategy].label}；${count}；初始 $${figure(initialCash)}，期末估值 $${figure(finalValue)}，假设收益 ${figure(returnPercent)}%，最大回撤 ${figure(maxDrawdown)}%，模拟成交 ${trades} 次。`;
    return { ...common, kind, result: { prices, description, simulation, summary } };
  }
  const { trend, changePercent, ma3, ma5, maxDrawdown } = description;
  const summary = `${count}；阈值 ${threshold}%，序列为${trend}，区间变化 ${figure(changePercent)}%，三期均价 ${figure(ma3)}，五期均价 ${figure(ma5)}，最大回撤 ${figure(maxDrawdown)}%。`;
  return { ...common, kind, result: { prices, description, summary } };
}

/** The run of a stored draft, unless it comes from a page that computes no scenarios. */
export function shownLabRun(kind: LabTool, run: PracticeRun | undefined): LabRun | undefined {
  if (run?.kind !== kind || (run.kind === "scenario" && run.marketAnalysis)) return undefined;
  return run;
}

const figure = (value: number) => formatModelNumber(value);
