/*
 * Computes a learner's practice draft into a record, and turns a finished run into labelled
 * figures and chart points. The kind of the draft's input picks one of three calculators, which
 * reads the typed texts as numbers, stops with a sentence for the learner at the first one that
 * won't do, and returns the run with the input it was computed from. The two readers at the end
 * work from such a run alone: they branch on its kind and take whatever is neither options nor
 * simulator as a scenario.
 */
import { newUuid } from "../base/ids";
import { typedNumber, typedPercentage } from "../base/typedNumber";
import { createOptionsCase } from "../options/optionsCase";
import { type PayoffInput, strategyFields, strategyLegs, validatePayoffInput } from "../options/optionStrategies";
import { ascending, breakevenText, maxLossAndGain, payoffChartPrices, payoffPerUnitAtExpiry } from "../options/payoff";
import type { PracticeInput, TeachingDraft, TeachingRecord, TeachingRun } from "./practiceCase";
import { payoffPerUnitOf } from "./practiceRun";
import { createRunHeader, type RunHeader } from "./runHeader";
import { practiceRuleProfiles, runRuleBacktest } from "./ruleSimulator";
import { describePriceSeries, parseClosingPrices, priceScenarioBands } from "../prices/trendMetrics";

/**
 * Goes into the description of the prices and, through seriesInput, into the stored input, so a
 * run records the threshold it was described with.
 */
const trendThreshold = 2;

/** Computes a version of the draft's case. What can't be computed throws with a sentence for the learner. */
export function buildTeachingRecord(
  draft: TeachingDraft,
  version: number,
  now = Date.now(),
  newId = newUuid,
): TeachingRecord {
  const goal = draft.goal.trim();
  if (goal === "") throw new Error("请先写下本次教学练习目标。");
  // The time is fixed here once: the header is spread into the run, and the record's createdAt is
  // read back from the run's calculatedAt.
  const header = createRunHeader(draft.caseId, "manual", "local-v2", now);
  const run = computeRun[draft.input.kind](header, draft.input);
  return {
    schemaVersion: 1,
    caseId: draft.caseId,
    requestId: newId(),
    version,
    scope: { ...draft.scope },
    course: draft.course && { ...draft.course },
    input: { ...draft.input },
    run,
    goal,
    reflection: draft.reflection.trim(),
    createdAt: run.calculatedAt,
  };
}

/**
 * The keys are the values of the input's kind. The functions below are hoisted, so the table can
 * name them before they appear.
 */
const computeRun = { options: payoffRun, scenario: scenarioRun, simulator: simulatorRun };

function payoffRun(header: RunHeader, input: PracticeInput): TeachingRun {
  // Fields that strategyFields doesn't list for the strategy stay 0. What was typed in those is
  // never read, so leftover text from another strategy can't stop the calculation.
  const payoff: PayoffInput = {
    strategy: input.optionStrategy,
    underlyingPrice: 0,
    strike: 0,
    premium: 0,
    secondStrike: 0,
    secondPremium: 0,
    thirdStrike: 0,
    thirdPremium: 0,
    fourthStrike: 0,
    fourthPremium: 0,
    expirationPrice: 0,
  };
  // The underlying price is the one field that the practice input holds under another name, spot.
  for (const { key, label } of strategyFields(payoff.strategy))
    payoff[key] = readNumber(key === "underlyingPrice" ? input.spot : input[key], label);
  // Runs after the loop because it judges the figures together, and by now each listed one is
  // finite.
  const refusal = validatePayoffInput(payoff);
  if (refusal !== null) throw new Error(refusal);
  const quantity = readNumber(input.quantity, "合约组数");
  // Finite isn't enough here: 1.5, 0 and 1001 are all refused.
  if (!Number.isInteger(quantity) || quantity < 1 || quantity > 1000) throw new Error("合约组数必须为 1–1000 的整数。");
  // The later members override the defaults of createOptionsCase. What isn't set here, such as the
  // multiplier that the metrics and the curve need, keeps its default.
  return {
    ...header,
    kind: "options",
    input: { ...createOptionsCase(), caseId: header.caseId, payoff, quantity },
    result: {
      view: "payoff",
      legs: strategyLegs(payoff),
      payoffPerUnit: payoffPerUnitAtExpiry(payoff),
      breakeven: breakevenText(payoff),
      ...maxLossAndGain(payoff),
    },
  };
}

function scenarioRun(header: RunHeader, input: PracticeInput): TeachingRun {
  const prices = parseClosingPrices(input.pricesText);
  // Read with typedPercentage instead of the default reader; the same figure then sets the bands,
  // the summary and the stored input.
  const amplitude = readNumber(input.amplitude, "情景幅度", typedPercentage);
  return {
    ...header,
    kind: "scenario",
    input: { ...seriesInput(input), amplitude },
    result: {
      prices,
      description: describePriceSeries(prices, trendThreshold),
      scenario: priceScenarioBands(prices, amplitude),
      summary: `最后输入值 ${prices.at(-1)}，假设变化 ±${amplitude}%，仅计算三个情景，不预测概率。`,
    },
  };
}

