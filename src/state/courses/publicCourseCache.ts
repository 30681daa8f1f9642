import type { PublishedCatalog } from "../../domain/course/catalogReply";
import { isCourseContent } from "../../domain/course/courseDocument";
import { emptyCourseContent, updateCourseCache } from "../../domain/course/publishedCourses";
import { lockNames } from "../../platform/lockNames";
import { settings } from "../../platform/settings/builtSettings";
import { withStorageLock } from "../../platform/storageLock";
import { backupCourseCacheRaw } from "./courseCacheBackups";
import { readPublishedCourseCache, readStoredCache, refreshCourseContent } from "./courseContent";

const { project, publicKey } = settings.courseService;

/**
 * Keeps a downloaded catalogue, unless the device has a newer one. A damaged cache is only replaced when its text is
 * `damagedRaw`, which the learner has seen, and after it was backed up. A failure changes nothing.
 */
export async function replacePublicCourseCache(
  { revision, courses }: PublishedCatalog,
  signal: AbortSignal,
  damagedRaw?: string,
): Promise<void> {
  const catalogSnapshot = { origin: project, revision, checkedAt: new Date().toISOString() };
  const downloaded = { ...emptyCourseContent, courses, catalogSnapshot };
  // Only complete courses may be published.
  if (!isCourseContent(downloaded)) throw new Error("公开课程目录未通过校验，原缓存已保留。");

  const replace = async () => {
    if (damagedRaw !== undefined) await backUp(damagedRaw, signal);
    else refuseDamagedCache();
    const stored = damagedRaw === undefined ? readPublishedCourseCache() : emptyCourseContent;
    const updated = updateCourseCache(stored, downloaded);
    if (updated === stored) return;
    localStorage.setItem(publicKey, JSON.stringify(updated));
    refreshCourseContent();
  };
  return withStorageLock(lockNames.courseCache(publicKey), replace, signal);
}

/** Nothing is downloaded for a cache that only the learner may replace. */
export function refuseDamagedCache(): void {
  if (readStoredCache()?.isClean === false) throw new Error("课程缓存损坏，原文未被覆盖。请先导出原文并重建缓存。");
}

async function backUp(damagedRaw: string, signal: AbortSignal): Promise<void> {
  const cache = readStoredCache();
  if (cache?.raw !== damagedRaw || cache.isClean)
    throw new Error("课程缓存已被其他页面更新，请重新检查；未替换当前缓存。");
  await backupCourseCacheRaw(project, damagedRaw);
  signal.throwIfAborted();
  if (readStoredCache()?.raw !== damagedRaw) throw new Error("课程缓存在备份期间变化，原文已保留；未替换当前缓存。");
}
