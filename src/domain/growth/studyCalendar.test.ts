/*
 * Pins down the study calendar at one fixed instant where the Shanghai date is already 2027-01-03,
 * so code that took the UTC date would fail. Streaks, weeks and months are each tried at their
 * edges: a missed day, the turn of the year, and months that start on different weekdays.
 */
import { expect, test } from "vitest";
import { activeStreakDays, addMonths, buildStudyMonth, buildStudyWeek, calendarMonth } from "./studyCalendar";

/** Half past midnight in Shanghai, still the day before in London. */
const sunday = Date.parse("2027-01-02T16:30:00Z");

// Today and yesterday keep a streak alive; two days ago, a future day, no day, or a count that is
// fractional or negative gives 0.
test.each([
  [12, "2027-01-03", 12],
  [12, "2027-01-02", 12],
  [12, "2027-01-01", 0],
  [12, "2027-01-04", 0],
  [1.5, "2027-01-03", 0],
  [-1, "2027-01-03", 0],
  [12, null, 0],
])("a streak of %d, last studied %s, counts %d", (streak, last, counted) =>
  expect(activeStreakDays(streak, last, sunday)).toBe(counted),
);

test("a Sunday closes its week", () => {
  // 2027-01-04 is the Monday after this week, so of the two dates only Friday the 1st is marked.
  const week = buildStudyWeek(["2027-01-01", "2027-01-04"], sunday);
  expect(week.map((day) => day.dateKey).join(" ")).toBe(
    "2026-12-28 2026-12-29 2026-12-30 2026-12-31 2027-01-01 2027-01-02 2027-01-03",
  );
  expect(week.filter((day) => day.studied).map((day) => day.weekday)).toEqual(["周五"]);
  expect(week.filter((day) => day.isToday).map((day) => day.weekday)).toEqual(["周日"]);
});

// January 1970 is the earliest month shown and the current month the last; whatever else is asked
// for falls back to the current one.
test.each([
  ["1970-01", "1970-01"],
  ["2027-01", "2027-01"],
  ["1969-12", "2027-01"],
  ["2024-13", "2027-01"],
  ["2027-02", "2027-01"],
  [null, "2027-01"],
])("asked for %s, the calendar opens at %s", (asked, shown) => expect(calendarMonth(asked, sunday)).toBe(shown));

test("months follow each other over the turn of the year", () => {
  expect([addMonths("2023-12", 1), addMonths("2024-01", -1)]).toEqual(["2024-01", "2023-12"]);
});

// November 2026 starts on a Sunday: 6 empty cells and 30 days make 36, which fills up to six
// weeks, or 42 cells.
test.each([
  ["2021-02", 0, 28],
  ["2026-11", 6, 42],
  ["2027-01", 4, 35],
])("%s starts behind %d empty cells and fills %d", (month, blanks, cells) => {
  const grid = buildStudyMonth(month, null, sunday);
  expect(grid.findIndex((day) => day?.dateKey === `${month}-01`)).toBe(blanks);
  expect(grid).toHaveLength(cells);
});

test("a day both studied and protected counts as studied", () => {
  const stats = { realStudyDates: ["2027-01-02"], protectedDates: ["2027-01-01", "2027-01-02"] };
  // Dropping the empty cells makes the first entry the 1st of the month.
  const days = buildStudyMonth("2027-01", stats, sunday).flatMap((day) => day ?? []);
  expect(days.slice(0, 4).map((day) => [day.status, day.isToday, day.isFuture])).toEqual([
    ["protected", false, false],
    ["studied", false, false],
    ["none", true, false],
    ["none", false, true],
  ]);
});
