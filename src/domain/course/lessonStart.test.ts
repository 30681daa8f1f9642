import { expect, test } from "vitest";
import { publishedLesson } from "../sync/learningSync.testing";
import type { QuizAttempt } from "./lessonAnswers";
import { listLessonChapters, stepIdentityAt } from "./lessonFlow";
import { type LessonVisit, startingStep } from "./lessonStart";

// Page, question, page, question; each page begins a chapter.
const lesson = publishedLesson();
const [first, second] = listLessonChapters(lesson);
const attempts: Record<string, QuizAttempt[]> = {
  "day-1-q2": [{ answer: ["A"], correct: false, attemptedAt: "2027-01-05T08:00:00.000Z" }],
};
const retry = (step: number) => ({ retryStep: stepIdentityAt(lesson, step)! });

test.each<[string, number | undefined, LessonVisit, number]>([
  ["a new learner begins", undefined, {}, 0],
  ["others go on", 2, {}, 2],
  ["an open exercise comes before the end", 3, retry(1), 1],
  ["a page is no exercise", 3, retry(2), 3],
  ["whoever isn't at the end yet just goes on", 2, retry(1), 2],
  ["an answered question is looked at again", 1, { reviewQuestionId: "day-1-q2" }, 3],
  ["one without an answer isn't", 2, { reviewQuestionId: "day-1-q1" }, 2],
])("%s", (_, pageIndex, visit, step) => {
  const position = pageIndex === undefined ? undefined : { pageIndex, matching: {} };
  expect(startingStep(lesson, undefined, { isCompleted: false, position, attempts }, visit)).toBe(step);
});

test("a chapter opens at the learner's place in it, and at its beginning when it lies behind", () => {
  const open = (chapter = first, pageIndex = 0, isCompleted = false) =>
    startingStep(lesson, chapter, { isCompleted, position: { pageIndex, matching: {} }, attempts }, {});
  expect([open(first, 1), open(first, 3), open(second, 3), open(second, 3, true)]).toEqual([1, 0, 3, 2]);
});

test("a completed lesson is read again from its first page", () =>
  expect(startingStep(lesson, undefined, { isCompleted: true, position: undefined, attempts }, { review: true })).toBe(
    0,
  ));
