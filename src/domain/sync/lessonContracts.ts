import type { Lesson } from "../course/lesson";
import type { ContentVersionDescriptor } from "./contentVersion";

/** A lesson as it stands now, beside the content version that new learning records of it belong to. */
export interface LessonContract {
  readonly lesson: Lesson;
  readonly contract: ContentVersionDescriptor;
  /** Where this device gets its published courses. */
  readonly configuredOrigin: string | undefined;
}
/** Under `lessonKey`. */
export type LessonContracts = ReadonlyMap<string, LessonContract>;

export function lessonKey(courseId: string, lessonId: string): string {
  return `${courseId}/${lessonId}`;
}

/** Whether the version was published before the current one, in the same place. Learning of it still counts. */
export function isOlderManagedVersion(entry: LessonContract | undefined, version: string): boolean {
  const publication = entry?.lesson.publication;
  if (!publication) return false;
  const { lesson, contract, configuredOrigin } = entry;
  const isCurrentPublication =
    publication.origin === configuredOrigin &&
    publication.courseId === lesson.courseId &&
    lesson.id === `${publication.courseId}-${publication.lessonId}` &&
    contract.courseId === lesson.courseId &&
    contract.lessonId === lesson.id;
  return isCurrentPublication && managedNumber(version) < managedNumber(contract.contentVersion);
}

/** Whether the version was published after the one that is known. Courses that were just fetched may tell of it. */
export function isNewerManagedVersion(entry: LessonContract | undefined, version: string): boolean {
  return entry !== undefined && managedNumber(version) > managedNumber(entry.contract.contentVersion);
}

/** Not a number for built-in lessons, which compare as neither older nor newer. */
export function managedNumber(version: string): number {
  return Number(/^managed:(\d+)$/.exec(version)?.[1]);
}
