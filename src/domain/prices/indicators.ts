import { mean } from "./trendMetrics";

/** The mean of each run of prices as long as the window. The first belongs to the price that completes the first run. */
export function simpleMovingAverage(prices: readonly number[], window: number): number[] {
  return prices.slice(window - 1).map((_, start) => mean(prices.slice(start, start + window)));
}

/** Wilder's relative strength index, 0 to 100. The first value belongs to the price after `window` changes. */
export function relativeStrength(prices: readonly number[], window: number): number[] {
  const changes = prices.slice(1).map((price, i) => price - prices[i]!);
  const gains = changes.map((change) => Math.max(change, 0));
  const losses = changes.map((change) => Math.max(-change, 0));
  let gain = mean(gains.slice(0, window));
  let loss = mean(losses.slice(0, window));
  return changes.slice(window - 1).map((_, step) => {
    if (step > 0) {
      gain = ((window - 1) * gain + gains[window - 1 + step]!) / window;
      loss = ((window - 1) * loss + losses[window - 1 + step]!) / window;
    }
    return loss === 0 ? 100 : 100 - 100 / (1 + gain / loss);
  });
}
