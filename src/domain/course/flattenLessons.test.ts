/*
 * Checks how a stored course document becomes the flat lesson list and the course cards, and how
 * records of the options course stay tied to their version. The fixtures share one pair of
 * lessons, which serves as course content, as published version and as the source of the
 * reference. A comparison therefore finds equal content unless a case changes it. The last group
 * follows a position from its index in the first version to a step identity and back to an index
 * in the flattened lesson.
 */
import { describe, expect, test } from "vitest";
import type { CatalogLesson } from "./catalogLesson";
import type { CourseContentDocument, CourseRecord, PublishedCourseVersion } from "./courseDocument";
import { describeOptionsCourse, legacyStepIdentity, lessonSyncVersion } from "./courseVersion";
import { flattenCourseLessons, listCatalogCourseCards } from "./flattenLessons";
import { findStepByIdentity } from "./lessonFlow";
import { optionsCourseId } from "./optionsCourse";

const origin = "https://courses.example";
/**
 * Builds a catalogue lesson of two steps, a page at index 0 and a question at index 1; the legacy
 * position tests rely on that order.
 */
const day = (id: string, requires: readonly string[], question: string): CatalogLesson => ({
  id,
  title: id,
  dayLabel: "",
  requiresCompletedLessonIds: requires,
  pages: [{ heading: "Calls", body: "A right." }],
  questions: [{ id: question, prompt: "?", choices: ["A", "B"], answer: "A", explanation: "" }],
  steps: [
    { type: "page", index: 0 },
    { type: "question", index: 0 },
  ],
});
const lessons = [day("day1", [], "q1"), day("day2", ["day1"], "q2")];
/**
 * Described from the very lessons that the version below publishes, so that version counts as
 * unchanged for the options course.
 */
const reference = { origin, ...describeOptionsCourse(lessons) };
const version: PublishedCourseVersion = {
  version: 2,
  origin,
  publishedAt: "",
  title: "Options",
  subtitle: "",
  lessons,
};

/**
 * Wraps partial courses in a whole document. The default course is published and has the lessons
 * itself, without a published version.
 */
function content(...courses: Partial<CourseRecord>[]): CourseContentDocument {
  const defaults = { id: "c", title: "", subtitle: "", status: "published", updatedAt: "", lessons } as const;
  return {
    format: "tarnel-course-content",
    version: 1,
    courses: courses.map((course) => ({ ...defaults, ...course })),
  };
}

test("lessons of a published course carry its name and keep the way back to the catalogue", () => {
  // Takes the second lesson because it has a prerequisite, whose id must get the same course
  // prefix as the lesson's own. Question ids get the lesson's prefix only, while the publication
  // keeps the catalogue's ids.
  const [, second] = flattenCourseLessons(content({ id: "c", publishedVersion: version }), false, false, reference);
  expect(second).toMatchObject({
    publication: { origin, courseId: "c", lessonId: "day2", version: 2, questionIds: ["q2"] },
    id: "c-day2",
    syncVersion: 2,
    requiresCompletedLessonIds: ["c-day1"],
    paperRewardEligible: false,
    matching: [],
    questions: [{ id: "day2-q2", kind: "single", answer: "A" }],
  });
});

describe("which lessons are listed", () => {
  const hidden = { visible: false, sortOrder: 0, tags: [] };
  // One lesson instead of two, so a count of 1 shows that the published version was used and 2
  // that the course's own lessons were.
  const old = { ...version, lessons: lessons.slice(0, 1) };
  // The counts are for the default list, the list with drafts, and the list with archived and
  // hidden courses. A draft gives [0, 2, 0] although its published version has one lesson, because
  // drafts show their own content. Where a published version exists, its settings decide
  // visibility and the course's own are ignored.
  test.each<[string, Partial<CourseRecord>, [number, number, number]]>([
    ["published", {}, [2, 2, 2]],
    ["published as another version", { publishedVersion: old }, [1, 1, 1]],
    ["hidden", { settings: hidden }, [0, 0, 2]],
    ["hidden by its published version", { publishedVersion: { ...version, settings: hidden } }, [0, 0, 2]],
    ["shown by its published version", { settings: hidden, publishedVersion: version }, [2, 2, 2]],
    ["archived", { status: "archived", publishedVersion: old }, [0, 0, 1]],
    ["draft", { status: "draft", publishedVersion: old }, [0, 2, 0]],
  ])("%s", (_, course, counts) => {
    const count = (drafts: boolean, all: boolean) =>
      flattenCourseLessons(content(course), drafts, all, reference).length;
    expect([count(false, false), count(true, false), count(false, true)]).toEqual(counts);
  });
});

