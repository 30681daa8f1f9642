/*
 * Describes each option strategy as a table of legs that name the keys of an input rather than
 * hold numbers. The fields to ask for, the strikes and the priced legs are all read from that
 * table, so they can't disagree. An input passes through `withSoundHiddenNumbers` before
 * `validatePayoffInput` if its unused numbers may be wrong, since validation looks at those too.
 */
import { finite, oneOf } from "../base/schema";

/** One strategy and all ten numbers, whether it uses them or not. Prices and premiums are dollars per unit of underlying. */
export type PayoffInput = { strategy: OptionStrategy } & Record<StrategyField["key"], number>;
/**
 * Follows from the table, so a new entry extends the type. The order of its strikes doesn't:
 * `validatePayoffInput` names the strategies that need one.
 */
export type OptionStrategy = keyof typeof strategies;
/**
 * A leg with its numbers filled in, unlike the table's legs, which hold keys.
 */
export type OptionLeg = { right: "call" | "put"; side: "buy" | "sell"; strike: number; premium: number };
export type StrategyField = (typeof payoffFields)[number];

/**
 * The order here is the order in which `strategyFields` returns them. `as const` keeps the keys
 * literal, and `PayoffInput` is built from them.
 */
export const payoffFields = [
  { key: "underlyingPrice", label: "买入标的价", unit: "（USD / 单位标的）" },
  { key: "strike", label: "第一行权价", unit: "（USD）" },
  { key: "premium", label: "第一腿权利金", unit: "（USD / 单位标的）" },
  { key: "secondStrike", label: "第二行权价", unit: "（USD）" },
  { key: "secondPremium", label: "第二腿权利金", unit: "（USD / 单位标的）" },
  { key: "thirdStrike", label: "第三行权价", unit: "（USD）" },
  { key: "thirdPremium", label: "第三腿权利金", unit: "（USD / 单位标的）" },
  { key: "fourthStrike", label: "第四行权价", unit: "（USD）" },
  { key: "fourthPremium", label: "第四腿权利金", unit: "（USD / 单位标的）" },
  { key: "expirationPrice", label: "到期标的价", unit: "（USD / 单位标的）" },
] as const;

/**
 * The position is the number that `leg` takes. It says nothing about height: an iron condor's
 * third strike is its lowest.
 */
const strikeKeys = ["strike", "secondStrike", "thirdStrike", "fourthStrike"] as const;
const premiumKeys = ["premium", "secondPremium", "thirdPremium", "fourthPremium"] as const;

/** Which of the input's strikes and premiums each leg takes. With stock, the position also holds the underlying. */
const strategies = {
  "long-call": { label: "买入 Call", stock: false, legs: [leg("buy", "call", 0)] },
  "long-put": { label: "买入 Put", stock: false, legs: [leg("buy", "put", 0)] },
  "bull-call-spread": { label: "看涨 Call 价差", stock: false, legs: [leg("buy", "call", 0), leg("sell", "call", 1)] },
  "bear-put-spread": { label: "看跌 Put 价差", stock: false, legs: [leg("buy", "put", 0), leg("sell", "put", 1)] },
  "covered-call": { label: "Covered Call", stock: true, legs: [leg("sell", "call", 0)] },
  "cash-secured-put": { label: "Cash-Secured Put", stock: false, legs: [leg("sell", "put", 0)] },
  "protective-put": { label: "Protective Put", stock: true, legs: [leg("buy", "put", 0)] },
  collar: { label: "Collar", stock: true, legs: [leg("buy", "put", 0), leg("sell", "call", 1)] },
  "long-straddle": { label: "Long Straddle", stock: false, legs: [leg("buy", "call", 0), leg("buy", "put", 0, 1)] },
  "long-strangle": { label: "Long Strangle", stock: false, legs: [leg("buy", "put", 0), leg("buy", "call", 1)] },
  "iron-condor": {
    label: "Iron Condor",
    stock: false,
    legs: [leg("buy", "put", 2), leg("sell", "put", 0), leg("sell", "call", 1), leg("buy", "call", 3)],
  },
};

/**
 * The premium usually has the same number as the strike. A straddle's put is `leg("buy", "put", 0,
 * 1)`: it shares the first strike with the call but has the second premium. Both key lists must
 * stand above the table, which calls this while the module loads.
 */
