import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { createAnalysisInput } from "../options/analysisInput";
import { analyzeOptionScenario } from "../options/scenarioAnalysis";
import { buildCalculatorResult, defaultCalculatorInput } from "./calculators";
import { isBoundedJson, validatePracticeRun } from "./practiceRun";
import { createRunHeader } from "./runHeader";
import { sampleRecord } from "./teachingRecords.testing";

const scenario = sampleRecord().run;
const simulator = sampleRecord({ kind: "simulator" }).run;
const payoff = sampleRecord({ kind: "options" }).run;
const { scenario: _bands, ...series } = scenario.result as { scenario: unknown };
const patterns = { ...scenario, kind: "patterns", result: series };
const analysisInput = createAnalysisInput([100, 101, 102, 103, 104]);
const priceLab = {
  ...scenario,
  analysisInput,
  analysisContentVersion: 1,
  analysisResult: analyzeOptionScenario(analysisInput),
};
const mentor = {
  ...createRunHeader("m1", "accessible-courses"),
  kind: "mentor",
  input: { query: "期权风险" },
  result: { intent: "course", summary: "没有", sources: [] },
};
const finance = {
  ...createRunHeader("f1", "manual", "local-v2"),
  kind: "finance",
  input: { ...defaultCalculatorInput, calculatorKind: "savings" },
  result: buildCalculatorResult({ ...defaultCalculatorInput, calculatorKind: "savings" }),
};
const legs = [{ right: "call", side: "buy", strike: 100, premium: 5 }];
const value = { totalValue: 1, profit: 0, changeFromBase: 0 };
const stress = {
  ...payoff,
  result: { view: "stress", legs, stress: { base: { totalValue: 1 }, rows: [value, value, value] } },
};
const model = {
  ...payoff,
  result: {
    view: "model",
    legs,
    model: {
      price: 1,
      delta: 1,
      gamma: 0,
      vega: 0,
      theta: 0,
      rho: 0,
      impliedVolatilityPercent: null,
      impliedVolatilityError: "无法反算",
    },
  },
};

test.each(Object.entries({ scenario, simulator, payoff, patterns, priceLab, mentor, finance, stress, model }))(
  "a %s run comes back whole, members of later versions included",
  (_, run) => {
    const stored = { ...run, addedLater: { notes: [1, null] } };
    const copy = validatePracticeRun(stored);
    expect(copy).toEqual(stored);
    expect(copy?.result).not.toBe(stored.result);
  },
);

const { simulation } = simulator.result as { simulation: { equity: number[]; executions: object[] } };
const [fill] = simulation.executions;
const replayOf = (changes: object) => ({
  ...simulator,
  result: { ...simulator.result, simulation: { ...simulation, ...changes } },
});

test.each<[string, object]>([
  ["a report of the analysis service that was typed by hand", { ...scenario, algorithmVersion: "market-ai-v1" }],
  ["a scenario without its bands", { ...scenario, result: series }],
  ["a patterns run with an option price lab", { ...patterns, analysisInput }],
  ["a price lab without the version of its teaching copy", { ...priceLab, analysisContentVersion: undefined }],
  ["a lab result without its input", { ...priceLab, analysisInput: undefined }],
  ["an options run of another case", { ...payoff, caseId: "other" }],
  ["a fee that no replay accepts", { ...simulator, input: { ...simulator.input, feeBps: 101 } }],
  ["a symbol with a space", { ...scenario, input: { ...scenario.input, symbol: "E DU" } }],
  ["a replay that lacks a value", replayOf({ equity: simulation.equity.slice(1) })],
  ["a replay that lacks a trade", replayOf({ executions: [] })],
  ["a fill at the first price", replayOf({ executions: [{ ...fill, index: 0 }] })],
  ["a fill on its own signal", replayOf({ executions: [{ ...fill, index: 1, signalIndex: 1 }] })],
])("%s is refused", (_, run) => expect(validatePracticeRun(run)).toBeUndefined());

test("replays of earlier versions, without costs and benchmark, are still read", () => {
  const { finalValue, profit, returnPercent, maxDrawdown, trades, equity } = simulation as Record<string, unknown>;
  const older = { finalValue, profit, returnPercent, maxDrawdown, trades, equity };
  const run = {
    ...simulator,
    result: { ...simulator.result, simulation: { ...older, executions: [{ index: 1, side: "buy", price: 102 }] } },
  };
  expect(validatePracticeRun(run)).toEqual(run);
});

test("runs have an end in depth, length and width", () => {
  const nested = (levels: number): unknown => (levels === 0 ? 1 : [nested(levels - 1)]);
  const wide = (members: number) => Object.fromEntries(Array.from({ length: members }, (_, i) => [i, i]));
  const fits = [nested(12), wide(40), Array(2000).fill(0), "长".repeat(250_000), undefined];
  const tooBig = [nested(13), wide(41), Array(2001).fill(0), "长".repeat(250_001), Number.NaN, 1n];
  expect(fits.map((one) => isBoundedJson(one))).toEqual(fits.map(() => true));
  expect(tooBig.map((one) => isBoundedJson(one))).toEqual(tooBig.map(() => false));
});

test("a damaged run is refused or still holds, never an error", () => {
  assert(
    property(damaged({ priceLab, simulator, payoff, finance }), (stored) => {
      for (const run of Object.values(Object(stored))) {
        const copy = validatePracticeRun(run);
        expect(validatePracticeRun(copy)).toEqual(copy);
      }
    }),
  );
});
