import { longestPriceList, priceValue, splitPrices } from "./priceDataset";

export type PriceSeriesDescription = {
  first: number;
  last: number;
  changePercent: number;
  /** Spread of the steps from one price to the next, in percent. */
  volatility: number;
  ma3: number;
  ma5: number;
  /** Largest fall from an earlier high, in percent of it. */
  maxDrawdown: number;
  high: number;
  low: number;
  trend: "上行" | "下行" | "区间波动";
};

export type ScenarioBands = { lower: number; middle: number; upper: number };

export function checkPriceSeries(prices: readonly number[]): void {
  const valid = prices.length >= 5 && prices.length <= 2000 && prices.every((price) => priceValue(price) !== undefined);
  if (!valid) throw new Error("需要 5–2000 个有效价格，范围为 0.00000001–1,000,000,000。");
}

export function parseClosingPrices(text: string): number[] {
  if (text.length > longestPriceList) throw new Error("输入过长，最多支持 2000 个价格。");
  const prices = splitPrices(text);
  if (prices.length < 5 || prices.length > 2000) throw new Error("请输入 5–2000 个收盘价，以逗号或换行分隔。");
  checkPriceSeries(prices);
  return prices;
}

/** Puts a price series into figures. The trend counts only beyond the threshold, a percentage. */
export function describePriceSeries(prices: readonly number[], threshold: number): PriceSeriesDescription {
  checkPriceSeries(prices);
  if (!(threshold > 0 && threshold <= 100)) throw new Error("趋势阈值应大于 0 且不超过 100%。");
  const first = prices[0]!;
  const last = prices.at(-1)!;
  const changePercent = (last / first - 1) * 100;
  const steps = prices.slice(1).map((price, i) => price / prices[i]! - 1);
  const meanStep = mean(steps);
  return {
    first,
    last,
    changePercent,
    volatility: Math.sqrt(mean(steps.map((step) => (step - meanStep) ** 2))) * 100,
    ma3: mean(prices.slice(-3)),
    ma5: mean(prices.slice(-5)),
    maxDrawdown: maxDrawdownPercent(prices),
    high: Math.max(...prices),
    low: Math.min(...prices),
    trend: trendOf(changePercent, threshold),
  };
}

/** The last price, and what it becomes when it moves by the amplitude, a percentage, either way. */
export function priceScenarioBands(prices: readonly number[], amplitude: number): ScenarioBands {
  checkPriceSeries(prices);
  if (!(amplitude >= 0 && amplitude <= 100)) throw new Error("情景幅度应在 0–100% 之间。");
  const middle = prices.at(-1)!;
  return { lower: middle * (1 - amplitude / 100), middle, upper: middle * (1 + amplitude / 100) };
}

export function mean(values: readonly number[]): number {
  return values.reduce((sum, value) => sum + value, 0) / values.length;
}

export function maxDrawdownPercent(values: readonly number[]): number {
  let peak = 0;
  let largest = 0;
  for (const value of values) {
    peak = Math.max(peak, value);
    largest = Math.max(largest, ((peak - value) / peak) * 100);
  }
  return largest;
}

/** A change that only rounding lifts above the threshold is no trend. */
function trendOf(changePercent: number, threshold: number): PriceSeriesDescription["trend"] {
  const tolerance = Number.EPSILON * 16 * Math.max(1, Math.abs(changePercent), threshold);
  if (changePercent - threshold > tolerance) return "上行";
  return changePercent + threshold < -tolerance ? "下行" : "区间波动";
}
