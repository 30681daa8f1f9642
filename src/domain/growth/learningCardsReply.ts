import { areDistinct } from "../base/distinct";
import { uuid } from "../base/ids";
import { addDays, type DayKey, shanghaiDayKey } from "../base/instants";
import { type Clean, flag, integer, list, matching, nullable, oneOf, optional, record, where } from "../base/schema";
import { serverDay, serverTime } from "../base/serverTime";
import { learningGeneration } from "../account/learnerDataReply";

/** A signed-in learner's cards as the learner backend keeps them. */
export type LearningCardWallet = Clean<typeof learningCardWallet>;
export type LearningCardUse = Clean<typeof learningCardUse>;
/** Whether the backend lets the learner into one lesson now. */
export type LearningCardAccess = Clean<typeof learningCardAccess>;

export const cardKind = oneOf("acceleration", "protection");
export const serverId = matching(/^[a-z0-9][a-z0-9-]{0,199}$/);

const envelopeFields = {
  schemaVersion: oneOf(1),
  ownerId: uuid,
  generation: learningGeneration,
  serverNow: serverTime,
  today: serverDay,
};

const learningCardUse = where(
  record({
    requestId: uuid,
    kind: cardKind,
    courseId: nullable(serverId),
    lessonId: nullable(serverId),
    /** The day of an acceleration; the protected day, which is the one before, of a protection. */
    date: serverDay,
    usedAt: serverTime,
  }),
  ({ kind, courseId, lessonId, date, usedAt }) => {
    const usedOn = shanghaiDayKey(Date.parse(usedAt));
    return kind === "acceleration"
      ? courseId !== null && lessonId !== null && date === usedOn
      : courseId === null && lessonId === null && date === addDays(usedOn, -1);
  },
);

const protectionEligibility = where(
  record({
    eligible: flag,
    reason: oneOf(
      "eligible",
      "no-today-learning",
      "already-studied",
      "already-protected",
      "no-prior-streak",
      "limit",
      "no-card",
    ),
    date: nullable(serverDay),
  }),
  ({ eligible, reason, date }) => eligible === (reason === "eligible") && eligible === (date !== null),
);

const learningCardWallet = where(
  record({
    ...envelopeFields,
    revision: integer(0),
    timezone: oneOf("Asia/Shanghai"),
    balances: record({ acceleration: integer(0, 1), protection: integer(0, 1) }),
    uses: list(learningCardUse, 2),
    realStudyDates: list(serverDay, 30_000),
    /** When the latest lesson of each course was learned, on whatever device, unless that is long ago. */
    latestLessons: optional(list(record({ courseId: serverId, completedAt: serverTime }))),
    protectionEligibility,
  }),
  ({ today, revision, balances, uses, realStudyDates, protectionEligibility: { date } }) => {
    const used = (kind: LearningCardUse["kind"]) => uses.filter((use) => use.kind === kind).length;
    return (
      revision === uses.length &&
      areDistinct(uses.map(({ requestId }) => requestId.toLowerCase())) &&
      balances.acceleration === 1 - used("acceleration") &&
      balances.protection === 1 - used("protection") &&
      realStudyDates.every((day, index) => day <= today && (index === 0 || realStudyDates[index - 1]! < day)) &&
      (date === null || date === addDays(today, -1))
    );
  },
);

const learningCardAccess = where(
  record({
    ...envelopeFields,
    courseId: serverId,
    lessonId: serverId,
    allowed: flag,
    canAccelerate: flag,
    reason: oneOf("first", "completed", "legacy", "ready", "accelerated", "prerequisite", "daily-limit"),
    nextUnlockAt: nullable(serverTime),
  }),
  ({ allowed, canAccelerate, reason, nextUnlockAt }) =>
    allowed === (reason !== "prerequisite" && reason !== "daily-limit") &&
    (!canAccelerate || reason === "daily-limit") &&
    (nextUnlockAt !== null) === (reason === "daily-limit"),
);

/** Lesson ids on the server begin with their course's id, as they do on the device. */
export function cardLessonId(courseId: string, lessonId: string): string {
  return lessonId.startsWith(`${courseId}-`) ? lessonId : `${courseId}-${lessonId}`;
}

export function parseLearningCardWallet(answer: unknown, learnerId: string, generation: number): LearningCardWallet {
  const wallet = learningCardWallet(answer);
  return wallet && isAddressed(wallet, learnerId, generation) ? wallet : refuse();
}

export function parseLearningCardAccess(
  answer: unknown,
  learnerId: string,
  generation: number,
  courseId: string,
  lessonId: string,
): LearningCardAccess {
  const access = learningCardAccess(answer);
  const isAsked = access?.courseId === courseId && access.lessonId === lessonId;
  return isAsked && isAddressed(access, learnerId, generation) ? access : refuse();
}

/** Whether an answer is for this learner and learning space, and dated by the server's own Shanghai day. */
function isAddressed(
  answer: { ownerId: string; generation: number; serverNow: string; today: DayKey },
  learnerId: string,
  generation: number,
): boolean {
  return (
    answer.ownerId === learnerId &&
    answer.generation === generation &&
    answer.today === shanghaiDayKey(Date.parse(answer.serverNow))
  );
}

function refuse(): never {
  throw new Error("学习卡片服务结果格式或归属无效，请重新读取。");
}
