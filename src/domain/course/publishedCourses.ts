import { sameCanonicalJson } from "../base/canonicalJson";
import {
  type CourseContentDocument,
  type CourseRecord,
  maxCourses,
  parseCourseContent,
  type PublishedCourseVersion,
} from "./courseDocument";
import { flatLessonId } from "./flattenLessons";

export const emptyCourseContent: CourseContentDocument = { format: "tarnel-course-content", version: 1, courses: [] };

/** The courses that came from one course backend, as it published them. */
function publishedCourseView(
  { catalogSnapshot, courses }: CourseContentDocument,
  origin: string,
): CourseContentDocument {
  return {
    ...emptyCourseContent,
    courses: courses.flatMap(({ id, status, publishedVersion }) =>
      publishedVersion?.origin === origin && status !== "draft" ? [publishedCourse(id, status, publishedVersion)] : [],
    ),
    ...(catalogSnapshot?.origin === origin && { catalogSnapshot }),
  };
}

/** The courses that were published on this device itself, for an application without a course backend. */
export function localPublishedCourseView({ courses }: CourseContentDocument): CourseContentDocument {
  return {
    ...emptyCourseContent,
    courses: courses.filter(isUntouched).flatMap((course) => {
      const { id, status, updatedAt: publishedAt, title, subtitle, lessons } = course;
      const firstVersion = status === "published" ? { version: 1, publishedAt, title, subtitle, lessons } : undefined;
      const version = course.publishedVersion ?? firstVersion;
      return version && status !== "draft" ? [publishedCourse(id, status, version)] : [];
    }),
  };
}

/** What devices kept before caches named their origin. */
export function legacyPublishedCourseView(
  { catalogSnapshot, courses }: CourseContentDocument,
  origin: string,
): CourseContentDocument {
  const ofOrigin = courses.filter(isUntouched).flatMap((course) => {
    const { publishedVersion } = course;
    const isOwn = publishedVersion && (publishedVersion.origin ?? origin) === origin;
    return isOwn ? [{ ...course, publishedVersion: { ...publishedVersion, origin } }] : [];
  });
  return publishedCourseView({ ...emptyCourseContent, courses: ofOrigin, catalogSnapshot }, origin);
}

/** What a course cache has to show. It is clean when nothing in it differs from what the course backend published. */
export function readCourseCache(raw: string, origin: string): { content: CourseContentDocument; isClean: boolean } {
  const document = parseCourseContent(raw);
  const content = publishedCourseView(document ?? emptyCourseContent, origin);
  return { content, isClean: document !== undefined && sameCanonicalJson(document, content) };
}

/** The same for a text that was found clean before. */
export function readCleanCourseCache(raw: string, origin: string): CourseContentDocument {
  return publishedCourseView(JSON.parse(raw), origin);
}

/**
 * The cache after a download. Courses that left the catalogue stay as archived, for what learners recorded in them. Gives
 * the stored cache itself when the download brings nothing new.
 */
export function updateCourseCache(
  stored: CourseContentDocument,
  downloaded: CourseContentDocument,
): CourseContentDocument {
  const storedRevision = stored.catalogSnapshot?.revision ?? 0;
  const revision = downloaded.catalogSnapshot?.revision ?? 0;
  if (storedRevision > revision) return stored;
  const offered = new Set(downloaded.courses.map((course) => course.id));
  const withdrawn = stored.courses
    .filter((course) => !offered.has(course.id))
    .map((course): CourseRecord => ({ ...course, status: "archived" }));
  const courses = [...withoutTakenLessons(downloaded.courses, stored.courses), ...withdrawn].toSorted((a, b) =>
    a.id < b.id ? -1 : 1,
  );
  if (courses.length > maxCourses) throw new Error("课程缓存容量不足，原缓存已保留；请联系管理员。");
  if (storedRevision === revision) {
    if (sameCanonicalJson(stored.courses, courses)) return stored;
    throw new Error("同一课程目录修订号返回不同内容，原缓存已保留。");
  }
  const versions = new Map(stored.courses.map((course) => [course.id, versionOf(course)]));
  if (courses.some((course) => versionOf(course) < (versions.get(course.id) ?? 0)))
    throw new Error("课程发布版本倒退，原缓存已保留。");
  return { ...downloaded, courses };
}

/**
 * A course can't bring a lesson that goes by the id of another course's: learners would open the one, and complete the other.
 * The one that this device had first stays, and the course that would take its id stays as it was, or away.
 */
function withoutTakenLessons(
  downloaded: readonly CourseRecord[],
  stored: readonly CourseRecord[],
): readonly CourseRecord[] {
  const owners = new Map<string, string>();
  const claim = (course: CourseRecord): boolean => {
    const ids = course.lessons.map((lesson) => flatLessonId(course.id, lesson.id));
    if (ids.some((id) => (owners.get(id) ?? course.id) !== course.id)) return false;
    for (const id of ids) owners.set(id, course.id);
    return true;
  };
  const known = new Map(stored.filter(claim).map((course) => [course.id, course]));
  return downloaded.flatMap((course) => (claim(course) ? course : (known.get(course.id) ?? [])));
}

export function publishedCourse(
  id: string,
  status: CourseRecord["status"],
  publishedVersion: PublishedCourseVersion,
): CourseRecord {
  const { title, subtitle, publishedAt: updatedAt, lessons } = publishedVersion;
  return { id, title, subtitle, status, updatedAt, lessons, publishedVersion };
}

/** Earlier versions marked what they had changed. */
function isUntouched({ draftRevision, remoteSynced }: CourseRecord): boolean {
  return draftRevision === undefined && remoteSynced === undefined;
}

function versionOf({ publishedVersion }: CourseRecord): number {
  return publishedVersion?.version ?? 0;
}
