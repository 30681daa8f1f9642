/*
 * Follows lesson XP claims from the accepted completion event to the settled receipt, then checks
 * what a write or restore may do to the stored queue. The fixtures build on one another when the
 * module loads: one claim is built and queued beside a second, bound to a task and settled, and
 * the tests share the resulting stages. Operations return new queues, so the stages stay
 * comparable. Many checks use toBe because returning the very same object is how these functions
 * say that nothing changed.
 */
import * as fc from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import type { Lesson } from "../course/lesson";
import {
  isValidUnifiedXpClaim,
  type UnifiedXpClaim,
  type UnifiedXpQueue,
  validateUnifiedXpQueue,
} from "./xpClaimFormat";
import { buildUnifiedXpProtection, guardUnifiedXpQueue, restoreUnifiedXpProtection } from "./xpClaimProtection";
import { attachXpClaimTask, buildUnifiedXpClaim, enqueueXpClaim, settleXpClaim } from "./xpClaims";

/**
 * Pads with zeros to twelve digits, so uuid(9) ends in 000000000009 and every small number gives a
 * distinct, well-formed id.
 */
const uuid = (number: number) => `00000000-0000-4000-8000-${String(number).padStart(12, "0")}`;
const origin = "https://courses.example";
const version = { courseId: "basics", lessonId: "basics-day-1", contentVersion: "managed:4" };
const event = { ...version, id: uuid(1), kind: "complete" };
/**
 * 16:30 UTC is already 00:30 on the next day in Shanghai, so this completion of 4 January earns
 * its reward on 5 January.
 */
const head = {
  ...version,
  completionSource: "validated",
  completedAt: "2027-01-04T16:30:00.000Z",
  progress: { completed: true },
};
/**
 * The event's lessonId is compared with id, not with publication.lessonId, which is why the two
 * may differ here. Its contentVersion has to equal "managed:" followed by syncVersion, hence the 4
 * in both.
 */
const lesson: Lesson = {
  publication: { origin, courseId: "basics", lessonId: "day-1", version: 4, questionIds: [] },
  id: "basics-day-1",
  syncVersion: 4,
  courseId: "basics",
  title: "",
  dayLabel: "",
  auditLabel: "",
  auditStatus: "partial",
  sourceNote: "",
  pages: [],
  questions: [],
  matching: [],
};
const claim = buildUnifiedXpClaim(uuid(9), 2, event, head, lesson, origin)!;
const task = { id: "lesson-xp", version: 1 };
/**
 * serverTime is the last second of the reward day: 15:59:59 UTC is 23:59:59 in Shanghai.
 */
const receipt = {
  policyVersion: 2,
  eventId: claim.eventId,
  kind: "lesson",
  rewardDay: "2027-01-05",
  xpAwarded: 20,
  fundingAwardedCents: 0,
  serverTime: "2027-01-05T15:59:59+00:00",
};
const other: UnifiedXpClaim = { ...claim, eventId: uuid(2) };
const queue = enqueueXpClaim(enqueueXpClaim(undefined, claim), other);
const bound = attachXpClaimTask(queue, claim, task);
const boundClaim = { ...claim, task };
/**
 * The extra problem field is there to be lost: settling builds the queue anew from pending and
 * settled alone, while binding a task copies whatever else the queue holds.
 */
const settled = settleXpClaim({ ...bound, problem: "offline" }, boundClaim, "claimed", receipt);

describe("claims", () => {
  test("belong to the Shanghai day on which the server saw the completion", () => {
    expect(claim).toEqual({
      ...version,
      eventId: uuid(1),
      ownerId: uuid(9),
      generation: 2,
      contentOrigin: origin,
      completedAt: head.completedAt,
      rewardDay: "2027-01-05",
    });
  });

  // The three objects are laid over the event, the head and the lesson in that order, so each row
  // breaks a single condition of an otherwise payable completion.
  test.each<[string, object, object, object]>([
    ["another kind of event", { kind: "position" }, {}, {}],
    ["an imported completion", {}, { completionSource: "imported" }, {}],
    ["a head of another version", {}, { contentVersion: "managed:3" }, {}],
    ["a head without a time", {}, { completedAt: undefined }, {}],
    ["a lesson that moved on", {}, {}, { syncVersion: 5 }],
    ["practice beside the course", {}, {}, { isIndependentPractice: true }],
    ["a lesson from elsewhere", {}, {}, { publication: { ...lesson.publication, origin: "https://other.example" } }],
  ])("aren't made from %s", (_, eventChange, headChange, lessonChange) => {
    const changed = [
      { ...event, ...eventChange },
      { ...head, ...headChange },
      { ...lesson, ...lessonChange },
    ] as const;
    expect(buildUnifiedXpClaim(uuid(9), 2, ...changed, origin)).toBeUndefined();
  });

  // Each change spoils one field of a valid claim. The reward day 2027-01-04 is the UTC date of
  // the completion and fails because the day has to be the one in Shanghai.
  test.each([
    { ownerId: "0000000A-0000-4000-8000-000000000009" },
    { contentOrigin: "https://user@courses.example" },
    { contentOrigin: `${origin}/` },
    { contentOrigin: "http://localhost" },
    { contentVersion: "managed:04" },
    { rewardDay: "2027-01-04" },
    { task: { id: "-", version: 1 } },
  ])("with %j are invalid", (change) => {
    expect(isValidUnifiedXpClaim({ ...claim, ...change })).toBe(false);
  });
});