function leg(side: OptionLeg["side"], right: OptionLeg["right"], strike: 0 | 1 | 2 | 3, premium = strike) {
  return { side, right, strike: strikeKeys[strike], premium: premiumKeys[premium] };
}

export const optionStrategies = Object.keys(strategies) as OptionStrategy[];
export const optionStrategy = oneOf(...optionStrategies);
export const optionStrategyLabels = Object.fromEntries(
  optionStrategies.map((id) => [id, strategies[id].label]),
) as Record<OptionStrategy, string>;

/** The numbers that a strategy asks the learner for. */
export function strategyFields(strategy: OptionStrategy): StrategyField[] {
  const { stock, legs } = definitionOf(strategy);
  // The set merges what legs share: a straddle asks for one strike, two premiums and the price at
  // expiry.
  const used = new Set<string>(["expirationPrice", ...legs.flatMap((each) => [each.strike, each.premium])]);
  if (stock) used.add("underlyingPrice");
  return payoffFields.filter((field) => used.has(field.key));
}

/**
 * One number per strike key, in the order of the keys, so a straddle gives one and an iron
 * condor's four don't ascend.
 */
export function strategyStrikes(input: PayoffInput): number[] {
  const used = new Set(definitionOf(input.strategy).legs.map((each) => each.strike));
  return strikeKeys.filter((key) => used.has(key)).map((key) => input[key]);
}

/**
 * Keeps the order of the table, where an iron condor starts with the put it buys; `numberedLegs`
 * starts with the one it sells.
 */
export function strategyLegs(input: PayoffInput): OptionLeg[] {
  return definitionOf(input.strategy).legs.map(({ right, side, strike, premium }) => ({
    right,
    side,
    strike: input[strike],
    premium: input[premium],
  }));
}

/** The legs in the order in which the fields number them. */
export function numberedLegs(strategy: OptionStrategy) {
  const { legs } = definitionOf(strategy);
  // Goes by premium, because each leg has its own while a straddle's legs share a strike.
  return premiumKeys.flatMap((key) => legs.filter(({ premium }) => premium === key));
}

export function definitionOf(strategy: OptionStrategy) {
  // A plain lookup would also find inherited names such as "toString".
  if (!Object.hasOwn(strategies, strategy)) throw new RangeError("无效的期权策略");
  return strategies[strategy];
}

const amount = finite(0, 100_000);

/** Takes wrong numbers that the strategy doesn't ask for from a sound input: nobody could see them, and so correct them. */
export function withSoundHiddenNumbers(input: PayoffInput, sound: PayoffInput): PayoffInput {
  const asked = strategyFields(input.strategy);
  // `includes` compares objects, which works because `strategyFields` returns the very entries of
  // `payoffFields`. Wrong numbers that are asked for stay, so that validation can report them: for
  // a long call a NaN fourth strike is replaced, a NaN first strike is not.
  const wrong = payoffFields.filter((field) => !asked.includes(field) && amount(input[field.key]) === undefined);
  return { ...input, ...Object.fromEntries(wrong.map(({ key }) => [key, sound[key]])) };
}

/** What the learner has to correct first, or null. */
export function validatePayoffInput(input: PayoffInput): string | null {
  const { strategy, ...numbers } = input;
  const { strike, secondStrike, thirdStrike, fourthStrike } = numbers;
  if (optionStrategy(strategy) === undefined) return "请选择有效的期权策略。";
  // Comes before the strikes are compared, as comparisons with NaN are false and would let a wrong
  // order through.
  if (!Object.values(numbers).every((value) => amount(value) !== undefined)) {
    return "请将价格与权利金设为 0–100,000 的有限值。";
  }
  // Equal strikes are refused too.
  if (["bull-call-spread", "collar", "long-strangle"].includes(strategy) && strike >= secondStrike) {
    return "第一行权价必须小于第二行权价。";
  }
  if (strategy === "bear-put-spread" && strike <= secondStrike) return "买入 Put 行权价必须大于卖出 Put 行权价。";
  // Such as 90 < 95 < 105 < 110, with the third strike first.
  const ordered = thirdStrike < strike && strike < secondStrike && secondStrike < fourthStrike;
  if (strategy === "iron-condor" && !ordered) {
    return "Iron Condor 行权价应按买入 Put、卖出 Put、卖出 Call、买入 Call 递增。";
  }
  return null;
}
