/*
 * Runs detectPricePattern on the built-in sample and on small made-up series. The swings helper
 * turns a list of turning prices into daily bars, so each case in the table states only its turns
 * and the kind and wording expected.
 */
import { expect, test } from "vitest";
import { detectPricePattern } from "./chartPatterns";
import { parsePriceDataset, sampleOhlcCsv } from "./priceDataset";

test("the built-in example climbs in a channel", () => {
  const { pattern } = detectPricePattern(parsePriceDataset(sampleOhlcCsv, "ohlc"));
  expect(pattern).toMatchObject({
    kind: "ascending-channel",
    support: 97.71,
    resistance: 107.57,
    invalidation: "新数据若不再满足同向高低点或区间条件，需重新核验；参考低点 $97.71，参考高点 $107.57。",
  });
  expect(pattern?.points.map(({ index, side }) => `${index} ${side}`)).toEqual([
    "4 low",
    "8 high",
    "10 low",
    "14 high",
    "16 low",
    "20 high",
  ]);
});

/** Days that swing between the given highs and lows, with two days between one turn and the next. */
function swings(turns: number[]) {
  const closes = turns.flatMap((turn, i) => {
    // The last turn has no next one, so it stays level for three days and, being equal to its
    // neighbours, never counts as a turning point. The first has no days before it. Eight turns
    // therefore leave three highs and three lows.
    const next = turns[i + 1] ?? turn;
    // Three days for each turn: four turns just reach the 12 bars needed, three turns give 9.
    return [turn, turn + (next - turn) / 3, turn + ((next - turn) * 2) / 3];
  });
  const rows = closes.map((close, i) => {
    const day = String(i + 1).padStart(2, "0");
    // High and low lie 1 either side of the close, so a turn at 110 is found as a high of 111.
    return `2026-01-${day},${close},${close + 1},${close - 1},${close},5`;
  });
  return parsePriceDataset(["time,open,high,low,close,volume", ...rows].join("\n"), "ohlc");
}

test.each([
  ["falling together", [100, 110, 97, 107, 94, 104, 91, 95], "descending-channel", "高低点同步下降"],
  ["level", [100, 110, 100, 110.5, 100.5, 110, 100, 105], "range", "高低点区间整理"],
  ["spreading apart", [100, 110, 97, 113, 94, 116, 91, 95], undefined, /^高低点未同时满足/],
  ["with one turn", [100, 110, 100, 90], undefined, /^未找到至少两个已确认/],
  ["too few", [100, 110, 100], undefined, /^至少需要 12 根 K 线/],
])("turning points %s", (_, turns, kind, text) => {
  const { pattern, explanation } = detectPricePattern(swings(turns));
  expect(pattern?.kind).toBe(kind);
  // Without a pattern there is no label, and the explanation is matched instead.
  expect(pattern?.label ?? explanation).toMatch(text);
});

test("closes alone show no pattern", () =>
  expect(detectPricePattern(parsePriceDataset("1 2 3 4 5", "close")).explanation).toMatch(/^收盘价只能用于趋势和均线/));
