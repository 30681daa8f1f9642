import { type CleanRecord, flag, isPlainRecord, matching, oneOf, text, where } from "../base/schema";
import { isTimeZone } from "../base/timeZone";

/** How a learner wants to study and read. */
export type LearnerPreferences = Readonly<CleanRecord<typeof fields>>;

const fields = {
  version: oneOf(1),
  dailyMinutes: oneOf(5, 10, 15, 20),
  preferredCourseId: matching(/^[a-z0-9-]{1,100}$/),
  /** `device` follows the device's own zone. */
  displayTimeZone: where(text(), isDisplayTimeZone),
  readingSize: oneOf("standard", "large"),
  motion: oneOf("system", "reduce"),
  reminderEnabled: flag,
  reminderTime: matching(/^([01]\d|2[0-3]):[0-5]\d$/),
  /** The day on which the reminder was last put away; empty before that. */
  reminderDismissedOn: matching(/^(\d{4}-\d{2}-\d{2})?$/),
  /** 1 once the learner has seen the guide. */
  guideVersion: oneOf(0, 1),
};

export const defaultLearnerPreferences: LearnerPreferences = {
  version: 1,
  dailyMinutes: 10,
  preferredCourseId: "ai-trader-28",
  displayTimeZone: "device",
  readingSize: "standard",
  motion: "system",
  reminderEnabled: false,
  reminderTime: "19:00",
  reminderDismissedOn: "",
  guideVersion: 0,
};

/** Keeps every usable choice and puts the default in place of each other one. */
export function normalizeLearnerPreferences(value: unknown): LearnerPreferences {
  const given = isPlainRecord(value) ? value : {};
  const names = Object.keys(fields) as (keyof typeof fields)[];
  return Object.fromEntries(
    names.map((name) => [name, fields[name](given[name]) ?? defaultLearnerPreferences[name]]),
  ) as LearnerPreferences;
}

export function isDisplayTimeZone(value: unknown): value is string {
  return value === "device" || (typeof value === "string" && value.length <= 80 && isTimeZone(value));
}

/** A record's time in the learner's chosen zone; a zone that this device doesn't know gives the device's own. */
export function formatDisplayTime(time: number | string, zone: string): string {
  const date = new Date(time);
  if (Number.isNaN(date.getTime())) return "时间不可用";
  return new Intl.DateTimeFormat("zh-CN", {
    timeZone: zone !== "device" && isDisplayTimeZone(zone) ? zone : undefined,
    year: "numeric",
    month: "2-digit",
    day: "2-digit",
    hour: "2-digit",
    minute: "2-digit",
    second: "2-digit",
    hourCycle: "h23",
    timeZoneName: "short",
  }).format(date);
}
