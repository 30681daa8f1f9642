import { type OptionsAnalysisInput, createAnalysisInput } from "./analysisInput";
import { createOptionsCase } from "./optionsCase";
import { type OptionStrategy, type PayoffInput, strategyStrikes, withSoundHiddenNumbers } from "./optionStrategies";
import { payoffChartPrices } from "./payoff";

/** The option that both beginner labs are about: one call, a month before it expires. Dollars a share, percent a year. */
export const exampleOption = { spot: 100, strike: 100, premium: 5, days: 30, volatility: 30, expirationPrice: 103 };

export function createExamplePayoffInput(): PayoffInput {
  const { spot, strike, premium, expirationPrice } = exampleOption;
  return { ...createOptionsCase().payoff, underlyingPrice: spot, strike, premium, expirationPrice };
}

export function createExampleAnalysisInput(): OptionsAnalysisInput {
  const { spot, strike, premium, days, volatility } = exampleOption;
  return {
    ...createAnalysisInput([spot, spot, spot, spot, spot]),
    strike,
    premium,
    days,
    iv: volatility,
    elapsed: 0,
    riskFreeRatePercent: 0,
    dividendYieldPercent: 0,
  };
}

const highestPrice = 100_000;
const isPrice = (value: number) => value >= 0 && value <= highestPrice;

/** Keeps the learner's numbers. */
export function changeStrategy(input: PayoffInput, strategy: OptionStrategy): PayoffInput {
  const next = withSoundHiddenNumbers({ ...input, strategy }, createExamplePayoffInput());
  if (strategy === "bull-call-spread") return { ...next, secondStrike: Math.min(highestPrice, input.strike + 5) };
  if (strategy === "bear-put-spread") return { ...next, secondStrike: Math.max(0, input.strike - 5) };
  return next;
}

/** How far the expiry price goes, so that every corner of the payoff is in view. */
export function highestExpiryPrice(input: PayoffInput): number {
  const prices = [...payoffChartPrices(input), ...strategyStrikes(input).map((strike) => 1.5 * strike)];
  return Math.min(highestPrice, Math.ceil(Math.max(150, ...prices)));
}

/** Whether the model can tell what the position has brought. The value of a single share doesn't need these numbers. */
export function hasValidCosts({ premium, fee, quantity }: OptionsAnalysisInput): boolean {
  const isPaid = isPrice(premium) && fee >= 0 && fee <= 10_000;
  return isPaid && Number.isInteger(quantity) && quantity >= 1 && quantity <= 100;
}
