import { describe, expect, test } from "vitest";
import type { Lesson } from "../../course/lesson";
import { lessonFingerprint, positionFingerprint } from "../../course/lessonAnswers";
import { resolveResumeStep } from "../../course/lessonFlow";
import { heavyLearnerDocument } from "../heavyLearnerDocument.testing";
import { maxStudyMilliseconds } from "../studyTime";
import {
  addFeedbackRating,
  addLessonStudyMilliseconds,
  type LessonPlace,
  recordQuizAttempt,
  saveLessonProgress,
  type SelectionCopySource,
} from "./lessonStudy";
import type { ChapterContext } from "./studyRules";

const { document, lessons, next, now } = heavyLearnerDocument(0.01);
const question = next.questions[0]!;
const completed = lessons[0]!;
const surroundings = { lessons, isSynced: false, now };
const offering = (lesson: Partial<Lesson>) => ({ ...surroundings, lessons: [{ ...next, ...lesson }] });

describe("saving a place", () => {
  const place: LessonPlace = { pageIndex: 1, matching: {}, answers: { [question.id]: ["行权价"] } };
  const save = (
    change: Partial<LessonPlace> = {},
    lessonId = next.id,
    {
      copy,
      chapter,
      around = surroundings,
    }: {
      copy?: SelectionCopySource;
      chapter?: ChapterContext;
      around?: typeof surroundings;
    } = {},
  ) => saveLessonProgress(document, lessonId, { ...place, ...change }, copy, chapter, around);

  test("keeps it with the choices made there, and the same place only once", () => {
    const first = save();
    expect(first.saved).toBe(true);
    expect(first.document.lessonProgress[next.id]).toEqual({
      ...place,
      stepIdentity: JSON.stringify(["question", question.id]),
      updatedAt: new Date(now).toISOString(),
    });
    const later = { ...surroundings, now: now + 1000 };
    const again = saveLessonProgress(first.document, next.id, place, undefined, undefined, later);
    expect(again).toEqual({ document: first.document, saved: true });
    expect(again.document).toBe(first.document);
  });

  test("finds it again on a page whose heading another page has too", () => {
    const lesson = { ...next, pages: [{ heading: "例子" }, { heading: "例子" }], questions: [] };
    const { document: after } = save({ pageIndex: 1 }, next.id, { around: offering(lesson) });
    expect(resolveResumeStep(lesson, after.lessonProgress[next.id])).toBe(1);
  });

  test.each<[string, () => ReturnType<typeof save>]>([
    ["behind the lesson's end", () => save({ pageIndex: 5 })],
    ["before its start", () => save({ pageIndex: -1 })],
    ["that the lesson doesn't have there any more", () => save({ stepIdentity: '["matching"]' })],
    ["in a completed lesson", () => save({}, completed.id)],
    [
      "in a lesson that has to wait",
      () => save({}, next.id, { around: { ...surroundings, now: Date.parse(document.learningCards.lastSeenAt) - 1 } }),
    ],
  ])("refuses a place %s", (_, attempt) => expect(attempt()).toEqual({ document, saved: false }));

  test("leaves the pace to the learner's account when there is one", () => {
    const early = { ...surroundings, now: Date.parse(document.learningCards.lastSeenAt) - 1, isSynced: true };
    expect(save({}, next.id, { around: early }).saved).toBe(true);
  });

  test("takes choices back from a copy only while nothing else changed", () => {
    const copy = {
      recordVersion: positionFingerprint(document.lessonProgress[next.id]),
      identity: lessonFingerprint(next),
      payload: place,
    };
    const restore = (change: Partial<SelectionCopySource>, placeChange: Partial<LessonPlace> = {}) =>
      save(placeChange, next.id, { copy: { ...copy, ...change } }).saved;
    expect(restore({})).toBe(true);
    expect(restore({ recordVersion: positionFingerprint(undefined) })).toBe(false);
    expect(restore({ identity: lessonFingerprint(completed) })).toBe(false);
    expect(restore({}, { answers: {} })).toBe(false);
    for (const impossible of [
      { answers: { [question.id]: ["权利金", "行权价"] } },
      { answers: { [question.id]: ["别的"] } },
      { answers: { other: [] } },
      { matching: { 看涨: "" } },
    ])
      expect(restore({ payload: { ...place, ...impossible } }, impossible)).toBe(false);
  });
});