test("only the published version itself names its publication", () => {
  const flatten = (course: Partial<CourseRecord>) => flattenCourseLessons(content(course), true, false, reference)[0];
  expect(flatten({})).not.toHaveProperty("syncVersion");
  expect(flatten({ publishedVersion: { ...version, origin: undefined } })).not.toHaveProperty("publication");
  // The draft's lessons may differ from the published ones, so they don't name a publication, but
  // their records still go under the published version's number.
  const draft = flatten({ status: "draft", publishedVersion: version });
  expect(draft).toHaveProperty("syncVersion", 2);
  expect(draft).not.toHaveProperty("publication");
});

test("course cards stand in the order of their published settings", () => {
  // Only a published version's settings place a card. "plain" has -9 in its own settings and
  // counts as 0, like "equal", so the order is -5, 0, 0, 1, with ties left in document order.
  const placed = (sortOrder: number, tags: string[]) => ({ ...version, settings: { visible: true, sortOrder, tags } });
  const cards = listCatalogCourseCards(
    content(
      { id: "last", publishedVersion: placed(1, []) },
      { id: "plain", title: "Plain", settings: { visible: true, sortOrder: -9, tags: ["own"] } },
      { id: "draft", status: "draft" },
      { id: "equal", publishedVersion: version },
      { id: "first", publishedVersion: placed(-5, ["options", "free"]) },
    ),
  );
  expect(cards.map(({ id, title, totalDays, tag }) => [id, title, totalDays, tag])).toEqual([
    ["first", "Options", 2, "options"],
    ["plain", "Plain", 2, "own"],
    ["equal", "Options", 2, "自定义课程"],
    ["last", "Options", 2, "自定义课程"],
  ]);
});

describe("the options course", () => {
  // The same content with the members of each lesson in reverse order. It must still match the
  // reference, so the fingerprint may not depend on the order of keys.
  const reordered = lessons.map((lesson) => Object.fromEntries(Object.entries(lesson).toReversed()) as typeof lesson);

  // Each case but the first breaks one of the conditions for keeping version 1: content, origin,
  // version number or course id.
  test.each<[string, string, Partial<PublishedCourseVersion>, number]>([
    ["republished unchanged", optionsCourseId, { lessons: reordered }, 1],
    ["with new content", optionsCourseId, { lessons: lessons.slice(1) }, 2],
    ["from elsewhere", optionsCourseId, { origin: "https://other.example" }, 2],
    ["republished again", optionsCourseId, { version: 3 }, 3],
    ["under another name", "other", {}, 2],
  ])("%s keeps records under the right version", (_, id, members, expected) =>
    expect(lessonSyncVersion(id, { ...version, ...members }, reference)).toBe(expected),
  );

  test("leads positions of its first version to the same steps", () => {
    const flatten = (id: string) =>
      flattenCourseLessons(content({ id, publishedVersion: version }), false, false, reference);
    const [, lesson] = flatten(optionsCourseId);
    const [, foreign] = flatten("other");
    if (!lesson || !foreign) throw new Error("lessons missing");
    // Index 1 was the question of the second lesson. Its identity has the flattened id "day2-q2",
    // and so can be found again in the flattened lesson.
    const identity = legacyStepIdentity(lesson, "managed:1", 1, reference);
    expect(identity).toBe('["question","day2-q2"]');
    expect(findStepByIdentity(lesson, identity ?? "")).toBe(1);
    expect(legacyStepIdentity(lesson, "managed:1", 0, reference)).toBe('["page","Calls"]');
    // The first version's lesson had two steps, so index 2 has no identity.
    expect(legacyStepIdentity(lesson, "managed:1", 2, reference)).toBeUndefined();
    expect(legacyStepIdentity(lesson, "managed:2", 1, reference)).toBeUndefined();
    expect(legacyStepIdentity(foreign, "managed:1", 1, reference)).toBeUndefined();
    expect(
      legacyStepIdentity(lesson, "managed:1", 1, { ...reference, origin: "https://other.example" }),
    ).toBeUndefined();
  });
});
