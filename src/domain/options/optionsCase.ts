import { type Clean, finite, integer, list, oneOf, record, text } from "../base/schema";
import { newRecordId } from "../base/ids";
import { defaultOptionModelInput, optionModelInput } from "./optionModel";
import { optionStrategy } from "./optionStrategies";
import { sampleOptionChain } from "./sampleOptionChain";

/** The working state of the options sandbox. Its numbers are only bounded here; pages say what a calculation can't use. */
export type OptionsCase = Clean<typeof optionsCase> & { stress?: StressSettings };

/** How the stress test moves time, volatility (in percentage points) and price (in percent). */
export type StressSettings = Clean<typeof stressSettings>;

export const defaultStressSettings: Readonly<StressSettings> = {
  elapsedDays: 7,
  volatilityShift: 5,
  priceMovePercent: 10,
};

const note = text(0, 1200);
const largestAmount = 10_000_000;
const amount = finite(-largestAmount, largestAmount);
const largestShift = 3650;
const shift = finite(-largestShift, largestShift);
const stressSettings = record({ elapsedDays: shift, volatilityShift: shift, priceMovePercent: shift });

const optionsCase = record({
  caseId: text(1, 100),
  payoff: record({
    strategy: optionStrategy,
    underlyingPrice: amount,
    strike: amount,
    premium: amount,
    secondStrike: amount,
    secondPremium: amount,
    thirdStrike: amount,
    thirdPremium: amount,
    fourthStrike: amount,
    fourthPremium: amount,
    expirationPrice: amount,
  }),
  model: optionModelInput,
  quantity: integer(1, 1000),
  multiplier: oneOf(100),
  selection: list(oneOf(...sampleOptionChain.map(({ id }) => id)), 3, 3),
  thesis: note,
  riskBoundary: note,
  marketNotes: note,
  tab: oneOf("payoff", "chain", "journal", "stress", "model"),
});

/** A clean copy, or nothing. Stress settings out of bounds don't cost the learner the case: the sandbox has defaults. */
export function validateOptionsCase(value: unknown): OptionsCase | undefined {
  const clean = optionsCase(value);
  const stress = stressSettings((value as { stress?: unknown } | undefined)?.stress);
  return clean && stress ? { ...clean, stress } : clean;
}

/**
 * What the record can keep of a case with numbers as they were typed: a field that is still empty, or a digit too many, must
 * not cost the learner the notes beside it.
 */
export function storableOptionsCase(typed: OptionsCase): OptionsCase {
  const { payoff, model, quantity, stress } = typed;
  return {
    ...typed,
    payoff: withNumbers(payoff, 0, largestAmount),
    model: withNumbers(model, -largestAmount, largestAmount),
    quantity: numberWithin(Math.trunc(quantity), 1, 1000),
    ...(stress && { stress: withNumbers(stress, -largestShift, largestShift) }),
  };
}

function withNumbers<Values extends object>(values: Values, min: number, max: number): Values {
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name,
      typeof value === "number" ? numberWithin(value, min, max) : value,
    ]),
  ) as Values;
}

function numberWithin(value: number, min: number, max: number): number {
  return Number.isNaN(value) ? Math.max(0, min) : Math.min(max, Math.max(min, value));
}

export function createOptionsCase(): OptionsCase {
  return {
    caseId: newRecordId(),
    payoff: {
      strategy: "long-call",
      underlyingPrice: 100,
      strike: 100,
      premium: 6,
      secondStrike: 105,
      secondPremium: 2.5,
      thirdStrike: 90,
      thirdPremium: 0.8,
      fourthStrike: 110,
      fourthPremium: 0.8,
      expirationPrice: 100,
    },
    model: { ...defaultOptionModelInput },
    quantity: 1,
    multiplier: 100,
    selection: ["call-100", "call-105", "call-95"],
    thesis: "",
    riskBoundary: "",
    marketNotes: "",
    tab: "payoff",
  };
}
