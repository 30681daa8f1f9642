import type { Lesson } from "../../../domain/course/lesson";
import {
  normalizeDraftAnswers,
  normalizeMatchingAnswers,
  normalizeQuizAttempts,
} from "../../../domain/course/lessonAnswers";
import type { LessonChapter } from "../../../domain/course/lessonFlow";
import { type LessonVisit, startingStep } from "../../../domain/course/lessonStart";
import type { LearnerStateDocument } from "../../../domain/learner/learnerDocument";
import type { StudyPlace } from "./studyPlace";

export interface StudyState {
  readonly place: StudyPlace;
  /** Whether the learner's record has the place already. */
  readonly record: "saving" | "saved" | "failed";
  /** While the learner leaves, or takes copied choices back, nothing else changes. */
  readonly task: "none" | "saving" | "checking";
  /** The learner has gone on already, and follows as soon as the answer is recorded. */
  readonly isGoingOn: boolean;
  /** What the lesson says to the last check, in Chinese; empty before one. */
  readonly feedback: string;
  /** Tells equal feedback to different checks apart. */
  readonly checks: number;
  /** The matching exercise as it was checked last. Learners who look something up still find there what was wrong. */
  readonly checkedMatching: StudyPlace["matching"];
  readonly isReviewing: boolean;
  /** Why there is no safe copy of the newest choices; empty while all is well. */
  readonly copyNotice: string;
  /** Growth events from before the lesson was completed here. */
  readonly eventsBefore?: ReadonlySet<string> | undefined;
}

type StudyRecord = Pick<LearnerStateDocument, "completedLessonIds" | "lessonProgress" | "quizAttempts">;

/** Takes the learner back to their place, with all the choices that still fit the lesson. */
export function openingState(
  lesson: Lesson,
  chapter: LessonChapter | undefined,
  { completedLessonIds, lessonProgress, quizAttempts }: StudyRecord,
  visit: LessonVisit,
): StudyState {
  const position = lessonProgress[lesson.id];
  const isCompleted = completedLessonIds.includes(lesson.id);
  const attempts = normalizeQuizAttempts(quizAttempts, [lesson])[lesson.id] ?? {};
  return {
    place: {
      step: startingStep(lesson, chapter, { isCompleted, position, attempts }, visit),
      answers: normalizeDraftAnswers(lesson, position?.answers),
      matching: normalizeMatchingAnswers(lesson, position?.matching),
    },
    record: "saving",
    task: "none",
    isGoingOn: false,
    feedback: "",
    checks: 0,
    checkedMatching: {},
    isReviewing: isCompleted && visit.review === true,
    copyNotice: "",
  };
}
