/*
 * Checks that lessons are filtered and sorted by the Chinese day and lesson numbers in their
 * labels.
 */
import { expect, test } from "vitest";
import { lessonsOfOutlineDay, sortByDayLabel } from "./dayLabels";
import type { Lesson } from "./lesson";

const lessonOf = (dayLabel: string) => ({ dayLabel }) as Lesson;

test("lessons find their day and their order by their labels", () => {
  // The label without spaces counts as day 0 for sorting, which needs the spaces, yet still
  // belongs to day 2 of the outline.
  const labels = ["第 2 天 · 第 1 课", "第 1 天 · 第 2 课", "第 1 天 · 第 1 课", "第2天"];
  const lessons = labels.map((label) => lessonOf(label));
  expect(sortByDayLabel(lessons).map(({ dayLabel }) => dayLabel)).toEqual([labels[3], labels[2], labels[1], labels[0]]);
  expect(lessonsOfOutlineDay([...lessons, lessonOf("第 12 天"), lessonOf("第 22 天")], 2)).toEqual([
    lessons[0],
    lessons[3],
  ]);
});
