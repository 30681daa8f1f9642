/*
 * Checks the validators against a ledger of 45 bookings: an opening of 1,000 cents and 44 lessons
 * of 100 cents. Every refusal carries the same sentence, so a test can't see which rule objected.
 * The fixtures must therefore stay sound apart from the damage under test, or a case would pass
 * for the wrong reason.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import {
  type FundingEntry,
  formatCentsText,
  rewardDayAndWeek,
  validateFundingEntry,
  validateFundingRule,
  validateFundingSnapshot,
} from "./fundingSnapshotReply";

const refusal = "云端模拟资金数据无法对账，请保留原记录并重试。";
const userId = "0b5f7c1e-3f0a-4a7e-9c39-2d6f6f0c1a11";
const time = "2026-11-30T05:22:00.123456+00:00";
const reward = { rewardDate: "2026-11-30", rewardWeek: "2026-11-30" };
const rule = {
  version: 1,
  openingCents: 120_000,
  lessonCents: 2_000,
  dailyLessonLimit: 5,
  dailyCapCents: 10_000,
  weeklyTarget: 3,
  weeklyCents: 5_000,
};

/**
 * Balances grow by 100 with each sequence, so entry 45 ends at 5,400, the balance that
 * `newestPage` states.
 */
const entry = (sequence: number): FundingEntry => ({
  sequence,
  kind: "lesson",
  amountCents: 100,
  balanceAfterCents: 1_000 + 100 * (sequence - 1),
  reason: "awarded",
  ruleVersion: 1,
  eventId: userId,
  sourceId: `source-${sequence}`,
  courseId: "course",
  lessonId: "lesson",
  ...reward,
  createdAt: time,
});
const opening: FundingEntry = {
  ...entry(1),
  kind: "opening",
  amountCents: 1_000,
  reason: "initial",
  sourceId: null,
  courseId: null,
  lessonId: null,
};
/**
 * Counts down with both ends included: 45 to 16 makes 30 rows. Sequence 1 becomes the opening,
 * since a lesson can't come first.
 */
const entries = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, i) => (from - i === 1 ? opening : entry(from - i)));

/**
 * The totals hang together: 5,400 less the opening 1,000 leaves 4,400, which is 44 lessons of 100.
 * The rows needn't pay the 2,000 cents that `rule` names, as the validator doesn't compare the
 * two.
 */
const newestPage = {
  userId,
  enabled: true,
  unit: "SIM_USD",
  balanceCents: 5_400,
  openingCents: 1_000,
  totalGrantsCents: 4_400,
  lastSequence: 45,
  rule,
  ...reward,
  dailyPaidCount: 44,
  dailyPaidCents: 4_400,
  weeklyCompleted: 44,
  weeklyPaid: false,
  entries: entries(45, 16),
  nextBeforeSequence: 16,
  serverTime: time,
};
const oldestPage = { ...newestPage, entries: entries(15, 1), nextBeforeSequence: null };
const empty = {
  ...newestPage,
  balanceCents: null,
  openingCents: null,
  totalGrantsCents: 0,
  lastSequence: 0,
  dailyPaidCount: 0,
  dailyPaidCents: 0,
  weeklyCompleted: 0,
  entries: [],
  nextBeforeSequence: null,
};

test("sound pages come out without foreign members", () => {
  expect(validateFundingSnapshot({ ...newestPage, extra: 1 }, userId)).toEqual(newestPage);
  expect(validateFundingSnapshot(oldestPage, userId, 16)).toEqual(oldestPage);
  expect(validateFundingSnapshot(empty, userId)).toEqual(empty);
});

/**
 * Leaves the member out altogether, because null would be a valid answer that means no older page.
 */
const { nextBeforeSequence: _, ...unfinished } = newestPage;
// The unreached balance moves both totals by 100, so 5,500 less 1,000 is still 4,500 and only the
// newest row's 5,400 disagrees. In the time zone case, 16:00 UTC is already midnight of December 1
// in Shanghai, while the page still names November 30.
test.each<[string, object, number?]>([
  ["another learner", { ...newestPage, userId: userId.replace("0", "1") }],
  ["a page that another cursor asked for", oldestPage],
  ["a cursor outside the ledger", oldestPage, 0],
  ["no word on the next page", unfinished],
  ["a missing entry", { ...newestPage, entries: entries(45, 17) }],
  [
    "an entry that doesn't follow from the one before",
    { ...newestPage, entries: [entry(45), ...entries(44, 17), entry(17)] },
  ],
  ["a balance that its newest entry doesn't reach", { ...newestPage, balanceCents: 5_500, totalGrantsCents: 4_500 }],
  ["grants that don't add up", { ...newestPage, totalGrantsCents: 4_401 }],
  ["the day of another time zone", { ...newestPage, serverTime: "2026-11-30T16:00:00Z" }],
  ["a weekly grant before the first booking", { ...empty, weeklyPaid: true }],
])("a page with %s is refused", (_name, page, cursor) =>
  expect(() => validateFundingSnapshot(page, userId, cursor)).toThrow(refusal),
);

// The refused opening claims 1,001 cents after a grant of 1,000, so one cent would have been there
// before it.
test.each<[string, object]>([
  ["a lesson as the first booking", entry(1)],
  ["an opening that had money before it", { ...opening, balanceAfterCents: 1_001 }],
  ["a lesson of nothing that was awarded", { ...entry(2), amountCents: 0 }],
  ["a lesson without its course", { ...entry(2), courseId: null }],
  ["a weekly grant with a lesson", { ...entry(2), kind: "weekly", reason: "weekly_target" }],
])("%s is refused", (_name, booked) => expect(() => validateFundingEntry(booked)).toThrow(refusal));

test("a lesson over the day's limit is booked with nothing", () => {
  const capped = { ...entry(2), amountCents: 0, reason: "daily_cap" };
  expect(validateFundingEntry(capped)).toEqual(capped);
});

test("a day can't hold less than one lesson", () =>
  expect(() => validateFundingRule({ ...rule, dailyCapCents: 1_999 })).toThrow(refusal));

// The two instants are one second apart, on either side of midnight from Sunday to Monday in
// Shanghai, so day and week turn together. A week is named by its Monday.
test("rewards turn with Shanghai's midnight", () => {
  expect(rewardDayAndWeek("2026-11-29T15:59:59Z")).toEqual({ day: "2026-11-29", week: "2026-11-23" });
  expect(rewardDayAndWeek("2026-11-29T16:00:00Z")).toEqual({ day: "2026-11-30", week: "2026-11-30" });
});

test("cents are written out exactly", () => {
  expect([5, 123_456, Number.MAX_SAFE_INTEGER].map(formatCentsText)).toEqual([
    "0.05",
    "1,234.56",
    "90,071,992,547,409.91",
  ]);
  for (const wrong of [-1, 1.5, Number.NaN]) expect(() => formatCentsText(wrong)).toThrow(refusal);
});

// Whatever comes in, the outcome is the page itself or the refusal. Another error, such as a
// TypeError from reading a member of null, would give a text that matches neither.
test("damaged pages fail with the same sentence", () => {
  const outcomeOf = (page: unknown) => {
    try {
      return validateFundingSnapshot(page, userId);
    } catch (error) {
      return String(error);
    }
  };
  fc.assert(
    fc.property(fc.oneof(damaged(newestPage), fc.anything()), (page) => {
      expect([page, `Error: ${refusal}`]).toContainEqual(outcomeOf(page));
    }),
  );
});
