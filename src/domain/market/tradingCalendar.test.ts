import { expect, test } from "vitest";
import { expiryCloseTime, latestCompletedSession } from "./tradingCalendar";

test.each([
  ["an hour before an early close settles", "2026-11-27T21:59:00Z", "2026-11-25"],
  ["once it has settled", "2026-11-27T22:00:00Z", "2026-11-27"],
  ["after a long weekend, in summer", "2026-07-06T12:00:00Z", "2026-07-02"],
  ["on a weekday evening, in summer", "2026-07-07T21:00:00Z", "2026-07-07"],
  ["before the first session that the calendar knows", "2026-01-02T21:59:00Z", null],
  ["after the last year that it knows", "2028-01-03T12:00:00Z", null],
  ["at no time", "never", null],
])("%s", (_, time, session) => expect(latestCompletedSession(Date.parse(time))).toBe(session));

test("an instant beyond every calendar has no session", () => expect(latestCompletedSession(1e300)).toBeNull());

test.each([
  ["2026-12-11", "2026-12-11T21:00:00.000Z"],
  ["2026-06-19", "2026-06-19T20:00:00.000Z"],
  ["2026-11-27", "2026-11-27T18:00:00.000Z"],
])("options of %s trade until %s", (expiry, close) =>
  expect(new Date(expiryCloseTime(expiry)).toISOString()).toBe(close),
);
