import { type DayKey, shanghaiDayKey } from "../base/instants";
import type { LearnerPreferences } from "./displayPreferences";

/** The learner's day, once it is time to remind them of it: not after they have learned or put the reminder away. */
export function dueReminderDay(
  { reminderEnabled, reminderTime, reminderDismissedOn, displayTimeZone }: LearnerPreferences,
  lastStudyDate: DayKey | null,
  now: number,
): DayKey | undefined {
  if (!reminderEnabled || lastStudyDate === shanghaiDayKey(now)) return undefined;
  const timeZone = displayTimeZone === "device" ? undefined : displayTimeZone;
  // Swedes write 2027-01-05 19:00:00.
  const [day = "", time = ""] = new Date(now).toLocaleString("sv-SE", { timeZone }).split(" ");
  return time >= reminderTime && day !== reminderDismissedOn ? day : undefined;
}
