import { expect, test } from "vitest";
import { createAnalysisInput } from "../options/analysisInput";
import { createOptionsCase } from "../options/optionsCase";
import { applyStrategyDefaults } from "../options/paperStrategy";
import { analyzeOptionScenario } from "../options/scenarioAnalysis";
import type { NewLocalActivity } from "./localActivities";
import { modelActivity, stressActivity } from "./optionsRuns";
import { priceLabActivity } from "./priceLabRun";
import { strikesBeside } from "./strikesBeside";

const fresh = createOptionsCase();
const condor = { ...fresh, payoff: applyStrategyDefaults(fresh.payoff, "iron-condor") };
const call = { ...createAnalysisInput([100, 101, 102, 103, 104]), strike: 220, secondStrike: 232.5 };
const lab = (input: typeof call) => priceLabActivity(input, analyzeOptionScenario(input));

test.each<[string, NewLocalActivity, string | undefined]>([
  ["a call", lab({ ...call, strategy: "long-call" }), "$220.00"],
  ["a spread", lab({ ...call, strategy: "bull-call-spread" }), "$220.00 / $232.50"],
  ["four legs", stressActivity(condor, undefined), "$90.00 / $95.00 / $105.00 / $110.00"],
  ["a valuation, whose summary names it", modelActivity(fresh, undefined), undefined],
])("%s", (_, activity, strikes) => {
  expect(strikesBeside({ ...activity, id: "a", createdAt: "2027-01-04T08:00:00.000Z" })).toBe(strikes);
});
