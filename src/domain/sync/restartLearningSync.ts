import { newUuid } from "../base/ids";
import { type GuestMigrationBatch, markMigrationEvents } from "../account/migrationBatch";
import { stopPendingPreferenceRequests } from "../entry/preferenceQueue";
import { JournalRefusalError } from "./journalRefusal";
import { createConflictCopy, type LearningSyncRecord, maxConflictCopies } from "./learningSyncRecord";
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
  const { lessonProgress, completedLessonIds, quizAttempts, studyTimeMillisecondsByLesson } = document;
  const learned = { lessonProgress, completedLessonIds, quizAttempts, studyTimeMillisecondsByLesson };
  const withdrawn = createConflictCopy("*", "重置或恢复前的待同步学习记录", pending, learned, now);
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
    archives: pending.length > 0 ? [...archives, withdrawn] : archives,
    ...(preferences && { preferences: stopPendingPreferenceRequests(preferences, now) }),
    ...(stoppedMigrations && { migrations: stoppedMigrations.map(withoutQueuedProfile) }),
  };
}

function withoutQueuedProfile(batch: GuestMigrationBatch): GuestMigrationBatch {
  return batch.profile?.status === "queued" ? { ...batch, profile: { ...batch.profile, status: "stopped" } } : batch;
}
