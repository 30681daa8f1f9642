import { addDays, type DayKey, isDayKey, nextLocalMidnight, shanghaiDayKey } from "../base/instants";
import { entryOf } from "../base/textMap";
import type { Lesson } from "../course/lesson";
import { idText, learningCardPolicy, type LearningCardsRecord } from "./learningCardsRecord";

export interface LessonUnlockCheck {
  readonly allowed: boolean;
  readonly reason: string;
  readonly nextUnlockAt: string | null;
  readonly canAccelerate: boolean;
}

export interface CardUseResult {
  /** The very same record when no card was used. */
  readonly state: LearningCardsRecord;
  readonly ok: boolean;
  readonly reason: string;
}

export interface ProtectionCheck {
  readonly eligible: boolean;
  readonly reason: string;
  readonly date: DayKey | null;
}

export interface ProtectedStreakSummary {
  readonly streakDays: number;
  readonly displayStreakDays: number;
  readonly actualStudyDays: number;
  readonly actualDays: number;
  readonly protectedDays: number;
  readonly protectedDates: DayKey[];
  readonly realStudyDates: DayKey[];
}

const clockReason = "设备时间早于已保存记录，请校准时间后重试";

export function createLearningCards(now = Date.now()): LearningCardsRecord {
  if (Number.isNaN(new Date(now).getTime())) throw new Error("学习卡片时间无效。");
  const at = new Date(now).toISOString();
  return {
    version: learningCardPolicy.version,
    activatedAt: at,
    lastSeenAt: at,
    courses: {},
    completions: [],
    accelerationUses: [],
    protections: [],
  };
}

export function freeLearningCardsLeft(cards: Pick<LearningCardsRecord, "accelerationUses" | "protections">) {
  return {
    acceleration: Math.max(0, learningCardPolicy.freeAcceleration - cards.accelerationUses.length),
    protection: Math.max(0, learningCardPolicy.freeProtection - cards.protections.length),
  };
}

/** Lessons of published courses open one a day. Practice beside the courses doesn't wait, nor does a lesson that cards can't name. */
export function isDailyGatedLesson({ publication, isIndependentPractice, id, courseId }: Lesson): boolean {
  const canBeNamed = idText(id) !== undefined && idText(courseId) !== undefined;
  return publication !== undefined && !isIndependentPractice && canBeNamed;
}

/** What a learner can reach when a course is first seen stays open for good; only later lessons are paced. */
export function snapshotCourseUnlocks(
  cards: LearningCardsRecord,
  lessons: readonly Lesson[],
  completedIds: readonly string[],
  inProgressIds: readonly string[] = [],
  now = Date.now(),
): LearningCardsRecord {
  if (!isSeenSinceLastVisit(cards, now)) return cards;
  const fresh = lessons.filter(
    (lesson) => isDailyGatedLesson(lesson) && !Object.hasOwn(cards.courses, lesson.courseId),
  );
  if (fresh.length === 0) return cards;

  const completed = new Set(completedIds);
  const begun = new Set([...completedIds, ...inProgressIds]);
  const reachable = fresh.filter(
    ({ id, requiresCompletedLessonIds = [] }) =>
      begun.has(id) || requiresCompletedLessonIds.every((required) => completed.has(required)),
  );
  const courseIds = [...new Set(fresh.map(({ courseId }) => courseId))];
  const snapshotOf = (courseId: string) => {
    const open = reachable.filter((lesson) => lesson.courseId === courseId).map(({ id }) => id);
    return { legacyUnlockedLessonIds: [...new Set(open)] };
  };
  return {
    ...cards,
    courses: {
      ...cards.courses,
      ...Object.fromEntries(courseIds.map((courseId) => [courseId, snapshotOf(courseId)])),
    },
    lastSeenAt: new Date(now).toISOString(),
  };
}

