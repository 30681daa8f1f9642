import { expect, test } from "vitest";
import { type PracticeStrategy, runRuleBacktest } from "./ruleSimulator";
import { describePriceSeries, parseClosingPrices, priceScenarioBands } from "../prices/trendMetrics";

const closes = [100, 102, 101, 104, 107, 105, 109, 112];

test("a series is put into figures", () => {
  const { volatility, ma3, maxDrawdown, ...rest } = describePriceSeries(closes, 2);
  expect([volatility, ma3, maxDrawdown].map((figure) => figure.toFixed(3))).toEqual(["2.020", "108.667", "1.869"]);
  expect(rest).toEqual({
    first: 100,
    last: 112,
    changePercent: expect.closeTo(12, 9),
    ma5: 107.4,
    high: 112,
    low: 100,
    trend: "上行",
  });
});

test.each([
  ["a change of exactly the threshold", 102, 2, "区间波动"],
  ["a rise beyond it", 102.01, 2, "上行"],
  ["a fall beyond it", 97.9, 2, "下行"],
  ["a doubling at the highest threshold", 200, 100, "区间波动"],
])("%s", (_, last, threshold, trend) =>
  expect(describePriceSeries([100, 90, 110, 100, last], threshold).trend).toBe(trend),
);

test("bands lie around the last price", () => {
  expect(Object.values(priceScenarioBands(closes, 10)).map((price) => Number(price.toFixed(9)))).toEqual([
    100.8, 112, 123.2,
  ]);
  expect(priceScenarioBands(closes, 0)).toEqual({ lower: 112, middle: 112, upper: 112 });
});

test.each([
  ["too long a text", () => parseClosingPrices(" ".repeat(30_001)), "输入过长，最多支持 2000 个价格。"],
  ["four prices", () => parseClosingPrices("1 2 3 4"), "请输入 5–2000 个收盘价，以逗号或换行分隔。"],
  ["a word", () => parseClosingPrices("1 2 3 4 x"), "需要 5–2000 个有效价格，范围为 0.00000001–1,000,000,000。"],
  ["no threshold", () => describePriceSeries(closes, 0), "趋势阈值应大于 0 且不超过 100%。"],
  ["a wide amplitude", () => priceScenarioBands(closes, 100.5), "情景幅度应在 0–100% 之间。"],
  ["no cash", () => runRuleBacktest(closes, 0, "rex"), "练习初始资金应在 1–100,000,000 之间。"],
  ["high fees", () => runRuleBacktest(closes, 1, "rex", { feeBps: 100.5 }), /^费用应在 0–100 bps、滑点应在 0–500 bps/],
  [
    "an unknown rule",
    () => runRuleBacktest(closes, 1, "constructor" as PracticeStrategy),
    "请选择有效的本机练习规则。",
  ],
  [
    "a fortune",
    () => runRuleBacktest([1e-8, 1e-8, 1, 1, 1], 1e8, "maya"),
    "模拟估值超出演算范围，请缩小价格变动或初始资金。",
  ],
])("%s is refused in words", (_, calculate, message) => expect(calculate).toThrow(message));

const trades = (result: ReturnType<typeof runRuleBacktest>) =>
  result.executions.map(({ index, side, reason }) => `${index} ${side} ${reason}`);

test.each([
  ["maya", ["1 buy signal-entry"], 10343.14],
  ["rex", ["4 buy signal-entry", "6 sell signal-exit", "7 buy signal-entry"], 10112.15],
  ["byte", ["5 buy signal-entry"], 10133.33],
] as const)("%s on rising prices", (strategy, executions, finalValue) => {
  const result = runRuleBacktest(closes, 10_000, strategy);
  expect(trades(result)).toEqual(executions);
  expect(result.finalValue).toBeCloseTo(finalValue, 2);
  expect(result.benchmarkFinalValue).toBeCloseTo(11_200, 9);
});

test("fees and slippage are paid out of the budget", () => {
  const result = runRuleBacktest(closes, 10_000, "maya", { feeBps: 10, slippageBps: 5 });
  const [fill] = result.executions;
  expect(fill!.price).toBeCloseTo(102.051, 9);
  expect(fill!.quantity).toBeCloseTo(34.2623, 4);
  expect(fill!.fee).toBeCloseTo(3.4965, 4);
  expect(fill!.cashAfter).toBe(6500);
  expect(result.finalValue).toBeCloseTo(10_337.38, 2);
  expect(result.benchmarkFinalValue).toBeCloseTo(11_183.22, 2);
});

test("a stop sells one observation later, and the rule may enter again after that", () => {
  const result = runRuleBacktest([100, 100, 100, 90, 90, 95, 96], 10_000, "maya");
  expect(trades(result)).toEqual(["1 buy signal-entry", "4 sell stop", "5 buy signal-entry"]);
  expect(result.finalValue).toBeCloseTo(9685.55, 2);
});

test.each(["rex", "byte"] as const)("%s sees no signal in equal prices", (strategy) =>
  // The mean of three times 0.1 is not quite 0.1.
  expect(
    runRuleBacktest(
      Array.from({ length: 8 }, () => 0.1),
      10_000,
      strategy,
    ).trades,
  ).toBe(0),
);
