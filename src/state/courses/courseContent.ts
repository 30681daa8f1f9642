import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { type CourseContentDocument, parseCourseContent } from "../../domain/course/courseDocument";
import { legacyPublishedCacheKey } from "../../domain/course/courseWorkspace";
import {
  emptyCourseContent,
  legacyPublishedCourseView,
  localPublishedCourseView,
  readCourseCache,
} from "../../domain/course/publishedCourses";
import { lazyLiveValue } from "../../platform/liveValue";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { settings } from "../../platform/settings/builtSettings";

export type PublicCourseCacheStatus =
  | { readonly status: "disabled" | "missing" | "ready" | "unavailable" }
  | { readonly status: "corrupt"; readonly raw: string };

interface StoredCache {
  readonly raw: string;
  readonly content: CourseContentDocument;
  readonly isClean: boolean;
}

const { cloud, project, publicKey } = settings.courseService;

let lastRead: StoredCache | undefined;

const current = lazyLiveValue(readCourseContent);

/** The courses that this device has, the same object until they change. */
export const getCourseContent = current.get;
export const subscribeCourseContent = current.subscribe;

onChangeElsewhere(publicKey, refreshCourseContent);

export function refreshCourseContent(): void {
  const content = readCourseContent();
  // Most downloads bring nothing new. Lists and pages that were made of the courses then stay as they are.
  if (!sameCanonicalJson(content.courses, current.get().courses)) current.set(content);
}

export function getPublicCourseCacheStatus(): PublicCourseCacheStatus {
  if (!cloud || !project) return { status: "disabled" };
  try {
    const cache = readStoredCache();
    if (!cache) return { status: "missing" };
    return cache.isClean ? { status: "ready" } : { status: "corrupt", raw: cache.raw };
  } catch {
    return { status: "unavailable" };
  }
}

/** Throws when the browser refuses to read. */
export function readPublishedCourseCache(): CourseContentDocument {
  const cache = readStoredCache();
  if (cache) return cache.content;
  const older = parseCourseContent(localStorage.getItem(legacyPublishedCacheKey(project)) ?? "");
  return older ? legacyPublishedCourseView(older, project) : emptyCourseContent;
}

/** Phones take a while to parse the cache, so a text that was read before isn't parsed again. */
export function readStoredCache(): StoredCache | undefined {
  const raw = localStorage.getItem(publicKey);
  if (!raw) return undefined;
  if (lastRead?.raw !== raw) lastRead = { raw, ...readCourseCache(raw, project) };
  return lastRead;
}

function readCourseContent(): CourseContentDocument {
  try {
    if (cloud) return readPublishedCourseCache();
    // Without a course backend, earlier versions published courses on the device itself.
    const workspace = parseCourseContent(localStorage.getItem(publicKey) ?? "");
    return workspace ? localPublishedCourseView(workspace) : emptyCourseContent;
  } catch {
    return emptyCourseContent;
  }
}
