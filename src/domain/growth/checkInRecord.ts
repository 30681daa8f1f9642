import { originText } from "../base/addresses";
import { lowerCaseUuid } from "../base/ids";
import type { DayKey } from "../base/instants";
import { type Clean, nullable, oneOf, record } from "../base/schema";
import { serverDay, serverTimeMicros } from "../base/serverTime";
import { type CheckinReceipt, checkinReceipt, type GrowthSnapshot, growthSnapshot } from "./checkInReply";

/** An account's check-ins as one device knows them: the request that waits, the last one confirmed, and how things stand. */
export type LearnerGrowthRecord = Clean<typeof learnerGrowthRecord>;

export interface LearnerGrowthScope {
  readonly userId: string;
  /** The origin of the learner backend. */
  readonly project: string;
}

export class GrowthStorageError extends Error {
  override readonly name = "GrowthStorageError";

  constructor() {
    super("签到请求记录未能安全保存或读取。请保留站点数据后重试，本机学习记录保持不变。");
  }
}

const scopeFields = {
  userId: lowerCaseUuid,
  project: originText,
};
const growthScope = record(scopeFields);

const learnerGrowthRecord = record({
  ...scopeFields,
  version: oneOf(1),
  pending: nullable(record({ eventId: lowerCaseUuid, rewardDate: serverDay })),
  receipt: nullable(checkinReceipt),
  snapshot: nullable(growthSnapshot),
});

export function learnerGrowthRecordKey(scope: LearnerGrowthScope): string {
  const { project, userId } = growthScope(scope) ?? refuse();
  return JSON.stringify([project, userId]);
}

/** Nothing stored yet counts as an empty record. */
export function parseLearnerGrowthRecord(
  stored: unknown,
  { userId, project }: LearnerGrowthScope,
): LearnerGrowthRecord {
  if (stored === undefined) return { userId, project, version: 1, pending: null, receipt: null, snapshot: null };
  const known = learnerGrowthRecord(stored);
  return known?.userId === userId && known.project === project ? known : refuse();
}

/** Answers may overtake each other. One from before the last confirmed check-in is refused. */
export function withGrowthSnapshot(known: LearnerGrowthRecord, snapshot: GrowthSnapshot): LearnerGrowthRecord {
  const { receipt, snapshot: stored } = known;
  const { checkinCount, xpTotal } = snapshot;
  if (
    receipt &&
    (receipt.checkinCount > checkinCount || (receipt.checkinCount === checkinCount && receipt.xpTotal > xpTotal))
  )
    return refuse();
  const isNewer =
    !stored ||
    stored.checkinCount < checkinCount ||
    (stored.checkinCount === checkinCount &&
      serverTimeMicros(stored.serverTime) < serverTimeMicros(snapshot.serverTime));
  return isNewer ? { ...known, snapshot } : known;
}

/** A request belongs to its day for good. While one waits there is no second one. */
export function withCheckinRequest(
  known: LearnerGrowthRecord,
  rewardDate: DayKey,
  eventId: string,
): LearnerGrowthRecord {
  if (known.pending) return known;
  const { snapshot } = known;
  if (!snapshot?.enabled || snapshot.claimedToday || snapshot.rewardDate !== rewardDate) return refuse();
  return { ...known, pending: { eventId, rewardDate } };
}

export function withCheckinReceipt(known: LearnerGrowthRecord, receipt: CheckinReceipt): LearnerGrowthRecord {
  if (known.pending?.eventId !== receipt.eventId) return known;
  if (known.pending.rewardDate !== receipt.rewardDate) return refuse();
  return { ...known, pending: null, receipt };
}

export function withoutCheckinRequest(known: LearnerGrowthRecord, eventId: string): LearnerGrowthRecord {
  return known.pending?.eventId === eventId ? { ...known, pending: null } : known;
}

function refuse(): never {
  throw new GrowthStorageError();
}
