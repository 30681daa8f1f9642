/** Where a learner left an unfinished lesson. */
export interface SavedLessonPosition {
  /** Index in the lesson's steps; the name is older than steps are. */
  pageIndex: number;
  stepIdentity?: string;
  flowVersion?: number;
  /** Question id → choices not yet checked. */
  answers?: Record<string, string[]>;
  /** Matching label → chosen answer. */
  matching: Record<string, string>;
  updatedAt?: string;
}

/** One checked answer. */
export interface QuizAttempt {
  answer: string[];
  correct: boolean;
  attemptedAt: string;
  /** Fingerprint of the question as it was when answered. */
  questionVersion?: string;
  source?: "imported";
}

/** Lesson id → question id → attempts, oldest first. */
export type QuizAttempts = Record<string, Record<string, QuizAttempt[]>>;
