import type { ChapterMark, LessonPage, LessonStep, MatchingPair } from "./catalogLesson";

/**
 * A lesson as lists, grading and records know it. Progress, answers and rewards are kept under its `id`. Built-in lessons
 * get the texts of their pages and explanations only when they are opened.
 */
export interface Lesson {
  readonly publication?: LessonPublication;
  readonly id: string;
  /** The content version that learning sync files records under. Lessons without one are versioned by their content. */
  readonly syncVersion?: number;
  /** The content version of a built-in lesson whose texts aren't loaded. */
  readonly contentVersion?: string;
  readonly courseId: string;
  readonly title: string;
  readonly dayLabel: string;
  readonly paperRewardEligible?: boolean;
  readonly auditLabel: string;
  readonly auditStatus: "verified" | "partial";
  readonly sourceNote: string;
  readonly requiresCompletedLessonIds?: readonly string[];
  /** Without steps: all pages, then all questions, then the matching exercise. */
  readonly steps?: readonly LessonStep[];
  readonly chapters?: readonly ChapterMark[];
  readonly pages: readonly (Omit<LessonPage, "body"> & Partial<Pick<LessonPage, "body">>)[];
  readonly questions: readonly LessonQuestion[];
  readonly matching: readonly MatchingPair[];
  /** Rises when the steps change their order, so that saved positions can be carried over. Absent counts as 1. */
  readonly flowVersion?: number;
  readonly completionPolicy?: CompletionPolicy;
  /** Practice outside the course sequence: no next lesson and no lesson rewards. */
  readonly isIndependentPractice?: boolean;
  readonly returnTo?: string;
  readonly reward?: { readonly amount: number; readonly label: string };
}

/** Learners' records still tell of these lessons, but they are studied as published courses now. */
export function isSelfAuthoredLesson({ auditLabel, sourceNote }: Lesson): boolean {
  return /自编教学/.test(auditLabel) || /本 App 自(?:行编写|编教学)/.test(sourceNote);
}

/** A lesson with everything that its screen shows. */
export interface CompleteLesson extends Lesson {
  readonly pages: readonly LessonPage[];
}

/** Where a lesson of a published course comes from; ids as the catalogue has them. */
export interface LessonPublication {
  readonly origin: string;
  readonly courseId: string;
  readonly lessonId: string;
  readonly version: number;
  readonly questionIds: readonly string[];
}

export interface LessonQuestion {
  readonly id: string;
  readonly title: string;
  readonly prompt: string;
  readonly kind: "single" | "multi" | "boolean" | "ordering";
  readonly choices: readonly string[];
  /** One choice for `single` and `boolean`, the set of right choices for `multi`, all in their order for `ordering`. */
  readonly answer: string | readonly string[];
  readonly explanation?: string;
  readonly sourceNote?: string;
  readonly correctFeedback?: string;
  readonly incorrectFeedback?: string;
  readonly riskCritical?: boolean;
}

export interface CompletionPolicy {
  readonly minimumCorrectPercent: number;
  readonly requiredQuestionIds: readonly string[];
  readonly summary: string;
}

/** One entry of the course library. */
export interface CourseCard {
  readonly id: string;
  readonly title: string;
  readonly subtitle: string;
  readonly totalDays: number;
  readonly progressUnit: "天" | "门课程";
  readonly status: "available" | "partial" | "locked";
  readonly tag: string;
}