describe("a page that shows one chapter", () => {
  const chapters = [0, 1, 3].map((startStep) => ({ id: `from-${startStep}`, title: "", startStep }));
  const around = offering({ chapters });
  const lesson = around.lessons[0]!;
  const atStep = (pageIndex: number) => ({ ...document, lessonProgress: { [next.id]: { pageIndex, matching: {} } } });
  const chapter = { chapterId: "from-1", lessonIdentity: lessonFingerprint(lesson) };

  test("moves within the chapter and to the next one's first step", () => {
    const save = (pageIndex: number, context: ChapterContext = chapter, from = 2) =>
      saveLessonProgress(atStep(from), next.id, { pageIndex, matching: {} }, undefined, context, around).saved;
    expect([0, 1, 3, 4].map((step) => save(step))).toEqual([false, true, true, false]);
    expect(save(1, chapter, 3)).toBe(false);
    expect(save(1, { ...chapter, lessonIdentity: lessonFingerprint(next) })).toBe(false);
  });

  test("answers only the chapter's questions", () => {
    const answers = lesson.questions.map(({ id, choices }) => {
      const before = atStep(1);
      return recordQuizAttempt(before, next.id, id, [choices[0]!], undefined, chapter, around) !== before;
    });
    expect(answers).toEqual([true, true, false, false]);
  });
});

describe("checked answers", () => {
  const attempt = (before = document, answer = ["权利金"], version?: string, around = surroundings) =>
    recordQuizAttempt(before, next.id, question.id, answer, version, undefined, around);

  test("are graded and kept, the newest hundred", () => {
    const answered = Array.from({ length: 101 }).reduce<typeof document>(
      (before) => attempt(before),
      attempt(document, ["行权价"]),
    );
    const attempts = answered.quizAttempts[next.id]![question.id]!;
    expect(attempts).toHaveLength(100);
    expect(attempts.every(({ correct, answer }) => correct && answer[0] === "权利金")).toBe(true);
  });

  test("are refused for a question that changed meanwhile, or that doesn't offer them", () => {
    const around = offering({ questions: [{ ...question, prompt: "别的问题" }] });
    const seen = document.quizAttempts[next.id]![question.id]![0]!.questionVersion;
    expect(attempt(document, ["权利金"], seen)).not.toBe(document);
    expect(attempt(document, ["权利金"], seen, around)).toBe(document);
    expect(attempt(document, ["别的"])).toBe(document);
  });

  test("belong to questions of any name", () => {
    const around = offering({ questions: [{ ...question, id: "__proto__" }] });
    const { quizAttempts } = recordQuizAttempt(
      document,
      next.id,
      "__proto__",
      ["权利金"],
      undefined,
      undefined,
      around,
    );
    expect(Object.keys(quizAttempts[next.id]!)).toContain("__proto__");
  });
});

test("study time adds up to a year at most", () => {
  const add = (before: typeof document, milliseconds: number) =>
    addLessonStudyMilliseconds(before, next.id, milliseconds, surroundings);
  const studied = add(add(document, 500), 700);
  expect(studied.studyTimeMillisecondsByLesson[next.id]).toBe(1200);
  const full = add(studied, maxStudyMilliseconds);
  expect(full.studyTimeMillisecondsByLesson[next.id]).toBe(maxStudyMilliseconds);
  for (const milliseconds of [1, 0, -5, 0.5]) expect(add(full, milliseconds)).toBe(full);
  expect(addLessonStudyMilliseconds(document, "gone", 5, surroundings)).toBe(document);
});

test("the first rating of a completed lesson stays", () => {
  const rated = addFeedbackRating(document, completed.id, "helpful");
  expect(rated.lessonFeedback).toEqual({ [completed.id]: "helpful" });
  expect(addFeedbackRating(rated, completed.id, "neutral")).toBe(rated);
  expect(addFeedbackRating(document, next.id, "helpful")).toBe(document);
});
