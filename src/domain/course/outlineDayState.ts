/*
 * Decides which line and tag an outline shows for a day. The first source that knows something
 * wins: the app's own lessons, the plan of the options course, the status recorded for the track,
 * and finally whether titles were observed.
 */
import { missingPrerequisites } from "./courseProgress";
import type { Lesson } from "./lesson";
import { optionsCourseId } from "./optionsCourse";
import { type CourseDayStatus, courseTrackDayStatus } from "./trackDayStatus";

interface OutlineDayState {
  readonly line: string;
  readonly tag: string;
}

/** What a course's plan says about a day: which of it can be studied, and how much of the rest is known. */
export function outlineDayState(
  courseId: string,
  { day, observedTitles }: { readonly day: number; readonly observedTitles: readonly string[] },
  lessons: readonly Lesson[],
  completedIds: readonly string[],
): OutlineDayState {
  // A single lesson with a missing prerequisite marks the whole day as locked.
  if (lessons.length > 0)
    return lessons.some((lesson) => missingPrerequisites(lesson, completedIds).length > 0)
      ? { line: "完成前一日后解锁", tag: "待解锁" }
      : { line: "本 App 自编课节", tag: "课节可学" };
  if (courseId === optionsCourseId) return { line: "课程规划 · 尚未编写", tag: "规划中" };
  const status = courseTrackDayStatus(courseId, day);
  // An "available" day falls through to the observed titles, as does a day without any status.
  if (status && status !== "available") return trackStates(courseId)[status];
  return observedTitles.length > 0
    ? { line: "目录标题已观察 · 正文待核验", tag: "待核验" }
    : { line: "建议内容 · 原始目录未观察", tag: "方案建议" };
}

function trackStates(courseId: string): Record<Exclude<CourseDayStatus, "available">, OutlineDayState> {
  // Only this track words its lock as one on the path's nodes; others name the start button.
  const locked = courseId === "ai-trader-28" ? "审计观察：路径节点锁定" : "审计观察：开始按钮锁定";
  return {
    locked: { line: locked, tag: "已观察锁定" },
    upcoming: { line: "审计观察：尚未推出", tag: "尚未推出" },
    unverified: { line: "目录标题已观察 · 开放状态未核验", tag: "状态未核验" },
  };
}
