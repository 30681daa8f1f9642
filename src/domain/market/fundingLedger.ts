import { toCents } from "../base/cents";
import { areDistinct } from "../base/distinct";
import { newRecordId } from "../base/ids";
import { type DayKey, dayNumber, shanghaiDayKey, shanghaiDayNumber, shanghaiWeekKey, timeText } from "../base/instants";
import { type Clean, flag, integer, list, oneOf, optional, record, text, where } from "../base/schema";
import type { Lesson } from "../course/lesson";
import { type PaperPosition, paperPosition } from "./paperPosition";

/**
 * The cash of one paper trading cycle, as the list of everything that changed it. Learning grants of earlier cycles
 * travel on as `priorGrants`: they add nothing to the cash, but keep a lesson, a week or the questionnaire from paying twice.
 */
export type FundingLedger = Clean<typeof fundingLedger>;
export type FundingEvent = Clean<typeof fundingEvent>;
export type FundingEventType = FundingEvent["type"];

export interface FundingRewardStatus {
  readonly today: DayKey;
  readonly week: DayKey;
  readonly dailyPaid: number;
  readonly dailyRemaining: number;
  readonly weeklyCompleted: number;
  readonly questionnairePaid: boolean;
  readonly weeklyPaid: boolean;
}

/** What every paper cycle starts with. */
export const openingCapitalCents = 120_000;
/** The same in US dollars. */
export const initialPaperCash = openingCapitalCents / 100;

export const fundingRules = {
  questionnaireCents: 2_000,
  lessonCents: 2_000,
  paidLessonsPerDay: 5,
  weeklyCents: 5_000,
  lessonsPerWeek: 3,
} as const;

const maxEvents = 10_000;
const maxTextLength = 240;

const shortText = text(1, maxTextLength);
const distinctTexts = where(list(shortText), areDistinct);
const fundingEvent = record({
  id: shortText,
  key: text(),
  type: oneOf("opening", "questionnaire", "lesson", "weekly", "buy", "sell"),
  sourceId: shortText,
  title: shortText,
  amountCents: integer(),
  createdAt: timeText,
  ruleVersion: oneOf(1),
});

/** The record's shape alone. Whether its events follow the rules is for the ledger's verification to say. */
export const fundingLedger = record({
  version: oneOf(1),
  cycleId: shortText,
  openedAt: timeText,
  migrated: flag,
  openingPositions: list(paperPosition),
  openingOrderIds: distinctTexts,
  historicalLessonIds: distinctTexts,
  questionnaireHistorical: flag,
  questionnaireBaselineChecked: flag,
  events: where(
    list(fundingEvent, maxEvents, 1),
    (events) => areDistinct(events.map((event) => event.id)) && areDistinct(events.map((event) => event.key)),
  ),
  priorGrants: optional(where(list(fundingEvent, maxEvents), (grants) => areDistinct(grants.map(sourceOf)))),
});

export function createFundingLedger(
  openingDollars = initialPaperCash,
  openingPositions: readonly PaperPosition[] = [],
  openingOrders: readonly { readonly id: string }[] = [],
  historicalLessonIds: readonly string[] = [],
  migrated = false,
  now = Date.now(),
): FundingLedger {
  const amountCents = toCents(openingDollars);
  if (amountCents === undefined) throw new RangeError("The opening cash can't be counted in cents.");
  const cycleId = newRecordId();
  const title = migrated ? "旧账户期初现金快照" : "初始模拟资金";
  const opening = newEvent(cycleId, { type: "opening", sourceId: "opening", title, amountCents }, now);
  return {
    version: 1,
    cycleId,
    openedAt: opening.createdAt,
    migrated,
    openingPositions: openingPositions.map((position) => ({ ...position })),
    openingOrderIds: [...new Set(openingOrders.map((order) => order.id))],
    historicalLessonIds: historicalLessonIds.filter(canBePaid),
    questionnaireHistorical: false,
    questionnaireBaselineChecked: false,
    events: [opening],
  };
}

/** Whether completing the lesson earns simulated funds. */
export function isPaperRewardEligible(lesson: Lesson): boolean {
  return lesson.paperRewardEligible === true && !lesson.isIndependentPractice;
}

/** Lessons with longer ids never pay, and a ledger that names one is refused. */
export function canBePaid(lessonId: string): boolean {
  return shortText(lessonId) !== undefined;
}

/**
 * A new cycle with fresh capital. What was granted once stays granted. It is the way on for a ledger that is full, or that a
 * clock once ran ahead of: that one would otherwise stay blocked until its last event is past.
 */
export function reopenFundingLedger(ledger: FundingLedger, now = Date.now()): FundingLedger {
  if (Number.isNaN(now)) throw new Error("训练账户当前不可重开。");
  return {
    ...createFundingLedger(undefined, [], [], ledger.historicalLessonIds, false, now),
    questionnaireHistorical: ledger.questionnaireHistorical,
    questionnaireBaselineChecked: true,
    priorGrants: allGrants(ledger),
  };
}

/** Why no cash can move at the moment, as the learner reads it, or the empty text. */
export function fundingBlockReason(ledger: FundingLedger | null | undefined, now = Date.now()): string {
  if (!ledger) return "资金账本校验失败，已暂停资金操作。请导入有效备份。";
  // Put this way round, a time that is none counts as wrong as well.
  if (!(now >= Date.parse(ledger.events.at(-1)!.createdAt))) return "设备时间早于资金流水，请校准设备时间后重试。";
  if (ledger.events.length > maxEvents - 2) return "本机资金流水已达到容量上限，请先导出备份。";
  return "";
}

