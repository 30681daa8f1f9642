/*
 * Pins which lessons, settings and course documents are accepted, and where a draft may be less
 * complete than something published. The tables start from one small valid lesson or course and
 * lay a few members over it, so a refusal can be traced to the members a row names. Limits are
 * mostly tested from both sides, with the greatest value that passes next to the first that
 * doesn't. A property test then feeds in altered documents and requires that whatever is accepted
 * comes back unchanged and can be listed without an error.
 */
import { assert, property } from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { isValidCatalogLesson, type CatalogLesson } from "./catalogLesson";
import {
  isCoursePublishReady,
  isValidCourseSettings,
  parseCourseContent,
  parseCourseImportDocument,
  toCourseImportDocument,
  type CourseRecord,
} from "./courseDocument";
import { noOptionsReference } from "./courseVersion";
import { flattenCourseLessons, listCatalogCourseCards } from "./flattenLessons";

const page = { heading: "Calls", body: "A right, not a duty." };
const question = {
  id: "q",
  prompt: "What is a call?",
  choices: ["a right", "a duty"],
  answer: "a right",
  explanation: "",
};
/**
 * Valid and ready to publish as it stands. Its one page and one question make two steps, which the
 * cases on steps and chapters count on.
 */
const lesson: CatalogLesson = { id: "calls", title: "Calls", dayLabel: "Day 1", pages: [page], questions: [question] };
const pair = { label: "call", answer: "buy" };

/**
 * `length` is that of the whole data URL, prefix included, because the limits count the characters
 * of the text: `image(360_000)` has 22 of prefix and 359,978 of filler.
 */
function image(length: number) {
  const start = "data:image/png;base64,";
  return { ...page, imageAlt: "A payoff", imageDataUrl: start + "A".repeat(length - start.length) };
}

/**
 * A draft by default, so its lessons needn't be complete unless a case sets another status or adds
 * a published version.
 */
function course(members: Partial<CourseRecord>): CourseRecord {
  return {
    id: "options",
    title: "Options",
    subtitle: "",
    status: "draft",
    updatedAt: "",
    lessons: [lesson],
    ...members,
  };
}

/**
 * Takes unknown values so that a case can hold courses the types would not allow.
 */
function text(...courses: readonly unknown[]): string {
  return JSON.stringify({ format: "tarnel-course-content", version: 1, courses });
}

describe("a lesson", () => {
  const pageStep = { type: "page", index: 0 };
  const questionStep = { type: "question", index: 0 };
  // Makes a chapter for each start given, with ids that differ, so that only the starts can be at
  // fault: `marks(0, 1)` gives c0 at step 0 and c1 at step 1.
  const marks = (...starts: number[]) => starts.map((startStep, index) => ({ id: `c${index}`, title: "C", startStep }));
  const hundred = <T>(item: (index: number) => T) => Array.from({ length: 100 }, (_, index) => item(index));
  // Fills pages and questions to 100 each and adds the pairs, which makes 201 steps. The questions
  // get their own ids because a repeated id would be refused.
  const longest = {
    pages: hundred(() => page),
    questions: hundred((index) => ({ ...question, id: String(index) })),
    matching: [pair],
    steps: [
      ...hundred((index) => ({ type: "page", index })),
      ...hundred((index) => ({ type: "question", index })),
      { type: "matching" },
    ],
  };

  // The flag says whether the lesson is valid as a draft, not whether it could be published; hence
  // an empty answer passes here. The case with two chapters at one step adds pairs to have three
  // steps, so that its three chapters aren't refused for their number.
  test.each<[string, boolean, object]>([
    ["without an answer yet", true, { questions: [{ ...question, answer: "" }] }],
    ["with an answer nobody can choose", false, { questions: [{ ...question, answer: "a gift" }] }],
    ["with several answers to a single choice", false, { questions: [{ ...question, answer: ["a right"] }] }],
    ["with several answers", true, { questions: [{ ...question, kind: "multi", answer: ["a duty", "a right"] }] }],
    ["with one answer twice", false, { questions: [{ ...question, kind: "multi", answer: ["a duty", "a duty"] }] }],
    ["with a question kind of built-in lessons", false, { questions: [{ ...question, kind: "boolean" }] }],
    ["with one question id twice", false, { questions: [question, question] }],
    [
      "with one page id twice",
      false,
      {
        pages: [
          { ...page, id: "p" },
          { ...page, id: "p" },
        ],
      },
    ],
    ["with an unknown demonstration", false, { pages: [{ ...page, visualization: "moon-phases" }] }],
    ["with the largest image", true, { pages: [image(360_000)] }],
    ["with a larger image", false, { pages: [image(360_001)] }],
    ["with an image without a description", false, { pages: [{ ...image(100), imageAlt: " " }] }],
    [
      "with a media id without an image",
      false,
      { pages: [{ ...page, mediaId: "0".repeat(8) + "-0000-0000-0000-000000000000" }] },
    ],
    ["with steps", true, { steps: [questionStep, pageStep] }],
    ["with a step missing", false, { steps: [pageStep] }],
    ["with a step twice", false, { steps: [pageStep, questionStep, pageStep] }],
    ["with a step to nowhere", false, { steps: [pageStep, { ...questionStep, index: 1 }] }],
    ["with pairs but no step for them", false, { matching: [pair], steps: [pageStep, questionStep] }],
    [
      "with an index on the pairs' step",
      false,
      { matching: [pair], steps: [pageStep, questionStep, { type: "matching", index: null }] },
    ],
    ["of the greatest length", true, longest],
    ["with a step too many", false, { ...longest, steps: [...longest.steps, { type: "matching" }] }],
    ["with a chapter a step", true, { chapters: marks(0, 1) }],
    ["with chapters beyond its steps", false, { chapters: marks(0, 1, 2) }],
    ["with two chapters at one step", false, { matching: [pair], chapters: marks(0, 1, 1) }],
    ["with steps before the first chapter", false, { chapters: marks(1) }],
    ["with chapters but none listed", false, { chapters: [] }],
  ])("%s: %s", (_, valid, members) => expect(isValidCatalogLesson({ ...lesson, ...members })).toBe(valid));
});

