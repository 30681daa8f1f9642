import { datedInstantText } from "../base/instants";
import { type Clean, flag, integer, isPlainRecord, nullable, oneOf, record, text, where } from "../base/schema";
import { claimTask, rewardDayOf, type UnifiedXpClaim, type XpClaimTask } from "../growth/xpClaimFormat";
import type { LearningSyncEvent } from "./learningEvent";
import { type LearningHead, learningHead, streamOf } from "./learningHead";

/** One page of the learner's heads, in the order in which the server changed them. */
interface LearningHeadPage {
  readonly snapshots: LearningHead[];
  /** Where the next page begins. */
  readonly cursor: number;
  readonly hasMore: boolean;
}

/** The server's word on one learning event, with the head as it stands now. */
type LearningEventReceipt = Clean<typeof eventReceipt>;

const headPageLength = 100;

export function parseHeadPage(rows: unknown, userId: string, cursor: number): LearningHeadPage {
  if (!Array.isArray(rows) || rows.length > headPageLength) throw new Error("学习服务返回了无效分页，原记录保留。");
  const snapshots = rows.map((row) => parseHeadRow(row, userId));
  if (snapshots.some(({ lastSequence }, index) => lastSequence <= (snapshots[index - 1]?.lastSequence ?? cursor)))
    throw new Error("学习同步顺序无效，原记录保留。");
  return { snapshots, cursor: snapshots.at(-1)?.lastSequence ?? cursor, hasMore: rows.length === headPageLength };
}

export function parseHeadRow(row: unknown, userId: string): LearningHead {
  if (!isPlainRecord(row)) throw new Error("学习同步响应无效。");
  if (row.owner_id !== userId) throw new Error("学习记录归属不匹配，未写入本机。");
  const { last_sequence: sequence, completed_at: completedAt } = row;
  const head = learningHead({
    courseId: row.course_id,
    lessonId: row.lesson_id,
    contentVersion: row.content_version,
    revision: row.revision,
    // Large numbers of a database travel as text.
    lastSequence: typeof sequence === "string" && /^[1-9]\d*$/.test(sequence) ? Number(sequence) : sequence,
    progress: row.progress,
    attempts: row.attempts,
    completionSource: row.completion_source,
    ...(completedAt !== null && { completedAt }),
    updatedAt: row.updated_at,
  });
  if (!head) throw new Error("学习记录格式或版本无效，未覆盖本机记录。");
  return head;
}

const eventReceipt = where(
  record({ snapshot: learningHead, acceptedRevision: integer(1), replayed: flag, correct: nullable(flag) }),
  ({ snapshot, acceptedRevision }) => acceptedRevision <= snapshot.revision,
);

export function parseLearningEventReceipt(answer: unknown, event: LearningSyncEvent): LearningEventReceipt {
  const receipt = eventReceipt(answer);
  const isAnswer =
    receipt &&
    streamOf(receipt.snapshot) === streamOf(event) &&
    (receipt.correct !== null) === (event.kind === "attempt");
  if (!isAnswer) throw new Error("学习同步回执不完整，请重试核对，原记录保留。");
  return receipt;
}

/** What the server may say to a claim. Every reason but the first settles the claim for good. */
export const unifiedXpClaimReasons = [
  "eligible",
  "not-completed",
  "historical",
  "imported",
  "disabled",
  "unregistered",
  "expired",
  "version-changed",
  "already-claimed",
] as const;

interface XpEligibility {
  readonly eligible: boolean;
  readonly reason: (typeof unifiedXpClaimReasons)[number];
  /** What to claim, when the lesson pays. */
  readonly task: XpClaimTask | null;
}

const claimErrors = {
  identity: "学习者空间已变化，原积分确认请求保留。",
  disabled: "服务器学习积分暂未启用，已保留待确认请求。",
  expired: "该次服务器学习积分确认已过期，不修改日期补领。",
  unconfirmed: "学习积分暂未确认，原请求已保留，联网后会沿用原编号重试。",
};

export class UnifiedXpClaimError extends Error {
  override readonly name = "UnifiedXpClaimError";

  constructor(readonly kind: keyof typeof claimErrors) {
    super(claimErrors[kind]);
  }
}

const claimAnswer = record({
  schemaVersion: oneOf(1),
  policyVersion: oneOf(2),
  ownerId: text(),
  generation: integer(),
  courseId: text(),
  lessonId: text(),
  contentVersion: text(),
  eligible: flag,
  reason: oneOf(...unifiedXpClaimReasons),
  taskKind: oneOf("lesson"),
  fundingEnabled: oneOf(false),
  serverTime: datedInstantText,
  taskId: nullable(text()),
  taskVersion: nullable(integer()),
  rewardDay: nullable(text()),
});

export function parseUnifiedXpClaim(answer: unknown, claim: UnifiedXpClaim): XpEligibility {
  const clean = claimAnswer(answer);
  const identity = ["ownerId", "generation", "courseId", "lessonId", "contentVersion"] as const;
  if (clean && identity.every((name) => clean[name] === claim[name])) {
    const { eligible, reason, taskId, taskVersion, rewardDay, serverTime } = clean;
    const task = claimTask({ id: taskId, version: taskVersion });
    const isToday = rewardDay === claim.rewardDay && rewardDay === rewardDayOf(serverTime);
    if (eligible && reason === "eligible" && task && isToday) return { eligible, reason, task };
    if (!eligible && reason !== "eligible" && taskId === null && taskVersion === null && rewardDay === null)
      return { eligible, reason, task: null };
  }
  throw new UnifiedXpClaimError("unconfirmed");
}
