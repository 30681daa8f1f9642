import { describe, expect, test } from "vitest";
import type { Lesson } from "../../course/lesson";
import { lessonFingerprint } from "../../course/lessonAnswers";
import { heavyLearnerDocument } from "../heavyLearnerDocument.testing";
import type { LearnerStateDocument } from "../learnerDocument";
import { completeLesson } from "./completeLesson";
import { resetDemoData } from "./resets";

const { document, lessons, next, now } = heavyLearnerDocument(0.01);
const surroundings = { lessons, isSynced: false, now };
const complete = (change: Partial<LearnerStateDocument> = {}, lesson: Partial<Lesson> = {}, around = {}) => {
  const before = { ...document, ...change };
  const offered = { ...surroundings, lessons: [...lessons.slice(0, -1), { ...next, ...lesson }], ...around };
  const after = completeLesson(before, next.id, undefined, offered);
  return after === before ? undefined : after;
};

test("a completed lesson pays XP and simulated funds, and the next one waits", () => {
  const after = complete()!;
  expect(after.completedLessonIds.at(-1)).toBe(next.id);
  expect(after.lessonCompletedAt[next.id]).toBe(new Date(now).toISOString());
  expect(after.lessonProgress).toEqual({});
  expect(after.growthLedger.events.at(-1)).toMatchObject({ key: `lesson:${next.id}`, amountXp: 20 });
  expect(after.paperAccount!.events.at(-1)).toMatchObject({ type: "lesson", sourceId: next.id, amountCents: 2000 });
  expect(after.paperCash).toBeCloseTo(document.paperCash + 20, 10);
  expect(after.learningCards.completions.at(-1)!.lessonId).toBe(next.id);
  expect(completeLesson(after, next.id, undefined, surroundings)).toBe(after);
});

test.each<[string, Partial<LearnerStateDocument>, Partial<Lesson>?, object?]>([
  ["an unanswered question", { quizAttempts: {} }],
  ["steps still to come", { lessonProgress: { [next.id]: { pageIndex: 3, matching: {} } } }],
  ["no saved place", { lessonProgress: {} }],
  [
    "a pair still to match",
    {},
    { matching: [{ label: "看涨", answer: "上涨" }], steps: [{ type: "question", index: 0 }] },
  ],
  ["a prerequisite still to complete", { completedLessonIds: [] }],
  ["a clock behind the last completion", {}, {}, { now: Date.parse(document.learningCards.lastSeenAt) - 1 }],
  [
    "a clock behind the last booking",
    {},
    {},
    { now: Date.parse(document.paperAccount!.events.at(-1)!.createdAt) - 1, isSynced: true },
  ],
  ["a refused paper account", { paperAccount: null }],
  ["its course gone", {}, {}, { lessons: [] }],
])("a lesson that pays isn't completed with %s", (_, change, lesson, around) =>
  expect(complete(change, lesson, around)).toBeUndefined(),
);

test("what was paid for elsewhere is completed without paying again", () => {
  const after = complete({
    historicalLearningIds: [next.id],
    paperAccount: { ...document.paperAccount!, historicalLessonIds: [next.id] },
  })!;
  expect(after.growthLedger).toBe(document.growthLedger);
  expect(after.paperCash).toBe(document.paperCash);
});

test("a full ledger holds lessons back only as long as a new cycle can follow", () => {
  const { paperAccount, paperCash, growthLedger } = document;
  const [opening] = paperAccount!.events;
  const fullAccount = { ...paperAccount!, events: Array.from({ length: 9_999 }, () => opening!) };
  const archive = { id: "1", closedAt: opening!.createdAt, cash: 0, positions: [], orders: [], account: {} };
  const completeAfter = (length: number) => {
    const paperCycles = Array.from({ length }, () => archive);
    return complete({ paperAccount: fullAccount, paperCash, growthLedger: { ...growthLedger, paperCycles } });
  };
  expect(completeAfter(19)).toBeUndefined();
  const after = completeAfter(20)!;
  expect(after.completedLessonIds).toContain(next.id);
  expect(after.paperAccount).toBe(fullAccount);
});

test("a lesson that pays only since it was completed brings nothing when the learner starts over", () => {
  const before = resetDemoData(complete({}, { paperRewardEligible: false })!, now);
  const { completedLessonIds, lessonProgress, quizAttempts } = document;
  const tomorrow = { now: now + 86_400_000 };
  const after = complete({ ...before, completedLessonIds, lessonProgress, quizAttempts }, {}, tomorrow)!;
  expect(after.completedLessonIds).toContain(next.id);
  expect(after.paperAccount).toBe(before.paperAccount);
});

describe("a lesson that pays nothing", () => {
  const plain: Partial<Lesson> = { publication: undefined, paperRewardEligible: false };
  const answered = (count: number) => ({
    lessonProgress: {},
    quizAttempts: { [next.id]: Object.fromEntries(Object.entries(document.quizAttempts[next.id]!).slice(0, count)) },
  });

  test("asks only for its own policy", () => {
    const policy = (minimumCorrectPercent: number, ...requiredQuestionIds: string[]): Partial<Lesson> => ({
      ...plain,
      completionPolicy: { minimumCorrectPercent, requiredQuestionIds, summary: "" },
    });
    expect(complete(answered(0), plain)?.paperCash).toBe(document.paperCash);
    expect(complete(answered(3), policy(75))).toBeDefined();
    expect(complete(answered(2), policy(75))).toBeUndefined();
    expect(complete(answered(3), policy(75, next.questions[3]!.id))).toBeUndefined();
    expect(complete(answered(0), { ...policy(100), questions: [] })).toBeDefined();
  });

  test("is completed from its last chapter alone", () => {
    const lesson: Lesson = { ...next, ...plain };
    const completeFrom = (chapterId: string, change: Partial<Lesson> = {}, pageIndex = 4) => {
      const shown = { ...lesson, ...change };
      const before = { ...document, lessonProgress: { [next.id]: { pageIndex, matching: {} } } };
      const chapter = { chapterId, lessonIdentity: lessonFingerprint(shown) };
      return completeLesson(before, next.id, chapter, { ...surroundings, lessons: [shown] }) !== before;
    };
    const chapters = [0, 2].map((startStep) => ({ id: `from-${startStep}`, title: "", startStep }));
    const open = { requiresCompletedLessonIds: [] };
    expect(completeFrom("page-0", open, 1)).toBe(true);
    expect(completeFrom("from-2", { ...open, chapters })).toBe(true);
    expect(completeFrom("from-2", { ...open, chapters }, 3)).toBe(false);
    expect(completeFrom("from-0", { ...open, chapters }, 1)).toBe(false);
  });
});
