import { plainSigns } from "./plainSigns";

const decimal = /^[+-]?\$?(\d+|\d{1,3}(,\d{3})+)?(\.\d*)?(e[+-]?\d+)?$/i;

/**
 * The number that a learner has typed, or NaN. A copied amount has the minus and the dollar sign that pages print. A comma only
 * parts thousands: "1,5" is no number, rather than fifteen.
 */
export function typedNumber(text: string): number {
  const plain = plainSigns(text).replace("−", "-");
  return decimal.test(plain) && /\d/.test(plain) ? Number(plain.replaceAll(/[,$]/g, "")) : Number.NaN;
}

/** For a field that asks for a percentage: "5 %" is the answer, too. Elsewhere, such as for basis points, it would be wrong. */
export function typedPercentage(text: string): number {
  return typedNumber(text.replace(/[%％]\s*$/, ""));
}
