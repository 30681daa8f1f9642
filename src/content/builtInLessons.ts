import type { CompleteLesson, Lesson } from "../domain/course/lesson";
import data from "./builtInLessons.data";

/** Without the texts that only an open lesson shows. */
export const builtInLessons: readonly Lesson[] = data.lessons;

/** What is remembered of the options course's first version. */
export const firstOptionsCourse = data.optionsCourse;

/** Gives a lesson of any list with everything that its screen shows. */
export async function openLesson(lesson: Lesson): Promise<CompleteLesson> {
  if (hasTexts(lesson)) return lesson;
  const { default: lessons } = await import("./offeredLessons.data");
  return lessons.find(({ id }) => id === lesson.id)!;
}

/** Published lessons come whole. */
export function hasTexts(lesson: Lesson): lesson is CompleteLesson {
  return lesson.contentVersion === undefined;
}
