import { withinJsonBudget } from "../base/jsonBudget";
import { type Clean, isPlainRecord, type PlainRecord, record, type Schema, text } from "../base/schema";
import { type OptionsCase, validateOptionsCase } from "../options/optionsCase";
import {
  type ToolServiceSource,
  type ToolServiceTask,
  validateToolServiceRequest,
  validateToolServiceResult,
  validateToolServiceTask,
} from "../services/toolService";
import { type CourseToolContext, validateCourseToolContext } from "./courseTools";
import { type TeachingDraft, validatePracticeDraft } from "./practiceCase";
import { type TeachingLibrary, validatePracticeLibrary } from "./teachingLibrary";
import { type MentorRun, mentorTopic, type PracticeRun, validatePracticeRun } from "./practiceRun";
import { type PriceDataset, validatePriceDataset } from "../prices/priceDataset";
import { type ToolInput, validateToolInput } from "./toolDraft";

/** Where a learner left each practice tool, so that coming back shows the same screen. */
export interface ToolWorkspace {
  courseToolContext?: CourseToolContext;
  /** JSON of a teaching context that broke its rules, kept for the learner to export. */
  teachingRecoveryRaw?: string;
  scenario?: ToolDraft;
  patterns?: ToolDraft;
  simulator?: ToolDraft;
  mentor?: MentorDraft;
  options?: OptionsCase;
  /** Offered to every price tool. */
  sharedDataset?: PriceDataset;
  practiceDraft?: TeachingDraft;
  practiceLibrary?: TeachingLibrary;
  /** JSON of a practice draft or library that broke its rules. While it is here, no practice result is written. */
  practiceRecoveryRaw?: string;
  serviceHistory?: ServiceHistoryEntry[];
}

export type ToolDraft = ToolInput & { run?: PracticeRun; savedId?: string };
export interface MentorDraft {
  query: string;
  topic?: Clean<typeof mentorTopic>;
  run?: MentorRun;
  savedId?: string;
}
/** An answer of the online tool service that the learner kept, with what was asked. Pictures aren't kept. */
export interface ServiceHistoryEntry {
  task: ToolServiceTask;
  question?: string;
  sources: ToolServiceSource[];
}

type Members = { readonly [Name in keyof ToolWorkspace]-?: Schema<NonNullable<ToolWorkspace[Name]>> };

const members: Members = {
  courseToolContext: validateCourseToolContext,
  teachingRecoveryRaw: text(),
  scenario: (value) => toolDraft("scenario", value),
  patterns: (value) => toolDraft("patterns", value),
  simulator: (value) => toolDraft("simulator", value),
  mentor: mentorDraft,
  options: validateOptionsCase,
  sharedDataset: validatePriceDataset,
  practiceDraft: (value) => validatePracticeDraft(value, validatePracticeRun),
  practiceLibrary: (value) => validatePracticeLibrary(value, validatePracticeRun),
  practiceRecoveryRaw: text(),
  serviceHistory,
};

/** Drops what broke its rules, except the learner's own teaching notes: those move into the recovery texts. */
export function normalizeToolWorkspace(value: unknown): ToolWorkspace {
  if (!isPlainRecord(value)) return {};
  const clean = checkedMembers(value, Object.keys(members));
  const { courseToolContext, practiceDraft, practiceLibrary } = clean;
  return presentMembers({
    ...clean,
    teachingRecoveryRaw: recoveryText(value, "teachingRecoveryRaw", { courseToolContext }),
    practiceRecoveryRaw: recoveryText(value, "practiceRecoveryRaw", { practiceDraft, practiceLibrary }),
  });
}

/**
 * Replaces some members, and removes those given as undefined. Nothing if one of them breaks its rules. The others are known
 * to be sound and stay the same objects, so that a letter typed in one tool costs nothing for the prices in all others.
 */
