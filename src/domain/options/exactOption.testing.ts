/*
 * Works out the price and Greeks of one option in bigints, as a reference that doubles can be
 * measured against. Numbers enter through `fromNumber`, stay scaled by 2^2400 through the root,
 * logarithm, exponential and probability, and leave through `toNumber`. The constants are worked
 * out once, when the module loads.
 */
import type { OptionModelInput } from "./optionModel";

/*
 * The option model once more, by its textbook formulas, in fixed-point numbers with 2,400 binary places: enough to see
 * every digit of prices near 1e-300, for which doubles need all their tricks.
 */
const places = 2400n;
const one = 1n << places;
/**
 * Two scaled numbers must meet here or in `over`, or the scale would be squared or lost. Plain
 * integers such as 2n or 365n multiply and divide directly.
 */
const times = (a: bigint, b: bigint) => (a * b) >> places;
const over = (a: bigint, b: bigint) => (a << places) / b;

/** Price and Greeks, rounded to doubles at the very end. */
export function exactOption(input: OptionModelInput) {
  const [spot, strike] = [fromNumber(input.spot), fromNumber(input.strike)];
  const years = fromNumber(input.daysToExpiry) / 365n;
  const volatility = fromNumber(input.volatilityPercent) / 100n;
  const rate = fromNumber(input.riskFreeRatePercent) / 100n;
  const dividendYield = fromNumber(input.dividendYieldPercent) / 100n;
  const side = input.option === "c" ? 1n : -1n;

  const root = squareRoot(years);
  const deviation = times(volatility, root);
  const moneyness = logarithm(over(spot, strike)) + times(rate - dividendYield, years);
  const d1 = over(moneyness, deviation) + deviation / 2n;
  const spotValue = times(spot, exponential(-times(dividendYield, years)));
  const strikeValue = times(strike, exponential(-times(rate, years)));
  // Subtracting the parts cancels leading digits, which the spare places can afford.
  const spotPart = times(spotValue, probability(side * d1));
  const strikePart = times(strikeValue, probability(side * (d1 - deviation)));
  const spotDensity = times(spotValue, density(d1));
  const decay = over(times(spotDensity, volatility), 2n * root);
  return {
    price: toNumber(side * (spotPart - strikePart)),
    delta: toNumber(side * over(spotPart, spot)),
    gamma: toNumber(over(over(spotDensity, spot), times(spot, deviation))),
    vega: toNumber(times(spotDensity, root) / 100n),
    theta: toNumber((side * (times(dividendYield, spotPart) - times(rate, strikePart)) - decay) / 365n),
    rho: toNumber((side * times(years, strikePart)) / 100n),
  };
}

function fromNumber(value: number): bigint {
  // Doubling is exact: 0.75 becomes 3 after two halvings. The value must be finite, since NaN and
  // infinity never turn into integers and the loop would not end.
  let numerator = value;
  let halvings = 0n;
  for (; !Number.isInteger(numerator); halvings += 1n) numerator *= 2;
  return (BigInt(numerator) << places) >> halvings;
}

function toNumber(value: bigint): number {
  // Keeps the top 64 binary digits, as the whole bigint would overflow a double. `one` has 2,401
  // digits, so 2,337 go, leaving 2^63 · 2^-63 = 1.
  const spare = Math.max(0, value.toString(2).length - 64);
  return Number(value >> BigInt(spare)) * 2 ** (spare - Number(places));
}

function exponential(x: bigint): bigint {
  // exp(x) is exp(x / 2^32) squared 32 times. The small argument lets the series end after few
  // terms.
  const halvings = 32n;
  let sum = 0n;
  let term = one;
  for (let k = 1n; term !== 0n && term !== -1n; k += 1n) {
    sum += term;
    term = times(term, x >> halvings) / k;
  }
  for (let k = 0n; k < halvings; k += 1n) sum = times(sum, sum);
  return sum;
}

/** Newton's method; each round triples the correct digits of the double it starts from. */
function logarithm(x: bigint): bigint {
  let y = fromNumber(Math.log(toNumber(x)));
  // About 50 correct bits grow to 150, 450, 1,350 and 4,050, so three rounds would fall short of
  // 2,400.
  for (let round = 0; round < 4; round += 1) {
    const reached = exponential(y);
    y += over(2n * (x - reached), x + reached);
  }
  return y;
}

function squareRoot(x: bigint): bigint {
  let y = fromNumber(Math.sqrt(toNumber(x)));
  // Newton's method doubles the correct bits: 50 · 2^6 = 3,200. Needs x above zero, as it divides
  // by y.
  for (let round = 0; round < 6; round += 1) y = (y + over(x, y)) / 2n;
  return y;
}

/**
 * Takes a plain integer n, not a scaled one, and sums 1/n − 1/(3n³) + 1/(5n⁵) − … until the power
 * truncates to zero.
 */
function inverseTangent(inverse: bigint): bigint {
  let sum = 0n;
  let power = one / inverse;
  for (let k = 1n; power !== 0n; k += 2n) {
    sum += (k % 4n === 1n ? power : -power) / k;
    power /= inverse * inverse;
  }
  return sum;
}

/**
 * Machin's formula for π.
 */
const pi = 16n * inverseTangent(5n) - 4n * inverseTangent(239n);
const rootOfTwoPi = squareRoot(2n * pi);

function density(x: bigint): bigint {
  return over(exponential(-times(x, x) / 2n), rootOfTwoPi);
}

/** ½ + density · (x + x³/3 + x⁵/15 + …) */
function probability(x: bigint): bigint {
  const square = times(x, x);
  let sum = 0n;
  let term = x;
  for (let k = 3n; term !== 0n && term !== -1n; k += 2n) {
    sum += term;
    term = times(term, square) / k;
  }
  // Far to the left the sum nearly cancels the half: at x = -36 about 4e-284 remains, still far
  // above the last place near 1e-722.
  return one / 2n + times(density(x), sum);
}
