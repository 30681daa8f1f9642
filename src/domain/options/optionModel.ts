import { type Clean, finite, nullable, oneOf, record } from "../base/schema";
import { normalDensity, normalProbability } from "./normalDistribution";
import { impliedDeviation, timeValueShare } from "./timeValue";

/** One European option. Prices are dollars a share, days calendar days, rates and volatility percent a year. */
export type OptionModelInput = Clean<typeof optionModelInput>;

/** Gamma and delta per dollar of the underlying, vega and rho per percentage point, theta per calendar day. */
export type OptionModelResult = {
  price: number;
  delta: number;
  gamma: number;
  vega: number;
  theta: number;
  rho: number;
  impliedVolatilityPercent: number | null;
  impliedVolatilityError: string | null;
};

export const defaultOptionModelInput: Readonly<OptionModelInput> = {
  option: "c",
  spot: 100,
  strike: 100,
  daysToExpiry: 30,
  volatilityPercent: 30,
  riskFreeRatePercent: 4,
  dividendYieldPercent: 1,
  marketPrice: null,
};

const storedNumber = finite(-10_000_000, 10_000_000);

/** The shape of a stored input. Whether the model can work with its numbers, `validateOptionModelInput` says. */
export const optionModelInput = record({
  option: oneOf("c", "p"),
  spot: storedNumber,
  strike: storedNumber,
  daysToExpiry: storedNumber,
  volatilityPercent: storedNumber,
  riskFreeRatePercent: storedNumber,
  dividendYieldPercent: storedNumber,
  marketPrice: nullable(storedNumber),
});

export function isOptionModelInput(value: unknown): value is OptionModelInput {
  return optionModelInput(value) !== undefined;
}

const largestVolatility = 5;

/** What the learner has to correct first, or null. Plain comparisons, since schemas take as long as the price itself. */
export function validateOptionModelInput(input: OptionModelInput): string | null {
  const { option, marketPrice } = input;
  if (option !== "c" && option !== "p") return "请选择 Call 或 Put 期权类型。";
  if (!within(input.spot, 0.01, 10_000_000)) return "标的价格须在 $0.01 至 $10,000,000 之间。";
  if (!within(input.strike, 0.01, 10_000_000)) return "行权价须在 $0.01 至 $10,000,000 之间。";
  if (!within(input.daysToExpiry, 0.01, 3650)) return "剩余天数须大于 0 且不超过 10 年。";
  if (!within(input.volatilityPercent, 0.1, 100 * largestVolatility)) return "波动率须在 0.1% 至 500% 之间。";
  if (!within(input.riskFreeRatePercent, -25, 50)) return "无风险利率须在 -25% 至 50% 之间。";
  if (!within(input.dividendYieldPercent, -25, 50)) return "股息率须在 -25% 至 50% 之间。";
  if (marketPrice !== null && !within(marketPrice, 0, 10_000_000)) return "手动输入的期权价格须为 0 至 $10,000,000。";
  return null;
}

function within(value: number, lowest: number, highest: number): boolean {
  return Number.isFinite(value) && value >= lowest && value <= highest;
}

/** By how many points a volatility can change and still be valued. Around one that can't be, any change that ever could. */
export function volatilityShiftRange(percent: number): { min: number; max: number } {
  const [smallest, largest] = [0.1, 100 * largestVolatility];
  if (!within(percent, smallest, largest)) return { min: smallest - largest, max: largest - smallest };
  // An arrow key writes the bound into a field: -25.3, not -25.299999999999997.
  const [min, max] = [smallest, largest].map((bound) => Number((bound - percent).toFixed(6))) as [number, number];
  return { min, max };
}

