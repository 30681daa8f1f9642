/*
 * Draws a payoff at expiry as a curve over two filled areas, one on each side of break-even, and
 * gives the values at the marked prices to `PayoffWords`. Prices and profits are first mapped to
 * drawing units; the curve and the areas then share one path builder, so their edges agree.
 */
import { PayoffWords } from "../../../ui/charts/PayoffWords";
import { Drawing } from "../../../ui/primitives/Drawing";

export interface PayoffAxes {
  readonly left: number;
  readonly width: number;
  /**
   * Height of the plot itself. The price labels sit at a fixed y of 174, so the plot has to end
   * above them: 15 + 144 = 159.
   */
  readonly height: number;
  /**
   * The price ranges and profit ranges must not be empty, as both are divisors in the mapping.
   */
  readonly minPrice: number;
  readonly maxPrice: number;
  readonly minProfit: number;
  readonly maxProfit: number;
  /** How many pieces the curve is made of. */
  readonly steps: number;
}

type PayoffDrawingProps = {
  label: string;
  axes: PayoffAxes;
  /** Net result at a price on the day of expiry. */
  payoff: (price: number) => number;
  /**
   * Must lie between `minPrice` and `maxPrice`, since the two areas meet here.
   */
  breakEven: number;
  /**
   * These prices get the dashed lines and also become the points of `PayoffWords`.
   */
  prices: readonly number[];
  profits: readonly number[];
};

const top = 15;

/** What a position brings at every price on the day of expiry, with its losing and its winning side. */
export function PayoffDrawing({ label, axes, payoff, breakEven, prices, profits }: PayoffDrawingProps) {
  const { left, width, height, minPrice, maxPrice, minProfit, maxProfit, steps } = axes;
  const x = (price: number) => left + ((price - minPrice) / (maxPrice - minPrice)) * width;
  // SVG counts y downwards, so the highest profit is at `top`. With profits from -5 to 25 and a
  // height of 144, zero lies at 15 + 25 / 30 * 144 = 135.
  const y = (profit: number) => top + ((maxProfit - profit) / (maxProfit - minProfit)) * height;
  // One more sample than steps, so that both end prices are included.
  const samples = Array.from({ length: steps + 1 }, (_, i) => minPrice + (i * (maxPrice - minPrice)) / steps);
  const curve = (sampled: readonly number[]) =>
    sampled.map((price, i) => `${i ? "L" : "M"} ${x(price).toFixed(2)} ${y(payoff(price)).toFixed(2)}`).join(" ");
  // The payoff at break-even is about zero, so the sum takes its sign from the outer end: for a
  // call from 70 to 105 it is -5 + 0, a loss. The strict filter keeps an end that is also a sample
  // from appearing twice. `V` and `H` then close the area along the zero line.
  const side = (from: number, to: number) => ({
    className: payoff(from) + payoff(to) > 0 ? "gain" : "loss",
    d: `${curve([from, ...samples.filter((price) => price > from && price < to), to])} V ${y(0)} H ${x(from)} Z`,
  });

  return (
    <>
      <Drawing label={label} width={320} height={190}>
        <path {...side(minPrice, breakEven)} />
        <path {...side(breakEven, maxPrice)} />
        {profits.map((profit) => (
          <g key={profit}>
            <path className={profit === 0 ? "zero" : "grid"} d={`M ${left} ${y(profit)} H ${left + width}`} />
            <text className="plot-end" x={left - 7} y={y(profit) + 3.5}>
              {profit > 0 ? `+${profit}` : profit}
            </text>
          </g>
        ))}
        {prices.map((price) => (
          <g key={price}>
            <path className="grid plot-dashes" d={`M ${x(price)} ${top} V ${top + height}`} />
            <text className="plot-middle" x={x(price)} y={174}>
              ${price}
            </text>
          </g>
        ))}
        <path className="break-even" d={`M ${x(breakEven)} ${top} V ${top + height}`} />
        <path className="curve" d={curve(samples)} />
      </Drawing>
      <PayoffWords points={prices.map((price) => ({ price, value: payoff(price) }))} />
    </>
  );
}
