import { type OptionStrategy, type PayoffInput, strategyFields } from "./optionStrategies";

const highestPrice = 100_000;

/**
 * Another strategy with the numbers that the learner has typed. What it asks for besides, and what still stands as in the example, goes
 * with the first option: a real one beside shares or premiums of the example would be a position that nobody can have. So do strikes
 * that would stand on the wrong side.
 */
export function changedStrategy(input: PayoffInput, strategy: OptionStrategy, example: PayoffInput): PayoffInput {
  const next = { ...input, strategy };
  const { strike, premium } = next;
  // What isn't a number yet is for the learner to correct.
  if (!Number.isFinite(strike) || !Number.isFinite(premium)) return next;
  const follower = followersOf(strategy, strike, premium, example);
  const fits: Partial<Record<keyof PayoffInput, boolean>> = {
    secondStrike: strategy === "bear-put-spread" ? next.secondStrike < strike : next.secondStrike > strike,
    thirdStrike: next.thirdStrike < strike,
    fourthStrike: next.fourthStrike > next.secondStrike,
  };
  for (const { key } of strategyFields(strategy))
    if (key in follower && (next[key] === example[key] || fits[key] === false))
      next[key] = follower[key as keyof Followers];
  return next;
}

type Followers = ReturnType<typeof followersOf>;

/** More lies between the strikes than what the position costs or brings in, so that it can both win and lose. */
function followersOf(strategy: OptionStrategy, strike: number, premium: number, example: PayoffInput) {
  const cents = (price: number) => Math.round((100 * price * premium) / example.premium) / 100;
  const [secondPremium, thirdPremium, fourthPremium] = [
    cents(example.secondPremium),
    cents(example.thirdPremium),
    cents(example.fourthPremium),
  ];
  const width = widthFor(premium - secondPremium);
  const wing = widthFor(premium + secondPremium - thirdPremium - fourthPremium);
  const above = (distance: number) => Math.min(highestPrice, strike + distance);
  const below = (distance: number) => Math.max(0, strike - distance);
  return {
    underlyingPrice: strike,
    secondStrike: strategy === "bear-put-spread" ? below(width) : above(width),
    secondPremium,
    thirdStrike: below(wing),
    thirdPremium,
    fourthStrike: above(width + wing),
    fourthPremium,
  };
}

/** In steps of five dollars, as strikes mostly come. */
function widthFor(premium: number): number {
  return 5 * (Math.floor(Math.max(0, premium) / 5) + 1);
}
