import { normalizeQuizAttempts } from "../course/lessonAnswers";
import type { CarriedLesson } from "./importEvents";
import { streamOf } from "./learningHead";
import type { LearningSyncRecord } from "./learningSyncRecord";
import { type LessonContracts, lessonKey } from "./lessonContracts";
import { type LearningDocument, lessonLearningSummary } from "./localLearning";

/**
 * Lessons that were completed here and that the cloud has never heard of, as after a restored backup or when a browser has
 * dropped the queue. They would keep the rest of their course closed. To be asked once all heads are known.
 */
export function findLostCompletions(
  document: LearningDocument,
  { heads, pending }: LearningSyncRecord,
  contracts: LessonContracts,
): CarriedLesson[] {
  const done = Object.values(heads).filter(({ progress }) => progress.completed);
  const known = new Set([...done, ...pending].map((one) => lessonKey(one.courseId, one.lessonId)));
  const completed = new Set(document.completedLessonIds);
  return [...contracts.values()].flatMap(({ lesson, contract }) => {
    const { id, courseId, title } = lesson;
    // A lesson that the cloud knows as begun is for the learner to settle.
    if (!completed.has(id) || known.has(lessonKey(courseId, id)) || heads[streamOf(contract)]) return [];
    const { completedAt, studyMilliseconds } = lessonLearningSummary(document, id, true);
    return {
      courseId,
      lessonId: id,
      contentVersion: contract.contentVersion,
      title,
      completed: true,
      completedAt,
      pageIndex: Math.max(0, contract.stepCount - 1),
      matching: {},
      answers: {},
      attempts: normalizeQuizAttempts(document.quizAttempts, [lesson])[id] ?? {},
      studyMilliseconds,
    };
  });
}
