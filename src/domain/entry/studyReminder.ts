import { type DayKey, shanghaiDayKey } from "../base/instants";
import type { LearnerPreferences } from "./displayPreferences";

interface Learned {
  readonly lastStudyDate: DayKey | null;
  readonly lessonCompletedAt: Readonly<Record<string, string>>;
}

/** The learner's day, once it is time to remind them of it: not after they have learned or put the reminder away. */
export function dueReminderDay(
  { reminderEnabled, reminderTime, reminderDismissedOn, displayTimeZone }: LearnerPreferences,
  { lastStudyDate, lessonCompletedAt }: Learned,
  now: number,
): DayKey | undefined {
  if (!reminderEnabled || lastStudyDate === shanghaiDayKey(now)) return undefined;
  const timeZone = displayTimeZone === "device" ? undefined : displayTimeZone;
  // Swedes write 2027-01-05 19:00:00.
  const clock = (instant: number) => new Date(instant).toLocaleString("sv-SE", { timeZone }).split(" ");
  const [day = "", time = ""] = clock(now);
  if (time < reminderTime || day === reminderDismissedOn) return undefined;
  // An American morning is yesterday in Shanghai by the evening.
  const lastCompletion = Math.max(0, ...Object.values(lessonCompletedAt).map((at) => Date.parse(at)));
  return clock(lastCompletion)[0] === day ? undefined : day;
}
