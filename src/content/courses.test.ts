/*
 * Checks each written course in its published form and in English. The course files and their
 * translations are found by path, so a new course folder is tested without being listed here. For
 * each course, one block of tests covers publishing, the form of each lesson, the weekly reward
 * and the translation. A last test compares all courses with each other, so that one Chinese line
 * keeps one English wording.
 */
import { describe, expect, test } from "vitest";
import { isCoursePublishReady, parseCourseImportDocument } from "../domain/course/courseDocument";
import { pairTexts, type Translated, type WrittenCourse } from "../domain/course/writtenCourse";
import { fundingRules } from "../domain/market/fundingLedger";
import { publishedCourses } from "./publishedCourses";

/**
 * Loading eagerly gives the courses themselves, not promises, because describe.each needs them
 * while the tests are being collected.
 */
const courses = import.meta.glob<WrittenCourse>("./courses/*/course.ts", { eager: true, import: "course" });
const translations = import.meta.glob<Translated<WrittenCourse>>("./courses/*/course.english.ts", {
  eager: true,
  import: "english",
});

describe.each(Object.entries(courses).map(([path, course]) => ({ path, id: course.id, course })))("$id", (written) => {
  const { course, path } = written;
  // Matched by id, so a course that is missing from publishedCourses stops at the next line, when
  // lessons is read from undefined.
  const document = publishedCourses.find(({ courseId }) => courseId === course.id)!;
  const { lessons } = document;

  test("can be published as it stands", () => {
    expect(parseCourseImportDocument(document)).toBeDefined();
    expect(isCoursePublishReady(course.title, lessons)).toBe(true);
    // The path "./courses/ai-investing-28/course.ts" splits into ".", "courses", "ai-investing-28"
    // and "course.ts", so index 2 is the folder name.
    expect(course.id).toBe(path.split("/")[2]);
    const pages = lessons.flatMap((lesson) => lesson.pages);
    expect(pages.filter((page) => page.imageAlt && !page.imageDataUrl)).toEqual([]);
  });

  test.each(lessons.map((lesson) => [lesson.id, lesson] as const))("%s keeps to the form of a lesson", (id, lesson) => {
    // Lesson ids are written without the course id, since the two are joined below and the joined
    // form has its own limit of 200.
    expect(id.startsWith(`${course.id}-`)).toBe(false);
    expect(id).not.toMatch(/^lesson-\d$/);
    expect(id.length).toBeLessThanOrEqual(100);
    expect(`${course.id}-${id}`.length).toBeLessThanOrEqual(200);
    expect(lesson.title.length).toBeLessThanOrEqual(240);
    // Accepts “第 12 天 · 第 3 课” but not day 0, a leading zero or a lesson number above 9.
    expect(lesson.dayLabel).toMatch(/^第 [1-9]\d* 天 · 第 [1-9] 课$/);
    expect(lesson.questions.length).toBeGreaterThanOrEqual(3);
    const headings = lesson.pages.map((page) => page.heading);
    expect(new Set(headings).size).toBe(headings.length);
    for (const { prompt, choices, explanation } of lesson.questions) {
      // Works both ways: a prompt with this opening must offer exactly these two choices in this
      // order, and such choices need the opening. join() puts a comma between them.
      expect(prompt.startsWith("判断题：")).toBe(choices.join() === "正确,错误");
      expect(Math.max(...choices.map((choice) => choice.length))).toBeLessThanOrEqual(500);
      expect(explanation).toMatch(/[。！]$/);
    }
  });

  test("earns the week's reward with any five lessons in a row", () => {
    // Dropping four lessons leaves one entry for each possible start. With 28 lessons that makes
    // 24 runs, starting at 0 to 23, and the last one covers lessons 23 to 27. Fewer than five
    // lessons give no run to check.
    const weeks = lessons.slice(4).map((_, start) => lessons.slice(start, start + 5));
    for (const week of weeks)
      expect(week.filter((lesson) => lesson.paperRewardEligible).length).toBeGreaterThanOrEqual(
        fundingRules.lessonsPerWeek,
      );
  });

  test("is told in English too, line by line", () => {
    const english = translations[path.replace("course.ts", "course.english.ts")];
    // Keyed by the Chinese text, so a text that occurs twice keeps the English of its last pair.
    const translated = new Map(pairTexts(course, english));
    const shown = course.lessons.flatMap((lesson) => [
      lesson.title,
      ...lesson.pages.flatMap((page) => [page.heading, page.body, page.pageType, page.imageAlt]),
      ...lesson.questions.flatMap((question) => [question.prompt, ...question.choices, question.why]),
      ...(lesson.matching ?? []).flatMap((pair) => [pair.label, pair.answer]),
      ...(lesson.chapters ?? []).map((chapter) => chapter.title),
    ]);
    // Drops optional fields that are undefined and texts without a Chinese character, such as the
    // title "28-Day AI Investing Challenge", which need no translation.
    const texts = [course.title, course.subtitle, ...course.tags, ...shown].filter(
      (text): text is string => text !== undefined && /\p{Script=Han}/u.test(text),
    );
    expect(texts.filter((text) => !translated.has(text))).toEqual([]);
    for (const [chinese, text] of translated) {
      const lines = text.split("\n");
      // Line counts must agree because the last test pairs lines by index. A body with one blank
      // line between two paragraphs counts as three lines.
      expect(lines.length, chinese).toBe(chinese.split("\n").length);
      // Allows no Chinese character and no space at either end of a line; an empty line passes, so
      // paragraph breaks are accepted.
      for (const line of lines) expect(line).toMatch(/^(?!\s)[^\p{Script=Han}]*(?<!\s)$/u);
    }
  });
});

test("a line has the same English wherever it stands", () => {
  const lines = Object.entries(courses).flatMap(([path, course]) =>
    pairTexts(course, translations[path.replace("course.ts", "course.english.ts")]).flatMap(([chinese, text]) => {
      const english = text.split("\n");
      return chinese.split("\n").map((line, index) => [line, english[index]] as const);
    }),
  );
  // The map keeps the last English for each Chinese line, so any earlier line with different
  // wording shows up in the comparison below.
  const shown = new Map(lines);
  expect(lines.filter(([chinese, english]) => shown.get(chinese) !== english)).toEqual([]);
});
