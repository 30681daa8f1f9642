import { type Clean, flag, optional, record, text } from "../base/schema";
import { entryOf } from "../base/textMap";
import type { Lesson } from "./lesson";
import type { QuizAttempt, SavedLessonPosition } from "./lessonAnswers";
import { findStepByIdentity, type LessonChapter, lessonSteps, resolveResumeStep } from "./lessonFlow";

/** What brings a learner to a lesson, besides the wish to go on. It travels in the history entry. */
export type LessonVisit = Clean<typeof lessonVisit>;

export const lessonVisit = record({
  /** A completed lesson is opened to read it again. */
  review: optional(flag),
  /** Identity of the step that still kept the lesson from being completed. */
  retryStep: optional(text()),
  /** A question that was answered before. */
  reviewQuestionId: optional(text()),
});

interface LessonRecord {
  readonly isCompleted: boolean;
  readonly position: SavedLessonPosition | undefined;
  readonly attempts: Readonly<Record<string, readonly QuizAttempt[]>>;
}

/** The step that a lesson, or one chapter of it, opens at. */
export function startingStep(
  lesson: Lesson,
  chapter: LessonChapter | undefined,
  { isCompleted, position, attempts }: LessonRecord,
  { review, retryStep, reviewQuestionId }: LessonVisit,
): number {
  const resumeStep = resolveResumeStep(lesson, position);
  if (chapter) {
    const isBehind = isCompleted || isChapterBehind(lesson, chapter, position);
    const step = isBehind ? chapter.startIndex : (resumeStep ?? chapter.startIndex);
    return Math.min(Math.max(step, chapter.startIndex), chapter.endIndex - 1);
  }
  const steps = lessonSteps(lesson);
  if (!isCompleted && retryStep !== undefined && resumeStep === steps.length - 1) {
    const step = findStepByIdentity(lesson, retryStep);
    if (step !== undefined && step < resumeStep && steps[step]?.type !== "page") return step;
  }
  if (reviewQuestionId !== undefined && entryOf(attempts, reviewQuestionId)?.length) {
    const step = steps.findIndex(
      (entry) => entry.type === "question" && lesson.questions[entry.index]?.id === reviewQuestionId,
    );
    if (step !== -1) return step;
  }
  return isCompleted && review ? 0 : (resumeStep ?? 0);
}

/** Whether the learner has gone on from the chapter already. */
export function isChapterBehind(
  lesson: Lesson,
  chapter: LessonChapter,
  position: SavedLessonPosition | undefined,
): boolean {
  return (resolveResumeStep(lesson, position) ?? 0) >= chapter.endIndex;
}
