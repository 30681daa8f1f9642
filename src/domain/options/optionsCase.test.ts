/*
 * Checks how an options case survives storage. Reading must drop unknown keys, refuse what can't
 * be used and give the same result when repeated, even on damaged data. Writing must turn
 * half-typed numbers into ones that reading accepts.
 */
import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { createOptionsCase, storableOptionsCase, validateOptionsCase } from "./optionsCase";
import { createAnalysisInput, normalizeAnalysisInput } from "./analysisInput";

test("a case comes back clean, without settings that the stress test can't use", () => {
  const working = createOptionsCase();
  const stress = { elapsedDays: 7, volatilityShift: 5, priceMovePercent: 10 };
  // Unknown keys sit at three levels and must all go. The strike of 200,000 is more than a payoff
  // accepts, yet it stays for the learner to correct.
  const stored = { extra: 1, ...working, payoff: { ...working.payoff, strike: 200_000, extra: 1 } };
  const clean = { ...working, payoff: { ...working.payoff, strike: 200_000 } };
  expect(validateOptionsCase({ ...stored, stress: { ...stress, extra: 1 } })).toEqual({ ...clean, stress });
  // 4,000 days cost the case only its stress settings, not the rest.
  expect(validateOptionsCase({ ...stored, stress: { ...stress, elapsedDays: 4000 } })).toEqual(clean);
});

// Each change replaces one field of a working case, so the refusal is due to that field. It comes
// as undefined, not as an error.
test.each([
  { multiplier: 10 },
  { quantity: 0 },
  { quantity: 1.5 },
  { selection: ["call-95", "call-95", "call-95", "call-95"] },
  { selection: ["call-95", "call-95", "call-97"] },
  { tab: "history" },
  { model: null },
])("%o makes a case unusable", (change) =>
  expect(validateOptionsCase({ ...createOptionsCase(), ...change })).toBeUndefined(),
);

test.each([
  ["case", validateOptionsCase, { ...createOptionsCase(), stress: { elapsedDays: 7 } }],
  ["analysis", normalizeAnalysisInput, createAnalysisInput([1, 2, 3, 4, 5])],
])("a damaged %s is refused or cleaned, never an error", (_, check, record) =>
  assert(
    property(damaged(record), (stored) => {
      const clean = check(stored);
      // A second check must change nothing. That includes a refusal, whose result is passed in
      // again.
      expect(check(clean)).toEqual(clean);
    }),
  ),
);

test("a case is kept with whatever is typed so far", () => {
  const fresh = createOptionsCase();
  const typed = {
    ...fresh,
    payoff: { ...fresh.payoff, strike: Number.NaN, premium: -5, expirationPrice: 1e12 },
    model: { ...fresh.model, riskFreeRatePercent: Number.NaN },
    quantity: 2.7,
    stress: { elapsedDays: Number.NaN, volatilityShift: -5, priceMovePercent: 1e5 },
    thesis: "期限内上涨",
  };
  // Reading back what was made storable shows that the two agree on the bounds. NaN becomes 0,
  // numbers out of range move to the nearest bound and 2.7 is cut to 2. The shift of -5 stays,
  // since it may be negative, while the premium of -5 becomes 0.
  const kept = validateOptionsCase(storableOptionsCase(typed));
  expect(kept).toEqual({
    ...typed,
    payoff: { ...fresh.payoff, strike: 0, premium: 0, expirationPrice: 10_000_000 },
    model: { ...fresh.model, riskFreeRatePercent: 0 },
    quantity: 2,
    stress: { elapsedDays: 0, volatilityShift: -5, priceMovePercent: 3650 },
  });
  // The quantity has an upper bound as well.
  expect(storableOptionsCase({ ...fresh, quantity: 5000 }).quantity).toBe(1000);
});
