/*
 * Checks what a stored text turns into: the same document, a new one, an empty one with
 * `restore-error`, or one that lost only its paper account. The cases take a small sound document
 * or a default one, change a few fields and send the result through JSON. Lessons and `now` come
 * from the same fixture as the document, so the expectations don't hang on today's date.
 */
import { assert, property } from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { heavyLearnerDocument } from "./heavyLearnerDocument.testing";
import { createDefaultLearnerState } from "./learnerDocument";
import { restoreLearnerState } from "./restoreLearnerDocument";

const { document, lessons, next, now } = heavyLearnerDocument(0.01);
/**
 * JSON drops fields that are `undefined`, so a case with `xp: undefined` stores a document without
 * XP.
 */
const restore = (stored: unknown, hasCourseBackend = false) =>
  restoreLearnerState(JSON.stringify(stored), { lessons, hasCourseBackend, now });
const [first, second, third] = lessons.map(({ id }) => id) as [string, string, string];

test("a document comes back as it was", () => {
  expect(restore(document)).toEqual({ state: document, storageStatus: "ready" });
});

test("nothing stored gives a new document", () => {
  for (const raw of [null, ""]) {
    const { state, storageStatus } = restoreLearnerState(raw, { lessons, hasCourseBackend: false, now });
    expect(storageStatus).toBe("ready");
    expect(state).toMatchObject({ xp: 0, paperCash: 1200, completedLessonIds: [], displayName: "Strivane 学习者" });
  }
});

// The case of 0.5 XP also drops the growth ledger, because with one the comparison of totals would
// refuse it before the count is checked.
test.each<[string, unknown]>([
  ["no record at all", [document]],
  ["a deleted learner", { ...document, deleted: true }],
  ["a deleted identity", { ...document, __identityDeleted: true }],
  ["a damaged notebook", { ...document, learningNotebook: { version: 1, entries: { "a-note": {} } } }],
  ["other XP than the growth ledger's", { ...document, xp: document.xp - 1 }],
  ["no XP beside a growth ledger", { ...document, xp: undefined }],
  ["XP that are no count", { ...document, growthLedger: undefined, xp: 0.5 }],
  ["damaged learning cards", { ...document, learningCards: null }],
  ["damaged study times", { ...document, studyTimeSessions: [] }],
  ["a damaged index of archived study times", { ...document, studyTimeArchiveRoots: { zz: "" } }],
])("a document with %s isn't trusted in anything", (_, stored) => {
  const { state, storageStatus } = restore(stored);
  expect(storageStatus).toBe("restore-error");
  // `paperAccount: null` tells this empty document from a new learner's, so restoring it again is
  // refused too.
  expect(state).toMatchObject({ xp: 0, completedLessonIds: [], paperAccount: null });
});

test("damaged or hostile documents never throw, and what is restored once stays as it is", () => {
  const stored = { ...document, learnerPreferences: { version: 1 }, toolWorkspace: { mentor: { query: "期权" } } };
  assert(
    property(damaged(stored), (hostile) => {
      const { state, storageStatus } = restore(hostile, true);
      // The first pass may drop and repair, but the second must find nothing left to change. A
      // refused paper account stays `null` instead of missing, so no new ledger opens and the
      // status repeats.
      expect(restore(state, true)).toEqual({ state, storageStatus });
    }),
  );
});

