import { expect, test } from "vitest";
import { createLearningSyncRecord, type LearningSyncRecord } from "./learningSyncRecord";
import { hasLearningSyncWork, hasUnsentLearning, learningSyncWork } from "./learningSyncWork";

const at = "2027-01-05T10:00:00.000Z";
const stream = "basics/day-1@managed:1";
const event = { courseId: "basics", lessonId: "day-1", contentVersion: "managed:1" };
const problem = (kind: "conflict" | "content" | "network") => ({ [stream]: { kind, message: "", at } });
const withProfile = (message?: string) => ({
  migrations: [{ profile: { status: "queued", ...(message !== undefined && { message }) } }],
});

test.each<[string, object, isNew: boolean, isUnsent: boolean]>([
  ["nothing", {}, false, false],
  ["a new event", { pending: [event] }, true, true],
  ["an event that met a bad connection", { pending: [event], problems: problem("network") }, false, true],
  ["an event of an unknown course version", { pending: [event], problems: problem("content") }, false, true],
  ["an event in a conflict", { pending: [event], problems: problem("conflict") }, false, false],
  ["a guest's profile", withProfile(), true, true],
  ["a guest's profile that failed", withProfile("offline"), false, true],
  ["a claim of XP", { unifiedLearningXp: { pending: [{}], settled: [] } }, true, true],
])("%s", (_, parts, isNew, isUnsent) => {
  const record = { ...createLearningSyncRecord("test"), ...parts } as LearningSyncRecord;
  expect([hasLearningSyncWork(record), hasUnsentLearning(record)]).toEqual([isNew, isUnsent]);
});

test("a tab where somebody reads tells the others no news", () => {
  const workOf = (...pending: object[]) =>
    learningSyncWork({ ...createLearningSyncRecord("test"), pending: pending as LearningSyncRecord["pending"] });
  const answer = { ...event, id: "answer", kind: "attempt" };
  expect(workOf(answer, { ...event, id: "time", kind: "study" })).toBe(workOf(answer));
  expect(workOf(answer)).not.toBe(workOf());
});
