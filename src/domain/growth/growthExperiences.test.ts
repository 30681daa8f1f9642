import { describe, expect, test } from "vitest";
import type { Lesson, LessonQuestion } from "../course/lesson";
import type { LocalActivity } from "../practice/localActivities";
import type { ScenarioRun } from "../practice/practiceRun";
import { createRunHeader } from "../practice/runHeader";
import { defaultScenarioInput } from "../practice/toolDraft";
import { describePriceSeries, priceScenarioBands } from "../prices/trendMetrics";
import {
  checkReviewQuiz,
  growthResultText,
  type ScenarioReflection,
  startReviewQuiz,
  verifyScenarioReflection,
} from "./growthExperiences";

describe("knowledge review", () => {
  const now = Date.parse("2027-01-04T01:00:00Z");
  const question = (id: string, kind: LessonQuestion["kind"], answer: string | string[]): LessonQuestion => ({
    id,
    title: "",
    prompt: id,
    kind,
    choices: ["a", "b", "c"],
    answer,
  });
  const lesson: Lesson = {
    id: "basics-day-1",
    courseId: "basics",
    title: "",
    dayLabel: "",
    paperRewardEligible: true,
    auditLabel: "",
    auditStatus: "partial",
    sourceNote: "",
    pages: [],
    questions: [
      question("q1", "single", "a"),
      question("q2", "ordering", ["c", "b", "a"]),
      question("q3", "multi", ["a", "b"]),
      question("__proto__", "single", "c"),
      question("q5", "single", "b"),
    ],
    matching: [],
  };
  const session = startReviewQuiz(lesson, [lesson.id], now)!;
  const right = [["a"], ["b", "a"], ["c"]].map((answer, index) => {
    const questionId = session.questionIds[index]!;
    return { questionId, answer, questionVersion: Object.entries(session.questionVersions)[index]![1] };
  });
  const check = (change: Partial<Lesson> = {}, answers = right, time = now + 3_600_000) =>
    checkReviewQuiz(session, { ...lesson, ...change }, [lesson.id], answers, time);

  test("asks three questions with choices, of a completed lesson that earns rewards", () => {
    expect(session.questionIds).toEqual(["q1", "q3", "__proto__"]);
    expect(startReviewQuiz(lesson, [], now)).toBeUndefined();
    expect(startReviewQuiz({ ...lesson, paperRewardEligible: false }, [lesson.id], now)).toBeUndefined();
    expect(startReviewQuiz({ ...lesson, questions: lesson.questions.slice(0, 3) }, [lesson.id], now)).toBeUndefined();
  });

  test("passes with right answers within the hour", () => expect(check()).toBe(true));

  test.each<[string, () => boolean]>([
    ["after the hour", () => check({}, right, now + 3_600_001)],
    ["with a clock set back", () => check({}, right, now - 1)],
    ["with a wrong answer", () => check({}, [{ ...right[0]!, answer: ["b"] }, right[1]!, right[2]!])],
    ["with one answer twice", () => check({}, [right[0]!, right[1]!, right[1]!])],
    ["with an answer too many", () => check({}, [...right, right[0]!])],
    [
      "when a question changed",
      () => check({ questions: [question("q1", "single", "b"), ...lesson.questions.slice(1)] }),
    ],
    ["for another lesson", () => check({ id: "basics-day-2" })],
  ])("fails %s", (_, attempt) => expect(attempt()).toBe(false));
});

describe("scenario review", () => {
  const activityOf = (prices: number[]): LocalActivity & { run: ScenarioRun } => ({
    id: "run-1",
    kind: "scenario",
    title: "情景",
    summary: "情景",
    createdAt: "2027-01-04T01:00:00.000Z",
    run: {
      ...createRunHeader("case"),
      algorithmVersion: "local-v2",
      kind: "scenario",
      input: { ...defaultScenarioInput, text: prices.join(", "), amplitude: 12.5 },
      result: {
        prices,
        summary: "",
        description: describePriceSeries(prices, 2),
        scenario: priceScenarioBands(prices, 12.5),
      },
    },
  });
  const reflection: ScenarioReflection = {
    runId: "run-1",
    direction: "up",
    expected: { start: 100.1, end: 103.7, percent: 12.5 },
    reflection: { risk: "loss-possible", nextAction: "check-assumptions" },
  };
  const rising = activityOf([100.1, 102, 99, 101, 103.7]);
  const level = activityOf([100.1, 102, 99, 101, 100.1]);
  const edited = structuredClone(rising);
  edited.run.result.scenario.upper += 1;

  test.each<[string, LocalActivity, Partial<ScenarioReflection>, boolean]>([
    ["the right numbers", rising, {}, true],
    ["another saved result", rising, { runId: "run-2" }, false],
    ["the wrong direction", rising, { direction: "flat" }, false],
    ["a level series called rising", level, { expected: { start: 100.1, end: 100.1, percent: 12.5 } }, false],
    ["a level series", level, { expected: { start: 100.1, end: 100.1, percent: 12.5 }, direction: "flat" }, true],
    ["another amplitude", rising, { expected: { ...reflection.expected, percent: 10 } }, false],
    ["a record edited by hand", edited, {}, false],
    ["a summary without its run", { ...rising, run: undefined }, {}, false],
  ])("%s", (_, activity, change, passes) => {
    expect(verifyScenarioReflection(activity, { ...reflection, ...change })).toBe(passes);
  });
});

test("results say whether XP arrived", () => {
  expect(
    [
      { saved: true, awardedXp: 10, reason: "awarded" as const },
      { saved: true, awardedXp: 0, reason: "daily-limit" as const },
      { saved: false, awardedXp: 0, reason: "already-recorded" as const },
      { saved: false, awardedXp: 0, reason: "invalid-review" as const },
    ].map(growthResultText),
  ).toEqual([
    "完成已保存，+10 XP已到账。",
    "完成已保存，本次未获得积分。",
    "这次复盘已经完成过，不会重复发放积分。",
    "未能完成。请检查答案或输入后重试。",
  ]);
});
