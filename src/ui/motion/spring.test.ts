/*
 * Pins down the spring's arithmetic, its notion of rest and the reach of the magnetic pull with
 * plain numbers.
 */
import { expect, test } from "vitest";
import { magneticOffset } from "./magneticHover";
import { springSettled, stepSpring } from "./spring";

test("a late frame moves the spring no further than the longest one, and a clock that jumps back doesn't at all", () => {
  const start = { x: 1, v: 0.5 };
  // A whole second is cut to the longest frame of 0.05, and a negative time to 0.
  expect(stepSpring(start, 0.94, 1, 260, 12)).toEqual(stepSpring(start, 0.94, 0.05, 260, 12));
  expect(stepSpring(start, 0.94, -1, 260, 12)).toEqual(start);
});

test("the new speed moves the spring, in steps of a 120th of a second", () => {
  const step = 1 / 120;
  const afterOne = stepSpring({ x: 1, v: 0 }, 0.9, step, 240, 12);
  // 240 times the distance of 0.1 gives an acceleration of 24, which makes 0.2 in a 120th of a
  // second; damping adds nothing at speed 0.
  expect(afterOne.v).toBeCloseTo(-0.2, 10);
  expect(afterOne.x).toBeCloseTo(1 - 0.2 * step, 10);
  expect(stepSpring({ x: 1, v: 0 }, 0.9, 2 * step, 240, 12)).toEqual(stepSpring(afterOne, 0.9, step, 240, 12));
});

test("a spring that swings through its target is not at rest there", () => {
  // The first is exactly on its target but faster than 0.02; the second is within 0.001 and slow
  // enough.
  expect([springSettled({ x: 1, v: 0.5 }, 1), springSettled({ x: 1.0005, v: 0.01 }, 1)]).toEqual([false, true]);
});

test.each([
  ["at its centre", 50, { x: 0, y: 0 }],
  ["100 px away", 150, { x: 35, y: 0 }],
  ["121 px away", 171, { x: 0, y: 0 }],
])("a magnetic element answers a pointer %s", (_, x, offset) => {
  expect(magneticOffset(x, 20, { left: 0, top: 0, width: 100, height: 40 })).toEqual(offset);
});
