import { text, where } from "./schema";

/** Instants are milliseconds since 1970; a day key is the text `YYYY-MM-DD` of a calendar date. */
export type DayKey = string;

const dayMilliseconds = 86_400_000;
const shanghaiOffset = 8 * 3_600_000;

/** Shanghai has kept UTC+8 without summer time since 1991, so plain arithmetic serves the hot loops. */
export function shanghaiDayKey(instant: number): DayKey {
  return dayKeyOf(Math.floor((instant + shanghaiOffset) / dayMilliseconds));
}

/** Days since 1970-01-01 on the Shanghai calendar, for counting long records by day without making a text for each. */
export function shanghaiDayNumber(instant: number): number {
  return Math.floor((instant + shanghaiOffset) / dayMilliseconds);
}

/** The instant at which the day begins in Shanghai. */
export function shanghaiDayStart(day: DayKey): number {
  return dayNumber(day) * dayMilliseconds - shanghaiOffset;
}

/** The Monday of the Shanghai week that holds the instant. */
export function shanghaiWeekKey(instant: number): DayKey {
  return weekKeyOfDay(shanghaiDayKey(instant));
}

export function weekKeyOfDay(day: DayKey): DayKey {
  const number = dayNumber(day);
  // Day 0, 1970-01-01, was a Thursday.
  return dayKeyOf(number - ((((number + 3) % 7) + 7) % 7));
}

export function addDays(day: DayKey, days: number): DayKey {
  return dayKeyOf(dayNumber(day) + days);
}

/** Days since 1970-01-01. */
export function dayNumber(day: DayKey): number {
  return Date.parse(`${day}T00:00:00.000Z`) / dayMilliseconds;
}

/** True for a date that the calendar has: 2026-02-30 fails. */
export function isDayKey(value: unknown): value is DayKey {
  if (typeof value !== "string" || !/^\d{4}-\d{2}-\d{2}$/.test(value)) return false;
  // A day too many runs into the next month. Printing the whole date would take twice as long, and option lists ask thousands of times.
  return new Date(`${value}T00:00:00.000Z`).getUTCDate() === Number(value.slice(-2));
}

/** The start of the next day on the device's own clock. */
export function nextLocalMidnight(instant: number): number {
  return new Date(instant).setHours(24, 0, 0, 0);
}

/** Text that parses as a date and time in any form the platform reads. */
export function isInstantText(value: unknown): value is string {
  return typeof value === "string" && Number.isFinite(Date.parse(value));
}

/** A schema for times that a service writes in whatever form: they come out as an instant prints itself. */
export function instantText(value: unknown): string | undefined {
  return isInstantText(value) ? new Date(value).toISOString() : undefined;
}

/** A schema for times that a server must write with their day first, in whatever form the rest comes. They stay as they are. */
export function datedInstantText(value: unknown): string | undefined {
  return isInstantText(value) && /^\d{4}-\d{2}-\d{2}T/.test(value) ? value : undefined;
}

/** Exactly the form that an instant prints itself in: `YYYY-MM-DDTHH:MM:SS.sssZ`. */
export function isCanonicalInstantText(value: unknown): value is string {
  if (typeof value !== "string") return false;
  const instant = Date.parse(value);
  return Number.isFinite(instant) && new Date(instant).toISOString() === value;
}

function dayKeyOf(number: number): DayKey {
  const date = new Date(number * dayMilliseconds);
  if (Number.isNaN(date.getTime())) return "";
  return date.toISOString().slice(0, 10);
}

export const dayKey = where(text(), isDayKey);

/** A schema for times that stay as they were written. */
export const timeText = where(text(), isInstantText);

export const canonicalInstantText = where(text(), isCanonicalInstantText);
