import { describe, expect, test } from "vitest";
import type { UnifiedXpClaim } from "../growth/xpClaimFormat";
import { learningHeadOf } from "./learningSync.testing";
import { parseHeadPage, parseLearningEventReceipt, parseUnifiedXpClaim } from "./learningReplies";
import type { LearningSyncEvent } from "./learningEvent";

const learner = "00000000-0000-4000-8000-000000000001";
const rowAt = (last_sequence: unknown, changes = {}) => ({
  owner_id: learner,
  course_id: "basics",
  lesson_id: "basics-day-1",
  content_version: "managed:1",
  revision: 1,
  last_sequence,
  progress: { pageIndex: 0, matching: {}, answers: {}, completed: false, studyMilliseconds: 0 },
  attempts: {},
  completion_source: "none",
  completed_at: null,
  updated_at: "2027-01-05T10:00:00.123456+00:00",
  ...changes,
});

describe("a page of heads", () => {
  test("goes on when it is full, whether numbers come as text or not", () => {
    const full = parseHeadPage(
      Array.from({ length: 100 }, (_, index) => rowAt(`${index + 5}`)),
      learner,
      4,
    );
    expect([full.cursor, full.hasMore]).toEqual([104, true]);
    expect(full.snapshots[0]).toEqual(learningHeadOf({ ...full.snapshots[0], updatedAt: "2027-01-05T10:00:00.123Z" }));
    expect(parseHeadPage([], learner, 104)).toEqual({ snapshots: [], cursor: 104, hasMore: false });
  });

  test.each([
    ["out of order", "学习同步顺序无效", [rowAt(6), rowAt(6)]],
    ["from before the cursor", "学习同步顺序无效", [rowAt(4)]],
    ["of another learner", "学习记录归属不匹配", [rowAt(5, { owner_id: "other" })]],
    ["with a padded number", "学习记录格式或版本无效", [rowAt("05")]],
    ["completed without a source", "学习记录格式或版本无效", [rowAt(5, { completed_at: "2027-01-05T10:00:00Z" })]],
    ["too long", "学习服务返回了无效分页", Array(101).fill(rowAt(5))],
  ])("%s is refused", (_, message, rows) => expect(() => parseHeadPage(rows, learner, 4)).toThrow(message));
});

test("a receipt must speak of the event that was sent", () => {
  const event = { ...learningHeadOf(), kind: "attempt" } as unknown as LearningSyncEvent;
  const receipt = { snapshot: learningHeadOf({ revision: 3 }), acceptedRevision: 2, replayed: true, correct: false };
  expect(parseLearningEventReceipt(receipt, event)).toEqual(receipt);
  for (const changes of [
    { correct: null },
    { acceptedRevision: 4 },
    { snapshot: learningHeadOf({ contentVersion: "managed:2" }) },
  ])
    expect(() => parseLearningEventReceipt({ ...receipt, ...changes }, event)).toThrow("学习同步回执不完整");
});

describe("whether a lesson pays", () => {
  const version = { courseId: "basics", lessonId: "basics-day-1", contentVersion: "managed:1" };
  const claim = { ...version, ownerId: learner, generation: 3, rewardDay: "2027-01-05" } as UnifiedXpClaim;
  const eligible = {
    ...version,
    schemaVersion: 1,
    policyVersion: 2,
    ownerId: learner,
    generation: 3,
    eligible: true,
    reason: "eligible",
    taskKind: "lesson",
    fundingEnabled: false,
    serverTime: "2027-01-05T15:59:59+00:00",
    taskId: "lesson-1",
    taskVersion: 1,
    rewardDay: "2027-01-05",
  };
  const refused = { ...eligible, eligible: false, reason: "expired", taskId: null, taskVersion: null, rewardDay: null };

  test("is said with the task to claim, or with the reason", () => {
    expect(parseUnifiedXpClaim(eligible, claim).task).toEqual({ id: "lesson-1", version: 1 });
    expect(parseUnifiedXpClaim(refused, claim)).toEqual({ eligible: false, reason: "expired", task: null });
  });

  test.each([
    ["another day", { ...eligible, rewardDay: "2027-01-06", serverTime: "2027-01-06T08:00:00Z" }],
    ["a time of another day", { ...eligible, serverTime: "2027-01-05T16:00:00Z" }],
    ["another generation", { ...eligible, generation: 4 }],
    ["a task although nothing is paid", { ...refused, taskId: "lesson-1" }],
    ["an unknown reason", { ...refused, reason: "busy" }],
  ])("an answer with %s settles nothing", (_, answer) =>
    expect(() => parseUnifiedXpClaim(answer, claim)).toThrow("学习积分暂未确认"),
  );
});
