import { expect, test } from "vitest";
import { evaluateOptionModel } from "./optionModel";
import { createOptionsCase, type OptionsCase, type StressSettings } from "./optionsCase";
import { applyStrategyDefaults } from "./paperStrategy";
import type { OptionStrategy } from "./optionStrategies";
import { stressScenarioRows, valueOptionPortfolio } from "./portfolioValuation";

const shocks: StressSettings = { elapsedDays: 7, volatilityShift: 5, priceMovePercent: 10 };

function paperCase(strategy: OptionStrategy, change: Partial<OptionsCase> = {}): OptionsCase {
  const fresh = createOptionsCase();
  return { ...fresh, payoff: applyStrategyDefaults(fresh.payoff, strategy), ...change };
}

const toCents = (amounts: readonly number[]) => amounts.map((amount) => Number(amount.toFixed(2)));

test("a spread is worth the difference of its legs, before and after a joint shock", () => {
  const spread = paperCase("bull-call-spread");
  const now = valueOptionPortfolio(spread);
  expect(toCents([now.totalValue, now.initialOutlay, now.profit])).toEqual([494.71, 500, -5.29]);
  const rows = stressScenarioRows(spread, shocks);
  expect(rows.map(({ label, daysRemaining }) => [label, daysRemaining])).toEqual([
    ["下行情景", 23],
    ["价格不变", 23],
    ["上行情景", 23],
  ]);
  expect(toCents(rows.map(({ totalValue }) => totalValue))).toEqual([123.74, 492, 842.29]);
  expect(toCents(rows.map(({ changeFromBase }) => changeFromBase))).toEqual([-370.97, -2.71, 347.58]);
});

test("shares count with their price, and move dollar by dollar", () => {
  const { model } = createOptionsCase();
  const put = evaluateOptionModel({ ...model, option: "p", strike: 95 });
  const protectedShares = valueOptionPortfolio(paperCase("protective-put", { quantity: 2 }));
  expect(protectedShares.totalValue).toBeCloseTo(200 * (100 + put.price), 8);
  expect(protectedShares.initialOutlay).toBe(200 * 105);
  expect(protectedShares.delta).toBeCloseTo(200 * (1 + put.delta), 8);
  expect(valueOptionPortfolio(paperCase("covered-call")).totalValue).toBeGreaterThan(9000);
});

const unshockable = "压力参数须保留正的剩余期限和有效波动率；到期请使用纸面盈亏。";
const wrongMove = "价格冲击须大于 0 且小于 100%。";

test.each<[Partial<StressSettings>, string]>([
  [{ elapsedDays: 30 }, unshockable],
  [{ elapsedDays: Number.NaN }, unshockable],
  [{ volatilityShift: -30 }, unshockable],
  [{ priceMovePercent: 100 }, wrongMove],
  [{ priceMovePercent: Number.NaN }, wrongMove],
])("%o is no shock that the model can value", (change, problem) => {
  expect(() => stressScenarioRows(paperCase("long-call"), { ...shocks, ...change })).toThrow(problem);
});

test("the model values a position up to its last day", () => {
  const extreme = { elapsedDays: 29, volatilityShift: -29.9, priceMovePercent: 99.9 };
  expect(stressScenarioRows(paperCase("long-call"), extreme)).toHaveLength(3);
});

test("a position that is still being typed has no value", () => {
  expect(() => valueOptionPortfolio(paperCase("long-call", { quantity: 2.7 }))).toThrow(
    "合约数量须为 1 至 1,000 的整数。",
  );
  const { model } = createOptionsCase();
  const typing = paperCase("long-call", { model: { ...model, riskFreeRatePercent: Number.NaN } });
  expect(() => valueOptionPortfolio(typing)).toThrow("无风险利率须在 -25% 至 50% 之间。");
});