function simulatorRun(header: RunHeader, input: PracticeInput): TeachingRun {
  const prices = parseClosingPrices(input.pricesText);
  // The three figures are read in turn, so with several bad ones the learner hears of the first
  // only, and the backtest doesn't start.
  const initialCash = readNumber(input.initialCash, "练习初始资金");
  const feeBps = readNumber(input.feeBps, "费用 bps");
  const slippageBps = readNumber(input.slippageBps, "滑点 bps");
  const { label } = practiceRuleProfiles[input.strategy];
  return {
    ...header,
    kind: "simulator",
    input: { ...seriesInput(input), initialCash, feeBps, slippageBps },
    result: {
      prices,
      description: describePriceSeries(prices, trendThreshold),
      simulation: runRuleBacktest(prices, initialCash, input.strategy, { feeBps, slippageBps }),
      summary: `${label}；费用 ${feeBps} bps、滑点 ${slippageBps} bps；按前一期信号、下一期价格执行。`,
    },
  };
}

/**
 * Fills the input fields that both price runs share. The zeros stand for settings a kind doesn't
 * use, so callers must spread this first and put their own figures after it; the other way round,
 * a typed amplitude of 10 would be stored as 0.
 */
function seriesInput({ pricesText, strategy }: PracticeInput) {
  return {
    text: pricesText,
    threshold: trendThreshold,
    amplitude: 0,
    initialCash: 0,
    strategy,
    feeBps: 0,
    slippageBps: 0,
  };
}

/**
 * Turns NaN and infinities from either reader into an error that names the field. Ranges are left
 * to the caller.
 */
function readNumber(typed: string, label: string, read = typedNumber): number {
  const number = read(typed);
  if (!Number.isFinite(number)) throw new Error(`请填写有效的${label}。`);
  return number;
}

export interface ResultMetric {
  label: string;
  value: number | string;
  unit: string;
}

export function teachingRecordMetrics(run: TeachingRun): ResultMetric[] {
  if (run.kind === "options") {
    const { quantity, multiplier } = run.input;
    // maxGain may be the word "unlimited", which can't be multiplied, so it is shown as text
    // instead.
    const { breakeven, maxLoss, maxGain } = run.result;
    // A payoff of 3 per unit, with a quantity of 2 and a multiplier of 100, gives a total of 600.
    const perUnit = payoffPerUnitOf(run);
    return [
      { label: "到期盈亏 / 单位标的", value: perUnit, unit: "USD" },
      { label: "到期总盈亏", value: perUnit * quantity * multiplier, unit: "USD" },
      { label: "最大总亏损", value: maxLoss * quantity, unit: "USD" },
      { label: "最大总收益", value: maxGain === "unlimited" ? "理论无上限" : maxGain * quantity, unit: "USD" },
      { label: "盈亏平衡标的价", value: breakeven, unit: "USD / 单位标的" },
    ];
  }
  if (run.kind === "simulator") {
    // A simulation that has no totals for fees or slippage shows them as 0 instead of undefined.
    const { finalValue, profit, returnPercent, maxDrawdown, totalFees = 0, totalSlippage = 0 } = run.result.simulation;
    return [
      { label: "期末估值", value: finalValue, unit: "USD" },
      { label: "假设盈亏", value: profit, unit: "USD" },
      { label: "回报率", value: returnPercent, unit: "%" },
      { label: "最大回撤", value: maxDrawdown, unit: "%" },
      { label: "费用合计", value: totalFees, unit: "USD" },
      { label: "滑点成本", value: totalSlippage, unit: "USD" },
    ];
  }
  const { lower, middle, upper } = run.result.scenario;
  return [
    { label: "下行情景", value: lower, unit: "USD / 单位标的" },
    { label: "不变情景", value: middle, unit: "USD / 单位标的" },
    { label: "上行情景", value: upper, unit: "USD / 单位标的" },
  ];
}

export interface ResultCurve {
  points: { x: number; y: number }[];
  xLabel: string;
  yLabel: string;
}

export function teachingRecordCurve(run: TeachingRun): ResultCurve {
  if (run.kind === "options") {
    const { payoff, quantity, multiplier } = run.input;
    const bends = payoffChartPrices(payoff);
    // Half as wide again as the highest price, and at least 1, so that the axis keeps a width even
    // if all prices are 0.
    const span = Math.max(1, 1.5 * Math.max(...bends));
    // 31 points make 30 equal steps with both ends included: a highest price of 100 gives a span
    // of 150 and a point every 5.
    const even = Array.from({ length: 31 }, (_, k) => (span * k) / 30);
    // The strategy's own prices join the even ones. With steps of 5, a price of 98 would otherwise
    // fall between 95 and 100 and the line would cut across it.
    const prices = ascending([...bends, ...even]);
    return {
      points: prices.map((x) => ({ x, y: payoffPerUnitAtExpiry(payoff, x) * quantity * multiplier })),
      xLabel: "到期标的价（USD / 单位标的）",
      yLabel: "总盈亏（USD）",
    };
  }
  // The equity values are numbered from 1, as a position in the input and not a date.
  if (run.kind === "simulator") {
    return {
      points: run.result.simulation.equity.map((y, i) => ({ x: i + 1, y })),
      xLabel: "输入序号（不是自然日）",
      yLabel: "假设账户估值（USD）",
    };
  }
  const { lower, middle, upper } = run.result.scenario;
  // The horizontal axis is the assumed change itself: an amplitude of 10 puts the three prices at
  // -10, 0 and 10.
  const { amplitude } = run.input;
  return {
    points: [
      { x: -amplitude, y: lower },
      { x: 0, y: middle },
      { x: amplitude, y: upper },
    ],
    xLabel: "假设变动（%）",
    yLabel: "情景价格（USD / 单位标的）",
  };
}
