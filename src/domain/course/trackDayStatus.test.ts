/*
 * Checks the status of single days of each track, and that other courses have none.
 */
import { expect, test } from "vitest";
import { courseTrackDayStatus } from "./trackDayStatus";

// Days 18 and 19 lie on both sides of a boundary, since a status includes its last day; 0 and 29
// lie outside the track.
test.each([
  ["ai-investing-28", 0, undefined],
  ["ai-investing-28", 1, "available"],
  ["ai-investing-28", 18, "locked"],
  ["ai-investing-28", 19, "upcoming"],
  ["ai-investing-28", 28, "upcoming"],
  ["ai-investing-28", 29, undefined],
  ["classic-trading-28", 2, "locked"],
  ["classic-trading-28", 3, "unverified"],
  ["ai-trader-28", 28, "locked"],
  ["options-education-28", 1, undefined],
])("%s, day %d: %s", (courseId, day, status) => expect(courseTrackDayStatus(courseId, day)).toBe(status));
