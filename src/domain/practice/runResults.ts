import {
  type Clean,
  either,
  finite,
  integer,
  list,
  nullable,
  oneOf,
  optional,
  record,
  text,
  where,
} from "../base/schema";
import { priceValue } from "../prices/priceDataset";

/** What each tool computed, as practice runs keep it. Amounts in US dollars. */
export type PayoffResult = Clean<typeof payoffResult>;
export type SimulationResult = Clean<typeof simulation>;

const amount = finite(-1e12, 1e12);
const wideFigure = finite(-1e30, 1e30);
const summary = text(0, 2000);

const seriesFigure = finite(-1e22, 1e22);
const description = record({
  first: seriesFigure,
  last: seriesFigure,
  changePercent: seriesFigure,
  volatility: seriesFigure,
  ma3: seriesFigure,
  ma5: seriesFigure,
  maxDrawdown: seriesFigure,
  high: seriesFigure,
  low: seriesFigure,
  trend: text(0, 20),
});

const seriesFields = { prices: list(priceValue, 2000, 5), description, summary };
export const seriesResult = record(seriesFields);
export const scenarioResult = record({
  ...seriesFields,
  scenario: record({ lower: amount, middle: amount, upper: amount }),
});

// Results saved by earlier versions lack the optional figures.
const execution = record({
  index: integer(1),
  side: oneOf("buy", "sell"),
  price: where(amount, (price) => price > 0),
  signalIndex: optional(integer(0)),
  referencePrice: optional(wideFigure),
  quantity: optional(wideFigure),
  fee: optional(wideFigure),
  cashAfter: optional(wideFigure),
  reason: optional(oneOf("signal-entry", "stop", "signal-exit")),
});
const simulation = record({
  finalValue: amount,
  profit: amount,
  returnPercent: amount,
  maxDrawdown: amount,
  trades: integer(0),
  equity: list(amount),
  executions: list(execution),
  totalFees: optional(wideFigure),
  totalSlippage: optional(wideFigure),
  cash: optional(wideFigure),
  openQuantity: optional(wideFigure),
  warmupObservations: optional(wideFigure),
  benchmarkFinalValue: optional(wideFigure),
  benchmarkReturnPercent: optional(wideFigure),
  benchmark: optional(list(wideFigure)),
});

export const simulatorResult = where(record({ ...seriesFields, simulation }), (result) =>
  coversPrices(result.simulation, result.prices.length),
);

/** A replay has one value a price, and every fill comes after its signal. */
function coversPrices({ equity, benchmark = equity, trades, executions }: SimulationResult, priceCount: number) {
  return (
    equity.length === priceCount &&
    benchmark.length === priceCount &&
    trades === executions.length &&
    executions.every(({ index, signalIndex = 0 }) => index < priceCount && signalIndex < index)
  );
}

export const mentorResult = record({
  intent: oneOf("progress", "course"),
  summary,
  sources: list(
    record({
      lessonId: text(0, 200),
      title: text(0, 500),
      heading: text(0, 1000),
      excerpt: text(0, 2000),
      score: amount,
    }),
    3,
  ),
  nextLessonId: optional(text(0, 200)),
  nextLessonTitle: optional(text(0, 500)),
});

const legs = list(
  record({ right: oneOf("call", "put"), side: oneOf("buy", "sell"), strike: amount, premium: amount }),
  4,
);
const gain = either(oneOf("unlimited"), amount);
const payoffResult = record({
  view: oneOf("payoff"),
  /** A unit of the underlying; a whole contract in runs of the first algorithm version. */
  payoffPerUnit: amount,
  breakeven: text(0, 1000),
  maxLoss: amount,
  maxGain: gain,
  legs,
});
const modelResult = record({
  view: oneOf("model"),
  model: record({
    price: amount,
    delta: amount,
    gamma: amount,
    vega: amount,
    theta: amount,
    rho: amount,
    impliedVolatilityPercent: nullable(amount),
    impliedVolatilityError: nullable(text(0, 1000)),
  }),
  legs,
});
const stressResult = record({
  view: oneOf("stress"),
  stress: record({
    base: record({ totalValue: amount }),
    rows: list(record({ totalValue: amount, profit: amount, changeFromBase: amount }), 3, 3),
  }),
  legs,
});
export const optionsResult = either(payoffResult, either(modelResult, stressResult));

export const financeResult = record({
  summary,
  metrics: list(record({ label: text(0, 100), unit: text(0, 30), value: finite() }), 12),
  curve: list(record({ x: finite(), y: finite() }), 1201),
});

export const analysisResult = record({
  version: oneOf("options-analysis-v1"),
  summary,
  description,
  entry: amount,
  maxLoss: amount,
  maxGain: gain,
  breakevenBeforeFees: text(0, 1000),
  rows: list(record({ label: text(0, 30), price: amount, expiryPnl: amount, modelPnl: amount }), 3, 3),
  curve: list(record({ price: amount, pnl: amount }), 50, 41),
});
