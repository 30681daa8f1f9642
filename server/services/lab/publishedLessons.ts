import { isPlainRecord } from "../../../src/domain/base/schema";
import { CatalogRevisionChangedError, readCatalogPages } from "../../../src/domain/course/catalogReply";
import { noOptionsReference } from "../../../src/domain/course/courseVersion";
import { flattenCourseLessons } from "../../../src/domain/course/flattenLessons";
import type { CompleteLesson } from "../../../src/domain/course/lesson";
import { emptyCourseContent } from "../../../src/domain/course/publishedCourses";
import type { Backend } from "./learningSpace";

/** The lessons that everybody can study now. */
export async function readPublishedLessons(
  { address, key }: Backend,
  send: typeof fetch,
): Promise<readonly CompleteLesson[]> {
  const signal = AbortSignal.timeout(8_000);
  const { courses } = await readCatalogPages(async (request) => {
    const response = await send(`${address}/rest/v1/rpc/get_published_course_catalog`, {
      method: "POST",
      headers: { apikey: key, "content-type": "application/json" },
      body: JSON.stringify(request),
      signal,
    });
    const body: unknown = await response.json();
    if (response.ok) return body;
    throw isPlainRecord(body) && body.code === "40001"
      ? new CatalogRevisionChangedError()
      : new Error(`The course backend answered ${response.status}.`);
  }, address);
  return flattenCourseLessons({ ...emptyCourseContent, courses }, false, false, noOptionsReference);
}
