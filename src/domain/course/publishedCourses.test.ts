/*
 * Checks what a device shows from its stored courses and how a downloaded catalogue changes them.
 * The helpers build courses whose shown members agree with their published version, and each test
 * then alters one thing. Updates are tested in chains, where the result of one download is the
 * stored cache of the next.
 */
import { describe, expect, test } from "vitest";
import type { CourseContentDocument, CourseRecord } from "./courseDocument";
import {
  legacyPublishedCourseView,
  localPublishedCourseView,
  readCourseCache,
  updateCourseCache,
} from "./publishedCourses";

const origin = "https://courses.example";
const publishedAt = "2026-12-01T00:00:00.000Z";
/**
 * Stands both in the shown course and in its published version, so the two agree until a test
 * overrides one.
 */
const lessons = [
  { id: "calls", title: "Calls", dayLabel: "", pages: [{ heading: "Calls", body: "A right." }], questions: [] },
];

/**
 * Extra members replace only those of the outer record. Overriding the title therefore leaves the
 * published version as it was, which is how a local change is imitated.
 */
function course(id: string, version = 1, members: Partial<CourseRecord> = {}): CourseRecord {
  const publishedVersion = { version, origin, publishedAt, title: id, subtitle: "", lessons };
  const shown = { id, title: id, subtitle: "", status: "published", updatedAt: publishedAt, lessons } as const;
  return { ...shown, publishedVersion, ...members };
}

/**
 * Without a revision the snapshot is left out entirely instead of being set to undefined, so the
 * document looks like one that never had a catalogue.
 */
function content(revision: number | undefined, ...courses: CourseRecord[]): CourseContentDocument {
  const catalogSnapshot = revision && { origin, revision, checkedAt: publishedAt };
  return { format: "tarnel-course-content", version: 1, courses, ...(catalogSnapshot && { catalogSnapshot }) };
}

describe("a course cache is clean", () => {
  const published = course("a");
  // Clean means that the document equals the view rebuilt from its published versions. Each
  // altered row has something that the rebuilding drops or resets, such as a draft, a mark or
  // another origin's snapshot.
  test.each<[string, CourseContentDocument, boolean]>([
    ["when empty", content(undefined), true],
    ["as downloaded", content(7, published, course("b", 2, { status: "archived" })), true],
    ["but not with another title", content(7, { ...published, title: "b" }), false],
    ["but not with other lessons", content(7, { ...published, lessons: [] }), false],
    ["but not with a draft", content(7, { ...published, status: "draft" }), false],
    ["but not with a mark of local changes", content(7, { ...published, draftRevision: 2 }), false],
    ["but not with a course of nobody", content(7, { ...published, publishedVersion: undefined }), false],
    [
      "but not from another course backend",
      { ...content(7), catalogSnapshot: { origin: "https://other.example", revision: 7, checkedAt: publishedAt } },
      false,
    ],
  ])("%s", (_, document, isClean) => {
    expect(readCourseCache(JSON.stringify(document), origin).isClean).toBe(isClean);
  });

  test("and a text that isn't one, or that nests without end, shows nothing", () => {
    // The member is only a placeholder in the JSON text; the next line puts a hundred nested
    // arrays in its place.
    const withMember = JSON.stringify(content(7, { ...published, member: 0 } as CourseRecord));
    const nested = withMember.replace('"member":0', `"member":${"[".repeat(100)}${"]".repeat(100)}`);
    for (const text of ["{", nested])
      expect(readCourseCache(text, origin)).toMatchObject({ isClean: false, content: { courses: [] } });
  });

  // The view is built from the published version, so altered outer members are ignored and the
  // original title and lessons come back.
  test("and a changed one still shows what was published", () => {
    const changed = JSON.stringify(content(7, { ...published, title: "b", lessons: [] }));
    expect(readCourseCache(changed, origin).content).toEqual(content(7, published));
  });
});

