import { expect, test } from "vitest";
import type { Lesson } from "../course/lesson";
import {
  accessibleCourseRefs,
  type CourseToolContext,
  lessonContentVersion,
  resolveTeachingContext,
  validateCourseToolContext,
} from "./courseTools";
import { guestResultScope } from "./resultScope";
import { learnerScope } from "./teachingRecords.testing";

const lesson = { id: "c-1", courseId: "c", title: "权利金", requiresCompletedLessonIds: ["c-0"] } as unknown as Lesson;
const [course] = accessibleCourseRefs([lesson], ["c-0"]);
const context: CourseToolContext = {
  schemaVersion: 1,
  toolId: "compound",
  scope: guestResultScope,
  course: course!,
  goal: "比较利息",
  reflection: "",
};

test("a lesson's content version changes with what the learner studies", () => {
  expect(lessonContentVersion(lesson)).toBe("bundled-flow:1");
  expect(lessonContentVersion({ ...lesson, flowVersion: 2 })).toBe("bundled-flow:2");
  expect(lessonContentVersion({ ...lesson, flowVersion: 2, syncVersion: 0 })).toBe("managed:0");
});

test("a context applies to its own tool, space and lesson only", () => {
  const refs = [course!];
  expect(resolveTeachingContext(context, "compound", guestResultScope, refs)).toEqual(context);
  expect(resolveTeachingContext(context, "savings", guestResultScope, refs)).toBeUndefined();
  expect(resolveTeachingContext(context, "compound", learnerScope, refs)).toBeUndefined();
  expect(resolveTeachingContext(context, "compound", null, refs)).toBeUndefined();
  const locked = accessibleCourseRefs([lesson], []);
  const republished = accessibleCourseRefs([{ ...lesson, syncVersion: 3 }], ["c-0"]);
  for (const others of [locked, republished])
    expect(resolveTeachingContext(context, "compound", guestResultScope, others)).toBeUndefined();
});

test("a stored context keeps its own members and names a tool that exists", () => {
  expect(validateCourseToolContext({ ...context, extra: 1 })).toEqual(context);
  for (const change of [{ toolId: "toString" }, { goal: " " }, { course: null }, { reflection: "长".repeat(2001) }])
    expect(validateCourseToolContext({ ...context, ...change })).toBeUndefined();
});
