/*
 * Checks the line and the tag of a day in a course outline, case by case. The rows follow the
 * order in which the function decides: written lessons first, then the options course, then the
 * track's status, and last the observed titles.
 */
import { expect, test } from "vitest";
import type { Lesson } from "./lesson";
import { outlineDayState } from "./outlineDayState";

/**
 * The label serves as the id as well, so one word is enough to name a lesson.
 */
const lesson = (dayLabel: string, more: Partial<Lesson> = {}) =>
  ({ id: dayLabel, dayLabel, auditStatus: "partial", ...more }) as Lesson;

test.each<[course: string, day: number, titles: string[], lessons: Lesson[], line: string, tag: string]>([
  ["options-education-28", 1, [], [lesson("a")], "本 App 自编课节", "课节可学"],
  ["options-education-28", 2, [], [lesson("b", { requiresCompletedLessonIds: ["a"] })], "完成前一日后解锁", "待解锁"],
  ["options-education-28", 3, [], [], "课程规划 · 尚未编写", "规划中"],
  ["ai-trader-28", 2, ["AI"], [lesson("a")], "本 App 自编课节", "课节可学"],
  ["ai-trader-28", 1, ["AI"], [], "目录标题已观察 · 正文待核验", "待核验"],
  ["ai-trader-28", 1, [], [], "建议内容 · 原始目录未观察", "方案建议"],
  ["ai-trader-28", 2, ["AI"], [], "审计观察：路径节点锁定", "已观察锁定"],
  ["ai-investing-28", 2, [], [], "审计观察：开始按钮锁定", "已观察锁定"],
  ["ai-investing-28", 28, [], [], "审计观察：尚未推出", "尚未推出"],
  ["classic-trading-28", 28, [], [], "目录标题已观察 · 开放状态未核验", "状态未核验"],
])("%s, day %i: %j", (courseId, day, observedTitles, lessons, line, tag) => {
  // No lesson is completed here, so the row that requires "a" has to come out as locked.
  expect(outlineDayState(courseId, { day, observedTitles }, lessons, [])).toEqual({ line, tag });
});