describe("after a download", () => {
  // The baseline for the downloads below: revision 7, with "a" at version 3 and "c" at version 1.
  const stored = content(7, course("a", 3), course("c"));
  // The form in which "c" remains once a newer catalogue no longer has it: only its status
  // changes.
  const archived = course("c", 1, { status: "archived" });

  // In the last row the download lists "b" before "a", yet the result is sorted by id, with the
  // withdrawn course sorted in too.
  test.each<[string, CourseContentDocument, CourseContentDocument]>([
    ["an older catalogue changes nothing", content(6, course("b")), stored],
    ["the same catalogue changes nothing", content(7, course("a", 3), course("c")), stored],
    ["courses that left stay as archived", content(8, course("a", 4)), content(8, course("a", 4), archived)],
    [
      "new courses stand at their place",
      content(8, course("b"), course("a", 3)),
      content(8, course("a", 3), course("b"), archived),
    ],
  ])("%s", (_, downloaded, expected) => {
    expect(updateCourseCache(stored, downloaded)).toEqual(expected);
  });

  // The first update adds "c" as archived. When the same catalogue comes again without "c", it is
  // added again before the comparison, so both sides agree and the stored object itself is
  // returned.
  test("a catalogue without its withdrawn course is still the same one", () => {
    const updated = updateCourseCache(stored, content(8, course("a", 3)));
    expect(updateCourseCache(updated, content(8, course("a", 3)))).toBe(updated);
  });

  // Course "calm-course" with lesson "one" and course "calm" with lesson "course-one" come to the
  // same flattened lesson id.
  test("a lesson keeps its id, whichever course comes to the same one later", () => {
    const lessonsOf = (...ids: string[]) => ({ lessons: ids.map((id) => ({ ...lessons[0]!, id })) });
    const first = content(7, course("calm-course", 1, lessonsOf("one")));
    const newcomer = course("calm", 1, lessonsOf("course-one"));
    // The newcomer comes first in the download on purpose: stored courses claim their ids before
    // downloaded ones, so its place gives it no advantage.
    const updated = updateCourseCache(first, content(8, newcomer, ...first.courses));
    expect(updated.courses).toEqual(first.courses);
    // The newcomer is dropped again at the same revision, so this counts as no change and not as
    // different content.
    expect(updateCourseCache(updated, content(8, newcomer, ...first.courses))).toBe(updated);

    // The same course is accepted once its lessons take nobody's id.
    const harmless = course("calm", 1, lessonsOf("two"));
    const both = updateCourseCache(updated, content(9, harmless, ...first.courses));
    // One taken id holds back the whole new version, so "calm" stays at version 1 with its single
    // lesson.
    const changed = course("calm", 2, lessonsOf("two", "course-one"));
    expect(updateCourseCache(both, content(10, changed, ...first.courses)).courses).toEqual(both.courses);
  });

  // In the last row the 249 downloaded courses are joined by the withdrawn "a" and "c". That makes
  // 251, which is over the limit, so withdrawn courses count as well.
  test.each<[string, CourseContentDocument, string]>([
    [
      "another course under the same revision",
      content(7, course("a", 3), course("c", 2)),
      "同一课程目录修订号返回不同内容",
    ],
    ["an older version under a new revision", content(8, course("a", 2)), "课程发布版本倒退"],
    [
      "more courses than devices keep",
      content(8, ...Array.from({ length: 249 }, (_, i) => course(`x${i}`))),
      "课程缓存容量不足",
    ],
  ])("%s is refused", (_, downloaded, message) => {
    // Refusing means throwing, so the caller gets no new content that could replace the stored
    // cache.
    expect(() => updateCourseCache(stored, downloaded)).toThrow(message);
  });
});

test("what older versions kept without an origin counts as the course backend's", () => {
  const { publishedVersion, ...rest } = course("a");
  // Drops the origin from the published version, as in the older documents.
  const { origin: _, ...unnamed } = publishedVersion!;
  const other = { ...publishedVersion!, origin: "https://other.example" };
  // Only "a" may remain: "b" names another origin, and "c" bears a mark of local changes.
  const older = content(
    undefined,
    { ...rest, publishedVersion: unnamed },
    course("b", 1, { publishedVersion: other }),
    course("c", 1, { remoteSynced: true }),
  );
  // The expected course has the origin filled in, not merely tolerated as absent.
  expect(legacyPublishedCourseView(older, origin)).toEqual(content(undefined, course("a")));
});

test("without a course backend, courses published on the device are shown, the first time as version 1", () => {
  const unpublished = { publishedVersion: undefined };
  // "a" keeps its version 2 and "b" gets version 1 from its shown members. "c" was never published
  // and is archived, so there is no version to show, and "d" is left out as a draft although it
  // has one.
  const local = content(
    undefined,
    course("a", 2),
    course("b", 1, unpublished),
    course("c", 1, { ...unpublished, status: "archived" }),
    course("d", 1, { status: "draft" }),
  );
  const shown = localPublishedCourseView(local).courses.map(({ id, publishedVersion }) => [
    id,
    publishedVersion?.version,
  ]);
  expect(shown).toEqual([
    ["a", 2],
    ["b", 1],
  ]);
});
