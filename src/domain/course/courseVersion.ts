import { canonicalJson } from "../base/canonicalJson";
import { fingerprint } from "../base/fingerprint";
import { entryOf } from "../base/textMap";
import type { CatalogLesson } from "./catalogLesson";
import type { PublishedCourseVersion } from "./courseDocument";
import type { Lesson } from "./lesson";
import { stepIdentity } from "./lessonFlow";
import { optionsCourseId } from "./optionsCourse";

/** What is remembered of the options course's first version, and the course backend that published it. */
export interface OptionsCourseReference {
  readonly origin: string;
  /** Tells whether a published course still says the same. */
  readonly fingerprint: string;
  /** The identities of each lesson's steps, in their order. */
  readonly steps: Readonly<Record<string, readonly (string | undefined)[]>>;
}

/** For whoever never meets its second version, the only one that is compared with the first. */
export const noOptionsReference: OptionsCourseReference = { origin: "", fingerprint: "", steps: {} };

export function describeOptionsCourse(lessons: readonly CatalogLesson[]): Omit<OptionsCourseReference, "origin"> {
  const steps = lessons.map(({ id, pages, questions, steps: order = [] }) => {
    const lesson = { pages, questions: questions.map((question) => ({ id: `${id}-${question.id}` })) };
    return [id, order.map((step) => stepIdentity(lesson, step))] as const;
  });
  return { fingerprint: fingerprint(canonicalJson(lessons)), steps: Object.fromEntries(steps) };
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
    fingerprint(canonicalJson(lessons)) === reference.fingerprint;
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
  return entryOf(reference.steps, publication.lessonId)?.[stepIndex];
}