export function changeToolWorkspace(
  workspace: ToolWorkspace,
  change: Partial<ToolWorkspace>,
): ToolWorkspace | undefined {
  const names = (Object.keys(change) as (keyof ToolWorkspace)[]).filter((name) => change[name] !== workspace[name]);
  if (names.length === 0) return workspace;
  const clean = checkedMembers(change, names);
  if (names.some((name) => change[name] !== undefined && clean[name] === undefined)) return undefined;
  return presentMembers({ ...workspace, ...clean });
}

function checkedMembers(values: PlainRecord | ToolWorkspace, names: readonly string[]): ToolWorkspace {
  const stored = values as PlainRecord;
  return Object.fromEntries(names.map((name) => [name, members[name as keyof ToolWorkspace](stored[name])]));
}

function recoveryText(stored: PlainRecord, name: string, clean: PlainRecord): string | undefined {
  const previous = stored[name];
  const kept = typeof previous === "string" ? previous : undefined;
  const names = Object.keys(clean);
  if (!names.some((part) => stored[part] !== undefined && clean[part] === undefined)) return kept;
  return JSON.stringify({
    previous: kept ?? null,
    ...Object.fromEntries(names.map((part) => [part, stored[part] ?? null])),
  });
}

/** A changed input has no result yet, and what was read from its old text goes with that. */
export function editToolDraft(
  { run: _run, savedId: _savedId, dataset, ...input }: ToolDraft,
  patch: Partial<ToolInput>,
): ToolDraft {
  const changesPrices = ["text", "dataFormat", "symbol", "timeframe"].some((name) => name in patch);
  return { ...input, ...(dataset && !changesPrices && { dataset }), ...patch };
}

const savedId = text(0, 100);
const comparedFields = [
  "text",
  "threshold",
  "amplitude",
  "initialCash",
  "strategy",
  "dataFormat",
  "symbol",
  "timeframe",
  "feeBps",
  "slippageBps",
] as const;

/** A draft keeps its last result only while that result is what the draft would give again. */
function toolDraft(kind: "scenario" | "patterns" | "simulator", value: unknown): ToolDraft | undefined {
  const input = validateToolInput(value);
  if (!input || !isPlainRecord(value)) return undefined;
  const run = validatePracticeRun(value.run);
  const isCurrent = run?.kind === kind && comparedFields.every((name) => run.input[name] === input[name]);
  return presentMembers({
    ...input,
    symbol: input.symbol || undefined,
    run: isCurrent ? run : undefined,
    savedId: savedId(value.savedId),
  });
}

const mentorQuery = record({ query: text(0, 160) });

function mentorDraft(value: unknown): MentorDraft | undefined {
  const draft = mentorQuery(value);
  if (!draft || !isPlainRecord(value)) return undefined;
  const run = validatePracticeRun(value.run);
  return presentMembers({
    ...draft,
    topic: mentorTopic(value.topic),
    run: run?.kind === "mentor" ? run : undefined,
    savedId: savedId(value.savedId),
  });
}

function serviceHistory(value: unknown): ServiceHistoryEntry[] | undefined {
  if (!Array.isArray(value)) return undefined;
  return withinJsonBudget(
    value.slice(0, 20).flatMap((item) => historyEntry(item) ?? []),
    600_000,
  );
}

function historyEntry(item: unknown): ServiceHistoryEntry | undefined {
  if (!isPlainRecord(item)) return undefined;
  const task = validateToolServiceTask(item.task);
  if (task?.status !== "succeeded") return undefined;
  if (task.kind === "vision") return { task, sources: [] };
  const request = validateToolServiceRequest({ kind: "coach", question: item.question, sources: item.sources });
  if (request?.kind !== "coach" || !validateToolServiceResult(task.result, request)) return undefined;
  return { task, question: request.question, sources: request.sources };
}

function presentMembers<T extends object>(all: T): T {
  return Object.fromEntries(Object.entries(all).filter(([, member]) => member !== undefined)) as T;
}
