import { formatModelNumber } from "../options/modelNumbers";
import { optionStrategies, optionStrategyLabels } from "../options/optionStrategies";

/**
 * Summaries keep numbers as they were computed, "54713.57525366362 USD", and strategies by their ids. Learners read
 * "54,713.58 USD" and the strategy's name.
 */
export function shownSummary(summary: string): string {
  const [first, ...others] = summary.split(" · ");
  const strategy = optionStrategies.find((id) => id === first);
  const named = strategy ? [optionStrategyLabels[strategy], ...others].join(" · ") : summary;
  return named.replace(/(?<![\w.,])(?:\d+\.\d{5,}(?:e[+-]?\d+)?|\d+(?:\.\d+)?e[+-]?\d+)/g, (figure) => {
    const value = Number(figure);
    return value < 1e21 ? formatModelNumber(value) : value.toExponential(2);
  });
}
