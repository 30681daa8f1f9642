/*
 * Drives the catalogue reader against an in-memory backend that pages by id, to pin how many
 * requests a read makes, what a course looks like afterwards and which answers are refused. The
 * backend records the requests it gets, so a test can check the path taken as well as the outcome.
 * A case spoils an answer either through the rows or through `change`, which is laid over an
 * otherwise consistent page.
 */
import { describe, expect, test } from "vitest";
import { type CatalogPageRequest, readCatalogPages } from "./catalogReply";

const origin = "https://courses.example";
const lesson = { id: "calls", title: "Calls", dayLabel: "", pages: [{ heading: "Calls", body: "…" }], questions: [] };

/**
 * `changes` bends the row and `courseChanges` only the document inside it, so the two can be made
 * to disagree.
 */
function row(number: number, changes: object = {}, courseChanges: object = {}) {
  // Padding keeps the text order of the ids equal to the order of the numbers; without it
  // "course-10" would sort before "course-2".
  const id = `course-${String(number).padStart(3, "0")}`;
  const document = { schemaVersion: 1, courseId: id, title: id, subtitle: "", lessons: [lesson], ...courseChanges };
  const published_at = "2026-12-01T08:00:00+08:00";
  return { id, slug: id, title: id, subtitle: "", status: "published", version: 2, document, published_at, ...changes };
}

const rows = (count: number) => Array.from({ length: count }, (_, index) => row(index));

/** A course backend with these courses. `change` bends its answers, which are counted from 0. */
function backend(courses: readonly ReturnType<typeof row>[], change: (answer: number) => object = () => ({})) {
  const requests: CatalogPageRequest[] = [];
  const fetchPage = async (request: CatalogPageRequest): Promise<unknown> => {
    // Recorded before `change` runs, so `requests.length - 1` is 0 for the first answer.
    requests.push(request);
    const rest = courses.filter((course) => course.id > (request.p_after_id ?? ""));
    const page = rest.slice(0, request.p_limit);
    // A page that uses up the rest ends the catalogue: with 20 courses the first page holds them
    // all and `nextId` is null.
    const nextId = rest.length > page.length ? page.at(-1)?.id : null;
    const form = { format: "tarnel-public-catalog", version: 1, revision: 7, totalCount: courses.length };
    return { ...form, rows: page, nextId, ...change(requests.length - 1) };
  };
  return { requests, read: () => readCatalogPages(fetchPage, origin) };
}

// At 20 rows a page, 45 courses take 20 + 20 + 5, and 250 take twelve full pages and one of 10.
test.each([
  [0, 1],
  [20, 1],
  [45, 3],
  [250, 13],
])("%i courses come in %i pages", async (count, pages) => {
  const { read, requests } = backend(rows(count));
  const { revision, courses } = await read();
  expect([revision, courses.map((course) => course.id)]).toEqual([7, rows(count).map((course) => course.id)]);
  expect(requests).toHaveLength(pages);
  expect(requests[1]?.p_expected_revision).toBe(pages > 1 ? 7 : undefined);
});

test("a course is kept as it was published, with its time in one form", async () => {
  const settings = { visible: true, sortOrder: 3, tags: ["期权"] };
  const { courses } = await backend([row(1, { status: "archived" }, { settings })]).read();
  // 08:00 at +08:00 is midnight in UTC.
  const publishedAt = "2026-12-01T00:00:00.000Z";
  const texts = { title: "course-001", subtitle: "", lessons: [lesson] };
  expect(courses).toEqual([
    {
      id: "course-001",
      status: "archived",
      updatedAt: publishedAt,
      ...texts,
      publishedVersion: { settings, version: 2, origin, publishedAt, ...texts },
    },
  ]);
});

describe("a catalogue that changes between pages", () => {
  test("is read again from its first page", async () => {
    // The second page says 8 where 7 was expected, which ends the first attempt after two
    // requests. The second attempt expects nothing at first and then finds 8 on its three pages.
    const { read, requests } = backend(rows(45), (answer) => (answer === 0 ? {} : { revision: 8 }));
    expect(await read()).toMatchObject({ revision: 8, courses: { length: 45 } });
    expect(requests.map((request) => request.p_expected_revision)).toEqual([null, 7, null, 8, 8]);
  });

  test("three times in a row is left for later", async () => {
    // Revisions run 1, 2, then 3, 4, then 5, 6, so each attempt fails on its second page.
    const { read, requests } = backend(rows(45), (answer) => ({ revision: answer + 1 }));
    await expect(read()).rejects.toThrow("课程目录在读取期间更新");
    expect(requests).toHaveLength(6);
  });
});

// The message shows which check caught the case. A full page of 20 out of 20 that still names a
// next page, for example, passes the checks on form and completeness and fails only at the cursor.
test.each<[string, ReturnType<typeof backend>, string]>([
  ["an unknown form", backend([], () => ({ version: 2 })), "响应无效"],
  ["a page of 21", backend(rows(21), () => ({ rows: rows(21) })), "响应无效"],
  ["more rows than there are", backend(rows(3), () => ({ totalCount: 2 })), "响应无效"],
  ["a course that comes twice", backend([row(1), row(1)]), "无效或重复"],
  ["courses out of order", backend([row(2), row(1)]), "无效或重复"],
  ["a page that begins again", backend(rows(45), () => ({ rows: rows(20), nextId: row(19).id })), "无效或重复"],
  ["a course without a version", backend([row(1, { version: 0 })]), "无效或重复"],
  ["a title that its document doesn't have", backend([row(1, { title: "Puts" })]), "正文校验失败"],
  ["a lesson without pages", backend([row(1, {}, { lessons: [{ ...lesson, pages: undefined }] })]), "正文校验失败"],
  ["another total on a later page", backend(rows(45), (answer) => ({ totalCount: 45 + answer })), "不同总数"],
  ["fewer courses than announced", backend(rows(3), () => ({ totalCount: 4 })), "分页不完整"],
  ["a next page after a short one", backend(rows(19), () => ({ nextId: row(18).id, totalCount: 30 })), "分页不完整"],
  ["a next page after another course", backend(rows(45), () => ({ nextId: row(18).id })), "分页不完整"],
  ["a next page after the full last one", backend(rows(20), () => ({ nextId: row(19).id })), "游标异常"],
  ["more courses than devices keep", backend(rows(251)), "超过当前离线缓存容量"],
])("%s is refused", async (_, { read }, message) => {
  await expect(read()).rejects.toThrow(message);
});
