/*
 * Compares both indicators with listed values, rounded to one decimal.
 */
import { expect, test } from "vitest";
import { relativeStrength, simpleMovingAverage } from "./indicators";

/**
 * Twenty prices give 16 averages over five, but only 15 strengths, as those start from 19 changes.
 * The first five changes gain 6 and lose 2, hence 100 - 100 / (1 + 3) = 75.
 */
const prices = [100, 101, 100, 103, 105, 104, 102, 101, 103, 106, 105, 107, 104, 102, 105, 108, 107, 109, 106, 110];

test.each([
  [
    "average",
    simpleMovingAverage,
    [101.8, 102.6, 102.8, 103, 103, 103.2, 103.4, 104.4, 105, 104.8, 104.6, 105.2, 105.2, 106.2, 107, 108],
  ],
  [
    "relative strength, smoothed after its first value",
    relativeStrength,
    [75, 57.1, 49.7, 62, 74, 65.4, 73.2, 51.5, 41.3, 57.2, 68, 61.5, 68.9, 50.7, 65.8],
  ],
])("%s over five periods", (_, indicator, values) =>
  expect(indicator(prices, 5).map((value) => Number(value.toFixed(1)))).toEqual(values),
);

// The average loss is 0 here and must not be divided by.
test("prices that never fall have full strength", () => expect(relativeStrength([1, 2, 2, 3], 2)).toEqual([100, 100]));
