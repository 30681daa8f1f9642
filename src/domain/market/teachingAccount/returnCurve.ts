import type { ServerPaperValuation } from "./serverPaperReply";

export interface ReturnCurve {
  /** Returns in percent, in the order of the valuations. */
  readonly returns: readonly number[];
  /** The bounds of the drawing, 0 included. */
  readonly low: number;
  readonly high: number;
  /** In a drawing of 600 by 135. */
  readonly points: readonly (readonly [x: number, y: number])[];
}

/** How the account did, money put in aside. Nothing before the first valuation. */
export function returnCurve(valuations: readonly ServerPaperValuation[]): ReturnCurve | undefined {
  const returns = valuations.flatMap(({ performance_index: index }) => (index === null ? [] : [(index - 1) * 100]));
  if (returns.length === 0) return undefined;
  const low = Math.min(0, ...returns);
  const high = Math.max(0, ...returns);
  const span = Math.max(0.01, high - low);
  const step = 530 / Math.max(1, returns.length - 1);
  return { returns, low, high, points: returns.map((value, i) => [30 + i * step, 100 - ((value - low) / span) * 65]) };
}