describe("the queue", () => {
  test("moves a claim from pending over its task to its receipt, once", () => {
    expect(bound.pending).toEqual([boundClaim, other]);
    expect(settled).toEqual({ pending: [other], settled: [{ eventId: claim.eventId, outcome: "claimed", receipt }] });
    // The id is looked for among settled claims too. Otherwise, reporting the same completion
    // twice would queue it for a second reward.
    expect(enqueueXpClaim(settled, claim)).toBe(settled);
    expect(settleXpClaim(settled, boundClaim, "claimed", receipt)).toBe(settled);
  });

  test("ignores a page that knows an older form of the claim", () => {
    // The queue's entry has a task and this claim has none, so they aren't equal as canonical JSON
    // and the late answer is dropped without an error.
    expect(settleXpClaim(bound, claim, "expired")).toBe(bound);
    // A claim that already carries a task is turned away before the queue is searched, so the
    // first binding can't be replaced by version 2.
    expect(attachXpClaimTask(bound, boundClaim, { ...task, version: 2 })).toBe(bound);
  });

  // One second after the valid receipt, 16:00:00 UTC, it is midnight in Shanghai and the reward
  // day is over. The last row is a receipt for the other pending claim.
  test.each([
    { fundingAwardedCents: 1 },
    { xpAwarded: 151 },
    { serverTime: "2027-01-05T16:00:00Z" },
    { eventId: uuid(2) },
  ])("refuses a receipt with %j", (change) => {
    expect(() => settleXpClaim(bound, boundClaim, "claimed", { ...receipt, ...change })).toThrow(
      "学习积分回执不完整，原确认请求保留。",
    );
  });

  test("holds a thousand claims, and the last two thousand settled ones", () => {
    // Numbers start at 10 to keep clear of the ids 1, 2 and 9 used above. A clash would trip the
    // check for repeated ids instead of the limits meant here.
    const many = Array.from({ length: 2000 }, (_, i) => uuid(i + 10));
    const full: UnifiedXpQueue = {
      pending: many.slice(0, 1000).map((eventId) => ({ ...claim, eventId })),
      settled: [],
    };
    // The claim would be the 1,001st pending one. Enqueueing doesn't count by itself; validating
    // the new queue throws.
    expect(() => enqueueXpClaim(full, claim)).toThrow("学习积分确认记录损坏，原记录保留。");
    const history = many.map((eventId) => ({ eventId, outcome: "expired" as const }));
    const before: UnifiedXpQueue = { pending: [claim], settled: history };
    // Settling makes 2,001 entries, of which the last 2,000 are kept, so the oldest one falls out.
    const after = { unifiedLearningXp: settleXpClaim(before, claim, "ineligible") };
    expect(after.unifiedLearningXp.settled).toEqual([
      ...history.slice(1),
      { eventId: claim.eventId, outcome: "ineligible" },
    ]);
    // The guard has to accept that loss of the oldest entry, although it refuses other missing
    // receipts. Without this exception a full history would block every later settlement.
    expect(guardUnifiedXpQueue({ unifiedLearningXp: before }, after)).toBe(after);
  });

  test("refuses repeated ids, and whatever else is damaged, with a sentence", () => {
    expect(() => validateUnifiedXpQueue({ ...queue, pending: [claim, claim] })).toThrow(
      "学习积分确认请求重复，原记录保留。",
    );
    // Puts the result into words: a valid queue has to come back as the same object, and a copy
    // counts as "changed", which the pattern below doesn't allow.
    const outcome = (value: unknown) => {
      try {
        return validateUnifiedXpQueue(value) === value ? "kept" : "changed";
      } catch (error) {
        return String(error);
      }
    };
    // Values made from real queues reach the deeper checks, which arbitrary values would seldom
    // get to.
    fc.assert(
      fc.property(fc.oneof(damaged(settled), damaged(bound), fc.anything()), (hostile) => {
        // The text has to start with "Error: " and the module's own sentence, so a TypeError from
        // reading a damaged value fails the test.
        expect(outcome(hostile)).toMatch(/^(kept|Error: 学习积分确认.*。)$/);
      }),
    );
  });
});

