import { withinJsonBudget } from "../base/jsonBudget";
import { type Clean, isPlainRecord, type PlainRecord, record, text } from "../base/schema";
import { type OptionsCase, validateOptionsCase } from "../options/optionsCase";
import {
  type ToolServiceSource,
  type ToolServiceTask,
  validateToolServiceRequest,
  validateToolServiceResult,
  validateToolServiceTask,
} from "../services/toolService";
import { type CourseToolContext, validateCourseToolContext } from "./courseTools";
import {
  type TeachingDraft,
  type TeachingLibrary,
  validatePracticeDraft,
  validatePracticeLibrary,
} from "./practiceCase";
import { type MentorRun, mentorTopic, type PracticeRun, validatePracticeRun } from "./practiceRun";
import { type PriceDataset, validatePriceDataset } from "./priceDataset";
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

/** Drops what broke its rules, except the learner's own teaching notes: those move into the recovery texts. */
export function normalizeToolWorkspace(value: unknown): ToolWorkspace {
  if (!isPlainRecord(value)) return {};
  const courseToolContext = validateCourseToolContext(value.courseToolContext);
  const practiceDraft = validatePracticeDraft(value.practiceDraft, validatePracticeRun);
  const practiceLibrary = validatePracticeLibrary(value.practiceLibrary, validatePracticeRun);
  return presentMembers({
    courseToolContext,
    teachingRecoveryRaw: recoveryText(value, "teachingRecoveryRaw", { courseToolContext }),
    scenario: toolDraft("scenario", value.scenario),
    patterns: toolDraft("patterns", value.patterns),
    simulator: toolDraft("simulator", value.simulator),
    mentor: mentorDraft(value.mentor),
    options: validateOptionsCase(value.options),
    sharedDataset: validatePriceDataset(value.sharedDataset),
    practiceDraft,
    practiceLibrary,
    practiceRecoveryRaw: recoveryText(value, "practiceRecoveryRaw", { practiceDraft, practiceLibrary }),
    serviceHistory: serviceHistory(value.serviceHistory),
  });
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

function presentMembers<T extends object>(members: T): T {
  return Object.fromEntries(Object.entries(members).filter(([, member]) => member !== undefined)) as T;
}
