import { integer } from "../base/schema";
import { dollars } from "./dollarTexts";
import { createOptionsCase, type OptionsCase } from "./optionsCase";
import {
  definitionOf,
  type OptionStrategy,
  optionStrategyLabels,
  type PayoffInput,
  type StrategyField,
  validatePayoffInput,
  withSoundHiddenNumbers,
} from "./optionStrategies";

const examplePrice = 100;
/** Strikes and premiums that show what a strategy is about, with shares at the price above. */
const openings: Record<OptionStrategy, Partial<Record<StrategyField["key"], number>>> = {
  "long-call": { strike: 100, premium: 5 },
  "long-put": { strike: 100, premium: 5 },
  "bull-call-spread": { strike: 95, premium: 8, secondStrike: 105, secondPremium: 3 },
  "bear-put-spread": { strike: 105, premium: 8, secondStrike: 95, secondPremium: 3 },
  "covered-call": { strike: 110, premium: 5 },
  "cash-secured-put": { strike: 90, premium: 5 },
  "protective-put": { strike: 95, premium: 5 },
  collar: { strike: 95, premium: 5, secondStrike: 110, secondPremium: 3 },
  "long-straddle": { strike: 100, premium: 6, secondPremium: 5 },
  "long-strangle": { strike: 95, premium: 4, secondStrike: 105, secondPremium: 4 },
  "iron-condor": {
    strike: 95,
    premium: 2,
    secondStrike: 105,
    secondPremium: 2,
    thirdStrike: 90,
    thirdPremium: 0.8,
    fourthStrike: 110,
    fourthPremium: 0.8,
  },
};

/** The prices of the underlying stay as the learner had them. Strikes and premiums go with what the shares of a position cost. */
export function applyStrategyDefaults(payoff: PayoffInput, strategy: OptionStrategy): PayoffInput {
  const { underlyingPrice } = payoff;
  const scale = definitionOf(strategy).stock && underlyingPrice > 0 ? underlyingPrice / examplePrice : 1;
  const opening = Object.entries(openings[strategy]).map(([key, price]) => [key, roundPrice(price * scale)]);
  return withSoundHiddenNumbers(
    { ...payoff, strategy, ...(Object.fromEntries(opening) as Partial<PayoffInput>) },
    createOptionsCase().payoff,
  );
}

/** Strikes of dear shares are whole dollars. */
function roundPrice(price: number): number {
  return price < 20 ? Math.round(price * 100) / 100 : Math.round(price);
}

const contracts = integer(1, 1000);

/** What the learner has to correct first before the position can be calculated, or null. */
export function paperStrategyProblem({ payoff, quantity }: Pick<OptionsCase, "payoff" | "quantity">): string | null {
  const problem = validatePayoffInput(payoff);
  if (problem) return problem;
  return contracts(quantity) === undefined ? "合约数量须为 1 至 1,000 的整数。" : null;
}

/** "看涨 Call 价差 · 买入 Call K$95 / 卖出 Call K$105 · 净支出 $5.00/股" */
export function paperStrategySummary(payoff: PayoffInput): string {
  const { strategy } = payoff;
  return `${optionStrategyLabels[strategy]} · ${legTexts[strategy](payoff)} · ${premiumText(payoff)}`;
}

const legTexts: Record<OptionStrategy, (payoff: PayoffInput) => string> = {
  "long-call": ({ strike }) => `买入 Call K$${strike}`,
  "long-put": ({ strike }) => `买入 Put K$${strike}`,
  "bull-call-spread": ({ strike, secondStrike }) => `买入 Call K$${strike} / 卖出 Call K$${secondStrike}`,
  "bear-put-spread": ({ strike, secondStrike }) => `买入 Put K$${strike} / 卖出 Put K$${secondStrike}`,
  "covered-call": ({ underlyingPrice, strike }) => `持有成本 $${underlyingPrice} / 卖出 Call K$${strike}`,
  "cash-secured-put": ({ strike }) => `卖出 Put K$${strike}`,
  "protective-put": ({ underlyingPrice, strike }) => `持有成本 $${underlyingPrice} / 买入 Put K$${strike}`,
  collar: ({ underlyingPrice, strike, secondStrike }) =>
    `持有成本 $${underlyingPrice} / 买入 Put K$${strike} / 卖出 Call K$${secondStrike}`,
  "long-straddle": ({ strike }) => `买入 Call 与 Put K$${strike}`,
  "long-strangle": ({ strike, secondStrike }) => `买入 Put K$${strike} / Call K$${secondStrike}`,
  "iron-condor": ({ strike, secondStrike, thirdStrike, fourthStrike }) =>
    `买入 Put K$${thirdStrike} / 卖出 Put K$${strike} / 卖出 Call K$${secondStrike} / 买入 Call K$${fourthStrike}`,
};

function premiumText({ strategy, premium, secondPremium, thirdPremium, fourthPremium }: PayoffInput): string {
  switch (strategy) {
    case "covered-call":
    case "cash-secured-put":
      return `收取权利金 ${dollars(premium)}/股`;
    case "long-straddle":
    case "long-strangle":
      return `净支出 ${dollars(premium + secondPremium)}/股`;
    case "iron-condor":
      return `净收入 ${dollars(premium + secondPremium - thirdPremium - fourthPremium)}/股`;
    case "bull-call-spread":
    case "bear-put-spread":
    case "collar":
      return `净支出 ${dollars(premium - secondPremium)}/股`;
    default:
      return `支付权利金 ${dollars(premium)}/股`;
  }
}
