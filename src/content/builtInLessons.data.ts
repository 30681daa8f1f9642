/*
 * Builds the light form of the library: each lesson goes through withoutTexts, which drops page
 * bodies and question explanations but keeps what listing and grading need. Promise.all returns
 * the lessons in library order, whichever finishes first. The top-level await means that modules
 * importing this one wait until the versions are built. builtInLessons.ts hands out the result and
 * fetches full texts later, when openLesson is called.
 */
import { describeOptionsCourse } from "../domain/course/courseVersion";
import { isSelfAuthoredLesson, type Lesson } from "../domain/course/lesson";
import { buildOptionsCatalogLessons } from "../domain/course/optionsCourse";
import { buildContentVersion } from "../domain/sync/contentVersion";
import { builtInLibrary } from "./builtInLibrary";
import { optionsCourseDays } from "./optionsCourse/days";

/** What the application starts with: enough to list built-in lessons, unlock and grade them, and read records of them. */
export default {
  lessons: await Promise.all(builtInLibrary.map(withoutTexts)),
  optionsCourse: describeOptionsCourse(buildOptionsCatalogLessons(optionsCourseDays)),
};

/**
 * Fields not named here, such as steps and matching, pass through the spread unchanged; only pages
 * and questions are cut down.
 */
async function withoutTexts(lesson: Lesson): Promise<Lesson> {
  const outline = {
    ...lesson,
    pages: lesson.pages.map(({ heading }) => ({ heading })),
    questions: lesson.questions.map(({ id, title, prompt, kind, choices, answer, riskCritical }) => {
      // riskCritical is added only when it is truthy; otherwise the key is absent rather than
      // undefined or false.
      return { id, title, prompt, kind, choices, answer, ...(riskCritical && { riskCritical }) };
    }),
  };
  // Self-authored lessons leave here without a contentVersion.
  if (isSelfAuthoredLesson(lesson)) return outline;
  // The version is built from the full lesson, not the outline, so it stands for texts that the
  // outline no longer holds.
  const { contentVersion } = await buildContentVersion(lesson);
  // A set contentVersion is also how hasTexts recognises an outline, which makes openLesson load
  // the complete lesson.
  return { ...outline, contentVersion };
}
