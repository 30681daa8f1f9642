import { definitionOf, type OptionStrategy, type PayoffInput, validatePayoffInput } from "./optionStrategies";
import { maxLossAndGain } from "./payoff";

/**
 * Another strategy with the learner's numbers. Typed for the one before, they may leave nothing to win or nothing to lose: then the
 * other strikes move, and if need be the price of the shares.
 */
export function soundStrategy(input: PayoffInput, strategy: OptionStrategy): PayoffInput {
  const next = { ...input, strategy };
  const { strike, premium, secondPremium, underlyingPrice } = next;
  // What isn't a number yet is for the learner to correct.
  if (![strike, premium, secondPremium, underlyingPrice].every(Number.isFinite)) return next;
  if (strategy === "iron-condor") return withWings(next);
  if (isSound(next)) return next;
  const width = widthFor(premium - secondPremium);
  const secondStrike = strategy === "bear-put-spread" ? below(strike, width) : above(strike, width);
  const moved = { ...next, secondStrike };
  return definitionOf(strategy).stock && !isSound(moved) ? { ...moved, underlyingPrice: strike } : moved;
}

function isSound(input: PayoffInput): boolean {
  if (validatePayoffInput(input) !== null) return false;
  const { maxLoss, maxGain } = maxLossAndGain(input);
  return maxLoss > 0 && maxGain !== 0;
}

/** On either side, more has to lie between the strikes than what the position brings in, but not half the share's price. */
function withWings(condor: PayoffInput): PayoffInput {
  const { strike, thirdStrike, fourthStrike } = condor;
  const credit = condor.premium + condor.secondPremium - condor.thirdPremium - condor.fourthPremium;
  const isWing = (wing: number) => wing > credit && wing < strike / 2;
  const width = widthFor(credit);
  const secondStrike = condor.secondStrike > strike ? condor.secondStrike : above(strike, 5);
  return {
    ...condor,
    secondStrike,
    thirdStrike: isWing(strike - thirdStrike) ? thirdStrike : below(strike, width),
    fourthStrike: isWing(fourthStrike - secondStrike) ? fourthStrike : above(secondStrike, width),
  };
}

/** In steps of five dollars, as strikes mostly come. */
function widthFor(premium: number): number {
  return 5 * (Math.floor(Math.max(0, premium) / 5) + 1);
}

const above = (strike: number, width: number) => Math.min(100_000, strike + width);
const below = (strike: number, width: number) => Math.max(0, strike - width);