describe("lessons", () => {
  test("a completion falls with its prerequisite, and all that builds on it", () => {
    const { state } = restore({
      ...document,
      completedLessonIds: [third, first, third, 7],
      lessonFeedback: { [first]: "helpful", [third]: "helpful" },
      lessonProgress: { [second]: { pageIndex: 0 }, [third]: { pageIndex: 0 }, [first]: { pageIndex: 0 } },
    });
    // The number isn't a text, and the repeated id counts once. Of the two lessons left, `third`
    // lacks a completed prerequisite and falls, which takes its feedback and time of completion
    // along.
    expect(state.completedLessonIds).toEqual([first]);
    expect(Object.keys(state.lessonCompletedAt)).toEqual([first]);
    expect(state.lessonFeedback).toEqual({ [first]: "helpful" });
    // Progress stays for lessons that are open and unfinished: `first` is finished and `third` is
    // locked, so `second` is left, with the missing `matching` filled in.
    expect(state.lessonProgress).toEqual({ [second]: { pageIndex: 0, matching: {} } });
  });

  // Progress belongs to `gone-2` because a completed lesson keeps none, and `gone-1` is completed.
  const gone = {
    completedLessonIds: ["gone-1"],
    historicalLearningIds: ["gone-1", "gone-2"],
    lessonProgress: { "gone-2": { pageIndex: 3, matching: {} } },
    studyTimeMillisecondsByLesson: { "gone-1": 5 },
    quizAttempts: { "gone-1": { q: [{ answer: ["a"], correct: true, attemptedAt: "2027-01-04T00:00:00.000Z" }] } },
  };

  test("what was learned in a course that isn't loaded stays while a backend may bring it back", () => {
    const stored = { ...createDefaultLearnerState(now), ...gone };
    expect(restore(stored, true)).toEqual({ state: stored, storageStatus: "ready" });
    expect(restore(stored, false).state).toMatchObject({
      completedLessonIds: [],
      historicalLearningIds: [],
      lessonProgress: {},
      studyTimeMillisecondsByLesson: {},
      quizAttempts: {},
    });
  });

  test("more unloaded lessons than courses could bring aren't trusted; lessons learned elsewhere don't count", () => {
    const ids = Array.from({ length: 10_001 }, (_, index) => `gone-${index}`);
    expect(restore({ ...document, completedLessonIds: ids }, true).storageStatus).toBe("restore-error");
    const { state, storageStatus } = restore({ ...document, historicalLearningIds: [...ids, next.id] }, true);
    expect(storageStatus).toBe("ready");
    // Loaded lessons go first, whatever their stored place, and only unloaded ones count towards
    // the limit: `next`, then `gone-0` to `gone-9999`, while `gone-10000` is cut off.
    expect(state.historicalLearningIds).toEqual([next.id, ...ids.slice(0, 10_000)]);
  });
});

describe("documents from before there were ledgers", () => {
  // A missing field makes the restore open a ledger or create cards, whereas `null` would be
  // refused.
  const { growthLedger: _, learningCards: __, paperAccount: ___, ...older } = createDefaultLearnerState(now);

  test("begin their growth ledger with what they show", () => {
    const { state, storageStatus } = restore({
      ...older,
      xp: 340,
      streakDays: 4,
      studyDates: ["2027-02-03", "2027-02-30", "2027-02-01"],
      completedLessonIds: [first],
    });
    expect(storageStatus).toBe("ready");
    // The state's streak is worked out anew from the ledger and `now`. The stored 4 lives on as
    // the longest streak and earns `streak-three`. February 30 is no day and falls out.
    expect(state).toMatchObject({ xp: 340, streakDays: 0, studyDates: ["2027-02-01", "2027-02-03"] });
    expect(state.growthLedger).toMatchObject({
      baselineXp: 340,
      baselineLongestStreak: 4,
      baselineCompletedLessonIds: [first],
      earnedAchievementIds: ["first-lesson", "streak-three"],
    });
    expect(restore({ ...older, lastStudyDate: "2027-02-30" }).state.studyDates).toEqual([]);
  });

  test("open their paper account with what they hold", () => {
    const order = { id: "1", symbol: "AAPL", quantity: 2, price: 100, createdAt: "2026" };
    const { state, storageStatus } = restore({
      ...older,
      paperCash: 10.005,
      positions: [{ symbol: "AAPL", quantity: 2, averagePrice: 100 }],
      orders: [order],
      completedLessonIds: [first],
    });
    expect(storageStatus).toBe("ready");
    // Half a cent rounds up. The position's missing cost is worked out below as 2 × 100 = 200.
    expect(state.paperCash).toBe(10.01);
    expect(state.positions).toEqual([{ symbol: "AAPL", quantity: 2, averagePrice: 100, costBasis: 200 }]);
    expect(state.orders).toEqual([order]);
    expect(state.paperAccount).toMatchObject({ migrated: true, historicalLessonIds: [first], openingOrderIds: ["1"] });
  });

  // Two positions of one symbol are joined, so one remains where two were stored. A cost of 9.02
  // is two cents from 9, and only one is tolerated. A missing list of orders reads as empty but
  // doesn't pass for an empty list.
  test.each<[string, object]>([
    ["negative cash", { paperCash: -1 }],
    [
      "one symbol in two positions",
      { positions: [1, 2].map((quantity) => ({ symbol: "BTC", quantity, averagePrice: 9 })) },
    ],
    [
      "a cost that isn't the average price's",
      { positions: [{ symbol: "BTC", quantity: 1, averagePrice: 9, costBasis: 9.02 }] },
    ],
    [
      "an order that nobody could place",
      { orders: [{ id: "1", symbol: "AAPL", quantity: 0.5, price: 1, createdAt: "" }] },
    ],
    ["no list of orders", { orders: undefined }],
    ["a refused ledger", { paperAccount: null }],
  ])("lose only the paper account to %s", (_name, change) => {
    const { state, storageStatus } = restore({ ...older, displayName: "小林", ...change });
    expect(storageStatus).toBe("restore-error");
    expect(state).toMatchObject({ displayName: "小林", paperAccount: null });
  });
});
