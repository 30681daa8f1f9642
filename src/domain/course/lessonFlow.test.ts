import { expect, test } from "vitest";
import type { Lesson } from "./lesson";
import { findStepByIdentity, listLessonChapters, resolveResumeStep, stepIdentityAt } from "./lessonFlow";
import { parseFlow } from "./writtenCourse";

function lesson(headings: readonly string[], questionIds: readonly string[], members: Partial<Lesson> = {}): Lesson {
  return {
    id: "lesson",
    courseId: "course",
    title: "",
    dayLabel: "",
    auditLabel: "",
    auditStatus: "partial",
    sourceNote: "",
    pages: headings.map((heading) => ({ heading, body: "" })),
    questions: questionIds.map((id) => ({
      id,
      title: "",
      prompt: "",
      kind: "single",
      choices: ["a", "b"],
      answer: "a",
    })),
    matching: [],
    ...members,
  };
}

const matching = [{ label: "call", answer: "buy" }];

test("steps are named by their content, as every stored position expects", () => {
  const named = lesson(['期权 "A"\n\u0001'], ["q1"], { matching });
  expect([0, 1, 2, 3, -1, 0.5].map((index) => stepIdentityAt(named, index))).toEqual([
    '["page","期权 \\"A\\"\\n\\u0001"]',
    '["question","q1"]',
    '["matching"]',
    undefined,
    undefined,
    undefined,
  ]);
  const pages = [{ id: "intro", heading: "Calls", body: "" }];
  expect(stepIdentityAt({ ...named, pages }, 0)).toBe('["page-id","intro"]');
});

test("a page is found by its old heading until a second page has the same one", () => {
  const identity = '["page","Calls"]';
  const pages = [
    { heading: "Puts", body: "" },
    { id: "calls", heading: "Calls", body: "" },
  ];
  expect(findStepByIdentity(lesson([], [], { pages }), identity)).toBe(1);
  const twice = lesson([], [], { pages: [...pages, { heading: "Calls", body: "" }] });
  expect(findStepByIdentity(twice, identity)).toBeUndefined();
  expect(resolveResumeStep(twice, { pageIndex: 2, stepIdentity: identity })).toBe(0);
});

test("a saved position leads back to its step, or as near as can be told", () => {
  const plain = lesson(["a", "b", "c"], ["d", "e"], { matching });
  const reordered = { ...plain, steps: parseFlow("p0 q0 p1 q1 p2 m"), flowVersion: 2 };
  expect(resolveResumeStep(plain, undefined)).toBeUndefined();
  expect(resolveResumeStep(lesson([], []), { pageIndex: 3 })).toBe(0);
  expect(resolveResumeStep({ ...plain, steps: [] }, { pageIndex: 3 })).toBe(0);
  expect(resolveResumeStep(plain, { pageIndex: 9 })).toBe(5);
  expect(resolveResumeStep(plain, { pageIndex: 2.5 })).toBe(0);
  expect(resolveResumeStep(plain, { pageIndex: 2, stepIdentity: "" })).toBe(0);
  expect(resolveResumeStep(reordered, { pageIndex: 3, flowVersion: 2 })).toBe(3);
  expect(resolveResumeStep(reordered, { pageIndex: 3, flowVersion: 1 })).toBe(1);
  expect(resolveResumeStep(reordered, { pageIndex: 9 })).toBe(5);
  expect(resolveResumeStep(reordered, { pageIndex: 0, flowVersion: 1, stepIdentity: '["question","e"]' })).toBe(3);
});

test("chapters cover every step, with or without marks", () => {
  const ranges = (of: Lesson) =>
    listLessonChapters(of).map((chapter) => [chapter.id, chapter.startIndex, chapter.endIndex]);
  const marks = [
    { id: "basics", title: "Basics", startStep: 0 },
    { id: "practice", title: "Practice", startStep: 4 },
  ];
  expect(ranges(lesson(["a", "b", "c", "d"], ["e", "f", "g"], { chapters: marks }))).toEqual([
    ["basics", 0, 4],
    ["practice", 4, 7],
  ]);
  expect(ranges(lesson(["a", "b"], ["c", "d"], { steps: parseFlow("q0 p0 q1 p1") }))).toEqual([
    ["page-0", 0, 3],
    ["page-1", 3, 4],
  ]);
  expect(ranges(lesson([], []))).toEqual([]);
});
