import { builtInCourseCards } from "../../content/builtInCourseCards";
import offeredLessons from "../../content/offeredLessons.data";
import { optionsCourseDays } from "../../content/optionsCourse/days";
import courseOutlines from "../../content/outlines/courseOutlines.data";
import { buildOptionsCatalogLessons, optionsCourseId, optionsOpening } from "../../domain/course/optionsCourse";
import { pairTexts, toCatalogLessons, type WrittenCourse } from "../../domain/course/writtenCourse";
import { chineseLines } from "./chineseLines";

const courses = import.meta.glob<WrittenCourse>("../../content/courses/*/course.ts", { eager: true, import: "course" });
const originals = import.meta.glob<object>(["../../content/**/*.ts", "!**/*.test.ts"]);
const translations = import.meta.glob<object>("../../content/**/*.english.ts", { eager: true });

const lessons = [
  ...Object.values(courses).flatMap((course) => {
    return toCatalogLessons(course.lessons, {}).map((lesson) => ({ ...lesson, courseId: course.id }));
  }),
  ...buildOptionsCatalogLessons(optionsCourseDays).map((lesson) => ({ ...lesson, courseId: optionsCourseId })),
  ...offeredLessons,
];
/** What lessons are listed by, also outside their course. */
const titles = lessons.map(({ title, dayLabel, chapters, pages }) => {
  return [title, dayLabel, chapters, pages.map(({ heading }) => heading)];
});

/** What learners read in courses, line by line. Some lines are put together by rule. */
export const courseLines = [...lessons, ...builtInCourseCards, ...courseOutlines].flatMap(linesOf);

/** The lines that stand nowhere but in a course itself, by its id. They are by far the most. */
export const linesInside = new Map<string, readonly string[]>();

/** The English of written lines stands at the same place in the file beside theirs. */
export const courseTexts = new Map<string, string>();

const listed = new Set(linesOf([titles, builtInCourseCards]));
for (const courseId of new Set([...lessons, ...courseOutlines].map((part) => part.courseId))) {
  const parts = [...lessons, ...courseOutlines].filter((part) => part.courseId === courseId);
  linesInside.set(
    courseId,
    linesOf(parts).filter((line) => !listed.has(line)),
  );
}

for (const [path, translation] of Object.entries(translations)) {
  const original = await originals[path.replace(".english", "")]!();
  for (const [chinese, english] of pairTexts(Object.values(original), Object.values(translation))) {
    const lines = english.split("\n");
    for (const [index, line] of chinese.split("\n").entries()) courseTexts.set(line.trim(), lines[index] ?? "");
  }
}
for (const day of optionsCourseDays) {
  const title = courseTexts.get(day.title);
  if (title) courseTexts.set(optionsOpening(day).heading, title);
}

function linesOf(value: unknown): string[] {
  if (typeof value === "string") return chineseLines(value);
  return typeof value === "object" && value ? Object.values(value).flatMap(linesOf) : [];
}
