import { type DayKey, isDayKey } from "./instants";
import { text, where } from "./schema";

const clock = "([01]\\d|2[0-3]):[0-5]\\d";
const timePattern = new RegExp(`^\\d{4}-\\d{2}-\\d{2}T${clock}:[0-5]\\d(\\.\\d{1,6})?(Z|[+-]${clock})$`);

/** A time as the hosted databases write it: with seconds, up to microseconds, and an offset. */
export function isServerTime(value: unknown): value is string {
  return typeof value === "string" && timePattern.test(value) && isServerDay(value.slice(0, 10));
}

/** The databases' calendar has no year 0. */
export function isServerDay(value: unknown): value is DayKey {
  return isDayKey(value) && !value.startsWith("0000");
}

/** Microseconds since 1970: answers of one millisecond still have an order. */
export function serverTimeMicros(time: string): number {
  const [, beyondMilliseconds = ""] = /\.\d{3}(\d{1,3})/.exec(time) ?? [];
  return Date.parse(time) * 1000 + Number(beyondMilliseconds.padEnd(3, "0"));
}

export const serverTime = where(text(), isServerTime);
export const serverDay = where(text(), isServerDay);
