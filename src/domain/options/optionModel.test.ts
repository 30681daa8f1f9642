/*
 * Holds the option model against the bigint reference and against itself. Random inputs check the
 * accuracy of prices and Greeks, then whether an implied volatility leads back to its price; both
 * allow an error scaled by `lastDigit`. Fixed examples then cover the edges: the highest
 * volatility, prices without a volatility, refused inputs and the looser check for stored ones.
 */
import { assert, constantFrom, double, property, record } from "fast-check";
import { expect, test } from "vitest";
import { exactOption } from "./exactOption.testing";
import {
  defaultOptionModelInput,
  evaluateOptionModel,
  isOptionModelInput,
  type OptionModelInput,
  validateOptionModelInput,
} from "./optionModel";

const unstable = "该价格无法得到稳定的隐含波动率。";
const noVolatility = "该价格无法反算隐含波动率；请检查价格与期限。";
/**
 * Without rates nothing is discounted, so the price bounds are round: a call on 100 struck at 90
 * lies between 10 and 100.
 */
const free = { riskFreeRatePercent: 0, dividendYieldPercent: 0 };

const between = (min: number, max: number) => double({ min, max, noNaN: true });

/** Any input that the model accepts, with the strike up to 36 deviations from the forward. */
const inputs = record({
  option: constantFrom("c" as const, "p" as const),
  logSpot: between(-4.6, 16.1),
  deviations: between(-36, 36),
  logDays: between(-4.6, 8.2),
  logVolatility: between(-2.3, 6.2),
  riskFreeRatePercent: between(-25, 50),
  dividendYieldPercent: between(-25, 50),
})
  .map(({ option, logSpot, deviations, logDays, logVolatility, ...rates }): OptionModelInput => {
    // Drawn as logarithms, so that tiny and huge values both come up. The ranges stay just inside
    // the model's bounds: e^-4.6 is 0.01005 and e^8.2 about 3,641 days.
    const [spot, daysToExpiry, volatilityPercent] = [logSpot, logDays, logVolatility].map(Math.exp) as [
      number,
      number,
      number,
    ];
    const years = daysToExpiry / 365;
    const carry = ((rates.riskFreeRatePercent - rates.dividendYieldPercent) / 100) * years;
    // Solved for the strike, so that ln(forward / strike) is `deviations` times the deviation.
    // With no carry, 2 deviations of 0.1 below a spot of 100 give 81.87. Strikes that leave the
    // model's bounds are filtered out below.
    const strike = spot * Math.exp(carry - deviations * (volatilityPercent / 100) * Math.sqrt(years));
    return { option, spot, strike, daysToExpiry, volatilityPercent, ...rates, marketPrice: null };
  })
  .filter((input) => validateOptionModelInput(input) === null);

/** How far the price may move when its inputs change in their last digit: that much no calculation can do better. */
function lastDigit(input: OptionModelInput): number {
  const years = input.daysToExpiry / 365;
  const deviation = (input.volatilityPercent / 100) * Math.sqrt(years);
  const distance = Math.log(input.spot / input.strike);
  const carry = ((input.riskFreeRatePercent - input.dividendYieldPercent) / 100) * years;
  const d1 = Math.abs((distance + carry) / deviation + deviation / 2);
  // An error in d1 moves the price, relatively, by up to about 1 + d1 times as much. Distance and
  // carry count by their sizes, as their rounding errors remain when they cancel. For a distance
  // of 10, no carry and a deviation of 0.5, d1 is 20.25, which gives 856 epsilons or 1.9e-13.
  return Number.EPSILON * (1 + (1 + d1) * (d1 + (Math.abs(distance) + Math.abs(carry)) / deviation));
}

/** Theta is a sum that may cancel, so its digits count from its largest part. */
function largestPartOfTheta(input: OptionModelInput, { vega, rho, delta }: ReturnType<typeof exactOption>): number {
  // Recovers the three parts from the other Greeks: vega already holds the density and the root of
  // time, rho the strike part and delta the spot part. Dividing by the days leaves each part per
  // day.
  const decay = (vega * input.volatilityPercent) / 2;
  const parts = [decay, rho * input.riskFreeRatePercent].map((part) => part / input.daysToExpiry);
  return Math.max(...[...parts, (delta * input.spot * input.dividendYieldPercent) / 36_500].map(Math.abs));
}

test("prices and Greeks keep every digit, however far out of the money", () => {
  assert(
    property(inputs, (input) => {
      const exact = exactOption(input);
      const model = evaluateOptionModel(input);
      const errors = (["price", "delta", "gamma", "vega", "theta", "rho"] as const).map((name) => {
        // Errors are relative, so even the tiniest price must have its leading digits right. At 36
        // deviations the density is about 1.5e-282, still a double with full precision; a size of
        // zero would make the error NaN.
        const size = name === "theta" ? largestPartOfTheta(input, exact) : Math.abs(exact[name]);
        return Math.abs(model[name] - exact[name]) / size;
      });
      expect(Math.max(...errors)).toBeLessThan(32 * lastDigit(input));
    }),
    { numRuns: 200 },
  );
});

