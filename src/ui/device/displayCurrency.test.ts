/*
 * Pins the converted amounts, their rounding and their signs to the fixed reference rates.
 */
import { expect, test } from "vitest";
import { displayCurrency } from "./displayCurrency";

// Dollars go through the euro: 100 / 1.0957 * 7.2912 is 665.44 yuan. Yen have no decimals.
test.each([
  ["USD", "$100.00"],
  ["CNY", "CNY\u00a0665.44"],
  ["HKD", "HKD\u00a0782.82"],
  ["EUR", "EUR\u00a091.27"],
  ["GBP", "GBP\u00a076.21"],
  ["JPY", "JPY\u00a015,954"],
] as const)("100 dollars in %s are %s in both languages", (currency, shown) => {
  for (const english of [true, false]) expect(displayCurrency(currency, english).format(100)).toBe(shown);
});

test("half a cent reads as it is booked", () => {
  // As binary fractions, this product is a little less than $27,764.845.
  expect(displayCurrency("USD", true).format(1.325 * 20_954.6)).toBe("$27,764.85");
});

// `signed` sets its own minus sign (−) before the currency, while `format` leaves a hyphen from
// `Intl`.
test("signs come from the amount before rounding, and stand before everything", () => {
  const [dollars, yuan] = [displayCurrency("USD", true), displayCurrency("CNY", false)];
  expect([1234.5, 0, -0.001].map(dollars.signed)).toEqual(["+$1,234.50", "$0.00", "−$0.00"]);
  expect([yuan.signed(-12.5), yuan.format(-100)]).toEqual(["−CNY\u00a083.18", "-CNY\u00a0665.44"]);
});
