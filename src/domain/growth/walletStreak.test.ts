/*
 * Follows a streak from the backend's last answer through the time that has passed since on the
 * device. The wallet holds two confirmed days up to its own today; each case moves the clock on by
 * whole days and adds events from this device, which count only if they are lessons from that
 * today on.
 */
import { expect, test } from "vitest";
import { walletStreakSummary } from "./walletStreak";

const day = 86_400_000;
const wallet = {
  uses: [],
  realStudyDates: ["2027-01-04", "2027-01-05"],
  today: "2027-01-05",
  serverNow: "2027-01-05T04:00:00Z",
};

const lesson = (dateKey: string) => ({ source: "lesson" as const, sourceId: "one", dateKey });

// In the case of two days offline, the confirmed 4th and 5th join the 6th and 7th for a streak of
// 4.
test.each([
  { name: "as the backend said it on the same day", days: 0, events: [lesson("2027-01-03")], streak: 2 },
  { name: "still alive the day after", days: 1, events: [], streak: 2 },
  { name: "no longer for older days that only this device counts", days: 1, events: [lesson("2027-01-03")], streak: 2 },
  { name: "over once a day was missed without a network", days: 3, events: [], streak: 0 },
  {
    name: "longer by what was studied without a network",
    days: 2,
    events: [lesson("2027-01-06"), lesson("2027-01-07")],
    streak: 4,
  },
  {
    name: "no longer for a review alone, which the account doesn't count",
    days: 1,
    events: [{ source: "review" as const, sourceId: "one", dateKey: "2027-01-06" }],
    streak: 2,
  },
])("the streak is $name", ({ days, events, streak }) => {
  expect(walletStreakSummary(wallet, { passedMs: days * day, events }).streakDays).toBe(streak);
});

test("a lesson counts for the account's day, not for the next one that a wrong clock gave it", () => {
  // This is 11:00 on the 5th in Shanghai. With no attempts to date the lesson, that time decides,
  // and the event's 6th is ignored; otherwise the streak would be 3.
  const completedAt = "2027-01-05T03:00:00Z";
  const heads = { one: { lessonId: "one", completionSource: "validated", completedAt, attempts: {} } };
  const meanwhile = { passedMs: day, events: [lesson("2027-01-06")], heads };
  expect(walletStreakSummary(wallet, meanwhile).streakDays).toBe(2);
});

test("a lesson of today counts at once, also while the account can't hear of it", () => {
  // The account hasn't counted the 5th yet, so the second day can come only from the event.
  const morning = { ...wallet, realStudyDates: ["2027-01-04"] };
  expect(walletStreakSummary(morning, { passedMs: 0, events: [lesson("2027-01-05")] }).streakDays).toBe(2);
});
