import { expect, test } from "vitest";
import { publishedLesson } from "../sync/learningSync.testing";
import type { Lesson } from "./lesson";
import { courseOverviewPath, lessonReturnPath, nextAvailableLesson } from "./lessonWays";

const builtIn: Lesson = { ...publishedLesson(), publication: undefined, courseId: "starter" };

test.each<[string, Partial<Lesson>, string]>([
  ["a published lesson: the way through its course", publishedLesson(), "/learn?course=basics"],
  ["a built-in lesson of a published course: the course", { courseId: "basics" }, "/courses/basics"],
  ["a course without a page", {}, "/learn"],
  ["practice", { isIndependentPractice: true }, "/learning"],
  ["practice that names a course without a page", { isIndependentPractice: true, returnTo: "/courses/x" }, "/learning"],
  ["practice that names a page", { isIndependentPractice: true, returnTo: "/tools" }, "/tools"],
])("back leads from %s", (_, lesson, path) =>
  expect(lessonReturnPath({ ...builtIn, ...lesson }, [{ id: "basics" }])).toBe(path),
);

test("a published lesson never leads on to a built-in one, and a locked one leads back to its course", () => {
  const [first, last] = [publishedLesson(), { ...publishedLesson(), id: "basics-last" }];
  const lessons: Lesson[] = [{ ...builtIn, id: "sample", courseId: "basics" }, first, last];
  expect(nextAvailableLesson(last, lessons, [first.id, last.id])).toBeUndefined();
  expect(nextAvailableLesson(first, lessons, [first.id])).toBe(last);
  expect(courseOverviewPath(first, [{ id: "basics" }])).toBe("/courses/basics");
  expect(courseOverviewPath(builtIn, [{ id: "basics" }])).toBe("/learn");
});

test("the next lesson is the one after this, then one that was left out before", () => {
  const lesson = (id: string, change: Partial<Lesson> = {}): Lesson => ({ ...builtIn, id, ...change });
  const lessons = [
    lesson("1"),
    lesson("practice", { isIndependentPractice: true }),
    lesson("2"),
    lesson("3", { requiresCompletedLessonIds: ["1"] }),
    lesson("other", { courseId: "other" }),
  ];
  const next = (id: string, ...completedIds: string[]) =>
    nextAvailableLesson(
      lessons.find((each) => each.id === id)!,
      lessons,
      completedIds,
    )?.id;
  expect(next("2", "1", "2")).toBe("3");
  expect(next("2", "2")).toBe("1");
  expect(next("3", "1", "2", "3")).toBeUndefined();
  expect(next("practice")).toBeUndefined();
});
