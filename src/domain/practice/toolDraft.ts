import { type Clean, finite, oneOf, optional, record, type Schema, text, where } from "../base/schema";
import { priceSymbol, priceTimeframe, refuseLongPriceText, validatePriceDataset } from "../prices/priceDataset";
import { practiceStrategy } from "./ruleSimulator";

/** What a price tool (scenario, patterns, simulator) works from: the text as typed, and its settings. */
export type ToolInput = Clean<typeof draftInput>;

/** Figures up to here are kept; each tool checks its own, narrower range when it calculates. */
const figure = finite(-1e12, 1e12);

const draftInput = toolInput(text(0, 24), figure, figure);
const runInput = toolInput(priceSymbol, finite(0, 100), finite(0, 500));

/** Drafts may hold what a learner is still typing; the input of a run is checked strictly. */
export function validateToolInput(value: unknown, strict = false): ToolInput | undefined {
  return strict ? runInput(value) : draftInput(value);
}

const figures = ["threshold", "amplitude", "initialCash", "feeBps", "slippageBps"] as const;

/** What the record can keep of a draft with numbers as typed: a digit too many must not cost the learner the prices beside it. */
export function storableToolDraft<Draft extends ToolInput>(typed: Draft): Draft {
  const kept = figures.flatMap((name) => {
    const value = typed[name];
    return value === undefined ? [] : [[name, Number.isNaN(value) ? 0 : Math.min(1e12, Math.max(-1e12, value))]];
  });
  return { ...typed, ...Object.fromEntries(kept) };
}

export const defaultScenarioInput: ToolInput = {
  text: "100, 102, 101, 104, 107, 105, 109, 112",
  threshold: 2,
  amplitude: 10,
  initialCash: 10000,
  strategy: "maya",
};

function toolInput(symbol: Schema<string>, feeBps: Schema<number>, slippageBps: Schema<number>) {
  return where(
    record({
      text: text(),
      threshold: figure,
      amplitude: figure,
      initialCash: figure,
      strategy: practiceStrategy,
      dataFormat: optional(oneOf("close", "ohlc")),
      symbol: optional(symbol),
      timeframe: optional(priceTimeframe),
      feeBps: optional(feeBps),
      slippageBps: optional(slippageBps),
      dataset: optional(validatePriceDataset),
    }),
    ({ text: typed, dataFormat = "close" }) => refuseLongPriceText(typed, dataFormat) === undefined,
  );
}
