import { type Clean, integer, isPlainRecord, oneOf, optional, record, type Schema, text, where } from "../base/schema";
import { validateOptionsCase } from "../options/optionsCase";
import { normalizeAnalysisInput } from "../options/analysisInput";
import { validateMarketAnalysisReport } from "../services/analysisReport";
import { validateCalculatorInput } from "./calculators";
import type { CourseSearchTopic } from "./courseSearch";
import { validateCourseToolContext } from "./courseTools";
import { runHeaderFields } from "./runHeader";
import {
  analysisResult,
  financeResult,
  mentorResult,
  optionsResult,
  type PayoffResult,
  scenarioResult,
  seriesResult,
  simulatorResult,
} from "./runResults";
import { validateToolInput } from "./toolDraft";

/** One calculation of a practice tool: where its numbers come from, what went in and what came out. */
export type PracticeRun = Clean<(typeof localRuns)[number]> | ReportRun;
export type ScenarioRun = Clean<typeof scenarioRun>;
export type ReportRun = Clean<typeof reportRun>;
export type PatternsRun = Clean<typeof patternsRun>;
export type SimulatorRun = Clean<typeof simulatorRun>;
export type MentorRun = Clean<typeof mentorRun>;
export type OptionsRun = Clean<typeof optionsRun>;
export type FinanceRun = Clean<typeof financeRun>;
export type PayoffRun = OptionsRun & { result: PayoffResult };

export const toolKinds = ["scenario", "patterns", "simulator", "mentor", "options", "finance"] as const;
/** Titles of the tools, and of what is saved from them. */
export const toolKindLabels: Readonly<Record<(typeof toolKinds)[number], string>> = {
  scenario: "价格情景练习",
  patterns: "价格序列特征",
  simulator: "本机策略模拟",
  mentor: "课程资料助手",
  options: "期权模型练习",
  finance: "财务假设计算",
};
export const mentorTopic: Schema<CourseSearchTopic> = oneOf("all", "concept", "risk", "workflow");

const toolInput = (value: unknown) => validateToolInput(value, true);
const absent = optional<undefined>(() => undefined);
const common = { ...runHeaderFields, teaching: optional(validateCourseToolContext) };

const scenarioFields = {
  ...common,
  kind: oneOf("scenario"),
  input: toolInput,
  // Runs of the option price labs carry what the lab was asked and what it answered.
  analysisInput: optional(normalizeAnalysisInput),
  analysisContentVersion: optional(integer(1)),
  analysisResult: optional(analysisResult),
};
const scenarioRun = where(record({ ...scenarioFields, marketAnalysis: absent, result: scenarioResult }), hasWholeLab);
/** A saved report of the chart-analysis service. Its prices come without scenario bands. */
const reportRun = where(
  record({ ...scenarioFields, marketAnalysis: validateMarketAnalysisReport, result: seriesResult }),
  (run) => run.source === "market-service" && hasWholeLab(run),
);

const seriesFields = {
  ...common,
  input: toolInput,
  marketAnalysis: absent,
  analysisInput: absent,
  analysisResult: absent,
};
const patternsRun = record({ ...seriesFields, kind: oneOf("patterns"), result: seriesResult });
const simulatorRun = record({ ...seriesFields, kind: oneOf("simulator"), result: simulatorResult });
const mentorRun = record({
  ...common,
  kind: oneOf("mentor"),
  input: record({ query: text(0, 160), topic: optional(mentorTopic) }),
  result: mentorResult,
});
const optionsRun = where(
  record({ ...common, kind: oneOf("options"), input: validateOptionsCase, result: optionsResult }),
  (run) => run.input.caseId === run.caseId,
);
const financeRun = record({
  ...common,
  kind: oneOf("finance"),
  input: validateCalculatorInput,
  result: financeResult,
});
const localRuns = [scenarioRun, patternsRun, simulatorRun, mentorRun, optionsRun, financeRun] as const;

/** A deep copy of a whole run, members unknown here included: later versions may have written them. */
export function validatePracticeRun(value: unknown): PracticeRun | undefined {
  if (!isPlainRecord(value) || !isBoundedJson(value)) return undefined;
  const schemas = value.algorithmVersion === "market-ai-v1" ? [reportRun] : localRuns;
  return schemas.some((schema) => schema(value)) ? (structuredClone(value) as PracticeRun) : undefined;
}

/** Runs of the first algorithm version kept the payoff of a whole contract. */
export function payoffPerUnitOf({ algorithmVersion, result }: PayoffRun): number {
  return algorithmVersion === "local-v1" ? result.payoffPerUnit / 100 : result.payoffPerUnit;
}

/** Runs are read at every save, so their size has an end: texts, lists, members and depth. */
export function isBoundedJson(value: unknown, level = 0): boolean {
  if (level > 12) return false;
  if (value === null || value === undefined || typeof value === "boolean") return true;
  if (typeof value === "number") return Number.isFinite(value);
  if (typeof value === "string") return value.length <= 250_000;
  if (typeof value !== "object") return false;
  const members: unknown[] = Array.isArray(value) ? value : Object.values(value);
  return members.length <= (Array.isArray(value) ? 2000 : 40) && members.every((one) => isBoundedJson(one, level + 1));
}

function hasWholeLab(run: { analysisInput?: unknown; analysisContentVersion?: number; analysisResult?: unknown }) {
  return run.analysisInput ? run.analysisContentVersion !== undefined : run.analysisResult === undefined;
}
