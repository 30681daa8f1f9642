/*
 * Defines and checks the stored and received forms of XP claims: the claim, the server's receipt,
 * and the queue that holds pending and settled ones. Schemas check each record on its own, and the
 * functions below add what spans several: a receipt has to fit its claim, and an event id may
 * occur only once in a queue.
 */
import { originText } from "../base/addresses";
import { areDistinct } from "../base/distinct";
import { lowerCaseUuid, slug } from "../base/ids";
import { type DayKey, dayKey, isInstantText, shanghaiDayKey } from "../base/instants";
import { type Clean, conforms, integer, list, matching, oneOf, optional, record, text, where } from "../base/schema";
import { learningGeneration } from "../account/learnerDataReply";

/**
 * A learner's claim to server XP for one completed lesson. It keeps its event id through every retry, reload and crash,
 * so the server can pay it once and only once. It never changes the XP of this device.
 */
export type UnifiedXpClaim = Clean<typeof unifiedXpClaim>;
export type UnifiedXpReceipt = Clean<typeof unifiedXpReceipt>;
export type UnifiedXpQueue = Clean<typeof unifiedXpQueue>;
export type XpClaimTask = Clean<typeof claimTask>;
export type XpClaimOutcome = Clean<typeof claimOutcome>;

/**
 * The queue's schema refuses a longer settled list, so older entries have to go before new ones
 * are added to a full one.
 */
export const maxSettledClaims = 2000;

/**
 * Checks only how the text begins; whether it is a real instant comes out when the reward day is
 * derived from it.
 */
const datedTime = matching(/^\d{4}-\d{2}-\d{2}T/);
const claimOutcome = oneOf("claimed", "ineligible", "expired");
export const claimTask = record({ id: matching(/^[a-z0-9][a-z0-9-]{0,99}$/), version: integer(1, 2_147_483_647) });

/**
 * The reward day has to be the Shanghai day of completion: 2027-01-02T16:30:00Z belongs to
 * 2027-01-03.
 */
const unifiedXpClaim = where(
  record({
    eventId: lowerCaseUuid,
    ownerId: lowerCaseUuid,
    generation: learningGeneration,
    courseId: slug(200),
    lessonId: slug(300),
    contentVersion: matching(/^managed:[1-9]\d{0,8}$/),
    contentOrigin: where(originText, (origin) => origin.startsWith("https:")),
    completedAt: datedTime,
    rewardDay: dayKey,
    task: optional(claimTask),
  }),
  ({ completedAt, rewardDay }) => rewardDayOf(completedAt) === rewardDay,
);

const unifiedXpReceipt = where(
  record({
    policyVersion: oneOf(2),
    eventId: lowerCaseUuid,
    kind: oneOf("lesson"),
    rewardDay: dayKey,
    xpAwarded: integer(0, 150),
    fundingAwardedCents: oneOf(0),
    serverTime: datedTime,
  }),
  ({ serverTime, rewardDay }) => rewardDayOf(serverTime) === rewardDay,
);

/**
 * A claimed entry needs a receipt with its own event id; the other outcomes must have none.
 */
const settledClaim = where(
  record({ eventId: lowerCaseUuid, outcome: claimOutcome, receipt: optional(unifiedXpReceipt) }),
  ({ eventId, outcome, receipt }) => (outcome === "claimed" ? receipt?.eventId === eventId : receipt === undefined),
);

const unifiedXpQueue = record({
  pending: list(unifiedXpClaim, 1000),
  settled: list(settledClaim, maxSettledClaims),
  problem: optional(text(0, 2000)),
});

/**
 * Text that is no instant gives undefined, which equals no reward day, so the record that holds it
 * is refused.
 */
export function rewardDayOf(time: string): DayKey | undefined {
  return isInstantText(time) ? shanghaiDayKey(Date.parse(time)) : undefined;
}

export function isValidUnifiedXpClaim(value: unknown): value is UnifiedXpClaim {
  return conforms(unifiedXpClaim, value);
}

export function parseUnifiedXpReceipt(answer: unknown, claim: UnifiedXpClaim): UnifiedXpReceipt {
  const receipt = unifiedXpReceipt(answer);
  // An answer that fails the schema is caught here too, as its missing event id can't equal the
  // claim's.
  if (receipt?.eventId !== claim.eventId || receipt.rewardDay !== claim.rewardDay)
    throw new Error("学习积分回执不完整，原确认请求保留。");
  return receipt;
}

export function validateUnifiedXpQueue(value: unknown): UnifiedXpQueue {
  const queue = unifiedXpQueue(value);
  if (!queue) throw new Error("学习积分确认记录损坏，原记录保留。");
  // Pending and settled are checked together, so a claim can't be waiting and settled at once.
  const ids = [...queue.pending, ...queue.settled].map(({ eventId }) => eventId);
  if (!areDistinct(ids)) throw new Error("学习积分确认请求重复，原记录保留。");
  // The caller gets back the value it passed in; the parsed queue serves only for the checks.
  return value as UnifiedXpQueue;
}
