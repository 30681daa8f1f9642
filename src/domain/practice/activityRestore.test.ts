/*
 * Checks which page a saved activity reopens on. Each row lays its own kind and run over one bare
 * saved record, and the link has to follow the run where that asks for another page than the kind
 * does. A record without a run gets no link.
 */
import { expect, test } from "vitest";
import { createAnalysisInput } from "../options/analysisInput";
import { analyzeOptionScenario } from "../options/scenarioAnalysis";
import { activityRestoreHref } from "./activityRestore";
import { defaultCalculatorInput } from "./calculators";
import { financeActivity } from "./financeRun";
import type { LocalActivity } from "./localActivities";
import { priceLabActivity } from "./priceLabRun";
import { sampleRecord } from "./teachingRecords.testing";

const labInput = createAnalysisInput([100, 101, 102, 103, 104]);

test.each<[string, Partial<LocalActivity>, string | undefined]>([
  ["a price scenario", { run: sampleRecord().run }, "/tool/analyzer?record=1%2Fa"],
  ["an option price lab", priceLabActivity(labInput, analyzeOptionScenario(labInput)), "/tools/analyze?record=1%2Fa"],
  [
    "a calculator",
    financeActivity({ ...defaultCalculatorInput, calculatorKind: "savings" }, undefined),
    "/calculators/savings?record=1%2Fa",
  ],
  [
    "an options case",
    { kind: "options", run: sampleRecord({ kind: "options" }).run },
    "/tool/options-sandbox?record=1%2Fa",
  ],
  ["an old summary", {}, undefined],
])("%s opens where it was made", (_, activity, href) => {
  // The slash in the id shows that it's encoded: left as it is, it wouldn't become 1%2Fa in the
  // link. Since the row is spread over this record, its kind replaces the one given here.
  const saved = { id: "1/a", kind: "scenario", title: "价格情景", summary: "±10%", createdAt: "2026-01-01" } as const;
  expect(activityRestoreHref({ ...saved, ...activity })).toBe(href);
});
