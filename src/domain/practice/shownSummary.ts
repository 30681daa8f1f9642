import { formatModelNumber } from "../options/modelNumbers";

/** Summaries keep numbers as they were computed, "54713.57525366362 USD". Learners read "54,713.58 USD". */
export function shownSummary(summary: string): string {
  return summary.replace(/(?<![\w.,])(?:\d+\.\d{5,}(?:e[+-]?\d+)?|\d+(?:\.\d+)?e[+-]?\d+)/g, (figure) => {
    const value = Number(figure);
    return value < 1e21 ? formatModelNumber(value) : value.toExponential(2);
  });
}