/** Whether a lesson's grant and that of its week may find no room. Only a new cycle makes some. */
export function isFundingLedgerFull({ events }: FundingLedger): boolean {
  return events.length >= maxEvents - 2;
}

/** When cash moves again by itself, in a ledger that a clock once ran ahead of. */
export function fundingResumesAt(ledger: FundingLedger, now = Date.now()): string | undefined {
  const { createdAt } = ledger.events.at(-1)!;
  return now < Date.parse(createdAt) ? createdAt : undefined;
}

export function fundingBalanceCents(ledger: FundingLedger): number {
  return sumCents(ledger.events);
}

/** The newest event first, each with the cash that it left. */
export function withRunningBalance(events: readonly FundingEvent[]): (FundingEvent & { readonly balance: number })[] {
  let balance = 0;
  return events.map((event) => ({ ...event, balance: (balance += event.amountCents) })).toReversed();
}

/** What learning added to the cash of this cycle. */
export function fundingGrantsCents(ledger: FundingLedger): number {
  return sumCents(ledger.events.filter(isGrant));
}

/** The grants of earlier cycles and of this one, in the order in which they were booked. */
export function allGrants(ledger: FundingLedger): FundingEvent[] {
  return [...(ledger.priorGrants ?? []), ...ledger.events.filter(isGrant)];
}

/** Nothing when the ledger is blocked, the source was booked before or the cash wouldn't cover the amount. */
export function appendFundingEvent(
  ledger: FundingLedger,
  type: FundingEventType,
  sourceId: string,
  title: string,
  amountCents: number,
  now: number,
): FundingLedger | undefined {
  const isSameSource = (event: FundingEvent) => event.type === type && event.sourceId === sourceId;
  const balanceCents = fundingBalanceCents(ledger) + amountCents;
  const allowed =
    !fundingBlockReason(ledger, now) &&
    shortText(sourceId) !== undefined &&
    Number.isSafeInteger(balanceCents) &&
    balanceCents >= 0 &&
    !ledger.events.some(isSameSource) &&
    !ledger.priorGrants?.some(isSameSource);
  if (!allowed) return undefined;
  const event = newEvent(ledger.cycleId, { type, sourceId, title, amountCents }, now);
  return { ...ledger, events: [...ledger.events, event] };
}

export function fundingRewardStatus(ledger: FundingLedger, now = Date.now()): FundingRewardStatus {
  const week = shanghaiWeekKey(now);
  const monday = dayNumber(week);
  const grants = allGrants(ledger);
  const lessons = grants
    .filter((grant) => grant.type === "lesson")
    .map(({ amountCents, createdAt }) => ({ amountCents, day: shanghaiDayNumber(Date.parse(createdAt)) }));
  const dailyPaid = lessons.filter(({ amountCents, day }) => amountCents > 0 && day === shanghaiDayNumber(now)).length;
  return {
    today: shanghaiDayKey(now),
    week,
    dailyPaid,
    dailyRemaining: Math.max(0, fundingRules.paidLessonsPerDay - dailyPaid),
    weeklyCompleted: lessons.filter(({ day }) => day >= monday && day < monday + 7).length,
    questionnairePaid: grants.some((grant) => grant.type === "questionnaire"),
    weeklyPaid: grants.some((grant) => grant.type === "weekly" && grant.sourceId === week),
  };
}

export function grantQuestionnaireFunding(ledger: FundingLedger, now = Date.now()): FundingLedger | undefined {
  if (ledger.questionnaireHistorical || fundingRewardStatus(ledger, now).questionnairePaid) return undefined;
  return appendFundingEvent(
    ledger,
    "questionnaire",
    "first",
    "首次完成学习偏好问卷",
    fundingRules.questionnaireCents,
    now,
  );
}

/** Books the lesson, with nothing once the day's paid lessons are used up, and the week that it completes. Both or none. */
export function grantLessonFunding(ledger: FundingLedger, lesson: Lesson, now = Date.now()): FundingLedger | undefined {
  if (!isPaperRewardEligible(lesson) || ledger.historicalLessonIds.includes(lesson.id)) return undefined;
  const { dailyPaid, weeklyCompleted, weeklyPaid, week } = fundingRewardStatus(ledger, now);
  const granted = appendFundingEvent(ledger, "lesson", lesson.id, lesson.title, lessonGrantCents(dailyPaid), now);
  if (!granted || weeklyPaid || weeklyCompleted + 1 < fundingRules.lessonsPerWeek) return granted;
  return appendFundingEvent(granted, "weekly", week, "本周完成三个不同合格课节", fundingRules.weeklyCents, now);
}

export function lessonGrantCents(paidThatDay: number): number {
  return paidThatDay < fundingRules.paidLessonsPerDay ? fundingRules.lessonCents : 0;
}

function newEvent(
  cycleId: string,
  details: Pick<FundingEvent, "type" | "sourceId" | "title" | "amountCents">,
  now: number,
): FundingEvent {
  return {
    id: newRecordId(),
    key: `${cycleId}:${sourceOf(details)}`,
    ...details,
    // Course authors may leave a title empty; the record may not.
    title: (details.title || details.sourceId).slice(0, maxTextLength),
    createdAt: new Date(now).toISOString(),
    ruleVersion: 1,
  };
}

/** What an event is for; each is booked once. */
export function sourceOf({ type, sourceId }: Pick<FundingEvent, "type" | "sourceId">): string {
  return `${type}:${sourceId}`;
}

function isGrant(event: FundingEvent): boolean {
  return event.type === "questionnaire" || event.type === "lesson" || event.type === "weekly";
}

function sumCents(events: readonly FundingEvent[]): number {
  return events.reduce((sum, event) => sum + event.amountCents, 0);
}
