export interface SpringState {
  readonly x: number;
  readonly v: number;
}

const longestFrame = 0.05;
const longestSubstep = 1 / 120;

/** Moves a damped spring on by a frame. Short substeps and a longest frame keep it steady when frames come late. */
export function stepSpring(
  { x, v }: SpringState,
  target: number,
  seconds: number,
  stiffness: number,
  damping: number,
  mass = 1,
  longest = longestFrame,
): SpringState {
  const frame = Math.min(Math.max(seconds, 0), longest);
  const substeps = Math.max(1, Math.ceil(frame / longestSubstep));
  const substep = frame / substeps;
  for (let count = 0; count < substeps; count += 1) {
    v += ((-stiffness * (x - target) - damping * v) / mass) * substep;
    x += v * substep;
  }
  return { x, v };
}

export function springSettled({ x, v }: SpringState, target: number): boolean {
  return Math.abs(x - target) < 0.001 && Math.abs(v) < 0.02;
}
