import { expect, test } from "vitest";

/** A timed piece of work, in milliseconds; with a unit, the work returns its figure itself (calls a second, say). */
interface Measurement {
  name: string;
  run: () => unknown;
}

declare module "vitest" {
  interface TaskMeta {
    comparison?: {
      measured: string;
      yardstick: string;
      unit: string;
      figures: [measured: number, yardstick: number];
      atMost: number;
    };
  }
}

/**
 * Registers a line of the table that `npm run bench` prints: a measurement beside a yardstick, taken in turns so that a busy
 * machine slows both. `atMost` is how many times the yardstick the measurement may reach.
 */
export function measure(
  measured: Measurement,
  yardstick: Measurement,
  options: { atMost?: number; unit?: string } = {},
) {
  const { atMost = Number.MAX_VALUE, unit = "ms" } = options;
  test(`${measured.name}, beside ${yardstick.name}`, { timeout: 120_000 }, async ({ task }) => {
    const works = [measured, yardstick].map(({ run }) => ({
      sample: unit === "ms" ? timed(run) : run,
      results: [] as number[],
    }));
    const end = performance.now() + 3000;
    for (let round = 0; round < 5 || (round < 101 && performance.now() < end); round += 1) {
      for (const { sample, results } of works) results.push(Number(await sample()));
    }
    const figures = works.map(({ results }) => median(results)) as [number, number];
    task.meta.comparison = { measured: measured.name, yardstick: yardstick.name, unit, figures, atMost };
    expect(figures[0] / figures[1]).toBeLessThanOrEqual(atMost);
  });
}

/** How long the page couldn't have answered a tap while it worked, in milliseconds. */
export async function longestPause(work: () => Promise<unknown>): Promise<number> {
  const { port1, port2 } = new MessageChannel();
  let longest = 0;
  let last = performance.now();
  port1.addEventListener("message", () => {
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
    port2.postMessage(undefined);
  });
  port1.start();
  port2.postMessage(undefined);
  await work();
  port1.close();
  return Math.max(longest, performance.now() - last);
}

/** Repeats quick work until the clock, which browsers make coarse, can tell its length. */
function timed(run: () => unknown) {
  let repeats = 1;
  return async () => {
    for (;;) {
      const start = performance.now();
      for (let count = 0; count < repeats; count += 1) await run();
      const elapsed = performance.now() - start;
      if (elapsed >= 2) return elapsed / repeats;
      repeats *= 4;
    }
  };
}

function median(values: readonly number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;
}
