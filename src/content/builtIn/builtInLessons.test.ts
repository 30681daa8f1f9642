import { describe, expect, test } from "vitest";
import type { CompleteLesson, Lesson } from "../../domain/course/lesson";
import { isCorrectAnswer } from "../../domain/course/lessonAnswers";
import { lessonSteps } from "../../domain/course/lessonFlow";
import { pairTexts } from "../../domain/course/writtenCourse";
import { buildContentVersion } from "../../domain/sync/contentVersion";

const files = import.meta.glob<Record<string, CompleteLesson>>(["./*Lesson.ts", "./*Quiz.ts"], { eager: true });
const translations = import.meta.glob<object>("./*.english.ts", { eager: true });
const lessons = Object.entries(files).flatMap(([path, file]) =>
  Object.values(file).map((lesson) => ({ id: lesson.id, path, lesson })),
);

// Learners' records name the content they belong to, so a lesson that has shipped changes only where it was wrong.
const contentVersions = {
  "ai-trader-day1-node3": "bundled:39aa54345de1422b395103c34a1988f193031a699330ae6f481074fa371558a0",
  "ai-trader-day1-lesson5-partial": "bundled:e6bd9373c0219f92acaedf402984b448912ce845c52f235f7f7475d255e9cc68",
  "ai-trader-day2-lesson1": "bundled:650a2b61ea5834b6438d22a2282b07b61317a1b3c9900532b9efe060d2205e47",
  "ai-investing-day1-lesson1": "bundled:13fadd01d4a67b224bae6c559b7305befba416746100d1adb08dfaa49acced94",
  "ai-trader-day1-observed-quiz": "bundled:eb60023e03e4632f65341de23dbd5c42034631d78830778703cb1f0099e4225b",
  "classic-trading-day1-lesson1-partial": "bundled:b012354bbf9cd5d4b0b39eeca0b4afaf5b0fb7e3596b0fd2a94c90fa3ae890e7",
  "classic-trading-day1-observed": "bundled:3cdcf91ab7f9a05835e9c2e6acfc2980dd94a7da3ad11c4b6020be986d6043c1",
};

test("lessons keep the content that learners' records belong to", async () => {
  const versions = lessons.map(async ({ id, lesson }) => [id, (await buildContentVersion(lesson)).contentVersion]);
  expect(Object.fromEntries(await Promise.all(versions))).toEqual(contentVersions);
});

describe.each(lessons)("$id", ({ path, lesson }) => {
  test("can be answered, and shows every page, question and exercise once", () => {
    const unanswerable = lesson.questions.filter((question) => !isCorrectAnswer(question, [question.answer].flat()));
    expect(unanswerable).toEqual([]);
    const { steps: _, ...unordered } = lesson;
    const places = (each: Lesson) =>
      lessonSteps(each)
        .map((step) => JSON.stringify(step))
        .toSorted();
    expect(places(lesson)).toEqual(places(unordered));
  });

  test("is told in English too, line by line", () => {
    const pairs = pairTexts(lesson, Object.values(translations[path.replace(".ts", ".english.ts")] ?? {})[0]);
    const translated = new Map(pairs);
    const texts = [
      lesson.title,
      lesson.auditLabel,
      ...lesson.pages.flatMap((page) => [page.heading, page.body]),
      ...lesson.questions.flatMap(({ title, prompt, choices, explanation = "" }) => [
        title,
        prompt,
        ...choices,
        explanation,
      ]),
      ...lesson.matching.flatMap((pair) => [pair.label, pair.answer]),
    ];
    expect(texts.filter((text) => /\p{Script=Han}/u.test(text) && !translated.has(text))).toEqual([]);
    for (const [chinese, english] of pairs) {
      expect(english.split("\n").length, chinese).toBe(chinese.split("\n").length);
      expect(english).not.toMatch(/\p{Script=Han}/u);
    }
  });
});
