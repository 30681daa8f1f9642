import { sameCanonicalJson } from "../base/canonicalJson";
import type { CatalogLesson, PublishedCourseVersion } from "./courseDocument";
import type { Lesson } from "./lesson";
import { stepIdentity } from "./lessonFlow";
import { optionsCourseId } from "./optionsCourse";

/** The options course as it ships with the application, and the course backend that publishes the same one. */
export interface OptionsCourseReference {
  readonly origin: string;
  readonly lessons: readonly CatalogLesson[];
}

/**
 * The content version that learning records of a published course are kept under. The options course was republished
 * as version 2 without a change, so records of its first version stay current while the content is still the same.
 */
export function lessonSyncVersion(
  courseId: string,
  publishedVersion: PublishedCourseVersion,
  reference: OptionsCourseReference,
): number {
  const { version, origin, lessons } = publishedVersion;
  const unchanged =
    courseId === optionsCourseId &&
    version === 2 &&
    origin === reference.origin &&
    sameCanonicalJson(lessons, reference.lessons);
  return unchanged ? 1 : version;
}

/** Names the step that a position of the options course's first version stood at, as the current lesson would. */
export function legacyStepIdentity(
  lesson: Lesson,
  contentVersion: string,
  stepIndex: number,
  reference: OptionsCourseReference,
): string | undefined {
  const { publication } = lesson;
  if (contentVersion !== "managed:1" || publication?.courseId !== optionsCourseId) return undefined;
  if (publication.origin !== reference.origin) return undefined;
  const original = reference.lessons.find(({ id }) => id === publication.lessonId);
  const step = original?.steps?.[stepIndex];
  if (!original || !step) return undefined;
  const questions = original.questions.map((question) => ({ id: `${original.id}-${question.id}` }));
  return stepIdentity({ pages: original.pages, questions }, step);
}
