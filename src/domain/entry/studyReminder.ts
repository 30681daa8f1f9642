import { type DayKey, shanghaiDayKey } from "../base/instants";
import type { LearnerPreferences } from "./displayPreferences";

interface Learned {
  readonly lastStudyDate: DayKey | null;
  readonly lessonCompletedAt: Readonly<Record<string, string>>;
  /** Lessons that this device has seen completed. */
  readonly completions: readonly { readonly lessonId: string; readonly at: string }[];
}

/** The learner's day, once it is time to remind them of it: not after they have learned or put the reminder away. */
export function dueReminderDay(
  { reminderEnabled, reminderTime, reminderDismissedOn, displayTimeZone }: LearnerPreferences,
  { lastStudyDate, lessonCompletedAt, completions }: Learned,
  now: number,
): DayKey | undefined {
  if (!reminderEnabled || lastStudyDate === shanghaiDayKey(now)) return undefined;
  const timeZone = displayTimeZone === "device" ? undefined : displayTimeZone;
  // Swedes write 2027-01-05 19:00:00.
  const clock = (instant: number) => new Date(instant).toLocaleString("sv-SE", { timeZone }).split(" ");
  const [day = "", time = ""] = clock(now);
  if (time < reminderTime || day === reminderDismissedOn) return undefined;
  // An American morning is yesterday in Shanghai by the evening. Of what was learned here without a network, the account may have
  // heard a day later, and this device's clock may have been ahead.
  const completedHere = new Map(completions.map(({ lessonId, at }) => [lessonId, Date.parse(at)]));
  const times = Object.entries(lessonCompletedAt).map(([lessonId, at]) =>
    Math.min(Date.parse(at), completedHere.get(lessonId) ?? Number.POSITIVE_INFINITY),
  );
  const lastCompletion = Math.max(0, ...times);
  return clock(lastCompletion)[0] === day ? undefined : day;
}
