import { expect, test } from "vitest";
import { createOptionsCase } from "./optionsCase";
import { formatModelNumber, rangePosition } from "./modelNumbers";
import { numberedLegs, type PayoffInput, strategyFields, strategyLegs, validatePayoffInput } from "./optionStrategies";
import { breakevenText, maxLossAndGain, payoffChartPrices, payoffPerUnitAtExpiry } from "./payoff";
import { payoffCorners, payoffCurve } from "./payoffPlot";

const base = createOptionsCase().payoff;
const longCall = { premium: 5 };
const callSpread = {
  strategy: "bull-call-spread",
  strike: 95,
  premium: 8,
  secondStrike: 105,
  secondPremium: 3,
} as const;
const condor = { strategy: "iron-condor", strike: 95, premium: 2, secondStrike: 105, secondPremium: 2 } as const;
const coveredCall = { strategy: "covered-call", strike: 110, premium: 5 } as const;
const straddle = { strategy: "long-straddle", premium: 6, secondPremium: 5 } as const;

test.each<[Partial<PayoffInput>, number[], number, number | "unlimited", string]>([
  [longCall, [0, 100, 105], 500, "unlimited", "$105.00"],
  [callSpread, [0, 95, 100, 105], 500, 500, "$100.00"],
  [condor, [0, 90, 92.6, 95, 100, 105, 107.4, 110], 260, 240, "$92.60 / $107.40"],
  [coveredCall, [0, 95, 100, 110], 9500, 1500, "$95.00"],
  [straddle, [0, 89, 100, 111], 1100, "unlimited", "$89.00 / $111.00"],
  [{ strategy: "long-put", premium: 0.125 }, [0, 99.875, 100], 12.5, 9987.5, "$99.875"],
  [{ strategy: "long-put", strike: 5, premium: 6 }, [0, 5, 100], 600, 0, "无盈亏平衡价"],
  [{ ...callSpread, secondPremium: 8 }, [0, 95, 100, 105], 0, 1000, "$0.00–$95.00"],
  [{ strategy: "cash-secured-put", premium: 0 }, [0, 100], 10_000, 0, "≥ $100.00"],
])("%o", (change, prices, maxLoss, maxGain, breakeven) => {
  const input = { ...base, ...change };
  const limits = maxLossAndGain(input);
  expect(payoffChartPrices(input).map((price) => Number(price.toFixed(9)))).toEqual(prices);
  expect(limits.maxLoss).toBeCloseTo(maxLoss, 9);
  expect(limits.maxGain === "unlimited" ? limits.maxGain : Number(limits.maxGain.toFixed(9))).toBe(maxGain);
  expect(breakevenText(input)).toBe(breakeven);
});

test.each<[PayoffInput["strategy"], number[]]>([
  ["long-call", [-6, -6, 24]],
  ["long-put", [14, -6, -6]],
  ["bull-call-spread", [-3.5, -3.5, 1.5]],
  ["bear-put-spread", [-8.5, -8.5, -3.5]],
  ["covered-call", [-14, 6, 6]],
  ["cash-secured-put", [-14, 6, 6]],
  ["protective-put", [-6, -6, 24]],
  ["collar", [-3.5, -3.5, 1.5]],
  ["long-straddle", [11.5, -8.5, 21.5]],
  ["long-strangle", [11.5, -8.5, 16.5]],
  ["iron-condor", [-3.1, 6.9, 1.9]],
])("%s at 80, 100 and 130", (strategy, payoffs) => {
  const payoffsNow = [80, 100, 130].map((price) => payoffPerUnitAtExpiry({ ...base, strategy }, price));
  expect(payoffsNow.map((payoff) => Number(payoff.toFixed(9)))).toEqual(payoffs);
});

test.each<[PayoffInput["strategy"], string[]]>([
  ["iron-condor", ["sell put", "sell call", "buy put", "buy call"]],
  ["long-straddle", ["buy call", "buy put"]],
  ["collar", ["buy put", "sell call"]],
])("the legs of %s are named in the order of their fields", (strategy, legs) => {
  expect(numberedLegs(strategy).map(({ side, right }) => `${side} ${right}`)).toEqual(legs);
});

test("a strategy asks only for the numbers it uses", () => {
  const keysOf = (strategy: PayoffInput["strategy"]) => strategyFields(strategy).map(({ key }) => key);
  expect(keysOf("long-straddle")).toEqual(["strike", "premium", "secondPremium", "expirationPrice"]);
  expect(keysOf("collar")).toEqual([
    "underlyingPrice",
    "strike",
    "premium",
    "secondStrike",
    "secondPremium",
    "expirationPrice",
  ]);
  expect(
    strategyLegs({ ...base, strategy: "iron-condor" }).map(({ side, right, strike }) => [side, right, strike]),
  ).toEqual([
    ["buy", "put", 90],
    ["sell", "put", 100],
    ["sell", "call", 105],
    ["buy", "call", 110],
  ]);
});

test("an unknown strategy has no payoff", () => {
  const input = { ...base, strategy: "constructor" as PayoffInput["strategy"] };
  expect(() => payoffPerUnitAtExpiry(input)).toThrow(new RangeError("无效的期权策略"));
  expect(() => strategyFields(input.strategy)).toThrow(new RangeError("无效的期权策略"));
  expect(validatePayoffInput(input)).toBe("请选择有效的期权策略。");
});

test.each<[Partial<PayoffInput>, string | null]>([
  [{ strategy: "long-straddle", secondStrike: 100_000 }, null],
  [{ strategy: "long-straddle", secondStrike: 100_001 }, "请将价格与权利金设为 0–100,000 的有限值。"],
  [{ ...callSpread, secondStrike: 95 }, "第一行权价必须小于第二行权价。"],
  [{ strategy: "bear-put-spread" }, "买入 Put 行权价必须大于卖出 Put 行权价。"],
  [{ ...condor, thirdStrike: 95 }, "Iron Condor 行权价应按买入 Put、卖出 Put、卖出 Call、买入 Call 递增。"],
])("%o may be laid out: %s", (change, problem) => expect(validatePayoffInput({ ...base, ...change })).toBe(problem));

test.each([
  [12600, "12,600.00"],
  [0.0012345, "0.0012345"],
  [1e-9, "1.0000e-9"],
  [-0, "0.00"],
  [Number.NaN, "无法计算"],
])("%d reads %s", (value, text) => expect(formatModelNumber(value)).toBe(text));

test("a range without width puts everything in its middle", () => {
  expect(rangePosition(5, 5, 5)).toBe(0.5);
  expect([0, 3, 12].map((value) => rangePosition(value, 2, 10))).toEqual([-0.25, 0.125, 1.25]);
});

test("a payoff that breaks even leaves nothing for rounding to show", () => {
  expect(payoffPerUnitAtExpiry({ ...base, premium: 3.43, expirationPrice: 103.43 })).toBe(0);
  expect(payoffPerUnitAtExpiry({ ...base, strike: 5200, premium: 61.3, expirationPrice: 5261.3 })).toBe(0);
});

test("a curve turns where its legs begin, however many points it has", () => {
  const spread = { ...base, ...callSpread, expirationPrice: 103 };
  const corners = payoffCorners(payoffCurve(spread, 100));
  expect(corners).toEqual([
    { price: 0, value: -500 },
    { price: 95, value: -500 },
    { price: 105, value: 500 },
    { price: 126, value: 500 },
  ]);
});
