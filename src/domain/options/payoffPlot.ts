import { rangePosition } from "./modelNumbers";
import { type PayoffInput } from "./optionStrategies";
import { ascending, payoffChartPrices, payoffPerUnitAtExpiry } from "./payoff";

/** What a whole position brings at one price. */
export type PayoffPoint = { price: number; value: number };

/** The whole curve of a position, a little beyond its last corner. Steps between the corners give the pointer something to show. */
export function payoffCurve(payoff: PayoffInput, units: number): PayoffPoint[] {
  const corners = payoffChartPrices(payoff);
  const end = Math.max(1, 1.2 * Math.max(...corners));
  const steps = Array.from({ length: 41 }, (_, k) => (end * k) / 40);
  return ascending([...corners, ...steps]).map((price) => ({
    price,
    value: payoffPerUnitAtExpiry(payoff, price) * units,
  }));
}

/** The ends of a curve, and where it turns. */
export function payoffCorners(curve: readonly PayoffPoint[]): PayoffPoint[] {
  const slopes = curve.slice(1).map(({ price, value }, i) => (value - curve[i]!.value) / (price - curve[i]!.price));
  const steepest = Math.max(...slopes.map(Math.abs));
  return curve.filter(
    (_, i) => i === 0 || i === slopes.length || Math.abs(slopes[i]! - slopes[i - 1]!) > 1e-6 * steepest,
  );
}

/** Where the curve stands in its drawing: the lowest price at `left`, the highest value at `top`. */
export type PlotArea = { left: number; right: number; top: number; bottom: number };

export type PayoffPlot = ReturnType<typeof payoffPlot>;

/** Places a curve in its drawing. Zero is always in view, because the sides of a payoff are gain and loss. */
export function payoffPlot(curve: readonly PayoffPoint[], { left, right, top, bottom }: PlotArea) {
  const values = curve.map(({ value }) => value);
  const lowest = Math.min(0, ...values);
  const highest = Math.max(0, ...values);
  const first = curve[0]?.price ?? 0;
  const last = curve.at(-1)?.price ?? first;
  const x = (price: number) => left + rangePosition(price, first, last) * (right - left);
  const y = (value: number) => bottom - rangePosition(value, lowest, highest) * (bottom - top);
  const path = curve.map(({ price, value }, i) => `${i ? "L" : "M"}${hundredths(x(price))} ${hundredths(y(value))}`);
  return { curve, lowest, highest, first, last, x, y, path: path.join("") };
}

function hundredths(position: number): number {
  return Math.round(position * 100) / 100;
}
