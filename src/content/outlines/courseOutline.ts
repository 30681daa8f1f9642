/** The day-by-day plan that a course overview shows below the lessons. */
export interface CourseOutline {
  readonly courseId: string;
  /** The path that the plan follows. */
  readonly sourceTrack: string;
  readonly days: readonly CourseOutlineDay[];
}

export interface CourseOutlineDay {
  readonly day: number;
  /** What the path's own catalogue calls the day; empty when it shows none. */
  readonly observedTitles: readonly string[];
  readonly proposedTitle: string;
  readonly learningGoal: string;
  /** Where title and contents come from, and how much of that is confirmed. */
  readonly evidence: string;
  readonly safetyBoundary: string;
}
