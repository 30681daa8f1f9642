/*
 * Checks which lesson or course a learner is led to, from completed ids, saved positions and
 * completion times. The data is made so that the order of the lessons and the order of study
 * disagree, which shows which of the two decided.
 */
import { expect, test } from "vitest";
import { courseProgressCounts, courseToGoOnWith, lastStudiedLesson, listOpenLessons } from "./courseProgress";
import type { Lesson } from "./lesson";

/**
 * The cast allows a lesson with just the members these functions read.
 */
const lesson = (id: string, requiresCompletedLessonIds: string[] = []) =>
  ({ id, courseId: "basics", requiresCompletedLessonIds }) as unknown as Lesson;
const saved = (updatedAt?: string) => ({ pageIndex: 0, matching: {}, updatedAt });
/**
 * "a", "b" and "c" are open from the start; "d" waits for "c" and "e" for "a".
 */
const lessons = [lesson("a"), lesson("b"), lesson("c"), lesson("d", ["c"]), lesson("e", ["a"])];

test("the lesson studied last comes next, else the first that is open", () => {
  const next = (completed: string[], positions: Parameters<typeof lastStudiedLesson>[1]) =>
    lastStudiedLesson(listOpenLessons(lessons, completed), positions)?.id;
  const begun = { b: saved("2027-01-04T08:00:00.000Z"), c: saved("2027-01-05T08:00:00.000Z") };
  expect(next([], {})).toBe("a");
  // A position without a time counts as time 0, the same as none, and the stable sort then keeps
  // the first lesson ahead.
  expect(next([], { b: saved() })).toBe("a");
  expect(next([], begun)).toBe("c");
  expect(next(["c"], begun)).toBe("b");
  // "d" was studied last but still waits for "c", so it is filtered out before the times are
  // compared.
  expect(next([], { d: saved("2027-01-06T08:00:00.000Z") })).toBe("a");
  expect(next(["a", "b", "c", "d", "e"], {})).toBeUndefined();
});

test("only the lessons of the course count, and completed ones aren't in progress", () => {
  const others = [...lessons, { ...lesson("f"), courseId: "greeks" }];
  // "a" has a saved position but is completed, and "f" belongs to another course, which leaves "b"
  // alone in progress.
  expect(courseProgressCounts("basics", ["a", "f"], { a: saved(), b: saved(), f: saved() }, others)).toEqual({
    knownCount: 5,
    completedCount: 1,
    inProgressCount: 1,
  });
});

// Without a last entry the own course is expected.
test.each([
  ["the learner's own, whatever else was begun", ["g"], {}, "basics"],
  ["one that isn't published", ["g"], {}, "withdrawn"],
  ["the own one, done, with nothing else begun", ["a", "b"], {}, "basics"],
  ["after it the one studied last", ["a", "b", "p", "g"], {}, "basics", "payoff"],
  ["not one that is done, too", ["a", "b", "g", "h", "p", "q", "v"], {}, "basics", "volatility"],
  ["one that has just been begun", ["a", "b", "p"], { g: saved("2027-01-20T08:00:00.000Z") }, "basics", "greeks"],
])("the course to go on with: %s", (_, completed, positions, own, next = own) => {
  // "p" was completed after "v" and "g", so payoff wins until "q" is done as well; then volatility
  // follows.
  const completedAt = { g: "2027-01-04T08:00:00.000Z", v: "2027-01-05T08:00:00.000Z", p: "2027-01-06T08:00:00.000Z" };
  const courses = { basics: ["a", "b"], greeks: ["g", "h"], payoff: ["p", "q"], volatility: ["v", "w"] };
  const all = Object.entries(courses).flatMap(([courseId, ids]) => ids.map((id) => ({ ...lesson(id), courseId })));
  expect(courseToGoOnWith(own, all, completed, positions, completedAt)).toBe(next);
});
