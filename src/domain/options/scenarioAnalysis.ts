/*
 * Turns option inputs into the figures of a scenario report: cost, limits, a table for a fall, no
 * move and a rise, a curve at expiry and a summary. analyzeOptionScenario normalizes the input,
 * then derives the legs and their net premium, on which its amounts rest. computePriceLab runs
 * that analysis first and works back from its profits to values per share. Both price positions
 * through valuePerUnit, which uses the model until no days are left. No state is kept between
 * calls, and an input that can't be normalized throws.
 */
import { describePriceSeries, type PriceSeriesDescription } from "../prices/trendMetrics";
import {
  analysisStrategyLabels,
  analysisToPayoffInput,
  normalizeAnalysisInput,
  type OptionsAnalysisInput,
} from "./analysisInput";
import { evaluateOptionModel } from "./optionModel";
import { strategyLegs } from "./optionStrategies";
import {
  ascending,
  breakevenText,
  intrinsicValue,
  legSign,
  maxLossAndGain,
  payoffPerUnitAtExpiry,
  zeroCrossings,
} from "./payoff";

export type AnalysisRow = { label: string; price: number; expiryPnl: number; modelPnl: number };

/** Amounts are dollars for the whole position, after the fee unless said otherwise. */
export type OptionsAnalysisResult = {
  version: "options-analysis-v1";
  description: PriceSeriesDescription;
  entry: number;
  maxLoss: number;
  maxGain: number | "unlimited";
  /**
   * The curve does include the fee, so its zero can lie beyond this price.
   */
  breakevenBeforeFees: string;
  rows: AnalysisRow[];
  curve: { price: number; pnl: number }[];
  summary: string;
};

export type PriceLabResult = {
  analysis: OptionsAnalysisResult;
  basePerShare: number;
  rows: (AnalysisRow & { valuePerShare: number; changePerShare: number; changeTotal: number })[];
};

/** Values the position after a fall, no move and a rise of the price, at expiry and by the option model before it. */
export function analyzeOptionScenario(given: OptionsAnalysisInput): OptionsAnalysisResult {
  const input = normalizeAnalysisInput(given);
  if (!input) throw new Error("请核对参数：价格序列、行权价顺序、价差成本、数量、期限及波动率范围。");
  const { fee, quantity } = input;
  const units = quantity * 100;
  const description = describePriceSeries(input.prices, 2);
  const payoff = analysisToPayoffInput(input);
  const legs = strategyLegs(payoff);
  // Bought legs add and sold legs subtract, so a spread of 8 and 3 costs 5 a share.
  const premium = legs.reduce((sum, leg) => sum + legSign(leg.side) * leg.premium, 0);
  const limits = maxLossAndGain(payoff);
  const expiryPnl = (price: number) => payoffPerUnitAtExpiry(payoff, price) * units - fee;

  const rows = ["下跌情景", "价格不变", "上涨情景"].map((label, i) => {
    // The index gives -1, 0 and 1 times the amplitude: from 100 with 10 percent, about 90, 100 and
    // 110.
    const price = description.last * (1 + ((i - 1) * input.amplitude) / 100);
    // The shift is in percentage points, not relative: 45 with a shift of -15 is valued at 30.
    const value = valuePerUnit(input, price, input.days - input.elapsed, input.iv + input.ivShift);
    return { label, price, expiryPnl: expiryPnl(price), modelPnl: (value - premium) * units - fee };
  });

  const strikes = legs.map((leg) => leg.strike);
  // Adding the premium and the fee per share to each strike keeps a call's breakeven on the curve,
  // even when the strike is far above the last price.
  const highest = Math.max(
    description.last * 1.5,
    ...strikes.flatMap((strike) => [strike * 1.2, strike + Math.abs(premium) + fee / units]),
  );
  // Between neighbouring knots the payoff at expiry is a straight line, so the zeros can be found
  // from the values at the knots. Leaving out a strike would misplace them and cut the corner of
  // the curve.
  const knots = ascending([0, ...strikes, highest]);
  const steps = Array.from({ length: 41 }, (_, k) => (highest * k) / 40);
  const curvePrices = ascending([...steps, ...knots, ...zeroCrossings(knots, expiryPnl)]);

  const label = analysisStrategyLabels[input.strategy];
  const change = description.changePercent.toFixed(2);
  return {
    version: "options-analysis-v1",
    description,
    entry: premium * units + fee,
    maxLoss: limits.maxLoss * quantity + fee,
    maxGain: limits.maxGain === "unlimited" ? "unlimited" : limits.maxGain * quantity - fee,
    breakevenBeforeFees: breakevenText(payoff),
    rows,
    curve: curvePrices.map((price) => ({ price, pnl: expiryPnl(price) })),
    summary: `${input.symbol} · ${input.sourceLabel}；${input.prices.length}个观测值；趋势${description.trend}，区间变动${change}%；${label}，${quantity}张，乘数100。权利金、IV与期限为手动教学假设，不是实际合约报价。`,
  };
}

/** The same scenarios for a single share: what the position is worth by the model now, and in each of them. */
export function computePriceLab(input: OptionsAnalysisInput): PriceLabResult {
  // This has to come first: it throws on unusable input, and the lines below read the given input
  // directly.
  const analysis = analyzeOptionScenario(input);
  const units = input.quantity * 100;
  const basePerShare = valuePerUnit(input, analysis.description.last, input.days, input.iv);
  const rows = analysis.rows.map((row) => {
    // Adding the entry cost undoes both premium and fee, which leaves the bare value: (-50 + 500)
    // / 100 = 4.5.
    const valuePerShare = withoutNoise((row.modelPnl + analysis.entry) / units, 1e-12);
    // The tolerance grows with the base value, as rounding errors do, but never drops below 1e-12.
    const changePerShare = withoutNoise(valuePerShare - basePerShare, 1e-12 * Math.max(1, Math.abs(basePerShare)));
    return { ...row, valuePerShare, changePerShare, changeTotal: changePerShare * units };
  });
  return { analysis, basePerShare, rows };
}

/** What the position's options are worth together, per unit of underlying. */
function valuePerUnit(input: OptionsAnalysisInput, price: number, daysLeft: number, volatility: number): number {
  const values = strategyLegs(analysisToPayoffInput(input)).map((leg) => {
    // At expiry only the intrinsic value counts. The model below is given at least 0.01 days, so
    // it would still add some time value.
    if (daysLeft === 0) return legSign(leg.side) * intrinsicValue(leg, price);
    const model = evaluateOptionModel({
      option: leg.right === "call" ? "c" : "p",
      // Rounding may have carried a scenario just past the model's bounds.
      spot: Math.max(0.01, price),
      strike: leg.strike,
      daysToExpiry: Math.max(0.01, daysLeft),
      volatilityPercent: Math.min(500, Math.max(0.1, volatility)),
      riskFreeRatePercent: input.riskFreeRatePercent ?? 0,
      dividendYieldPercent: input.dividendYieldPercent ?? 0,
      marketPrice: null,
    });
    return legSign(leg.side) * model.price;
  });
  return values.reduce((sum, value) => sum + value, 0);
}

function withoutNoise(value: number, noise: number): number {
  return Math.abs(value) < noise ? 0 : value;
}