describe("writes by older pages", () => {
  const stored = { unifiedLearningXp: bound, cloudGeneration: 2 };

  test("keep the queue they don't know", () => {
    // A write without the queue field gets the stored queue added and keeps its own new fields,
    // here the cursor.
    expect(guardUnifiedXpQueue(stored, { cloudGeneration: 2, cursor: 5 })).toEqual({ ...stored, cursor: 5 });
  });

  // Each row holds the message, extra fields for the new state, and the queue before and after. In
  // turn, the rows drop a pending claim, take back its task, change its owner, return a settled
  // claim to pending, lose a receipt, replace a receipt, and raise the generation with the queue
  // untouched.
  test.each<[string, object, UnifiedXpQueue, UnifiedXpQueue]>([
    ["待确认学习积分不能由旧页面丢弃。", {}, bound, { ...bound, pending: [boundClaim] }],
    ["待确认学习积分的原请求与任务绑定不能改变。", {}, bound, queue],
    [
      "待确认学习积分的原请求与任务绑定不能改变。",
      {},
      queue,
      { ...queue, pending: [{ ...claim, ownerId: uuid(3) }, other] },
    ],
    ["已确认学习积分不能回退为待发送请求。", {}, settled, bound],
    ["已确认学习积分回执不能由旧页面覆盖。", {}, settled, { ...settled, settled: [] }],
    [
      "已确认学习积分回执不能由旧页面覆盖。",
      {},
      settled,
      { ...settled, settled: [{ eventId: claim.eventId, outcome: "expired" }] },
    ],
    ["重建学习空间须使用独立受控事务。", { cloudGeneration: 3 }, queue, queue],
  ])("%s", (message, space, before, after) => {
    // The row's fields come after the default generation, so the last row can override 2 with 3.
    const next = { cloudGeneration: 2, ...space, unifiedLearningXp: after };
    expect(() => guardUnifiedXpQueue({ cloudGeneration: 2, unifiedLearningXp: before }, next)).toThrow(message);
  });

  test("may bind and settle claims", () => {
    for (const [before, after] of [
      [queue, bound],
      [bound, settled],
    ] as const) {
      const next = { unifiedLearningXp: after };
      expect(guardUnifiedXpQueue({ unifiedLearningXp: before }, next)).toBe(next);
    }
  });
});

describe("the protected copy", () => {
  const sync = { unifiedLearningXp: bound, cloudGeneration: 2, privacyResetId: uuid(7) };
  const document = '{"__writeEpoch":"epoch-1"}';
  const copy = buildUnifiedXpProtection(sync, document, 5);
  // Differs from sync only in its queue, where the first claim isn't bound to its task yet.
  const old = { cloudGeneration: 2, privacyResetId: uuid(7), unifiedLearningXp: queue };

  test("brings the queue back", () => {
    expect(restoreUnifiedXpProtection(old, copy, document)).toEqual(sync);
  });

  // In these cases the copy has no say, and the state comes back as the same object rather than as
  // an error.
  test.each([
    ["there is none", undefined, document],
    ["the document is missing", copy, undefined],
    ["the account cycle is another", copy, '{"__writeEpoch":"epoch-2"}'],
    ["the identity was deleted", copy, '{"__writeEpoch":"epoch-1","deleted":true}'],
  ])("says nothing when %s", (_, protection, text) => {
    expect(restoreUnifiedXpProtection(old, protection, text)).toBe(old);
  });

  test("stops a read that it contradicts, and a write without an epoch", () => {
    expect(() => restoreUnifiedXpProtection({ ...old, cloudGeneration: 3 }, copy, document)).toThrow(
      "旧页面的学习空间代次与积分保护记录不一致，原请求保留。",
    );
    // A copy that is present but broken must throw. Treating it like an absent one would silently
    // go on with the older queue.
    for (const bad of [{ ...copy!, revision: 6 }, { ...copy!, raw: "{" }, {} as typeof copy])
      expect(() => restoreUnifiedXpProtection(old, bad, document)).toThrow("学习积分保护记录损坏，原请求保留。");
    expect(() => buildUnifiedXpProtection(sync, "{}", 5)).toThrow("学习积分保护缺少当前账号周期。");
    // Without a queue there is nothing to protect, so the missing epoch doesn't matter.
    expect(buildUnifiedXpProtection({}, "{}", 5)).toBeUndefined();
  });
});
