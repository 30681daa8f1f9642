/*
 * Defines what is known about a learner's cloud records as a whole and reads it from the service's
 * replies. A state passes through the checks of its own members, its owner and its counts, and
 * then has to agree with itself. The section list drives both the types and the filling of the
 * counts, and the parsers for receipts and exports build on what is defined here.
 */
import { instantText } from "../base/instants";
import { type Clean, exactRecord, flag, integer, isPlainRecord, oneOf, optional, record } from "../base/schema";
import { sha256Digest } from "../base/sha256";

/** The parts of a learner's cloud records, in the order in which they are counted, read and written to a file. */
export const learnerExportSections = [
  "profile",
  "preferences",
  "heads",
  "events",
  "receipts",
  "practiceCases",
  "practiceVersions",
  "paperReviews",
  "paperReviewRequests",
] as const;

export type LearnerExportSection = (typeof learnerExportSections)[number];
export type LearnerDataCounts = Record<LearnerExportSection, number>;

export interface LearnerDataState {
  schemaVersion: 1;
  ownerId: string;
  generation: number;
  closed: boolean;
  /** Names the exact contents of the cloud records. An erase sends it back. */
  dataStamp: string;
  counts: LearnerDataCounts;
  retainedActions: number;
  serverTime: string;
}

/**
 * Stored data actions, export jobs and export manifests share this range, so changing it also
 * decides which records on a device can still be read.
 */
export const learningGeneration = integer(0, 999_999_999);

const count = integer(0);
/**
 * A section with an unknown name makes the whole list invalid, so a new section has to be added
 * here as well as to `learnerExportSections`.
 */
const counts = exactRecord({
  profile: integer(0, 1),
  preferences: integer(0, 2),
  heads: count,
  events: count,
  receipts: count,
  // Services that don't keep these yet leave them out.
  practiceCases: optional(count),
  practiceVersions: optional(count),
  paperReviews: optional(count),
  paperReviewRequests: optional(count),
});

const identity = record({
  schemaVersion: oneOf(1),
  generation: learningGeneration,
  closed: flag,
  dataStamp: sha256Digest,
  serverTime: instantText,
});

export function parseLearnerDataCounts(value: unknown): LearnerDataCounts {
  // `Partial` lets the lookup below treat each section as possibly absent.
  const clean: Partial<Clean<typeof counts>> | undefined = counts(value);
  if (!clean) throw new Error("账号数据清单无效，未生成不完整导出。");
  // Going through the section list gives each section a number and a fixed order; one that the
  // service left out becomes 0.
  return Object.fromEntries(
    learnerExportSections.map((section) => [section, clean[section] ?? 0]),
  ) as LearnerDataCounts;
}

/**
 * The owner is compared with the expected user and not merely checked for its form, so a reply
 * about another account is refused even if it is otherwise sound.
 */
export function parseLearnerDataState(value: unknown, userId: string): LearnerDataState {
  const clean = identity(value);
  if (!clean || !isPlainRecord(value) || value["ownerId"] !== userId) throw new Error("账号数据状态的归属或版本无效。");
  const found = parseLearnerDataCounts(value["counts"]);
  // Closed means erased. One remaining record in any section is enough to refuse the reply.
  if (clean.closed && Object.values(found).some((size) => size > 0))
    throw new Error("删除状态与数据清单不一致，尚未确认清除成功。");
  // The default applies when the member is absent. A `null` is passed on to `count` and refused.
  const { retainedActions: stated = 0 } = value;
  const retainedActions = count(stated);
  if (retainedActions === undefined) throw new Error("账号数据操作记录数量无效。");
  return { ...clean, ownerId: userId, counts: found, retainedActions };
}
