/*
 * Checks the scenario analysis and the price lab against amounts that can be worked out by hand,
 * and the limits of what normalizeAnalysisInput accepts. The tests start from one input with a
 * level price of 100 and override single fields, so a changed default there shifts many expected
 * numbers. Refused inputs show up as undefined from the normalizer and as an error from the
 * analysis.
 */
import { expect, test } from "vitest";
import { createAnalysisInput, normalizeAnalysisInput, type OptionsAnalysisInput } from "./analysisInput";
import { analyzeOptionScenario, computePriceLab } from "./scenarioAnalysis";

const level = createAnalysisInput([100, 100, 100, 100, 100]);
/**
 * Net cost is 8 - 3 = 5 a share and the strikes lie 10 apart, so at most 5 a share can be won or
 * lost before fees.
 */
const spread = { strategy: "bull-call-spread", strike: 95, premium: 8, secondStrike: 105, secondPremium: 3 } as const;
const dates = ["2026-01-05", "2026-01-06", "2026-01-07", "2026-01-08", "2026-01-09"];

test("a call on a level price costs its premium, and pays beyond the breakeven", () => {
  const result = analyzeOptionScenario(level);
  expect(result).toMatchObject({ entry: 500, maxLoss: 500, maxGain: "unlimited", breakevenBeforeFees: "$105.00" });
  expect(
    result.rows.map(({ price, expiryPnl }) => [price, expiryPnl].map((value) => Number(value.toFixed(9)))),
  ).toEqual([
    [90, -500],
    [100, -500],
    [110, 500],
  ]);
  // The 41 steps lie 3.75 apart and miss the strike at 100, which adds one point. The breakeven at
  // 105 is already step 28, so it adds none.
  expect(result.curve).toHaveLength(42);
  expect(result.curve.at(-1)).toEqual({ price: 150, pnl: 4500 });
  expect(result.summary).toBe(
    "EXAMPLE · 手动教学序列 · 非行情；5个观测值；趋势区间波动，区间变动0.00%；买入看涨期权，1张，乘数100。权利金、IV与期限为手动教学假设，不是实际合约报价。",
  );
});

test("fees and contracts count in every amount, and the curve meets its zeros", () => {
  // The fee is charged once: 5 * 300 + 30 = 1530 to enter. Spread over 300 shares it moves the
  // zero from 100 to 100.1, which is no regular step of the curve.
  const result = analyzeOptionScenario({ ...level, ...spread, quantity: 3, fee: 30 });
  expect(result).toMatchObject({ entry: 1530, maxLoss: 1530, maxGain: 1470 });
  expect(result.curve.find(({ price }) => Math.abs(price - 100.1) < 1e-9)?.pnl).toBeCloseTo(0, 9);
});

test("on the last day the model is worth what exercising brings", () => {
  const { rows } = analyzeOptionScenario({ ...level, ...spread, elapsed: 30, fee: 2 });
  for (const row of rows) expect(row.modelPnl).toBeCloseTo(row.expiryPnl, 9);
});

test("a call can lose value while the price rises, when volatility falls", () => {
  const { basePerShare, rows } = computePriceLab({ ...level, iv: 45, ivShift: -15, elapsed: 1, amplitude: 2 });
  expect(basePerShare).toBeCloseTo(5.14, 2);
  expect(rows[2]!.valuePerShare).toBeCloseTo(4.5, 2);
  expect(rows[2]!.changeTotal).toBeCloseTo(-64, 0);
});

test("without time or movement the price lab shows no change at all", () => {
  // A fee of 0.1 is subtracted and added back on the way, which can leave a rounding trace. The
  // flat row must still show exactly 0.
  const { rows } = computePriceLab({ ...level, ...spread, elapsed: 0, fee: 0.1 });
  expect(rows[1]).toMatchObject({ changePerShare: 0, changeTotal: 0 });
});

// The first two rows cost 14 - 3 = 11 for a width of 10, and 2 - 3 = -1. A 90% fall takes 0.1 to
// one cent, still accepted, but 0.09 to 0.009.
test.each<[string, Partial<OptionsAnalysisInput>, boolean]>([
  ["a spread that costs more than it can bring", { ...spread, premium: 14 }, false],
  ["a spread that pays at the start", { ...spread, premium: 2 }, false],
  ["a spread the wrong way round", { ...spread, strategy: "bear-put-spread" }, false],
  ["a fall to one cent", { prices: [1, 1, 1, 1, 0.1], amplitude: 90 }, true],
  ["a fall below one cent", { prices: [1, 1, 1, 1, 0.09], amplitude: 90 }, false],
  ["no volatility left", { iv: 0.1, ivShift: -0.1 }, false],
  ["the highest volatility", { iv: 500 }, true],
  ["more days gone than there were", { elapsed: 31 }, false],
  ["minutes left", { elapsed: 29.995 }, false],
  ["dated prices", { dates }, true],
  ["a date missing", { dates: dates.slice(1) }, false],
  ["dates out of order", { dates: dates.toReversed() }, false],
  ["a quote of the last date", { source: "reference", dates, quotedAt: "2026-01-09T21:00:00Z" }, true],
  ["a quote of another date", { source: "reference", dates, quotedAt: "2026-01-10" }, false],
  ["a quote without dates", { source: "reference", quotedAt: "2026-01-09" }, false],
])("%s", (_, change, accepted) => {
  const input = { ...level, ...change };
  // The extra key must be gone from the accepted copy.
  expect(normalizeAnalysisInput({ ...input, extra: 1 })).toEqual(accepted ? input : undefined);
});

test("an input that doesn't fit is refused in words", () =>
  expect(() => computePriceLab({ ...level, quantity: 0 })).toThrow(
    "请核对参数：价格序列、行权价顺序、价差成本、数量、期限及波动率范围。",
  ));
