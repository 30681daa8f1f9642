import { expect, test } from "vitest";
import { typedNumber } from "./typedNumber";

test.each([
  ["103", 103],
  [" 1,234.50 ", 1234.5],
  [".5", 0.5],
  ["−29.9", -29.9],
  ["１０３．５", 103.5],
  ["5。5", 5.5],
  ["−$1,200.50", -1200.5],
  [String(1e-7), 1e-7],
  ["0x1F", Number.NaN],
  ["1,5", Number.NaN],
  ["12a", Number.NaN],
  ["5%", Number.NaN],
  ["-", Number.NaN],
  ["e5", Number.NaN],
  ["", Number.NaN],
])("%j is read as %d", (text, number) => expect(typedNumber(text)).toBe(number));