/** Whether the learner may start the lesson now. The first rule that matches decides. */
export function checkLessonUnlock(
  cards: LearningCardsRecord,
  lesson: Lesson,
  completedIds: readonly string[],
  now = Date.now(),
): LessonUnlockCheck {
  const answer = (allowed: boolean, reason: string) => ({ allowed, reason, nextUnlockAt: null, canAccelerate: false });
  if (completedIds.includes(lesson.id)) return answer(true, "已完成，可随时复习");
  if (!isDailyGatedLesson(lesson)) return answer(true, "不适用每日解锁");
  if (!(lesson.requiresCompletedLessonIds ?? []).every((id) => completedIds.includes(id)))
    return answer(false, "请先完成前置课程");
  if (!isSeenSinceLastVisit(cards, now)) return answer(false, clockReason);
  if (entryOf(cards.courses, lesson.courseId)?.legacyUnlockedLessonIds.includes(lesson.id))
    return answer(true, "升级前已开放，保留学习入口");
  if (cards.accelerationUses.some((use) => isFor(use, lesson))) return answer(true, "已使用加速卡开放");

  const last = cards.completions.findLast((entry) => entry.courseId === lesson.courseId);
  // The learner's own midnight opens the next lesson, not Shanghai's.
  const unlockAt = last && nextLocalMidnight(Date.parse(last.at));
  if (unlockAt === undefined || now >= unlockAt) return answer(true, "可以开始");
  const today = shanghaiDayKey(now);
  const usedToday = cards.accelerationUses.filter((use) => use.date === today).length;
  return {
    allowed: false,
    reason: "今天的课程已完成，下一课程日将在明日开放",
    nextUnlockAt: new Date(unlockAt).toISOString(),
    canAccelerate: freeLearningCardsLeft(cards).acceleration > 0 && usedToday < learningCardPolicy.dailyAccelerations,
  };
}

/** Starts the wait for the next lesson of the course. `completedIds` are those from before this completion. */
export function recordLessonUnlockCompletion(
  cards: LearningCardsRecord,
  lesson: Lesson,
  completedIds: readonly string[],
  now = Date.now(),
): LearningCardsRecord {
  const isRecorded =
    !isDailyGatedLesson(lesson) ||
    completedIds.includes(lesson.id) ||
    cards.completions.some((entry) => entry.lessonId === lesson.id);
  if (isRecorded || !checkLessonUnlock(cards, lesson, completedIds, now).allowed) return cards;
  if (!Object.hasOwn(cards.courses, lesson.courseId)) throw new Error("请先初始化课程解锁快照。");
  const completion = { lessonId: lesson.id, courseId: lesson.courseId, ...dated(now) };
  return { ...cards, completions: [...cards.completions, completion], lastSeenAt: completion.at };
}

/** Opens the next course day at once. A repeated request id never costs a second card. */
export function applyAccelerationCard(
  cards: LearningCardsRecord,
  lesson: Lesson,
  completedIds: readonly string[],
  requestId: string,
  now = Date.now(),
): CardUseResult {
  const refuse = (reason: string) => ({ state: cards, ok: false, reason });
  if (idText(requestId) === undefined) return refuse("操作编号无效");
  const repeated = cards.accelerationUses.find((use) => use.requestId === requestId);
  if (repeated && isFor(repeated, lesson)) return { state: cards, ok: true, reason: "该解锁已完成，不会重复扣卡" };
  if (repeated) return refuse("操作编号已用于另一课程");
  if (cards.protections.some((use) => use.requestId === requestId)) return refuse("操作编号已用于连胜保护");
  const check = checkLessonUnlock(cards, lesson, completedIds, now);
  if (check.allowed) return refuse("该课程已经开放，无需使用加速卡");
  if (!check.canAccelerate) return refuse(check.nextUnlockAt ? "暂无可用加速卡或今日已使用" : check.reason);

  const use = { requestId, lessonId: lesson.id, courseId: lesson.courseId, ...dated(now) };
  return {
    state: { ...cards, accelerationUses: [...cards.accelerationUses, use], lastSeenAt: use.at },
    ok: true,
    reason: "下一课程日已提前开放，已使用1张加速卡",
  };
}

