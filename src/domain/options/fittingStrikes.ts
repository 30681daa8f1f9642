import type { PayoffInput } from "./optionStrategies";

/**
 * The position with its other strikes on the right side of the first. They may come from another strategy. Where less lies between an
 * iron condor's strikes than what it brings in, it could not lose on that side.
 */
export function withFittingStrikes(position: PayoffInput): PayoffInput {
  const { strategy, strike, premium, secondPremium, secondStrike: second, thirdStrike, fourthStrike } = position;
  const width = widthFor(premium - secondPremium);
  if (strategy === "bear-put-spread")
    return second >= strike ? { ...position, secondStrike: Math.max(0, strike - width) } : position;
  if (!["bull-call-spread", "collar", "long-strangle", "iron-condor"].includes(strategy)) return position;
  const secondStrike = second <= strike ? Math.min(100_000, strike + width) : second;
  if (strategy !== "iron-condor") return { ...position, secondStrike };
  const credit = premium + secondPremium - position.thirdPremium - position.fourthPremium;
  const wing = widthFor(credit);
  return {
    ...position,
    secondStrike,
    thirdStrike: strike - thirdStrike <= Math.max(0, credit) ? Math.max(0, strike - wing) : thirdStrike,
    fourthStrike: fourthStrike - secondStrike <= Math.max(0, credit) ? secondStrike + wing : fourthStrike,
  };
}

/** More than what the position costs or brings in, in steps of five dollars, as strikes mostly come. */
function widthFor(premium: number): number {
  return 5 * (Math.floor(Math.max(0, premium) / 5) + 1);
}
