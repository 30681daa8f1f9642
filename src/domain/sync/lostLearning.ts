import { normalizeQuizAttempts } from "../course/lessonAnswers";
import { resolveResumeStep } from "../course/lessonFlow";
import type { CarriedLesson } from "./importEvents";
import { streamOf } from "./learningHead";
import type { LearningSyncRecord } from "./learningSyncRecord";
import { type LessonContracts, lessonKey } from "./lessonContracts";
import { type LearningDocument, lessonLearningSummary } from "./localLearning";

/**
 * Lessons that were completed or worked on here and that the cloud has never heard of, as after a restored backup or when a
 * browser has dropped the queue. Completed ones would keep the rest of their course closed, and the answers to others would go
 * with the first news from the cloud. To be asked once all heads are known.
 */
export function findLostLearning(
  document: LearningDocument,
  { heads, pending }: LearningSyncRecord,
  contracts: LessonContracts,
): CarriedLesson[] {
  const keyOf = (one: { courseId: string; lessonId: string }) => lessonKey(one.courseId, one.lessonId);
  const waiting = pending.map(keyOf);
  const begun = new Set([...Object.values(heads).map(keyOf), ...waiting]);
  const done = Object.values(heads).filter(({ progress }) => progress.completed);
  const settled = new Set([...done.map(keyOf), ...waiting]);
  const completedIds = new Set(document.completedLessonIds);
  return [...contracts.values()].flatMap(({ lesson, contract }) => {
    const { id, courseId, title } = lesson;
    const completed = completedIds.has(id);
    // A lesson that the cloud knows as begun is for the learner to settle.
    if ((completed ? settled : begun).has(lessonKey(courseId, id)) || heads[streamOf(contract)]) return [];
    const { completedAt, progress, attempts, studyMilliseconds } = lessonLearningSummary(document, id, completed);
    if (!completed && !progress && !attempts) return [];
    return {
      courseId,
      lessonId: id,
      contentVersion: contract.contentVersion,
      title,
      completed,
      completedAt,
      pageIndex: completed ? Math.max(0, contract.stepCount - 1) : (resolveResumeStep(lesson, progress) ?? 0),
      matching: progress?.matching ?? {},
      answers: progress?.answers ?? {},
      attempts: normalizeQuizAttempts(document.quizAttempts, [lesson])[id] ?? {},
      studyMilliseconds,
    };
  });
}
