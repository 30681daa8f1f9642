import { expect, test } from "vitest";
import type { QuizAttempt } from "../course/lessonAnswers";
import { buildContentVersion } from "./contentVersion";
import { buildImportEvents } from "./importEvents";
import { isLearningSyncEvent } from "./learningEvent";
import { streamOf } from "./learningHead";
import { appendLearningEvents, createLearningSyncRecord } from "./learningSyncRecord";
import { courseOrigin, learningDocument, learningHeadOf, now, publishedLesson } from "./learningSync.testing";
import { lessonKey } from "./lessonContracts";
import { findLostLearning } from "./lostLearning";

const scope = "tarnel-learner-state-v1:test";
const empty = createLearningSyncRecord(scope);
const lesson = publishedLesson(2);
const contract = await buildContentVersion(lesson);
const contracts = new Map([
  [lessonKey(lesson.courseId, lesson.id), { lesson, contract, configuredOrigin: courseOrigin }],
]);
const attempts = Array.from({ length: 100 }, (_, second) => ({
  answer: ["B"],
  correct: true,
  attemptedAt: new Date(now + second).toISOString(),
}));
const document = learningDocument({
  completedLessonIds: [lesson.id],
  quizAttempts: { [lesson.id]: { "day-1-q1": attempts } },
});
const done = { ...learningHeadOf().progress, completed: true };
const heads = {
  older: learningHeadOf(),
  "older completed": learningHeadOf({ progress: done, completionSource: "imported" }),
  current: learningHeadOf({ contentVersion: "managed:2" }),
};

test.each<[keyof typeof heads | "no", completions: number, answers: number]>([
  ["no", 1, 1],
  ["older", 1, 0],
  ["older completed", 0, 0],
  ["current", 0, 0],
])("with %s head in the cloud, so many completions and answers are lost: %i, %i", (name, completions, answers) => {
  const known = name === "no" ? {} : { [streamOf(heads[name])]: heads[name] };
  const lostFrom = (learned: typeof document) => findLostLearning(learned, { ...empty, heads: known }, contracts);
  expect(lostFrom(document)).toHaveLength(completions);
  expect(lostFrom({ ...document, completedLessonIds: [] })).toHaveLength(answers);
});

test.each([
  ["all of it is new", 100, undefined],
  ["the rest of the answers came from a backup", 1, 99],
])("learning that waits to be sent isn't lost: %s", (_, told, lost) => {
  const { courseId, id: lessonId } = lesson;
  const stream = {
    courseId,
    lessonId,
    contentVersion: contract.contentVersion,
    occurredAt: new Date(now).toISOString(),
  };
  const answer = { ...stream, kind: "attempt" as const, payload: { questionId: "day-1-q1", answer: ["B"] } };
  const record = appendLearningEvents(
    empty,
    Array.from({ length: told }, () => answer),
  );
  const [found] = findLostLearning({ ...document, completedLessonIds: [] }, record, contracts);
  expect(found?.attempts["day-1-q1"]?.length).toBe(lost);
});

test("a completion waits once, and a long history takes several events", async () => {
  const [lost] = findLostLearning(document, empty, contracts);
  const long = { ...attempts[0]!, answer: Array.from({ length: 50 }, (_, place) => `${place}`.padEnd(100, "长")) };
  const history: Record<string, QuizAttempt[]> = { q1: Array.from({ length: 10 }, () => long), q2: attempts };
  const drafts = await buildImportEvents(scope, "", { ...lost!, attempts: history }, now);
  const record = appendLearningEvents(empty, drafts);
  expect(record.pending.length).toBeGreaterThan(1);
  expect(record.pending.every(isLearningSyncEvent)).toBe(true);
  const sent = drafts.flatMap(({ payload }) => Object.values((payload as { attempts: object }).attempts).flat());
  expect(sent).toHaveLength(110);
  expect(findLostLearning(document, record, contracts)).toEqual([]);
});
