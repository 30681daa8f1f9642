import { addDays, type DayKey, dayNumber } from "../base/instants";

/** Days on which the US exchanges stay closed. Outside the years listed here no session is known. */
const marketHolidays: ReadonlySet<DayKey> = new Set(
  `
  2026-01-01 2026-01-19 2026-02-16 2026-04-03 2026-05-25 2026-06-19 2026-07-03 2026-09-07 2026-11-26 2026-12-25
  2027-01-01 2027-01-18 2027-02-15 2027-03-26 2027-05-31 2027-06-18 2027-07-05 2027-09-06 2027-11-25 2027-12-24
  `.match(/\S+/g),
);
const earlyCloseDays: ReadonlySet<DayKey> = new Set(["2026-11-27", "2026-12-24", "2027-11-26"]);
const knownYears = new Set([...marketHolidays].map(yearOf));
/** After its end there are no prices of shares and options until the next year's holidays are added above. */
export const lastKnownYear = [...knownYears].at(-1)!;

/** Closing prices need an hour to settle, so a session counts as completed from then on, after an early close too. */
const settledHour = 17;

const newYorkClock = new Intl.DateTimeFormat("en-US", {
  timeZone: "America/New_York",
  hourCycle: "h23",
  year: "numeric",
  month: "2-digit",
  day: "2-digit",
  hour: "2-digit",
});

/** The day of the last regular US session whose closing prices stand at that instant. */
export function latestCompletedSession(instant: number): DayKey | null {
  if (Number.isNaN(new Date(instant).getTime())) return null;
  const { day: today, hour } = newYorkTime(instant);
  if (!knownYears.has(yearOf(today))) return null;
  let day = hour < settledHour ? addDays(today, -1) : today;
  while (knownYears.has(yearOf(day)) && !isSession(day)) day = addDays(day, -1);
  return knownYears.has(yearOf(day)) ? day : null;
}

/** Whether the calendar has no session for that time, and therefore no share or option a price. */
export function isBeyondCalendar(now = Date.now()): boolean {
  return latestCompletedSession(now) === null;
}

/** When an option that expires on that day stops trading. NaN for a day that is none. */
export function expiryCloseTime(expiry: DayKey): number {
  const afternoon = Date.parse(`${expiry}T16:00:00.000Z`);
  if (Number.isNaN(afternoon)) return Number.NaN;
  const closingHour = earlyCloseDays.has(expiry) ? 13 : 16;
  return afternoon + (closingHour - newYorkTime(afternoon).hour) * 3_600_000;
}

/** Whether an option that expires on that day trades no more. */
export function hasExpired(expiry: DayKey, now = Date.now()): boolean {
  return now >= expiryCloseTime(expiry);
}

function yearOf(day: DayKey): string {
  return day.slice(0, 4);
}

function isSession(day: DayKey): boolean {
  // Day 0, 1970-01-01, was a Thursday; Saturday and Sunday leave 2 and 3.
  const weekday = dayNumber(day) % 7;
  return weekday !== 2 && weekday !== 3 && !marketHolidays.has(day);
}

function newYorkTime(instant: number): { day: DayKey; hour: number } {
  const parts = newYorkClock.formatToParts(instant);
  const part = (type: Intl.DateTimeFormatPartTypes) => parts.find((candidate) => candidate.type === type)!.value;
  return { day: `${part("year")}-${part("month")}-${part("day")}`, hour: Number(part("hour")) };
}
