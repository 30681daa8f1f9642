import { dollars } from "../options/dollarTexts";
import { plainNumber } from "../options/modelNumbers";
import { analysisStrategyLabels, normalizeAnalysisInput, type OptionsAnalysisInput } from "../options/analysisInput";
import { type OptionsAnalysisResult } from "../options/scenarioAnalysis";
import { priceScenarioBands } from "../prices/trendMetrics";
import type { LocalActivity, NewLocalActivity } from "./localActivities";
import type { ScenarioRun } from "./practiceRun";
import { createRunHeader } from "./runHeader";
import { defaultScenarioInput } from "./toolDraft";

/** An experiment with an option's price, as a scenario that also holds what the lab was asked and what it answered. */
export function priceLabRun(
  analysisInput: OptionsAnalysisInput,
  analysisResult: OptionsAnalysisResult,
  summary: string,
): ScenarioRun {
  const { prices, symbol, amplitude } = analysisInput;
  return {
    ...createRunHeader(undefined, "manual", "local-v2"),
    kind: "scenario",
    analysisInput,
    analysisResult,
    analysisContentVersion: 1,
    input: { ...defaultScenarioInput, text: prices.join(", "), symbol, amplitude },
    result: {
      prices,
      description: analysisResult.description,
      scenario: priceScenarioBands(prices, amplitude),
      summary,
    },
  };
}

/** An experiment with a contract of the learner's own. `contentVersion`: of the record that it began with. */
export function priceLabActivity(
  input: OptionsAnalysisInput,
  result: OptionsAnalysisResult,
  contentVersion = 1,
): NewLocalActivity {
  const { strategy, symbol, days, iv, sourceLabel } = input;
  const spot = dollars(input.prices.at(-1)!, 6);
  const summary = `${analysisStrategyLabels[strategy]} · 标的 ${spot} · ${plainNumber(days)}天 · IV ${plainNumber(iv)}%`;
  return {
    kind: "scenario",
    title: `期权价格变化实验室 · ${symbol}`,
    summary,
    run: {
      ...priceLabRun(input, result, summary),
      sourceLabel: sourceLabel.slice(0, 160),
      analysisContentVersion: contentVersion,
    },
  };
}

/** The experiment with this id, if it is one that the lab can show again. */
export function savedPriceLab(activities: readonly LocalActivity[], id: string | null) {
  const run = activities.find((activity) => activity.id === id)?.run;
  if (id === null || run?.kind !== "scenario") return undefined;
  const input = normalizeAnalysisInput(run.analysisInput);
  return input && { id, input, result: run.analysisResult, contentVersion: run.analysisContentVersion };
}
