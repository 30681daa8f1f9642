import { newUuid } from "../../domain/base/ids";
import { deliverFile } from "../../platform/files";
import { phone } from "../../platform/phone";
import type { CourseCacheBackup } from "./courseCacheBackups";

/** Gives the learner the text of a damaged course cache, or of a backup of one, and the sentence that says where it went. */
export async function exportCourseCacheRaw(origin: string, raw: string, backup?: CourseCacheBackup): Promise<string> {
  const exportedAt = new Date().toISOString();
  const content = {
    format: "tarnel-public-course-cache-export",
    version: 1,
    origin,
    exportedAt,
    raw,
    ...(backup && { backup: { id: backup.id, createdAt: backup.createdAt } }),
  };
  const file = {
    name: `strivana-course-cache-${exportedAt.slice(0, 10)}-${newUuid().slice(0, 8)}.json`,
    content: JSON.stringify(content, null, 2),
  };
  await deliverFile(file, { title: "课程缓存原文备份", dialogTitle: "保存课程缓存原文备份" });
  return phone() ? "已打开系统分享面板，请确认将备份保存到文件。" : "已生成课程缓存原文备份文件。";
}
