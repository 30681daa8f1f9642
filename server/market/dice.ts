import { createHash } from "node:crypto";

/**
 * Numbers between 0 and 1 that belong to a name: the same today and tomorrow, here and elsewhere. Asking for more of them
 * only adds to those at the front.
 */
export function dice(name: string, count: number): number[] {
  const digest = createHash("shake256", { outputLength: 4 * count })
    .update(name)
    .digest();
  return Array.from({ length: count }, (_, index) => (digest.readUInt32LE(4 * index) + 0.5) / 2 ** 32);
}

/** The same on the bell curve: mostly within 1 of zero, now and then beyond 2. */
export function bellDice(name: string, count: number): number[] {
  const rolls = dice(name, 2 * count);
  return Array.from(
    { length: count },
    (_, index) => Math.sqrt(-2 * Math.log(rolls[2 * index]!)) * Math.cos(2 * Math.PI * rolls[2 * index + 1]!),
  );
}
