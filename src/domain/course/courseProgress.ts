import { entryOf } from "../base/textMap";
import type { Lesson } from "./lesson";
import type { SavedLessonPosition } from "./lessonAnswers";

type Positions = Readonly<Record<string, SavedLessonPosition>>;
/** When lessons were completed, by their ids. The list of completed ones stands in the order of the courses. */
type CompletionTimes = Readonly<Record<string, string>>;

interface CourseProgressCounts {
  readonly knownCount: number;
  readonly completedCount: number;
  readonly inProgressCount: number;
}

export function courseProgressCounts(
  courseId: string,
  completedIds: readonly string[],
  positions: Positions,
  lessons: readonly Lesson[],
): CourseProgressCounts {
  const known = lessons.filter((lesson) => lesson.courseId === courseId);
  const open = known.filter(({ id }) => !completedIds.includes(id));
  return {
    knownCount: known.length,
    completedCount: known.length - open.length,
    inProgressCount: open.filter(({ id }) => entryOf(positions, id)).length,
  };
}

/** The lessons that must be completed before this one can begin. */
export function missingPrerequisites(lesson: Lesson, completedIds: readonly string[]): string[] {
  return (lesson.requiresCompletedLessonIds ?? []).filter((id) => !completedIds.includes(id));
}

/** What a learner may study next. Whether a lesson still waits for its day is decided when it opens. */
export function listOpenLessons(lessons: readonly Lesson[], completedIds: readonly string[]): Lesson[] {
  return lessons.filter(
    (lesson) => !completedIds.includes(lesson.id) && missingPrerequisites(lesson, completedIds).length === 0,
  );
}

/**
 * The course to go on with when none was asked for: the learner's own. Once all of it is done, the one that was studied last of
 * those that aren't.
 */
export function courseToGoOnWith(
  ownId: string,
  lessons: readonly Lesson[],
  completedIds: readonly string[],
  positions: Positions,
  completedAt: CompletionTimes,
): string {
  const completed = new Set(completedIds);
  const open = new Set(lessons.flatMap(({ id, courseId }) => (completed.has(id) ? [] : courseId)));
  const isDone = !open.has(ownId) && lessons.some(({ courseId }) => courseId === ownId);
  if (!isDone) return ownId;
  const begun = lessons.filter(
    ({ id, courseId }) => open.has(courseId) && (completed.has(id) || entryOf(positions, id) !== undefined),
  );
  return lastStudiedLesson(begun, positions, completedAt)?.courseId ?? ownId;
}

/** The first of the lessons, unless the learner has begun or completed one. */
export function lastStudiedLesson(
  lessons: readonly Lesson[],
  positions: Positions,
  completedAt: CompletionTimes = {},
): Lesson | undefined {
  const studiedAt = ({ id }: Lesson) =>
    Date.parse(entryOf(positions, id)?.updatedAt ?? entryOf(completedAt, id) ?? "") || 0;
  return lessons.toSorted((a, b) => studiedAt(b) - studiedAt(a))[0];
}
