/*
 * Finds turning points in bars with highs and lows, and decides from the latest few whether they
 * climb together, fall together or stay level. Each check that fails ends the search with a null
 * pattern and the reason in words. Prices are compared by margins that scale with the mean close,
 * so the rules work alike for cheap and dear instruments.
 */
import type { OhlcBar, PriceDataset } from "./priceDataset";

export type PricePatternResult = { pattern: PricePattern | null; explanation: string };

export type PricePattern = {
  kind: keyof typeof patternLabels;
  label: string;
  /**
   * The lowest of the lows used, not the latest one; resistance is likewise the highest of the
   * highs.
   */
  support: number;
  resistance: number;
  /**
   * Highs and lows mixed, in order of time, three of each side at most.
   */
  points: TurningPoint[];
  conditions: string[];
  invalidation: string;
  volumeNote: string;
};

type TurningPoint = { index: number; time: string; price: number; side: "high" | "low" };

/**
 * The keys are also the type of a pattern's kind, so a new kind starts with a label here.
 */
const patternLabels = {
  "ascending-channel": "高低点同步抬升",
  "descending-channel": "高低点同步下降",
  range: "高低点区间整理",
};

/** Names the structure that the latest confirmed turning points form, if any. It describes the past and forecasts nothing. */
export function detectPricePattern(dataset: PriceDataset): PricePatternResult {
  if (dataset.format !== "ohlc") return noPattern("收盘价只能用于趋势和均线；形态规则需要至少 12 根含高低价的 K 线。");
  const { bars } = dataset;
  if (bars.length < 12) return noPattern("至少需要 12 根 K 线确认多个高低点；当前数据不足。");
  // Each side takes its own latest three, so the highs and lows needn't cover the same stretch of
  // time.
  const highs = turningPoints(bars, "high").slice(-3);
  const lows = turningPoints(bars, "low").slice(-3);
  // A single point would pass as rising, falling and flat alike, since it has nothing to be
  // compared with.
  if (highs.length < 2 || lows.length < 2) {
    return noPattern("未找到至少两个已确认高点与低点；不输出强行匹配的形态。转折点需要后续两根 K 线确认。");
  }
  const meanClose = bars.reduce((sum, bar) => sum + bar.close, 0) / bars.length;
  const kind = patternKind(highs.map(priceOf), lows.map(priceOf), meanClose);
  if (!kind) return noPattern("高低点未同时满足上行、下行或区间规则；目前没有符合条件的形态。");

  const support = Math.min(...lows.map(priceOf));
  const resistance = Math.max(...highs.map(priceOf));
  return {
    pattern: {
      kind,
      label: patternLabels[kind],
      support,
      resistance,
      points: [...highs, ...lows].toSorted((a, b) => a.index - b.index),
      conditions: [
        "每个转折点与前后各两根 K 线比较；仅使用已经确认的点。",
        kind === "range"
          ? "最近高点、低点各自价差不超过区间平均价的 1.5%。"
          : "最近高点、低点逐次同向移动，单次差值超过区间平均价的 0.5%。",
      ],
      invalidation: `新数据若不再满足同向高低点或区间条件，需重新核验；参考低点 $${support.toFixed(2)}，参考高点 $${resistance.toFixed(2)}。`,
      volumeNote: bars.some((bar) => bar.volume === null)
        ? "包含缺失成交量；本规则不评价量能。"
        : "已提供成交量；本规则仍仅依据价格，不把量能视为预测依据。",
    },
    explanation: "规则识别结果仅描述已输入的历史价格结构，不提供预测概率。",
  };
}

function noPattern(explanation: string): PricePatternResult {
  return { pattern: null, explanation };
}

/** Bars that stand out from the two before and the two after them. */
function turningPoints(bars: readonly OhlcBar[], side: TurningPoint["side"]): TurningPoint[] {
  // Turns the comparison round for lows, so that one test of "greater than 0" serves both sides.
  const sign = side === "high" ? 1 : -1;
  return bars.flatMap((bar, index) => {
    const neighbours = [-2, -1, 1, 2].map((step) => bars[index + step]);
    // A missing neighbour fails the test, so the first two and last two bars are never turning
    // points. So does an equal one: two neighbouring highs of 111 cancel each other.
    const standsOut = neighbours.every((other) => other && sign * (bar[side] - other[side]) > 0);
    return standsOut ? [{ index, time: bar.time, price: bar[side], side }] : [];
  });
}

function patternKind(highs: number[], lows: number[], meanClose: number): PricePattern["kind"] | undefined {
  // With a mean close of 100, each move must exceed 0.5, while a level side may spread over 1.5 in
  // all.
  const step = 0.005 * meanClose;
  const rising = (values: number[]) => values.every((value, i) => i === 0 || value - values[i - 1]! > step);
  const falling = (values: number[]) => values.every((value, i) => i === 0 || values[i - 1]! - value > step);
  const flat = (values: number[]) => Math.max(...values) - Math.min(...values) <= 0.015 * meanClose;
  // The order matters, because small steady moves fit two rules. With a mean of 100, highs of 110,
  // 110.6 and 111.2 are rising and also within 1.5; if the lows do the same, the channel wins over
  // the range.
  if (rising(highs) && rising(lows)) return "ascending-channel";
  if (falling(highs) && falling(lows)) return "descending-channel";
  return flat(highs) && flat(lows) ? "range" : undefined;
}

function priceOf(point: TurningPoint): number {
  return point.price;
}
