/*
 * Checks how changes of a learner document become events, and how a received event is validated.
 * Most tests go through one helper, which builds drafts from a document before and after the
 * change, with the same studied document on both sides unless a test passes others. The fixed
 * clock stands at 10:00 and the stored attempts at 09:00, so an event shows which of the two its
 * time came from.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { buildLearningEventDrafts, isLearningSyncEvent, type LessonChange } from "./learningEvent";
import { learningDocument, now, publishedLesson } from "./learningSync.testing";

const lesson = publishedLesson();
const attempt = (choice: string, correct: boolean) => ({
  answer: [choice],
  correct,
  attemptedAt: "2027-01-05T09:00:00.000Z",
});
/**
 * The saved page is 0 but the step names the second question, so the two disagree on purpose. The
 * first question was answered rightly with B and then wrongly with A, and its draft answer is A
 * too.
 */
const studied = learningDocument({
  lessonProgress: {
    [lesson.id]: {
      pageIndex: 0,
      stepIdentity: '["question","day-1-q2"]',
      matching: {},
      answers: { "day-1-q1": ["A"], "day-1-q2": ["A"] },
    },
  },
  quizAttempts: { [lesson.id]: { "day-1-q1": [attempt("B", true), attempt("A", false)] } },
});
const afterStudy = (milliseconds: number) =>
  learningDocument({ studyTimeMillisecondsByLesson: { [lesson.id]: milliseconds } });

const draft = (change: LessonChange, before = studied, after = studied, lessons = [lesson]) =>
  buildLearningEventDrafts(change, before, after, lessons, now);

test("a saved place counts by its step, wherever that stands now", async () => {
  expect(await draft({ kind: "position", lesson })).toEqual([
    {
      courseId: "basics",
      lessonId: "basics-day-1",
      contentVersion: "managed:1",
      occurredAt: "2027-01-05T10:00:00.000Z",
      kind: "position",
      payload: { pageIndex: 3, matching: {}, answers: { "day-1-q1": ["A"], "day-1-q2": ["A"] } },
    },
  ]);
});

// The document after completing has no position, so the place must come from the one before. The
// right attempt B replaces the draft A of the first question; the second has no attempts and keeps
// its draft.
test("a completion tells the last right answers, from the place that completing removed", async () => {
  const [event] = await draft({ kind: "complete", lesson }, studied, learningDocument());
  expect(event?.payload).toMatchObject({ pageIndex: 3, answers: { "day-1-q1": ["B"], "day-1-q2": ["A"] } });
});

test("an answer has the same time in the account as on the device", async () => {
  const [event] = await draft({ kind: "attempt", lesson, questionId: "day-1-q1", answer: ["A"] });
  expect(event?.occurredAt).toBe("2027-01-05T09:00:00.000Z");
});

// From 1,000 to 701,000 is a gain of 700,000, which makes two full parts and a rest of 100,000. No
// gain makes no event.
test("study time travels in parts of five minutes at most", async () => {
  const events = await draft({ kind: "study", lesson }, afterStudy(1_000), afterStudy(701_000));
  expect(events.map(({ payload }) => payload)).toEqual(
    [300_000, 300_000, 100_000].map((milliseconds) => ({ milliseconds })),
  );
  expect(await draft({ kind: "study", lesson }, afterStudy(5), afterStudy(5))).toEqual([]);
});

// Each case holds a function, so its promise is created inside the test that expects the
// rejection.
test.each<[string, string, () => Promise<unknown>]>([
  [
    "a lesson that was published anew",
    "课程已更新",
    () => draft({ kind: "position", lesson }, studied, studied, [publishedLesson(2)]),
  ],
  [
    "a place that isn't saved",
    "学习位置尚未保存",
    () => draft({ kind: "position", lesson }, studied, learningDocument()),
  ],
  [
    "less study time than before",
    "学习时长不正确",
    () => draft({ kind: "study", lesson }, afterStudy(2), afterStudy(1)),
  ],
  [
    "study time of more than three days",
    "学习时长不正确",
    () => draft({ kind: "study", lesson }, afterStudy(0), afterStudy(300_000_001)),
  ],
])("%s is refused", async (_, message, drafts) => expect(drafts()).rejects.toThrow(message));

test("a damaged event is told from a sound one, and never breaks the check", () => {
  const event = {
    courseId: "basics",
    lessonId: "basics-day-1",
    contentVersion: "managed:1",
    occurredAt: "2027-01-05T10:00:00.000Z",
    kind: "attempt",
    payload: { questionId: "day-1-q1", answer: ["B"] },
    id: "00000000-0000-4000-8000-000000000001",
    deviceId: "00000000-0000-4000-8000-000000000002",
    sequence: 1,
    expectedRevision: 0,
  };
  expect(isLearningSyncEvent(event)).toBe(true);
  // Thirty answers of 1,200 characters, at three bytes each in UTF-8, come to 108,000 bytes, above
  // the 100,000 that an event may have.
  expect(
    isLearningSyncEvent({ ...event, payload: { questionId: "q", answer: Array(30).fill("长".repeat(1200)) } }),
  ).toBe(false);
  // Whether a damaged event passes is left open here; the property fails if the check throws or
  // returns something other than a boolean.
  fc.assert(fc.property(damaged(event), (value) => typeof isLearningSyncEvent(value) === "boolean"));
});
