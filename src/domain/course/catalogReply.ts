/*
 * Reads a paged catalogue through the `fetchPage` it is given and turns the rows into course
 * records, returning the whole or throwing. Each request after the first carries the revision and
 * cursor of the page before, and each answer is checked as a page, then row by row, then against
 * what was already read. A revision that changes midway has its own error class, which the outer
 * loop catches to start over; other errors go straight to the caller. The check for currency sends
 * one request of the same kind from the last course a device has.
 */
import { slug } from "../base/ids";
import { instantText } from "../base/instants";
import { type Clean, integer, isPlainRecord, list, nullable, oneOf, record, text, where } from "../base/schema";
import { jsonBytes } from "../base/utf8";
import { type CourseRecord, maxCourses, parseCourseImportDocument } from "./courseDocument";
import { publishedCourse } from "./publishedCourses";

/** Asks for one page of the published courses, which come in the order of their ids. */
export interface CatalogPageRequest {
  /** The revision that the pages before had. */
  readonly p_expected_revision: number | null;
  /** The last course of the page before. */
  readonly p_after_id: string | null;
  readonly p_limit: number;
}

export interface PublishedCatalog {
  readonly revision: number;
  readonly courses: readonly CourseRecord[];
}

/** The pages that were read don't belong together. */
export class CatalogRevisionChangedError extends Error {
  constructor() {
    super("课程目录在读取期间更新，请重试刷新；原缓存已保留。");
  }
}

type CatalogPage = Clean<typeof catalogPage>;
type CatalogRow = Clean<typeof catalogRow>;

const pageSize = 20;
/**
 * Counts whole reads, the first included, so the third revision change reaches the caller.
 */
const maxAttempts = 3;
/**
 * Limits the JSON size of the cleaned rows summed over one read, not of a single page: 20 ×
 * 1,048,576.
 */
const maxBytes = 20_971_520;

const shortSlug = slug(100);
const catalogRow = record({
  id: shortSlug,
  slug: shortSlug,
  title: text(),
  subtitle: text(),
  status: oneOf("published", "archived"),
  version: integer(1),
  // Only the outer shape is checked here. `courseOf` parses the contents, so a bad course body
  // gets another message than a bad row.
  document: (document) => (isPlainRecord(document) ? document : undefined),
  published_at: instantText,
});
/**
 * The rows pass through as they are, so that a faulty one is reported by `cleanRows` and not as an
 * invalid page.
 */
const catalogPage = where(
  record({
    format: oneOf("tarnel-public-catalog"),
    version: oneOf(1),
    revision: integer(1),
    rows: list((row) => row, pageSize),
    totalCount: integer(0),
    nextId: nullable(shortSlug),
  }),
  ({ rows, totalCount }) => rows.length <= totalCount,
);

/**
 * Whether a device still has the latest catalogue: then nothing follows its last course. The courses are large, and this answer
 * is small.
 */
export async function isCatalogCurrent(
  fetchPage: (request: CatalogPageRequest) => Promise<unknown>,
  { revision, courses }: Pick<PublishedCatalog, "revision" | "courses">,
): Promise<boolean> {
  // Takes the greatest id, not the last entry, so the order in which the courses are passed
  // doesn't matter.
  const lastId = courses.reduce((last, { id }) => (id > last ? id : last), "");
  // Without a course there is no cursor to ask from, so an empty catalogue counts as outdated.
  if (lastId === "") return false;
  try {
    const request = { p_expected_revision: revision, p_after_id: lastId, p_limit: pageSize };
    const page = catalogPage(await fetchPage(request));
    // An answer of the wrong form leaves `page` undefined and gives false here, where `readPages`
    // would throw.
    return page?.revision === revision && page.rows.length === 0;
  } catch (error) {
    if (error instanceof CatalogRevisionChangedError) return false;
    throw error;
  }
}

/** Reads the catalogue of a course backend whole. When it changes meanwhile, reading starts again. */
export async function readCatalogPages(
  fetchPage: (request: CatalogPageRequest) => Promise<unknown>,
  origin: string,
): Promise<PublishedCatalog> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      // The `await` keeps a rejection inside this `try`; a bare promise would leave the function
      // without a retry.
      return await readPages(fetchPage, origin);
    } catch (error) {
      if (!(error instanceof CatalogRevisionChangedError) || attempt === maxAttempts) throw error;
    }
  }
}

async function readPages(
  fetchPage: (request: CatalogPageRequest) => Promise<unknown>,
  origin: string,
): Promise<PublishedCatalog> {
  const courses: CourseRecord[] = [];
  let bytes = 0;
  let before: CatalogPage | undefined;
  for (;;) {
    const request = {
      p_expected_revision: before?.revision ?? null,
      p_after_id: before?.nextId ?? null,
      p_limit: pageSize,
    };
    const page: CatalogPage | undefined = catalogPage(await fetchPage(request));
    if (!page) throw new Error("公开课程目录响应无效，原缓存已保留。");
    const { revision, totalCount, nextId } = page;
    if (before && revision !== before.revision) throw new CatalogRevisionChangedError();
    if (before && totalCount !== before.totalCount) throw new Error("同一目录修订号返回不同总数，原缓存已保留。");

    // The cursor seeds the comparison of ids, so a page can't repeat the course it was asked to
    // follow.
    const rows = cleanRows(page.rows, request.p_after_id ?? "");
    bytes += jsonBytes(rows);
    // Stands before `courseOf`, so a catalogue that is too large is refused before the documents
    // of this page are parsed.
    if (totalCount > maxCourses || bytes > maxBytes)
      throw new Error("公开课程目录超过当前离线缓存容量，请联系管理员；原缓存已保留。");
    courses.push(...rows.map((row) => courseOf(row, origin)));

    const isLast = nextId === null;
    // The `||` belongs to the second branch alone. A last page must bring the count to the total;
    // one before it must be full and name its own last row as the cursor.
    if (isLast ? courses.length !== totalCount : rows.length < pageSize || rows.at(-1)?.id !== nextId)
      throw new Error("公开课程目录分页不完整，原缓存已保留。");
    if (isLast) return { revision, courses };
    // Nothing can follow once the announced total is reached. As pages before the last are full
    // and the total is at most 250, this also ends the loop by the thirteenth request.
    if (courses.length >= totalCount) throw new Error("公开课程目录游标异常，原缓存已保留。");
    before = page;
  }
}

/** Ids only rise, so no course comes twice. */
function cleanRows(rows: readonly unknown[], afterId: string): CatalogRow[] {
  let lastId = afterId;
  return rows.map((value) => {
    const row = catalogRow(value);
    if (!row || row.id <= lastId) throw new Error("公开课程目录包含无效或重复记录，原缓存已保留。");
    lastId = row.id;
    return row;
  });
}

function courseOf({ id, title, subtitle, status, version, document, published_at }: CatalogRow, origin: string) {
  const course = parseCourseImportDocument(document);
  // A document that can't be parsed gives undefined and fails the first comparison, so it ends in
  // the same error as one that contradicts its row.
  if (course?.courseId !== id || course.title !== title || course.subtitle !== subtitle)
    throw new Error("公开课程正文校验失败，原缓存已保留。");
  const { settings, lessons } = course;
  const content = { version, origin, publishedAt: published_at, title, subtitle, lessons };
  // Leaves `settings` out altogether when the document has none, instead of setting it to
  // undefined.
  return publishedCourse(id, status, { ...(settings && { settings }), ...content });
}
