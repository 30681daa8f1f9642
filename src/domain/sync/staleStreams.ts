import { sameCanonicalJson } from "../base/canonicalJson";
import { markMigrationEvents } from "../account/migrationBatch";
import type { OptionsCourseReference } from "../course/courseVersion";
import { JournalRefusalError } from "./journalRefusal";
import type { LearningSyncEvent } from "./learningEvent";
import { type LearningHead, streamOf } from "./learningHead";
import {
  createConflictCopy,
  type LearningSyncRecord,
  maxConflictCopies,
  parseLearningSyncRecord,
} from "./learningSyncRecord";
import { isNewerManagedVersion, type LessonContracts, lessonKey } from "./lessonContracts";
import { type LearningDocument, lessonLearningSummary } from "./localLearning";
import { mergeLearningHeads } from "./mergeLearningHeads";

/** What the learner saw when confirming that a stream may stop. */
export interface StaleStreamView {
  readonly pendingIds: readonly string[];
  /** 0 without a cloud head. */
  readonly headRevision: number;
}

/** What a stream looks like to a learner who is asked whether it may stop. */
export function viewOfStream({ pending, heads }: LearningSyncRecord, stream: string): StaleStreamView {
  const pendingIds = pending.filter((event) => streamOf(event) === stream).map(({ id }) => id);
  return { pendingIds, headRevision: heads[stream]?.revision ?? 0 };
}

/** Streams with waiting events or a problem whose lesson has moved on to another version, or is gone. */
export function findStaleStreams(record: LearningSyncRecord, contracts: LessonContracts): string[] {
  const streams = new Set([...record.pending.map(streamOf), ...Object.keys(record.problems)]);
  return [...streams].filter((stream) => {
    const known = record.heads[stream] ?? record.pending.find((event) => streamOf(event) === stream);
    return known && isStale(contracts, known);
  });
}

/** Stops the events of an old version for good. They stay on the device as a copy, and the cloud keeps its history. */
export function retireStaleStream<D extends LearningDocument>(
  document: D,
  record: LearningSyncRecord,
  stream: string,
  contracts: LessonContracts,
  { pendingIds, headRevision }: StaleStreamView,
  now: number,
  reference: OptionsCourseReference,
): { state: D; journal: LearningSyncRecord } {
  const head = record.heads[stream];
  const events = record.pending.filter((event) => streamOf(event) === stream);
  const known = head ?? events[0];
  if (!known || !isStale(contracts, known))
    throw new JournalRefusalError("这不是旧版待同步记录，当前版本的学习不能按旧版停止，请重新核对。");
  const ids = events.map((event) => event.id);
  if (!sameCanonicalJson(viewOfStream(record, stream), { pendingIds, headRevision }))
    throw new JournalRefusalError("旧版待同步记录已变化，请重新核对后确认。");
  if (record.archives.length >= maxConflictCopies)
    throw new JournalRefusalError("学习冲突副本达到50份，请先导出并处理，再停止旧版记录。");

  const reason = "用户确认停止旧版或已归档课节的待同步记录；云端历史保留";
  const local = {
    cloudHistory: head ?? null,
    accountCurrentLearning: lessonLearningSummary(document, known.lessonId),
    currentContentVersion: contractOf(contracts, known)?.contract.contentVersion ?? null,
  };
  const { [stream]: _settled, ...problems } = record.problems;
  const journal = parseLearningSyncRecord(
    {
      ...record,
      pending: record.pending.filter((event) => !events.includes(event)),
      problems,
      archives: [...record.archives, createConflictCopy(stream, reason, events, local, now)],
      ...(record.migrations && { migrations: markMigrationEvents(record.migrations, new Set(ids), "stopped") }),
    },
    record.scope,
  );
  // A completion that waited for one of these events will never be confirmed.
  const isAwaited = ids.includes(record.applied[known.lessonId]?.waitingForCompletion ?? "");
  return isAwaited
    ? mergeLearningHeads(document, journal, [], contracts, {}, now, reference)
    : { state: document, journal };
}

function isStale(contracts: LessonContracts, known: LearningHead | LearningSyncEvent): boolean {
  const entry = contractOf(contracts, known);
  const { contentVersion } = known;
  return entry?.contract.contentVersion !== contentVersion && !isNewerManagedVersion(entry, contentVersion);
}

function contractOf(contracts: LessonContracts, { courseId, lessonId }: LearningHead | LearningSyncEvent) {
  return contracts.get(lessonKey(courseId, lessonId));
}
