import { newUuid } from "../base/ids";
import { type GuestMigrationBatch, markMigrationEvents } from "../account/migrationBatch";
import { stopPendingPreferenceRequests } from "../entry/preferenceQueue";
import { JournalRefusalError } from "./journalRefusal";
import { createConflictCopy, hasRoomToLearn, type LearningSyncRecord, maxConflictCopies } from "./learningSyncRecord";
import type { LearningDocument } from "./localLearning";

/**
 * Begins a new stream of events after the learner document was reset or restored. What was still waiting is kept as a
 * copy, and nothing is sent before the learner resumes.
 */
export function restartLearningSync(
  record: LearningSyncRecord,
  document: LearningDocument,
  now: number,
): LearningSyncRecord {
  const { pending, archives, preferences, migrations } = record;
  if (pending.length > 0 && archives.length >= maxConflictCopies)
    throw new JournalRefusalError("学习冲突副本达到50份，请先到学习同步导出并清除副本，再重置或恢复。");
  const stoppedMigrations = markMigrationEvents(migrations, new Set(pending.map((event) => event.id)), "stopped");
  return {
    ...record,
    deviceId: newUuid(),
    nextSequence: 1,
    sentSequence: 0,
    cursor: 0,
    paused: true,
    pending: [],
    applied: {},
    problems: {},
    archives: pending.length > 0 ? withWithdrawnEvents(record, document, now) : archives,
    ...(preferences && { preferences: stopPendingPreferenceRequests(preferences, now) }),
    ...(stoppedMigrations && { migrations: stoppedMigrations.map(withoutQueuedProfile) }),
  };
}

/**
 * The copies, and one of what waits, beside all that was learned. A few such copies of many years would leave no room for what is
 * learned next, nor for the next restored backup: then only the lessons of these events stand beside them.
 */
function withWithdrawnEvents(record: LearningSyncRecord, document: LearningDocument, now: number) {
  const { pending, archives } = record;
  const { completedLessonIds, lessonProgress, quizAttempts, studyTimeMillisecondsByLesson } = document;
  const copiesWith = (isKept: (lessonId: string) => boolean) => {
    const keptOf = (entries: object) => Object.fromEntries(Object.entries(entries).filter(([id]) => isKept(id)));
    const learned = {
      lessonProgress: keptOf(lessonProgress),
      completedLessonIds: completedLessonIds.filter(isKept),
      quizAttempts: keptOf(quizAttempts),
      studyTimeMillisecondsByLesson: keptOf(studyTimeMillisecondsByLesson),
    };
    return [...archives, createConflictCopy("*", "重置或恢复前的待同步学习记录", pending, learned, now)];
  };
  const whole = copiesWith(() => true);
  if (hasRoomToLearn({ ...record, archives: whole })) return whole;
  const waiting = new Set(pending.map(({ lessonId }) => lessonId));
  return copiesWith((lessonId) => waiting.has(lessonId));
}

function withoutQueuedProfile(batch: GuestMigrationBatch): GuestMigrationBatch {
  return batch.profile?.status === "queued" ? { ...batch, profile: { ...batch.profile, status: "stopped" } } : batch;
}
