/*
 * Checks that backups are kept once per text and origin, stay within the limits on number and
 * size, and go only when deleted. The second test counts on the backup that the first one left.
 */
import { expect, test, vi } from "vitest";
import { backupCourseCacheRaw, deleteCourseCacheBackup, listCourseCacheBackups } from "./courseCacheBackups";

const origin = "https://courses.example";

test("a text is kept once, for its course backend alone", async () => {
  const backup = await backupCourseCacheRaw(origin, "{课程");
  expect(await backupCourseCacheRaw(origin, "{课程")).toEqual(backup);
  expect(await listCourseCacheBackups(origin)).toEqual([backup]);
  expect(await listCourseCacheBackups("https://other.example")).toEqual([]);
});

test("nothing makes room for new backups but the learner", async () => {
  // Nine more join the one from the first test and make ten, the limit. Each gets its own day, so
  // that the order by time is certain.
  for (let number = 2; number <= 10; number += 1) {
    vi.setSystemTime(Date.UTC(2030, 0, number));
    await backupCourseCacheRaw(origin, `{${number}`);
  }
  await expect(backupCourseCacheRaw(origin, "{11")).rejects.toThrow("备份区已满");
  const [newest, ...older] = await listCourseCacheBackups(origin);
  expect(newest?.raw).toBe("{10");
  await deleteCourseCacheBackup(newest!);
  await expect(deleteCourseCacheBackup(newest!)).rejects.toThrow("备份已变化");
  expect(await listCourseCacheBackups(origin)).toEqual(older);
});

test("a text that is too large as UTF-8 is refused", async () => {
  // Seven million characters are below the limit of 20,971,520, but at three bytes each they come
  // to 21,000,000.
  await expect(backupCourseCacheRaw(origin, "课".repeat(7_000_000))).rejects.toThrow("超过备份容量");
});
