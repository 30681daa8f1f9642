import type { CourseContentDocument } from "../../domain/course/courseDocument";
import { emptyCourseContent } from "../../domain/course/publishedCourses";
import { lazyLiveValue } from "../../platform/liveValue";
import { getPublicCourseCacheStatus, readPublishedCourseCache } from "../../state/courses/courseContent";
import { refuseDamagedCache, replacePublicCourseCache } from "../../state/courses/publicCourseCache";
import { courseService, type CourseService } from "../courseService";
import { catalogErrorMessage, fetchPublishedCatalog } from "./fetchPublishedCatalog";

/** How the courses on this device compare to the published ones. */
export interface CatalogSyncStatus {
  /** `local` until they are compared for the first time. */
  readonly phase: "local" | "loading" | "ready" | "error" | "offline";
  /** The sentence for the learner; empty when nothing is wrong. */
  readonly error: string;
  /** The text of the course cache, while it is damaged. */
  readonly corruptRaw?: string;
  /** Since the page was opened. */
  readonly lastSuccessAt?: number;
}

export interface CatalogSyncResult {
  readonly synced: boolean;
  /** Missing when nothing was tried. */
  readonly error?: string;
}

const throttle = 60_000;
const runDeadline = 45_000;
const cacheErrors: Readonly<Record<string, string>> = {
  corrupt: "课程离线缓存损坏，原文已保留。可以导出原文后重建课程缓存。",
  unavailable: "无法读取课程缓存，请检查设备存储权限后重试。",
};

const current = lazyLiveValue(() => describe("local"));
let running: Promise<CatalogSyncResult> | undefined;
let forcedCalls = 0;

export const getCatalogSyncStatus = current.get;
export const subscribeCatalogSyncStatus = current.subscribe;

/**
 * Brings the courses up to date. Never fails. One run serves all callers; without `force` nothing happens within a minute
 * after a success.
 */
export async function syncCourseCatalog(force = false): Promise<CatalogSyncResult> {
  if (!courseService) return { synced: false };
  if (force) forcedCalls += 1;
  if (running) return running;
  const age = Date.now() - (current.get().lastSuccessAt ?? Number.NEGATIVE_INFINITY);
  return force || age < 0 || age >= throttle ? start(courseService) : { synced: false };
}

/** Replaces a damaged course cache whose text the learner has seen. The text stays in a backup. */
export async function repairCourseCatalogCache(damagedRaw: string): Promise<CatalogSyncResult> {
  return courseService ? start(courseService, damagedRaw) : { synced: false };
}

/** Looks at the cache again after another tab has changed it. */
export function reviewCourseCache(): void {
  const { phase } = current.get();
  publish(phase === "error" ? "ready" : phase);
  if (getPublicCourseCacheStatus().status === "missing") void syncCourseCatalog(true);
}

export function reportOffline(): void {
  if (courseService) publish("offline");
}

/** Runs follow one another: a refresh under way can do nothing about a damaged cache. */
function start(service: CourseService, damagedRaw?: string): Promise<CatalogSyncResult> {
  const started = Promise.resolve(running)
    .then(() => run(service, damagedRaw))
    .finally(() => {
      if (running === started) running = undefined;
    });
  running = started;
  return started;
}

async function run(service: CourseService, damagedRaw: string | undefined): Promise<CatalogSyncResult> {
  if (!navigator.onLine) {
    publish("offline");
    return { synced: false, error: "当前离线，联网后可重试课程更新。" };
  }
  publish("loading");
  const signal = AbortSignal.timeout(runDeadline);
  let toReplace = damagedRaw;
  let calls: number;
  try {
    do {
      // Whoever forces a run wants what is published now, not what was when the run began.
      calls = forcedCalls;
      if (toReplace === undefined) refuseDamagedCache();
      const catalog = await fetchPublishedCatalog(service, signal, knownCourses());
      if (catalog) await replacePublicCourseCache(catalog, signal, toReplace);
      toReplace = undefined;
    } while (calls !== forcedCalls);
    publish("ready", "", Date.now());
    return { synced: true };
  } catch (failure) {
    const error = catalogErrorMessage(failure, signal);
    publish(navigator.onLine ? "error" : "offline", error);
    return { synced: false, error };
  }
}

/** Those of a damaged cache don't count. */
function knownCourses(): CourseContentDocument {
  return getPublicCourseCacheStatus().status === "ready" ? readPublishedCourseCache() : emptyCourseContent;
}

function publish(phase: CatalogSyncStatus["phase"], error = "", lastSuccessAt = current.get().lastSuccessAt): void {
  current.set({ ...describe(phase, error), ...(lastSuccessAt !== undefined && { lastSuccessAt }) });
}

/** Even when the courses are up to date, their cache may be damaged. */
function describe(phase: CatalogSyncStatus["phase"], error = ""): CatalogSyncStatus {
  const cache = getPublicCourseCacheStatus();
  const cacheError = cacheErrors[cache.status] ?? "";
  return {
    phase: cacheError && (phase === "ready" || phase === "local") ? "error" : phase,
    error: error || cacheError,
    ...(cache.status === "corrupt" && { corruptRaw: cache.raw }),
  };
}