describe("a document", () => {
  // The first id is the lesson's own and the others are those it waits for, so `requires("a",
  // "b")` is a lesson "a" that opens after "b".
  const requires = (id: string, ...requiresCompletedLessonIds: string[]) => ({
    ...lesson,
    id,
    requiresCompletedLessonIds,
  });
  // Valid in a draft but not ready to publish, which is the difference the last four cases turn
  // on.
  const unanswered = { ...lesson, questions: [{ ...question, answer: "" }] };
  const version = { version: 1, publishedAt: "", title: "Options", subtitle: "", lessons: [lesson] };

  // The two images of 300,000 characters use up the budget of 600,000 for a course while each
  // stays below the limit for a single image, so one character more can only break the sum. A
  // published course may hold unfinished lessons when it has a published version beside them, but
  // that version itself must be complete, even in a draft course.
  test.each<[string, boolean, string]>([
    ["without courses", true, text()],
    ["that is no JSON", false, "{"],
    ["of another version", false, text().replace(":1", ":2")],
    ["with 250 courses", true, text(...Array.from({ length: 250 }, (_, index) => course({ id: `c${index}` })))],
    ["with 251 courses", false, text(...Array.from({ length: 251 }, (_, index) => course({ id: `c${index}` })))],
    ["with a course twice", false, text(course({}), course({}))],
    ["with lessons that build on each other", true, text(course({ lessons: [requires("a", "b"), requires("b")] }))],
    ["with a lesson waiting for itself", false, text(course({ lessons: [requires("a", "a")] }))],
    [
      "with lessons waiting for each other",
      false,
      text(course({ lessons: [requires("a", "b"), requires("b", "c"), requires("c", "a")] })),
    ],
    [
      "with a lesson waiting for another course",
      false,
      text(course({}), course({ id: "b", lessons: [requires("b", "calls")] })),
    ],
    [
      "with as many images as fit",
      true,
      text(course({ lessons: [{ ...lesson, pages: [image(300_000), image(300_000)] }] })),
    ],
    [
      "with one image character more",
      false,
      text(course({ lessons: [{ ...lesson, pages: [image(300_000), image(300_001)] }] })),
    ],
    ["with an unfinished draft", true, text(course({ lessons: [unanswered] }))],
    ["with an unfinished published course", false, text(course({ status: "published", lessons: [unanswered] }))],
    [
      "with a draft of a published course",
      true,
      text(course({ status: "published", lessons: [unanswered], publishedVersion: version })),
    ],
    [
      "with an unfinished published version",
      false,
      text(course({ publishedVersion: { ...version, lessons: [unanswered] } })),
    ],
  ])("%s: %s", (_, valid, source) => expect(parseCourseContent(source) !== undefined).toBe(valid));

  test("comes back as it was or not at all, and what comes back can be shown", () => {
    const chapters = [{ id: "c", title: "C", startStep: 0 }];
    // Carries the optional parts along with a `note`, so that the comparison below also shows
    // whether extra members survive.
    const annotated = { ...lesson, matching: [pair], chapters, note: "later" };
    const record = {
      format: "tarnel-course-content",
      version: 1,
      catalogSnapshot: { origin: "https://courses.example", revision: 3, checkedAt: "2027-01-01T00:00:00.000Z" },
      courses: [
        course({
          status: "published",
          settings: { visible: true, sortOrder: 1, tags: ["options"] },
          publishedVersion: {
            ...version,
            lessons: [annotated],
          },
        }),
      ],
    };
    expect(parseCourseContent(JSON.stringify(record))).toEqual(record);
    // Most of the worth lies in the documents that are still accepted: refusing one is fine, but
    // accepting it and then changing it or failing to show it is not.
    assert(
      property(damaged(record), (value) => {
        // `JSON.stringify` gives undefined for a value that JSON can't hold; the empty text then
        // stands in and is refused as no JSON.
        const source = JSON.stringify(value) ?? "";
        const document = parseCourseContent(source);
        if (!document) return;
        // Comparing the texts is stricter than `toEqual`: the order of members counts, and a
        // member that was dropped or added shows.
        expect(JSON.stringify(document)).toBe(source);
        // There is nothing to compare here; an exception from either call fails the property.
        flattenCourseLessons(document, true, true, noOptionsReference);
        listCatalogCourseCards(document);
      }),
    );
  });
});

