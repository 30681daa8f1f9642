/*
 * Turns an unknown reply into typed funding data or refuses it with one fixed sentence. Each
 * schema checks the shape and ranges of its members and then, through `where`, the rules that tie
 * them together; the exported types are derived from these schemas and change with them. The
 * snapshot validator adds what a schema can't know: whose page was asked for, from which cursor,
 * and whether its rows join up.
 */
import { lowerCaseUuid, slug } from "../base/ids";
import { datedInstantText, type DayKey, dayKey, shanghaiDayKey, weekKeyOfDay } from "../base/instants";
import { type Clean, flag, integer, list, matching, nullable, oneOf, record, where } from "../base/schema";

/** The terms on which the learner backend grants simulated funds for learning. */
export type FundingRule = Clean<typeof fundingRule>;
/** One booking in the account's funding ledger on the server. */
export type FundingEntry = Clean<typeof fundingEntry>;
/** The account's totals with one page of its bookings, newest first. Amounts are cents of simulated dollars. */
export type FundingSnapshot = Clean<typeof fundingSnapshot>;

/**
 * This is an exact size, not just an upper bound: a page with fewer rows is refused while older
 * bookings remain to fill it.
 */
const pageLength = 30;
const maxEntries = 10_000;

const count = integer(0);
const ruleVersion = integer(1, 2_147_483_647);
const shortSlug = slug(100);

/**
 * A day's cap must leave room for one lesson: with lessons at 2,000 cents, a cap of 1,999 is
 * refused.
 */
const fundingRule = where(
  record({
    version: ruleVersion,
    openingCents: integer(0, 100_000_000),
    lessonCents: integer(1, 1_000_000),
    dailyLessonLimit: integer(1, 1000),
    dailyCapCents: integer(1, 100_000_000),
    weeklyTarget: integer(1, 1000),
    weeklyCents: integer(0, 100_000_000),
  }),
  ({ dailyCapCents, lessonCents }) => dailyCapCents >= lessonCents,
);

const fundingEntry = where(
  record({
    sequence: integer(1, maxEntries),
    kind: oneOf("opening", "lesson", "weekly"),
    amountCents: count,
    balanceAfterCents: count,
    reason: oneOf("initial", "weekly_target", "awarded", "daily_cap"),
    ruleVersion,
    eventId: lowerCaseUuid,
    sourceId: nullable(matching(/^[a-z0-9][a-z0-9-]{0,99}$/)),
    courseId: nullable(shortSlug),
    lessonId: nullable(shortSlug),
    rewardDate: dayKey,
    rewardWeek: dayKey,
    createdAt: datedInstantText,
  }),
  (entry) => {
    const { kind, sequence, amountCents, balanceAfterCents } = entry;
    // A lesson's reason depends on its amount: 0 cents must say `daily_cap`, anything more
    // `awarded`.
    const reasons = {
      opening: "initial",
      weekly: "weekly_target",
      lesson: amountCents === 0 ? "daily_cap" : "awarded",
    };
    // Comparing two booleans binds both ways: sequence 1 must be the opening, and no later booking
    // may be one. Likewise a lesson needs all three ids, and the other kinds must have none. The
    // balance before a later booking isn't known here, so it need only be at least the amount; the
    // exact step is checked between the rows of a page.
    return (
      isRewardedOn(entry, entry.createdAt) &&
      (sequence === 1) === (kind === "opening") &&
      (sequence === 1 ? balanceAfterCents === amountCents : balanceAfterCents >= amountCents) &&
      entry.reason === reasons[kind] &&
      [entry.sourceId, entry.courseId, entry.lessonId].every((id) => (id !== null) === (kind === "lesson"))
    );
  },
);

