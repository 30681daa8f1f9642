import { fingerprint } from "../../domain/base/fingerprint";
import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { type CourseContentDocument, parseCourseContent } from "../../domain/course/courseDocument";
import { legacyPublishedCacheKey } from "../../domain/course/courseWorkspace";
import {
  emptyCourseContent,
  legacyPublishedCourseView,
  localPublishedCourseView,
  readCleanCourseCache,
  readCourseCache,
} from "../../domain/course/publishedCourses";
import { lazyLiveValue } from "../../platform/liveValue";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { buildRecord } from "../../platform/settings/buildRecord";
import { settings } from "../../platform/settings/builtSettings";
import { storedText } from "../../platform/textStore";

export type PublicCourseCacheStatus =
  | { readonly status: "disabled" | "missing" | "ready" | "unavailable" }
  | { readonly status: "corrupt"; readonly raw: string };

interface StoredCache {
  readonly raw: string;
  readonly content: CourseContentDocument;
  readonly isClean: boolean;
}

const { cloud, project, publicKey } = settings.courseService;
/** Names the text of the cache that was last found clean, and the build whose rules it kept. */
const checkedCacheKey = "strivane:checked-courses";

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
  if (lastRead?.raw !== raw) lastRead = { raw, ...readCache(raw) };
  return lastRead;
}

/** Checking all courses is the longest work of a start. This build does it once for each text. */
function readCache(raw: string): Omit<StoredCache, "raw"> {
  const name = `${buildRecord.buildId} ${fingerprint(raw)}`;
  if (storedText(checkedCacheKey) === name) return { content: readCleanCourseCache(raw, project), isClean: true };
  const cache = readCourseCache(raw, project);
  if (cache.isClean) {
    try {
      localStorage.setItem(checkedCacheKey, name);
    } catch {
      // The next start checks again.
    }
  }
  return cache;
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
