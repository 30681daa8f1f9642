import { evaluateOptionModel, validateOptionModelInput } from "./optionModel";
import { defaultStressSettings, type OptionsCase, type StressSettings } from "./optionsCase";
import { paperStrategyProblem } from "./paperStrategy";
import { definitionOf, type OptionLeg, strategyLegs } from "./optionStrategies";
import { legSign } from "./payoff";

/** What the model gives for a whole position before it expires. Dollars for all contracts; Greeks in the model's units. */
export type OptionPortfolioValuation = {
  spot: number;
  daysRemaining: number;
  volatilityPercent: number;
  /** Prices a unit, as owned or owed. */
  legs: (OptionLeg & { theoreticalPrice: number; signedValue: number })[];
  totalValue: number;
  initialOutlay: number;
  profit: number;
} & Record<Greek, number>;

export type StressRow = OptionPortfolioValuation & { label: string; changeFromBase: number };

type Greek = (typeof greeks)[number];

const greeks = ["delta", "gamma", "vega", "theta", "rho"] as const;
const noise = 1e-9;

/** Throws with a sentence for the learner when a number is out of range. */
export function valueOptionPortfolio(
  given: OptionsCase,
  spot = given.model.spot,
  elapsedDays = 0,
  volatilityShift = 0,
): OptionPortfolioValuation {
  const { payoff, model, quantity, multiplier } = given;
  const problem = paperStrategyProblem(given) ?? validateOptionModelInput(model);
  if (problem) throw new RangeError(problem);
  const daysRemaining = model.daysToExpiry - elapsedDays;
  const volatilityPercent = model.volatilityPercent + volatilityShift;
  const isValuable =
    spot > 0 &&
    spot <= 10_000_000 &&
    elapsedDays >= 0 &&
    daysRemaining > 0 &&
    volatilityPercent >= 0.1 - noise &&
    volatilityPercent <= 500 + noise;
  if (!isValuable) throw new RangeError("压力参数须保留正的剩余期限和有效波动率；到期请使用纸面盈亏。");

  const units = quantity * multiplier;
  const stock = definitionOf(payoff.strategy).stock ? 1 : 0;
  const valued = strategyLegs(payoff).map((leg) => {
    const result = evaluateOptionModel({
      ...model,
      option: leg.right === "call" ? "c" : "p",
      strike: leg.strike,
      spot,
      daysToExpiry: daysRemaining,
      volatilityPercent: Math.min(500, Math.max(0.1, volatilityPercent)),
      marketPrice: null,
    });
    return { leg, sign: legSign(leg.side), result };
  });
  const sum = (ofLeg: (leg: (typeof valued)[number]) => number, ofStock = 0) =>
    units * valued.reduce((total, one) => total + one.sign * ofLeg(one), stock * ofStock);

  const totalValue = sum(({ result }) => result.price, spot);
  const initialOutlay = sum(({ leg }) => leg.premium, payoff.underlyingPrice);
  const sums = Object.fromEntries(
    greeks.map((greek) => [greek, sum(({ result }) => result[greek], greek === "delta" ? 1 : 0)]),
  ) as Record<Greek, number>;
  return {
    spot,
    daysRemaining,
    volatilityPercent,
    legs: valued.map(({ leg, sign, result }) => ({
      ...leg,
      theoreticalPrice: result.price,
      signedValue: sign * result.price,
    })),
    totalValue,
    initialOutlay,
    profit: totalValue - initialOutlay,
    ...sums,
  };
}

/** A fall, no move and a rise of the price, each after the same time and with the same change of volatility. */
export function stressScenarioRows(given: OptionsCase, settings: StressSettings): StressRow[] {
  const { priceMovePercent, elapsedDays, volatilityShift } = settings;
  if (!(priceMovePercent > 0 && priceMovePercent < 100)) throw new RangeError("价格冲击须大于 0 且小于 100%。");
  const base = valueOptionPortfolio(given);
  return ["下行情景", "价格不变", "上行情景"].map((label, i) => {
    const spot = given.model.spot * (1 + ((i - 1) * priceMovePercent) / 100);
    const valuation = valueOptionPortfolio(given, spot, elapsedDays, volatilityShift);
    return { ...valuation, label, changeFromBase: valuation.totalValue - base.totalValue };
  });
}

export type StressTest = ReturnType<typeof stressTest>;

/** The position as it is now, and under the shocks that the learner has set. */
export function stressTest(given: OptionsCase) {
  const settings = given.stress ?? defaultStressSettings;
  return { settings, rows: stressScenarioRows(given, settings), base: valueOptionPortfolio(given) };
}