/** Black–Scholes–Merton with a continuous dividend yield. Throws a RangeError that tells the learner what is out of range. */
export function evaluateOptionModel(input: OptionModelInput): OptionModelResult {
  const problem = validateOptionModelInput(input);
  if (problem) throw new RangeError(problem);

  const terms = modelTerms(input);
  const { side, years, rate, dividendYield, spotValue, strikeValue, moneyness, largestTimeValue } = terms;
  const volatility = input.volatilityPercent / 100;
  const deviation = volatility * Math.sqrt(years);
  const d1 = moneyness / deviation + deviation / 2;
  const d2 = moneyness / deviation - deviation / 2;
  const nearer = Math.abs(moneyness) / deviation - deviation / 2;
  const density = normalDensity(nearer);
  // The densities at d1 and d2 follow from this one: spotValue · density(d1) = strikeValue · density(d2).
  const spotDensity = largestTimeValue * density;
  const spotPart = spotValue * normalProbability(side * d1, spotDensity / spotValue);
  const strikePart = strikeValue * normalProbability(side * d2, spotDensity / strikeValue);
  const decay = (spotDensity * volatility) / (2 * Math.sqrt(years));

  const result: OptionModelResult = {
    price: terms.intrinsicValue + largestTimeValue * timeValueShare(nearer, deviation, density),
    delta: (side * spotPart) / input.spot,
    gamma: spotDensity / (input.spot * input.spot * deviation),
    vega: 0.01 * spotDensity * Math.sqrt(years),
    theta: (side * (dividendYield * spotPart - rate * strikePart) - decay) / 365,
    rho: 0.01 * side * years * strikePart,
    impliedVolatilityPercent: null,
    impliedVolatilityError: null,
  };
  if (!Number.isFinite(result.price + result.delta + result.gamma + result.vega + result.theta + result.rho)) {
    throw new RangeError("当前输入导致模型无法得到有限结果，请调整期限或波动率。");
  }
  return input.marketPrice === null ? result : Object.assign(result, impliedVolatility(input.marketPrice, terms));
}

type ModelTerms = ReturnType<typeof modelTerms>;

/** What the price depends on besides the volatility. The values of spot and strike are today's, of receiving each at expiry. */
function modelTerms(input: OptionModelInput) {
  const { spot, strike } = input;
  const side = input.option === "c" ? 1 : -1;
  const years = input.daysToExpiry / 365;
  const rate = input.riskFreeRatePercent / 100;
  const dividendYield = input.dividendYieldPercent / 100;
  const carry = ((input.riskFreeRatePercent - input.dividendYieldPercent) / 100) * years;
  const discount = Math.exp(-rate * years);
  const spotValue = spot * Math.exp(-dividendYield * years);
  const strikeValue = strike * discount;
  // The difference of two numbers close to each other is exact, and the price of a short life hangs on its last digits.
  const near = Math.abs(spot - strike) < strike / 2;
  const forwardGap = near ? spot - strike + spot * Math.expm1(carry) : spot * Math.exp(carry) - strike;
  return {
    side,
    years,
    rate,
    dividendYield,
    spotValue,
    strikeValue,
    /** ln(forward / strike) */
    moneyness: (near ? Math.log1p((spot - strike) / strike) : Math.log(spot / strike)) + carry,
    intrinsicValue: Math.max(0, side * forwardGap) * discount,
    largestTimeValue: Math.min(spotValue, strikeValue),
  };
}

function impliedVolatility(
  price: number,
  terms: ModelTerms,
): Pick<OptionModelResult, "impliedVolatilityPercent" | "impliedVolatilityError"> {
  const lowest = terms.intrinsicValue;
  const highest = terms.side === 1 ? terms.spotValue : terms.strikeValue;
  const failure = (error: string) => ({ impliedVolatilityPercent: null, impliedVolatilityError: error });
  if (price < lowest - 1e-8 || price > highest + 1e-8) {
    return failure(`该价格超出欧式期权理论边界（$${lowest.toFixed(2)}–$${highest.toFixed(2)}），无法反算 IV。`);
  }
  if (price < lowest || price >= highest) return failure("该价格无法反算隐含波动率；请检查价格与期限。");
  const share = (price - lowest) / terms.largestTimeValue;
  const largestDeviation = largestVolatility * Math.sqrt(terms.years);
  const deviation = share > 0 ? impliedDeviation(Math.abs(terms.moneyness), share, largestDeviation) : undefined;
  if (!deviation) return failure("该价格无法得到稳定的隐含波动率。");
  return {
    impliedVolatilityPercent: (100 * largestVolatility * deviation) / largestDeviation,
    impliedVolatilityError: null,
  };
}
