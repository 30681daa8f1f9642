import { entryOf } from "../base/textMap";
import type { Lesson } from "../course/lesson";
import type { QuizAttempt } from "../course/lessonAnswers";
import { lessonSteps } from "../course/lessonFlow";
import { isRewardEligibleLesson } from "./growthLedger";

/** How far a learner meets what a lesson asks for before it counts as completed. */
export interface LessonStanding {
  /** Questions that were answered right at least once. */
  readonly passedIds: ReadonlySet<string>;
  readonly correctPercent: number;
  readonly hasRequired: boolean;
  readonly isPassed: boolean;
  readonly isMatched: boolean;
}

export function lessonStanding(
  lesson: Lesson,
  attempts: Readonly<Record<string, readonly QuizAttempt[]>>,
  matching: Readonly<Record<string, string>>,
): LessonStanding {
  const { questions, completionPolicy } = lesson;
  const passed = questions.flatMap(({ id }) => (entryOf(attempts, id)?.some(({ correct }) => correct) ? id : []));
  const passedIds = new Set(passed);
  const hasRequired = (completionPolicy?.requiredQuestionIds ?? []).every((id) => passedIds.has(id));
  const hasEnough = passedIds.size * 100 >= (completionPolicy?.minimumCorrectPercent ?? 0) * questions.length;
  // Lessons that pay want all of it done.
  const pays = isRewardEligibleLesson(lesson);
  return {
    passedIds,
    correctPercent: questions.length === 0 ? 100 : (passedIds.size / questions.length) * 100,
    hasRequired,
    isPassed: hasRequired && hasEnough && (!pays || passedIds.size === questions.length),
    isMatched: !pays || lesson.matching.every(({ label, answer }) => entryOf(matching, label) === answer),
  };
}

/** The first step that still keeps the lesson from being completed. */
export function firstOpenStep(lesson: Lesson, { passedIds, isPassed, isMatched }: LessonStanding): number | undefined {
  const required = lesson.completionPolicy?.requiredQuestionIds ?? [];
  const open = [...required, ...lesson.questions.map(({ id }) => id)].find((id) => !passedIds.has(id));
  const index = lessonSteps(lesson).findIndex((step) =>
    isPassed
      ? step.type === "matching" && !isMatched
      : step.type === "question" && lesson.questions[step.index]?.id === open,
  );
  return index === -1 ? undefined : index;
}
