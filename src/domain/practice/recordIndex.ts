import { holdsWords } from "../base/holdsWords";
import { optionStrategyLabels } from "../options/optionStrategies";
import { activityRestoreHref, journalRestoreHref } from "./activityRestore";
import type { OptionsPracticeRecord } from "./optionsPracticeJournal";
import type { TeachingRecord } from "./practiceCase";
import type { LocalActivity } from "./localActivities";
import { strikesBeside } from "./strikesBeside";

/** A practice record of any kind, as the list of all of them shows it. */
export interface PracticeRecordEntry {
  readonly key: string;
  readonly kind: "teaching" | "tool" | "options";
  /** Where it is kept. */
  readonly source: string;
  readonly title: string;
  readonly summary: string;
  readonly strikes?: string | undefined;
  readonly createdAt: string;
  /** Title of the lesson that it was made for. */
  readonly course?: string | undefined;
  /** Of teaching results only. */
  readonly version?: number;
  readonly algorithm?: string | undefined;
  /** Where it opens with its input. Old summaries don't. */
  readonly restoreHref?: string | undefined;
}

/** Everything that the learner has kept from practice, newest first. */
export function buildPracticeRecordIndex(
  results: readonly TeachingRecord[],
  activities: readonly LocalActivity[],
  journal: readonly OptionsPracticeRecord[],
): PracticeRecordEntry[] {
  const entries = [...results.map(teachingEntry), ...activities.map(toolEntry), ...journal.map(journalEntry)];
  return entries.toSorted(
    (a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt) || (a.key < b.key ? -1 : Number(a.key > b.key)),
  );
}

function teachingEntry(record: TeachingRecord): PracticeRecordEntry {
  const { caseId, version, goal, reflection, createdAt, course, run } = record;
  return {
    key: `teaching:${caseId}:${version}`,
    kind: "teaching",
    source: "教学结果库 · 此设备版本",
    title: goal,
    summary: reflection || "保留输入、教学假设和原版结果。",
    createdAt,
    course: course?.title ?? "独立教学练习",
    version,
    algorithm: run.algorithmVersion,
    restoreHref: `/practice/results?case=${encodeURIComponent(caseId)}&version=${version}`,
  };
}

function toolEntry(activity: LocalActivity): PracticeRecordEntry {
  const { id, kind, title, summary, createdAt, run } = activity;
  return {
    key: `tool:${id}`,
    kind: kind === "options" ? "options" : "tool",
    source: "本机工具历史",
    title,
    summary,
    createdAt,
    course: run?.teaching?.course.title,
    algorithm: run?.algorithmVersion,
    restoreHref: activityRestoreHref(activity),
    strikes: strikesBeside(activity),
  };
}

function journalEntry(record: OptionsPracticeRecord): PracticeRecordEntry {
  const { id, strategy, contractSummary, thesis, createdAt, run } = record;
  return {
    key: `journal:${id}`,
    kind: "options",
    source: "本机期权日志",
    title: optionStrategyLabels[strategy],
    summary: `${contractSummary} · ${thesis}`,
    createdAt,
    course: run?.teaching?.course.title,
    algorithm: run?.algorithmVersion,
    restoreHref: journalRestoreHref(record),
  };
}

/** What the learner reads of a stored text. */
type Read = (text: string) => string;

/** The entries that meet every condition given. The text is looked for in what is stored and in what the learner reads of it. */
export function filterPracticeRecords(
  entries: readonly PracticeRecordEntry[],
  kind: string,
  text: string,
  key: string,
  version = "",
  read: Read = (stored) => stored,
): PracticeRecordEntry[] {
  // Whoever looks for an amount types it as in the tools, without a comma.
  const plain = (words: string) => words.replaceAll(",", "");
  const holds = ({ title, summary, strikes = "", source, course = "", algorithm = "" }: PracticeRecordEntry) => {
    const texts = [title, summary, strikes, source, course, algorithm];
    return [texts, texts.map(read)].some((words) => holdsWords(plain(words.join(" ")), plain(text)));
  };
  return entries.filter(
    (entry) =>
      (version === "" || String(entry.version) === version) &&
      (key === "" || entry.key === key) &&
      (!["teaching", "tool", "options"].includes(kind) || entry.kind === kind) &&
      (text.trim() === "" || holds(entry)),
  );
}
