import { expect, test } from "vitest";
import { courseProgressCounts, lastStudiedLesson, listOpenLessons } from "./courseProgress";
import type { Lesson } from "./lesson";

const lesson = (id: string, requiresCompletedLessonIds: string[] = []) =>
  ({ id, courseId: "basics", requiresCompletedLessonIds }) as unknown as Lesson;
const saved = (updatedAt?: string) => ({ pageIndex: 0, matching: {}, updatedAt });
const lessons = [lesson("a"), lesson("b"), lesson("c"), lesson("d", ["c"]), lesson("e", ["a"])];

test("the lesson studied last comes next, else the first that is open", () => {
  const next = (completed: string[], positions: Parameters<typeof lastStudiedLesson>[1]) =>
    lastStudiedLesson(listOpenLessons(lessons, completed), positions)?.id;
  const begun = { b: saved("2027-01-04T08:00:00.000Z"), c: saved("2027-01-05T08:00:00.000Z") };
  expect(next([], {})).toBe("a");
  expect(next([], { b: saved() })).toBe("a");
  expect(next([], begun)).toBe("c");
  expect(next(["c"], begun)).toBe("b");
  expect(next([], { d: saved("2027-01-06T08:00:00.000Z") })).toBe("a");
  expect(next(["a", "b", "c", "d", "e"], {})).toBeUndefined();
});

test("only the lessons of the course count, and completed ones aren't in progress", () => {
  const others = [...lessons, { ...lesson("f"), courseId: "greeks" }];
  expect(courseProgressCounts("basics", ["a", "f"], { a: saved(), b: saved(), f: saved() }, others)).toEqual({
    knownCount: 5,
    completedCount: 1,
    inProgressCount: 1,
  });
});
