import { buildOptionsCatalogLessons, optionsOpening, type WrittenOptionsDay } from "../../domain/course/optionsCourse";
import { pairTexts, toCatalogLessons, type WrittenCourse } from "../../domain/course/writtenCourse";
import { chineseLines } from "./chineseLines";

const courses = import.meta.glob<WrittenCourse>("../../content/courses/*/course.ts", { eager: true, import: "course" });
const optionsCourses = import.meta.glob<readonly WrittenOptionsDay[]>("../../content/courses/*/days.ts", {
  eager: true,
  import: "days",
});
const originals = import.meta.glob<object>(["../../content/**/*.ts", "!**/*.test.ts"]);
const translations = import.meta.glob<object>("../../content/**/*.english.ts", { eager: true });

/** What learners read in courses, line by line. Some lines are put together by rule. */
export const courseLines = [
  ...Object.values(courses).flatMap((course) => toCatalogLessons(course.lessons, {})),
  ...Object.values(optionsCourses).flatMap(buildOptionsCatalogLessons),
].flatMap(linesOf);

/** The English of written lines stands at the same place in the file beside theirs. */
export const courseTexts = new Map<string, string>();

for (const [path, translation] of Object.entries(translations)) {
  const original = await originals[path.replace(".english", "")]!();
  for (const [chinese, english] of pairTexts(Object.values(original), Object.values(translation))) {
    const lines = english.split("\n");
    for (const [index, line] of chinese.split("\n").entries()) courseTexts.set(line.trim(), lines[index] ?? "");
  }
}
for (const day of Object.values(optionsCourses).flat()) {
  const title = courseTexts.get(day.title);
  if (title) courseTexts.set(optionsOpening(day).heading, title);
}

function linesOf(value: unknown): string[] {
  if (typeof value === "string") return chineseLines(value);
  return typeof value === "object" && value ? Object.values(value).flatMap(linesOf) : [];
}