test("an implied volatility gives back the price it came from", () => {
  assert(
    property(inputs, (either) => {
      // The cheaper of call and put is all time value. The other one's may vanish behind the last digit of its price.
      const [input, price] = (["c", "p"] as const)
        .map((option) => ({ ...either, option }))
        .map((option) => [option, evaluateOptionModel(option).price] as const)
        .toSorted(([, a], [, b]) => a - b)[0]!;
      const implied = evaluateOptionModel({ ...input, marketPrice: price }).impliedVolatilityPercent!;
      // Rounding may leave the estimate just under 0.1, which the model would refuse with an
      // error. Prices are compared, not volatilities, because at large deviations the price hardly
      // moves and pins the volatility down only loosely.
      const again = evaluateOptionModel({ ...input, volatilityPercent: Math.max(0.1, implied) });
      expect(Math.abs(again.price - price) / price).toBeLessThan(32 * lastDigit(input));
    }),
  );
});

// At 500 percent the answer lies right at the limit of the search, where a price rounded upwards
// could seem to need more. A null fails here as well.
test("rounding doesn't carry the highest volatility out of reach", () => {
  for (let strike = 100; strike < 150; strike += 1) {
    const input = { ...defaultOptionModelInput, strike, volatilityPercent: 500 };
    const implied = evaluateOptionModel({ ...input, marketPrice: evaluateOptionModel(input).price });
    expect(implied.impliedVolatilityPercent).toBeCloseTo(500, 9);
  }
});

/**
 * With one day left the strike is about 44 deviations away, so the time value is lost behind the
 * last digit of a price near 50.
 */
const deepCall = { strike: 50, daysToExpiry: 1 };

// The order of the checks decides the message. More than 1e-8 outside the bounds names the bounds;
// closer than that, as with 100 + 5e-9, only says that there is no volatility. Inside them, a time
// value of zero or a volatility over the limit counts as unstable: at 500 percent the default call
// is worth about 53, far from 90.
test.each([
  ["an option that costs nothing", { strike: 120, marketPrice: 0 }, unstable],
  ["no time value left to see", { ...deepCall, marketPrice: priceOf(deepCall) }, unstable],
  ["a volatility beyond 500 percent", { marketPrice: 90 }, unstable],
  ["a price just above the highest", { ...free, marketPrice: 100 + 5e-9 }, noVolatility],
  ["a price just below the lowest", { ...free, strike: 90, marketPrice: 10 - 5e-9 }, noVolatility],
  [
    "less than exercising brings",
    { strike: 50, marketPrice: 0 },
    "该价格超出欧式期权理论边界（$50.08–$99.92），无法反算 IV。",
  ],
])("no implied volatility: %s", (_, change, error) =>
  expect(evaluateOptionModel({ ...defaultOptionModelInput, ...change })).toMatchObject({
    impliedVolatilityPercent: null,
    impliedVolatilityError: error,
  }),
);

test("without a market price there is nothing to estimate", () =>
  expect(evaluateOptionModel(defaultOptionModelInput)).toMatchObject({
    impliedVolatilityPercent: null,
    impliedVolatilityError: null,
  }));

// Values just past a bound, or of a kind that the type forbids. The last case breaks two rules and
// gets the message of the one checked first.
test.each([
  [{ daysToExpiry: 0.009 }, "剩余天数须大于 0 且不超过 10 年。"],
  [{ volatilityPercent: 500.01 }, "波动率须在 0.1% 至 500% 之间。"],
  [{ riskFreeRatePercent: -25.01 }, "无风险利率须在 -25% 至 50% 之间。"],
  [{ dividendYieldPercent: null }, "股息率须在 -25% 至 50% 之间。"],
  [{ marketPrice: undefined }, "手动输入的期权价格须为 0 至 $10,000,000。"],
  [{ option: "x", spot: Number.NaN }, "请选择 Call 或 Put 期权类型。"],
])("%o is refused in words", (change, message) =>
  expect(() => evaluateOptionModel({ ...defaultOptionModelInput, ...change } as OptionModelInput)).toThrow(
    new RangeError(message),
  ),
);

// A half-typed or impossible number may be stored, but text isn't turned into a number.
test("a stored input needs its shape, not the model's bounds", () => {
  expect(isOptionModelInput({ ...defaultOptionModelInput, spot: -5 })).toBe(true);
  expect(isOptionModelInput({ ...defaultOptionModelInput, spot: "100" })).toBe(false);
  expect(isOptionModelInput([])).toBe(false);
});

/**
 * Already called while the table above is built, which works because function declarations are
 * hoisted.
 */
function priceOf(change: Partial<OptionModelInput>): number {
  return evaluateOptionModel({ ...defaultOptionModelInput, ...change }).price;
}
