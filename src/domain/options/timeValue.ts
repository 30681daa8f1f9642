import { normalDensity, tailRatio, tailRatioDrop } from "./normalDistribution";

/**
 * What an option is worth beyond its intrinsic value, as a share of the most that could be: 0 without any volatility,
 * 1 with endless volatility. `distance` is |ln(forward / strike)|, `deviation` the volatility over the whole life, σ√t.
 * Calls and puts on either side of the strike share this one curve, and it keeps its digits down to the smallest shares.
 */
export function timeValueShare(distance: number, deviation: number): number {
  const nearer = distance / deviation - deviation / 2;
  const density = normalDensity(nearer);
  if (nearer >= -0.5) return density * tailRatioDrop(nearer, deviation);
  return 1 - density * (tailRatio(-nearer) + tailRatio(nearer + deviation));
}

/**
 * The deviation at which the time value reaches this share, or nothing when that lies above `largest`. Newton's method,
 * on scales that nearly straighten the curve, takes three to seven evaluations of it.
 */
export function impliedDeviation(distance: number, share: number, largest: number): number | undefined {
  // Rounding may put the share that `largest` itself leads to a digit higher.
  if (timeValueShare(distance, largest) * (1 + 8 * Number.EPSILON) < share) return undefined;
  const quantile = Math.sqrt(Math.max(0, -2 * Math.log(2 * share)));
  const smallest = distance && (2 * distance) / (quantile + Math.sqrt(quantile * quantile + 2 * distance));
  // Around here the curve turns from its steep tail into its flat body, and Newton's method is safe to start.
  const turn = Math.min(distance, Math.sqrt(2 * distance), largest);
  let deviation = Math.min(largest, Math.max(turn, Math.sqrt(2 * Math.PI) * share));
  let reached = timeValueShare(distance, deviation);
  const inTail = deviation === turn && reached > share;
  for (let evaluations = 2; evaluations < 10; evaluations += 1) {
    const slope = normalDensity(distance / deviation - deviation / 2);
    const next = inTail
      ? deviation / Math.sqrt(1 + (2 * Math.log(reached / share) * reached) / (slope * deviation))
      : deviation + (Math.log1p((share - reached) / (1 - share)) * (1 - reached)) / slope;
    const step = Math.abs(next - deviation);
    deviation = Math.min(largest, Math.max(smallest, next));
    if (step <= 1e-8 * deviation) break;
    reached = timeValueShare(distance, deviation);
  }
  return deviation;
}
