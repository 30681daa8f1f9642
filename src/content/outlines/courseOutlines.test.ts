/*
 * Guards the shape of the course outlines as a whole. One test reduces each outline to a row of
 * counts and compares the rows with fixed numbers, in the list's order; the other keeps the length
 * of each kind of text within a range. An edit to an outline that changes a count or leaves a
 * range has to be matched here.
 */
import { expect, test } from "vitest";
import courseOutlines from "./courseOutlines.data";

test("four courses are planned for 28 different days each", () => {
  // A day counts towards `days` when its number equals its place plus one, so a swapped or skipped
  // number lowers the count below 28. The `Set` sizes count different texts: 28 titles mean that
  // no two days share one, while 1 for `evidence` means that all days share the same.
  const summaries = courseOutlines.map(({ courseId, sourceTrack, days }) => ({
    courseId,
    sourceTrack,
    days: days.filter((day, index) => day.day === index + 1).length,
    daysWithTitles: days.filter((day) => day.observedTitles.length > 0).length,
    observedTitles: days.flatMap((day) => day.observedTitles).length,
    proposedTitles: new Set(days.map((day) => day.proposedTitle)).size,
    learningGoals: new Set(days.map((day) => day.learningGoal)).size,
    evidence: new Set(days.map((day) => day.evidence)).size,
    safetyBoundaries: new Set(days.map((day) => day.safetyBoundary)).size,
  }));
  const wholeCourse = { days: 28, proposedTitles: 28, learningGoals: 28 };
  expect(summaries).toEqual([
    {
      ...wholeCourse,
      courseId: "ai-investing-28",
      sourceTrack: "AI Investing",
      daysWithTitles: 18,
      observedTitles: 18,
      evidence: 1,
      safetyBoundaries: 1,
    },
    {
      ...wholeCourse,
      courseId: "classic-trading-28",
      sourceTrack: "Classic Trading",
      daysWithTitles: 28,
      observedTitles: 28,
      evidence: 1,
      safetyBoundaries: 2,
    },
    {
      ...wholeCourse,
      courseId: "ai-trader-28",
      sourceTrack: "AI Trader",
      daysWithTitles: 28,
      observedTitles: 32,
      evidence: 2,
      safetyBoundaries: 3,
    },
    {
      ...wholeCourse,
      courseId: "options-education-28",
      sourceTrack: "用户提供的期权投教课程规划（非 Tarnel 核验内容）",
      daysWithTitles: 0,
      observedTitles: 0,
      evidence: 1,
      safetyBoundaries: 2,
    },
  ]);
});

test.each([
  ["observedTitles", 2, 37],
  ["proposedTitle", 2, 31],
  ["learningGoal", 13, 81],
  ["evidence", 43, 94],
  ["safetyBoundary", 16, 51],
] as const)("%s fits its place in the plan", (key, shortest, longest) => {
  // `observedTitles` is a list and the other members are single texts; the inner `flatMap` spreads
  // the list and leaves a text whole, so one line serves both.
  const texts = courseOutlines.flatMap((outline) => outline.days.flatMap((day) => day[key]));
  // Comparing the misfits with an empty list makes a failure show the offending texts. Both limits
  // are themselves allowed.
  expect(texts.filter((text) => text.length < shortest || text.length > longest)).toEqual([]);
});
