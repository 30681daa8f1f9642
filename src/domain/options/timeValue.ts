import { normalDensity, tailRatio, tailRatioDrop } from "./normalDistribution";

/**
 * What an option is worth beyond its intrinsic value, as a share of the most that could be: 0 without any volatility,
 * 1 with endless volatility. `deviation` is the volatility over the whole life, σ√t, and `nearer` the smaller one of the
 * model's d1 and d2 when it looks at the option from outside the money: |ln(forward / strike)| / deviation - deviation / 2.
 * Calls and puts on either side of the strike share this one curve, and it keeps its digits down to the smallest shares.
 */
export function timeValueShare(nearer: number, deviation: number, density: number): number {
  if (nearer >= -0.5) return density * tailRatioDrop(nearer, deviation);
  return 1 - density * (tailRatio(-nearer) + tailRatio(nearer + deviation));
}

/**
 * The deviation at which the time value reaches this share, or nothing when that lies above `largest`. `distance` is
 * |ln(forward / strike)|. The guess is so close that most options need one evaluation of the curve, and none more than four.
 */
export function impliedDeviation(distance: number, share: number, largest: number): number | undefined {
  let deviation = guessedDeviation(distance, share);
  for (let evaluations = 1; evaluations < 10; evaluations += 1) {
    const step = stepTowards(share, distance, deviation);
    deviation += step;
    // A step leaves an error of the fourth power of its length.
    if (Math.abs(step) <= 1e-4 * deviation) break;
  }
  if (deviation <= largest) return deviation;
  // Rounding may put the share that `largest` itself leads to a digit higher.
  const nearer = distance / largest - largest / 2;
  const highest = timeValueShare(nearer, largest, normalDensity(nearer)) * (1 + 8 * Number.EPSILON);
  return share <= highest ? largest : undefined;
}

/**
 * Householder's third-order step on ln(share / (1 - share)), a scale on which the curve is smooth at both its ends. Each
 * derivative of the share is a polynomial times the slope before it.
 */
function stepTowards(share: number, distance: number, deviation: number): number {
  const ratio = distance / deviation;
  const nearer = ratio - deviation / 2;
  const density = normalDensity(nearer);
  const reached = timeValueShare(nearer, deviation, density);
  const rest = 1 - reached;

  const bend = (ratio * ratio) / deviation - deviation / 4;
  const twist = bend * bend - 3 * (ratio / deviation) ** 2 - 0.25;
  const slope = density / (reached * rest);
  const turn = slope * (reached - rest);
  const second = bend + turn;
  const third = twist + 3 * bend * turn + 2 * slope * slope * (1 - 3 * reached * rest);
  const newton = Math.log((share * rest) / (reached * (1 - share))) / slope;
  return (newton * (1 + (second * newton) / 2)) / (1 + newton * (second + (third * newton) / 6));
}

/**
 * For short lives, the ratio of distance to deviation depends on a single number. The quotient of polynomials was fitted to
 * it and keeps within 6e-5. Endless lives are closer to an option at the money, which needs the least deviation.
 */
function guessedDeviation(distance: number, share: number): number {
  const t = Math.log1p(Math.min(Number.MAX_VALUE, Math.expm1(distance) / share)) || 1;
  const above = 0.159171864 + t * (0.0280389819 + t * (0.00375296955 + t * 1.39569447e-5));
  const below = 1 + t * (0.177089585 + t * (0.029895439 + t * (0.0019674777 + t * 6.98049481e-6)));
  const short = (distance / t) * Math.sqrt(below / above);
  const atTheMoney = Math.sqrt(-2 * Math.PI * Math.log1p(-share * share));
  return Math.max(short * (1 + (short * short) / 24), atTheMoney);
}
