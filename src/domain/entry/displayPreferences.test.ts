/*
 * Checks that stored display preferences are cleaned field by field and that times are shown in
 * the right zone. Fixed examples cover the edges of each field, while generated values cover
 * arbitrary damage.
 */
import { anything, assert, constantFrom, dictionary, oneof, property } from "fast-check";
import { expect, test } from "vitest";
import {
  defaultLearnerPreferences,
  formatDisplayTime,
  type LearnerPreferences,
  normalizeLearnerPreferences,
} from "./displayPreferences";

/**
 * Apart from the version, every value differs from its default, so a field that falls back shows
 * up in the comparison.
 */
const chosen: LearnerPreferences = {
  version: 1,
  dailyMinutes: 20,
  preferredCourseId: "a-",
  displayTimeZone: "Asia/Shanghai",
  readingSize: "large",
  motion: "reduce",
  reminderEnabled: true,
  reminderTime: "23:59",
  reminderDismissedOn: "2027-01-05",
  guideVersion: 1,
};

test("usable choices stay, unknown members go", () => {
  expect(normalizeLearnerPreferences({ ...chosen, theme: "dark" })).toEqual(chosen);
});

// Several values lie just past a limit: 101 characters for a course, 81 for a zone, 24:00 for a
// time. Numbers and flags given as text aren't converted, and a trailing line break spoils a time.
test.each<[keyof LearnerPreferences, unknown[]]>([
  ["version", [2]],
  ["dailyMinutes", [25, "15"]],
  ["preferredCourseId", ["", "A", "a b", "a".repeat(101)]],
  ["displayTimeZone", ["Mars/Olympus", "", "a".repeat(81), 8]],
  ["readingSize", ["huge"]],
  ["motion", [true]],
  ["reminderEnabled", ["true", 1]],
  ["reminderTime", ["7:00", "24:00", "19:60", "19:00\n"]],
  ["reminderDismissedOn", ["2027-1-5", null]],
  ["guideVersion", [2, "1"]],
])("an unusable %s gives the default and leaves the others alone", (name, values) => {
  for (const value of values)
    expect(normalizeLearnerPreferences({ ...chosen, [name]: value }), String(value)).toEqual({
      ...chosen,
      [name]: defaultLearnerPreferences[name],
    });
});

test("whatever is stored gives preferences, and cleaning them again changes nothing", () => {
  // Real field names with arbitrary values reach the checks of the single fields, which wholly
  // random input would seldom do.
  const damaged = dictionary(constantFrom(...Object.keys(chosen)), anything());
  assert(
    property(oneof(anything(), damaged), (stored) => {
      const clean = normalizeLearnerPreferences(stored);
      expect(normalizeLearnerPreferences(clean)).toEqual(clean);
    }),
  );
});

test("times show in the chosen zone, and in the device's own when the zone is unknown", () => {
  const newYear = "2027-01-01T00:00:00Z";
  // Shanghai is eight hours ahead of UTC, so midnight there reads 08:00. In UTC the hour must read
  // 00, not 24.
  expect(formatDisplayTime(newYear, "Asia/Shanghai")).toMatch(/^2027\D01\D01.*08:00:00/);
  expect(formatDisplayTime(Date.parse(newYear), "UTC")).toMatch(/00:00:00/);
  expect(formatDisplayTime(newYear, "Mars/Olympus")).toBe(formatDisplayTime(newYear, "device"));
  expect(formatDisplayTime(Number.NaN, "device")).toBe("时间不可用");
});
