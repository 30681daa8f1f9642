import { groupBy } from "../base/groupBy";
import { normalizeQuizAttempts, type QuizAttempts } from "../course/lessonAnswers";
import { resolveResumeStep } from "../course/lessonFlow";
import type { CarriedLesson } from "./importEvents";
import type { LearningSyncEvent } from "./learningEvent";
import { streamOf } from "./learningHead";
import type { LearningSyncRecord } from "./learningSyncRecord";
import { type LessonContracts, lessonKey } from "./lessonContracts";
import { type LearningDocument, lessonLearningSummary } from "./localLearning";

/**
 * Lessons that were completed or worked on here and that the cloud has never heard of, as after a restored backup or when a
 * browser has dropped the queue. Completed ones would keep the rest of their course closed, and the answers to others would go
 * with the first news from the cloud. What waits to be sent isn't lost. To be asked once all heads are known.
 */
export function findLostLearning(
  document: LearningDocument,
  { heads, pending }: LearningSyncRecord,
  contracts: LessonContracts,
): CarriedLesson[] {
  const keyOf = (one: { courseId: string; lessonId: string }) => lessonKey(one.courseId, one.lessonId);
  const begun = new Set(Object.values(heads).map(keyOf));
  const done = new Set(
    Object.values(heads)
      .filter(({ progress }) => progress.completed)
      .map(keyOf),
  );
  const waiting = groupBy(pending, keyOf);
  const completedIds = new Set(document.completedLessonIds);
  return [...contracts.values()].flatMap(({ lesson, contract }) => {
    const { id, courseId, title } = lesson;
    const key = lessonKey(courseId, id);
    const events = waiting.get(key) ?? [];
    if (events.some(({ kind }) => kind === "import")) return [];
    const completed = completedIds.has(id) && !events.some(({ kind }) => kind === "complete");
    // A lesson that the cloud knows as begun is for the learner to settle.
    if ((completed ? done : begun).has(key) || heads[streamOf(contract)]) return [];
    const { completedAt, progress, studyMilliseconds } = lessonLearningSummary(document, id, completed);
    const own = events.filter(({ contentVersion }) => contentVersion === contract.contentVersion);
    const attempts = attemptsBefore(own, normalizeQuizAttempts(document.quizAttempts, [lesson])[id] ?? {});
    const hasLostPlace = progress !== undefined && !events.some(({ kind }) => kind === "position");
    if (!completed && !hasLostPlace && Object.keys(attempts).length === 0) return [];
    const waitingTime = own.reduce((sum, event) => sum + (event.kind === "study" ? event.payload.milliseconds : 0), 0);
    return {
      courseId,
      lessonId: id,
      contentVersion: contract.contentVersion,
      title,
      completed,
      completedAt: completed ? completedAt : undefined,
      pageIndex: completed ? Math.max(0, contract.stepCount - 1) : (resolveResumeStep(lesson, progress) ?? 0),
      matching: progress?.matching ?? {},
      answers: progress?.answers ?? {},
      attempts,
      studyMilliseconds: Math.max(0, studyMilliseconds - waitingTime),
    };
  });
}

/** The attempts without the newest, of which the events tell. */
function attemptsBefore(events: readonly LearningSyncEvent[], attempts: QuizAttempts[string]): QuizAttempts[string] {
  return Object.fromEntries(
    Object.entries(attempts).flatMap(([questionId, all]) => {
      const told = events.filter(({ kind, payload }) => kind === "attempt" && payload.questionId === questionId).length;
      const earlier = all.slice(0, Math.max(0, all.length - told));
      return earlier.length > 0 ? [[questionId, earlier]] : [];
    }),
  );
}