// Texts are compared after trimming, so "a right " equals "a right". Blank choices are set aside
// first, and the rest must still be two or more: of "a right", "" and "a duty" two remain, which
// is enough.
test.each<[string, boolean, Partial<CatalogLesson>]>([
  ["as it stands", true, {}],
  ["without questions", true, { questions: [] }],
  ["without a title", false, { title: " " }],
  ["without pages", false, { pages: [], questions: [] }],
  ["with an empty page", false, { pages: [{ ...page, body: "\n" }] }],
  ["without an answer", false, { questions: [{ ...question, answer: "" }] }],
  ["with no right choice of several", false, { questions: [{ ...question, kind: "multi", answer: [] }] }],
  ["with an empty choice to spare", true, { questions: [{ ...question, choices: ["a right", "", "a duty"] }] }],
  ["with choices that look the same", false, { questions: [{ ...question, choices: ["a right", "a right "] }] }],
  ["with labels that look the same", false, { matching: [pair, { label: "call ", answer: "sell" }] }],
])("a lesson %s can be published: %s", (_, ready, members) =>
  expect(isCoursePublishReady("Options", [{ ...lesson, ...members }])).toBe(ready),
);

test("a course needs a title and lessons to be published", () => {
  expect(isCoursePublishReady("Options", [])).toBe(false);
  expect(isCoursePublishReady(" ", [lesson])).toBe(false);
});

// Each bound is tested at its edge: 10,000 either way for the order, 32 characters for a tag and
// eight tags. Tags are compared untrimmed, unlike choices, so "b" and " b" may stand together.
test.each<[boolean, object]>([
  [true, { sortOrder: -10_000 }],
  [false, { sortOrder: 10_001 }],
  [false, { sortOrder: 1.5 }],
  [true, { tags: ["a".repeat(32), "b", " b"] }],
  [false, { tags: ["a".repeat(33)] }],
  [false, { tags: ["a", "a"] }],
  [false, { tags: "a b c d e f g h i".split(" ") }],
])("settings are usable: %s for %j", (usable, members) =>
  expect(isValidCourseSettings({ visible: true, sortOrder: 0, tags: [], ...members })).toBe(usable),
);

test("a catalogue row carries one course, whole or not at all", () => {
  const row = toCourseImportDocument(course({}));
  // Checks the keys themselves because `toEqual` ignores members that are undefined. The course
  // has no settings, so that key must be missing, and the status and time of the record are left
  // behind.
  expect(Object.keys(row)).toEqual(["schemaVersion", "courseId", "title", "subtitle", "lessons"]);
  expect(parseCourseImportDocument(row)).toEqual(row);
  // An id with a capital letter is refused, and so is null for settings: an optional member may be
  // missing but not null.
  expect(parseCourseImportDocument({ ...row, courseId: "Options" })).toBeUndefined();
  expect(parseCourseImportDocument({ ...row, settings: null })).toBeUndefined();
});
