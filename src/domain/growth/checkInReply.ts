import { uuid } from "../base/ids";
import { type DayKey, shanghaiDayKey } from "../base/instants";
import { type Clean, flag, integer, record, where } from "../base/schema";
import { serverDay, serverTime } from "../base/serverTime";

/** The account's check-ins and XP as the learner backend keeps them, apart from everything on this device. */
export type GrowthSnapshot = Clean<typeof growthSnapshot>;
/** The backend's answer to one check-in request. */
export type CheckinReceipt = Clean<typeof checkinReceipt>;

const growthErrors = {
  configuration: "学习者服务尚未配置。",
  identity: "登录状态已变化，请重新登录原账号。",
  disabled: "云端签到尚未启用，现有本机记录不受影响。",
  expired: "原签到日期已结束，这次待发送请求未补领奖励。请刷新后再签到。",
  limited: "当日签到请求次数已达上限，请稍后刷新状态。已确认的请求仍可按原编号重试。",
  unconfirmed: "未能确认云端签到结果，请保留站点数据后重试。系统会沿用原请求，不会重复发奖。",
};

export class LearnerGrowthError extends Error {
  override readonly name = "LearnerGrowthError";

  constructor(readonly kind: keyof typeof growthErrors) {
    super(growthErrors[kind]);
  }
}

const count = integer(0);
const cycleDay = integer(1, 7);
const rewardXp = integer(0, 10_000);
const ruleVersion = integer(1, 2_147_483_647);

export const growthSnapshot = where(
  record({
    enabled: flag,
    claimedToday: flag,
    rewardDate: serverDay,
    serverTime,
    xpTotal: count,
    checkinCount: count,
    nextCycleDay: cycleDay,
    nextRewardXp: rewardXp,
    ruleVersion,
  }),
  (snapshot) =>
    snapshot.nextCycleDay === (snapshot.checkinCount % 7) + 1 &&
    !(snapshot.claimedToday && snapshot.checkinCount === 0) &&
    isRewardDateOfServerTime(snapshot.rewardDate, snapshot.serverTime),
);

export const checkinReceipt = where(
  record({
    eventId: uuid,
    alreadyClaimed: flag,
    rewardDate: serverDay,
    cycleDay,
    rewardXp,
    ruleVersion,
    xpTotal: count,
    checkinCount: integer(1),
    serverTime,
  }),
  (receipt) =>
    !(receipt.alreadyClaimed && receipt.rewardXp > 0) &&
    receipt.xpTotal >= receipt.rewardXp &&
    isRewardDateOfServerTime(receipt.rewardDate, receipt.serverTime),
);

/** Rewards belong to the Shanghai day of the server's clock. */
function isRewardDateOfServerTime(day: DayKey, time: string): boolean {
  return shanghaiDayKey(Date.parse(time)) === day;
}

export function parseGrowthSnapshot(answer: unknown): GrowthSnapshot {
  return growthSnapshot(answer) ?? unconfirmed();
}

export function parseCheckinReceipt(answer: unknown, requestId: string): CheckinReceipt {
  const receipt = checkinReceipt(answer);
  return receipt?.eventId === requestId.toLowerCase() ? receipt : unconfirmed();
}

function unconfirmed(): never {
  throw new LearnerGrowthError("unconfirmed");
}