const fundingSnapshot = where(
  record({
    userId: lowerCaseUuid,
    enabled: flag,
    unit: oneOf("SIM_USD"),
    /** Null, as the opening amount, until the first booking. */
    balanceCents: nullable(count),
    openingCents: nullable(count),
    totalGrantsCents: count,
    lastSequence: integer(0, maxEntries),
    rule: fundingRule,
    rewardDate: dayKey,
    rewardWeek: dayKey,
    dailyPaidCount: count,
    dailyPaidCents: count,
    weeklyCompleted: count,
    weeklyPaid: flag,
    entries: list(fundingEntry, pageLength),
    /** Where the next older page begins. */
    nextBeforeSequence: nullable(integer(1, maxEntries)),
    serverTime: datedInstantText,
  }),
  (snapshot) => {
    const { balanceCents, openingCents, totalGrantsCents, lastSequence } = snapshot;
    const adds =
      balanceCents === null || openingCents === null
        ? balanceCents === openingCents && totalGrantsCents === 0 && lastSequence === 0 && !snapshot.weeklyPaid
        : balanceCents - openingCents === totalGrantsCents && lastSequence >= 2;
    // The day's and week's figures are bounded by the ledger's totals, not by the limits in
    // `rule`.
    return (
      adds &&
      isRewardedOn(snapshot, snapshot.serverTime) &&
      snapshot.dailyPaidCount <= lastSequence &&
      snapshot.dailyPaidCents <= totalGrantsCents &&
      snapshot.weeklyCompleted <= lastSequence
    );
  },
);

export function validateFundingRule(value: unknown): FundingRule {
  return fundingRule(value) ?? refuse();
}

export function validateFundingEntry(value: unknown): FundingEntry {
  return fundingEntry(value) ?? refuse();
}

/** A page holds the entries right below `beforeSequence`, without one the newest, and each follows from the next. */
export function validateFundingSnapshot(value: unknown, userId: string, beforeSequence?: number): FundingSnapshot {
  const snapshot = fundingSnapshot(value);
  // The cursor may be one above the largest sequence, 10,001, because it names the booking below
  // which the page begins.
  const isCursor = beforeSequence === undefined || integer(1, maxEntries + 1)(beforeSequence) !== undefined;
  if (!snapshot || snapshot.userId !== userId || !isCursor) return refuse();
  const { entries, lastSequence, balanceCents, nextBeforeSequence } = snapshot;
  // The highest sequence this page may hold. With 45 bookings and no cursor it is 45, so 30 rows
  // down to 16 are due and 16 is the next cursor. Cursor 16 makes it 15, so 15 rows and null are
  // due. An empty ledger gives 0.
  const top = Math.min(lastSequence, (beforeSequence ?? Number.POSITIVE_INFINITY) - 1);
  const isWholePage =
    entries.length === Math.min(pageLength, top) &&
    nextBeforeSequence === (top > entries.length ? entries.at(-1)!.sequence : null);
  // Taking a row's amount off its balance must give the next row's balance: 5,400 less 100 is
  // 5,300. The last row has no older neighbour here, so the join between two pages is left to
  // whoever puts them together.
  const isChain = entries.every(({ sequence, amountCents, balanceAfterCents }, i) => {
    const older = entries[i + 1];
    return sequence === top - i && (!older || balanceAfterCents - amountCents === older.balanceAfterCents);
  });
  // Only the page with the newest booking can be held against the current balance; older pages end
  // at a past one. The empty ledger needs its own case, since its missing row gives undefined and
  // its balance is null.
  const reachesBalance = top < lastSequence || top === 0 || entries[0]?.balanceAfterCents === balanceCents;
  return isWholePage && isChain && reachesBalance ? snapshot : refuse();
}

/** Rewards belong to Shanghai's days and weeks. */
export function rewardDayAndWeek(time: string): { day: DayKey; week: DayKey } {
  // The week is taken from the day, not from the instant, so both turn at the same midnight in
  // Shanghai.
  const rewardDay = shanghaiDayKey(Date.parse(time));
  return { day: rewardDay, week: weekKeyOfDay(rewardDay) };
}

/** Counted in whole cents, so that no amount is too large to be shown exactly. */
export function formatCentsText(cents: number): string {
  if (count(cents) === undefined) return refuse();
  // Taking the remainder off first makes the division come out whole: 123,456 gives 56 and 1,234,
  // written as 1,234.56. Padding turns 5 cents into 0.05.
  const rest = cents % 100;
  return `${((cents - rest) / 100).toLocaleString("en-US")}.${String(rest).padStart(2, "0")}`;
}

/**
 * An entry is judged by when it was booked and a snapshot by the server's clock, so a page may
 * show rows of earlier days.
 */
function isRewardedOn({ rewardDate, rewardWeek }: { rewardDate: DayKey; rewardWeek: DayKey }, time: string): boolean {
  const reward = rewardDayAndWeek(time);
  return rewardDate === reward.day && rewardWeek === reward.week;
}

/**
 * Returning `never` lets the validators end in `?? refuse()` without widening their result type.
 */
function refuse(): never {
  throw new Error("云端模拟资金数据无法对账，请保留原记录并重试。");
}
