import type { LessonVisualizationId } from "./lessonVisualizations";

/** All authored and published courses travel in this one format: files, caches and published catalogue rows. */
export interface CourseContentDocument {
  readonly format: "tarnel-course-content";
  readonly version: 1;
  readonly catalogSnapshot?: CatalogSnapshot;
  readonly courses: readonly CourseRecord[];
}

/** Which state of the catalogue a downloaded cache was built from. */
export interface CatalogSnapshot {
  readonly origin: string;
  readonly revision: number;
  readonly checkedAt: string;
}

export interface CourseRecord {
  readonly settings?: CourseSettings;
  readonly id: string;
  readonly title: string;
  readonly subtitle: string;
  readonly status: "draft" | "published" | "archived";
  readonly updatedAt: string;
  readonly draftRevision?: number;
  readonly remoteSynced?: boolean;
  readonly lessons: readonly CatalogLesson[];
  readonly publishedVersion?: PublishedCourseVersion;
}

export interface CourseSettings {
  readonly visible: boolean;
  readonly sortOrder: number;
  readonly tags: readonly string[];
}

export interface PublishedCourseVersion {
  readonly settings?: CourseSettings;
  readonly version: number;
  readonly origin?: string;
  readonly publishedAt: string;
  readonly title: string;
  readonly subtitle: string;
  readonly lessons: readonly CatalogLesson[];
}

/** A lesson as authored. Learners study the `Lesson` made of it. */
export interface CatalogLesson {
  readonly id: string;
  readonly title: string;
  readonly dayLabel: string;
  readonly paperRewardEligible?: boolean;
  readonly requiresCompletedLessonIds?: readonly string[];
  readonly pages: readonly LessonPage[];
  readonly questions: readonly CatalogQuestion[];
  readonly matching?: readonly MatchingPair[];
  readonly steps?: readonly LessonStep[];
  readonly chapters?: readonly ChapterMark[];
}

export interface LessonPage {
  readonly id?: string;
  readonly heading: string;
  readonly body: string;
  readonly bodyFormat?: "paragraph" | "bullet-list" | "ordered-list" | "callout";
  readonly pageType?: string;
  readonly visualHint?: string;
  readonly interactionHint?: string;
  readonly imageDataUrl?: string;
  readonly imageAlt?: string;
  readonly mediaId?: string;
  readonly visualization?: LessonVisualizationId;
}

export interface CatalogQuestion {
  readonly id: string;
  readonly prompt: string;
  /** A question without a kind has one right choice. */
  readonly kind?: "single" | "multi";
  readonly choices: readonly string[];
  readonly answer: string | readonly string[];
  readonly explanation: string;
}

export interface MatchingPair {
  readonly label: string;
  readonly answer: string;
}

/** `index` counts within the lesson's pages or questions; the matching step stands for all pairs. */
export type LessonStep = { readonly type: "page" | "question"; readonly index: number } | { readonly type: "matching" };

export interface ChapterMark {
  readonly id: string;
  readonly title: string;
  readonly startStep: number;
}

/** One course as a published catalogue row carries it. */
export interface CourseImportDocument {
  readonly settings?: CourseSettings;
  readonly schemaVersion: 1;
  readonly courseId: string;
  readonly title: string;
  readonly subtitle: string;
  readonly lessons: readonly CatalogLesson[];
}
