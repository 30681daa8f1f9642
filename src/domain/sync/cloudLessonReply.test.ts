import { expect, test } from "vitest";
import { cloudLesson } from "./cloudLesson.testing";
import {
  assertLearningScope,
  type CloudLearningEvent,
  emptyCloudLessonProgress,
  normalizeCloudLearningEvent,
  parseCloudCourseState,
  parseCloudLessonProgress,
  parseLearningEventResult,
} from "./cloudLessonReply";

const { scope, publication } = cloudLesson("00000000-0000-4000-8000-000000000001");
const progress = { ...emptyCloudLessonProgress, revision: 8, currentStep: 1, maxStep: 2, visitedSteps: [0, 1, 2] };
const event: CloudLearningEvent = { kind: "step", payload: { stepIndex: 1 }, id: scope.userId, expectedRevision: 7 };
const result = {
  ...publication,
  eventId: event.id,
  serverTime: "2027-01-05T10:00:00+00:00",
  correct: null,
  firstCompletion: false,
  xpAwarded: 0,
  xpTotal: null,
  progress,
};

test("a lesson is published and studied at two different origins", () => {
  expect(() => assertLearningScope(scope)).not.toThrow();
  for (const changes of [
    { project: scope.contentOrigin },
    { project: "https://learner.example/" },
    { lessonId: "Day 1" },
  ])
    expect(() => assertLearningScope({ ...scope, ...changes })).toThrow("学习账号或课程版本无效");
});

test.each([
  ["a step beyond the furthest", { currentStep: 3 }],
  ["a gap in the steps", { visitedSteps: [0, 2, 1] }],
  ["a question passed without an attempt", { passedQuestionIds: ["q1"] }],
  ["an answer with a choice twice", { answers: { q1: ["A", "A"] } }],
])("progress with %s is refused", (_, changes) =>
  expect(() => parseCloudLessonProgress({ ...progress, ...changes })).toThrow("云端学习记录格式无效"),
);

test("events keep nothing but what they say", () => {
  const { kind, payload } = event;
  expect(normalizeCloudLearningEvent(event)).toEqual({ kind, payload });
  expect(() => normalizeCloudLearningEvent({ kind, payload: { ...payload, note: "" } })).toThrow("学习事件无效");
});

test("a course's state must be of the lesson that was asked for", () => {
  const state = {
    ...publication,
    active: true,
    enabled: true,
    prerequisitesCompleted: true,
    activeVersion: 1,
    completedLessonIds: ["day-0"],
    serverTime: result.serverTime,
    progress: null,
  };
  expect(parseCloudCourseState(state, scope)).toEqual(state);
  expect(() => parseCloudCourseState({ ...state, lessonId: "day-2" }, scope)).toThrow("云端课程状态无效");
});

test.each([
  ["another event's answer", "学习提交结果尚未确认", { eventId: "00000000-0000-4000-8000-000000000002" }],
  ["XP for a step", "学习提交结果尚未确认", { firstCompletion: true, xpAwarded: 20, xpTotal: 20 }],
  ["another revision", "学习提交版本尚未确认", { progress: { ...progress, revision: 9 } }],
  ["another step", "学习提交版本尚未确认", { progress: { ...progress, currentStep: 2 } }],
  ["a grade for a step", "学习提交版本尚未确认", { correct: true }],
])("%s confirms nothing", (_, message, changes) => {
  expect(parseLearningEventResult(result, scope, event)).toEqual(result);
  expect(() => parseLearningEventResult({ ...result, ...changes }, scope, event)).toThrow(message);
});
