export type CourseDayStatus = "available" | "locked" | "upcoming" | "unverified";

/** For each path, the last day of every status. */
const lastDays = new Map<string, readonly (readonly [lastDay: number, status: CourseDayStatus])[]>([
  [
    "ai-investing-28",
    [
      [1, "available"],
      [18, "locked"],
      [28, "upcoming"],
    ],
  ],
  [
    "classic-trading-28",
    [
      [1, "available"],
      [2, "locked"],
      [28, "unverified"],
    ],
  ],
  [
    "ai-trader-28",
    [
      [1, "available"],
      [28, "locked"],
    ],
  ],
]);

/** What a path's own catalogue says about a day; nothing for other courses and days. */
export function courseTrackDayStatus(courseId: string, day: number): CourseDayStatus | undefined {
  if (day < 1) return undefined;
  return lastDays.get(courseId)?.find(([lastDay]) => day <= lastDay)?.[1];
}
