import { expect, test } from "vitest";
import { defaultLearnerPreferences } from "./displayPreferences";
import { dueReminderDay } from "./studyReminder";

const wish = { ...defaultLearnerPreferences, reminderEnabled: true, displayTimeZone: "America/New_York" };

test.each([
  ["before the time", wish, null, "2027-01-06T23:59:59Z", undefined],
  ["from the time on, by the learner's own calendar", wish, "2027-01-06", "2027-01-07T00:00:00Z", "2027-01-06"],
  ["only those who asked", { ...wish, reminderEnabled: false }, null, "2027-01-07T00:00:00Z", undefined],
  ["nobody who has learned", wish, "2027-01-07", "2027-01-07T00:00:00Z", undefined],
  [
    "nobody who has learned in an American morning",
    wish,
    "2027-01-06",
    "2027-01-07T00:30:00Z",
    undefined,
    "2027-01-06T13:00:00Z",
  ],
  ["once a day", { ...wish, reminderDismissedOn: "2027-01-06" }, null, "2027-01-07T04:59:00Z", undefined],
  ["again the next day", { ...wish, reminderDismissedOn: "2027-01-06" }, null, "2027-01-08T00:00:00Z", "2027-01-07"],
  [
    "on the evening after one without a network, of which the account heard in the morning",
    wish,
    "2027-01-06",
    "2027-01-07T00:30:00Z",
    "2027-01-06",
    "2027-01-06T13:00:00Z",
    "2027-01-06T02:00:00Z",
  ],
])(
  "a reminder comes %s",
  (_, preferences, lastStudyDate, now, day, completedAt = "2027-01-05T13:00:00Z", here = "") => {
    const lessonId = "basics-day-1";
    const completions = here ? [{ lessonId, at: here }] : [];
    const learned = { lastStudyDate, lessonCompletedAt: { [lessonId]: completedAt }, completions };
    expect(dueReminderDay(preferences, learned, Date.parse(now))).toBe(day);
  },
);
