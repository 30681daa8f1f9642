import { missingPrerequisites } from "./courseProgress";
import type { CourseCard, Lesson } from "./lesson";

/** The learning home with the path of this course. Without one it shows the learner's own. */
export function learningPathOf(courseId?: string | null): string {
  return courseId ? `/learn?course=${encodeURIComponent(courseId)}` : "/learn";
}

export function chapterPath(lessonId: string, chapterId: string): string {
  return `/lesson/${encodeURIComponent(lessonId)}?chapter=${encodeURIComponent(chapterId)}`;
}

/** Where back leads from a lesson that wasn't opened from another page. Only published courses have a page of their own. */
export function lessonReturnPath(lesson: Lesson, publishedCourses: readonly Pick<CourseCard, "id">[]): string {
  const { returnTo, publication, isIndependentPractice, courseId } = lesson;
  if (!returnTo && publication) return learningPathOf(publication.courseId);
  const home = isIndependentPractice ? "/learning" : "/learn";
  const path = returnTo ?? (isIndependentPractice ? home : `/courses/${courseId}`);
  const course = /^\/courses\/([^/?#]+)/.exec(path)?.[1];
  return course === undefined || publishedCourses.some(({ id }) => id === course) ? path : home;
}

/** Back from a lesson that waits for others: to the course, which lists them. */
export function courseOverviewPath(lesson: Lesson, publishedCourses: readonly Pick<CourseCard, "id">[]): string {
  const hasPage = publishedCourses.some(({ id }) => id === lesson.courseId);
  return hasPage ? `/courses/${encodeURIComponent(lesson.courseId)}` : lessonReturnPath(lesson, publishedCourses);
}

/**
 * The lesson to go on with: the next one of the course, or one that was left out before. Built-in lessons of a published
 * course aren't on its path.
 */
export function nextAvailableLesson(
  lesson: Lesson,
  lessons: readonly Lesson[],
  completedIds: readonly string[],
): Lesson | undefined {
  if (lesson.isIndependentPractice) return undefined;
  const isPublished = ({ publication }: Lesson) => publication !== undefined;
  const course = lessons.filter(
    (other) =>
      other.courseId === lesson.courseId && !other.isIndependentPractice && isPublished(other) === isPublished(lesson),
  );
  const place = course.findIndex(({ id }) => id === lesson.id);
  if (place === -1) return undefined;
  return [...course.slice(place + 1), ...course.slice(0, place)].find(
    (other) => !completedIds.includes(other.id) && missingPrerequisites(other, completedIds).length === 0,
  );
}

/** The same in the cloud, which counts its own completions, by the ids of the catalogue. */
export function nextCloudLesson(
  { publication }: Lesson,
  lessons: readonly Lesson[],
  completedLessonIds: readonly string[],
): Lesson | undefined {
  const course = lessons.filter(
    (other) =>
      other.publication?.courseId === publication?.courseId && other.publication?.version === publication?.version,
  );
  const isCompleted = (lesson: Lesson) => completedLessonIds.includes(lesson.publication?.lessonId ?? "");
  const completed = course.filter(isCompleted).map(({ id }) => id);
  return course.find(
    (other) =>
      other.publication?.lessonId !== publication?.lessonId &&
      !isCompleted(other) &&
      missingPrerequisites(other, completed).length === 0,
  );
}