/** Only a single missed day can be covered: yesterday, between two studied days. */
export function checkStreakProtection(
  cards: LearningCardsRecord,
  studyDates: readonly DayKey[],
  now = Date.now(),
): ProtectionCheck {
  if (!isSeenSinceLastVisit(cards, now)) return { eligible: false, reason: clockReason, date: null };
  const today = shanghaiDayKey(now);
  const yesterday = addDays(today, -1);
  const windowStart = addDays(today, 1 - learningCardPolicy.protectionWindowDays);
  const refuse = (reason: string) => ({ eligible: false, reason, date: yesterday });
  if (!studyDates.includes(today)) return refuse("请先完成今天的有效学习");
  if (studyDates.includes(yesterday) || cards.protections.some(({ date }) => date === yesterday))
    return refuse("昨天没有需要保护的中断");
  if (!studyDates.includes(addDays(today, -2))) return refuse("仅支持保护紧邻昨天的单日中断，连续漏学不能恢复");
  if (cards.protections.filter(({ date }) => date >= windowStart).length >= learningCardPolicy.maxProtectionsInWindow)
    return refuse("滚动30天内最多使用2次连胜保护");
  if (freeLearningCardsLeft(cards).protection === 0) return refuse("暂无可用保护卡");
  return { eligible: true, reason: "昨天漏学，可以保护这次连胜；不会补发学习或奖励", date: yesterday };
}

export function applyStreakProtection(
  cards: LearningCardsRecord,
  studyDates: readonly DayKey[],
  requestId: string,
  now = Date.now(),
): CardUseResult {
  const refuse = (reason: string) => ({ state: cards, ok: false, reason });
  if (idText(requestId) === undefined) return refuse("操作编号无效");
  if (cards.protections.some((use) => use.requestId === requestId))
    return { state: cards, ok: true, reason: "该连胜保护已完成，不会重复扣卡" };
  if (cards.accelerationUses.some((use) => use.requestId === requestId)) return refuse("操作编号已用于课程加速");
  const { eligible, reason, date } = checkStreakProtection(cards, studyDates, now);
  if (!eligible || date === null) return refuse(reason);

  const protection = { requestId, date, at: new Date(now).toISOString() };
  return {
    state: { ...cards, protections: [...cards.protections, protection], lastSeenAt: protection.at },
    ok: true,
    reason: "已保护昨天的连胜，未补发学习、XP或模拟资金",
  };
}

/** The streak with protected days counted in. It ends today, or yesterday while today is still open. */
export function summarizeProtectedStreak(
  cards: Pick<LearningCardsRecord, "protections">,
  studyDates: readonly DayKey[],
  now = Date.now(),
): ProtectedStreakSummary {
  const today = shanghaiDayKey(now);
  const studied = new Set(studyDates.filter((date) => isDayKey(date) && date <= today));
  const covered = new Set(
    cards.protections.map(({ date }) => date).filter((date) => date <= today && !studied.has(date)),
  );
  const counts = (date: DayKey) => studied.has(date) || covered.has(date);

  let streakDays = 0;
  let protectedDays = 0;
  for (let date = counts(today) ? today : addDays(today, -1); counts(date); date = addDays(date, -1)) {
    streakDays += 1;
    if (covered.has(date)) protectedDays += 1;
  }
  const actualDays = streakDays - protectedDays;
  return {
    streakDays,
    displayStreakDays: streakDays,
    actualStudyDays: actualDays,
    actualDays,
    protectedDays,
    protectedDates: [...covered],
    realStudyDates: [...studied].toSorted(),
  };
}

/** A clock set back behind the last change must neither open a lesson again nor date anything anew. */
function isSeenSinceLastVisit(cards: LearningCardsRecord, now: number): boolean {
  return now >= Date.parse(cards.lastSeenAt);
}

function isFor(use: { lessonId: string; courseId: string }, lesson: Lesson): boolean {
  return use.lessonId === lesson.id && use.courseId === lesson.courseId;
}

export function dated(now: number) {
  return { date: shanghaiDayKey(now), at: new Date(now).toISOString() };
}
