import { type PayoffInput } from "../../domain/options/optionStrategies";
import { payoffChartPrices, payoffPerUnitAtExpiry } from "../../domain/options/payoff";
import "./PayoffStrip.css";

const sample: PayoffInput = {
  strategy: "long-call",
  underlyingPrice: 100,
  strike: 100,
  premium: 5,
  secondStrike: 105,
  secondPremium: 3,
  thirdStrike: 88,
  thirdPremium: 0.8,
  fourthStrike: 112,
  fourthPremium: 0.8,
  expirationPrice: 100,
};
const samples: readonly PayoffInput[] = [
  sample,
  { ...sample, strategy: "long-put" },
  { ...sample, strategy: "bull-call-spread", strike: 95, premium: 8 },
  { ...sample, strategy: "long-straddle", premium: 4, secondPremium: 4 },
  { ...sample, strategy: "iron-condor", strike: 95, premium: 3.5, secondPremium: 3.5 },
  { ...sample, strategy: "covered-call", strike: 106, premium: 4 },
  { ...sample, strategy: "long-strangle", strike: 96, premium: 3, secondStrike: 104 },
];
const [lowest, highest] = [86, 114];

/** Payoffs of several strategies in a row, as the model computes them. */
export function PayoffStrip() {
  return (
    <span className="payoff-strip" aria-hidden="true">
      {samples.map((input) => (
        // Dollars are the units of the drawing.
        <svg key={input.strategy} viewBox={`${lowest - 2} -14 ${highest - lowest + 4} 28`}>
          <path d={`M${lowest - 2} 0H${highest + 2}`} />
          <polyline points={pointsOf(input)} />
        </svg>
      ))}
    </span>
  );
}

function pointsOf(input: PayoffInput): string {
  const kinks = payoffChartPrices(input).filter((price) => price > lowest && price < highest);
  return [lowest, ...kinks, highest].map((price) => `${price},${-payoffPerUnitAtExpiry(input, price)}`).join(" ");
}
