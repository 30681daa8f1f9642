/*
 * Checks that a lesson's standing and its first open step agree: a step is open exactly when the
 * lesson isn't yet both passed and matched. The cases set a lesson that pays, which wants all
 * questions and pairs, against one that doesn't, where the completion policy is enough.
 */
import { expect, test } from "vitest";
import type { Lesson } from "../course/lesson";
import type { QuizAttempt } from "../course/lessonAnswers";
import { publishedLesson } from "../sync/learningSync.testing";
import { firstOpenStep, lessonStanding } from "./lessonStanding";

const paid: Lesson = {
  ...publishedLesson(),
  steps: undefined,
  matching: [{ label: "Call", answer: "买入的权利" }],
};
const free: Lesson = { ...paid, publication: undefined };
const [q1, q2] = paid.questions.map(({ id }) => id) as [string, string];
/**
 * With two questions, one right answer meets this policy, as 1 * 100 >= 50 * 2.
 */
const half = { minimumCorrectPercent: 50, requiredQuestionIds: [], summary: "" };

// Two pages, two questions, the pairs.
test.each<[string, Lesson, string[], string | undefined, number | undefined]>([
  ["all of a lesson that pays", { ...paid, completionPolicy: half }, [q1], "买入的权利", 3],
  ["also its pairs", paid, [q1, q2], "卖出的权利", 4],
  ["nothing more", paid, [q1, q2], "买入的权利", undefined],
  ["enough of a lesson that pays nothing", { ...free, completionPolicy: half }, [q1], "卖出的权利", undefined],
  ["what is required, first", { ...free, completionPolicy: { ...half, requiredQuestionIds: [q2] } }, [], undefined, 3],
  ["nothing where nothing is asked", { ...free, questions: [], completionPolicy: half }, [], undefined, undefined],
])("a learner has to pass %s", (_, lesson, passed, match, step) => {
  const attempt: QuizAttempt = { answer: ["B"], correct: true, attemptedAt: "2027-01-05T08:00:00.000Z" };
  // The wrong attempt comes after the right one, so a standing that looked only at the latest
  // attempt would fail these cases.
  const attempts = Object.fromEntries(passed.map((id) => [id, [attempt, { ...attempt, correct: false }]]));
  const standing = lessonStanding(lesson, attempts, match === undefined ? {} : { Call: match });
  expect(firstOpenStep(lesson, standing)).toBe(step);
  expect(standing.isPassed && standing.isMatched).toBe(step === undefined);
});
