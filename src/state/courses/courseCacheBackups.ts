/*
 * Stores texts of damaged course caches in an IndexedDB database, apart from the cache itself. A
 * backup is identified by its origin and the digest of its text, so saving the same text again
 * finds the first record. Limits are checked in the same update that adds the record, and a
 * failure throws instead of making room. Every exported function opens the database under a time
 * limit before it reads or changes anything.
 */
import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { timeText } from "../../domain/base/instants";
import { type Clean, conforms, oneOf, record, text } from "../../domain/base/schema";
import { sha256, sha256Digest } from "../../domain/base/sha256";
import { jsonBytes, utf8Length } from "../../domain/base/utf8";
import { answerOf, ObjectDatabase } from "../../platform/objectDatabase";
import { inTime } from "../../platform/waiting";

/** The text of a damaged course cache, kept before the cache is replaced. Only the learner removes it. */
export type CourseCacheBackup = Readonly<Clean<typeof courseCacheBackup>>;

const maxRawLength = 20_971_520;
const maxBackups = 10;
/**
 * Counts the JSON of all backups of one origin. Two of the largest texts, at about 20 MiB each,
 * fit into these 50 MiB, a third doesn't.
 */
const maxTotalBytes = 52_428_800;

const courseCacheBackup = record({
  format: oneOf("tarnel-public-course-cache-backup"),
  version: oneOf(1),
  /** The course backend that the cache belonged to. */
  origin: text(1),
  /** SHA-256 digest of the text as a JSON string. */
  id: sha256Digest,
  createdAt: timeText,
  raw: text(0, maxRawLength),
});

const database = new ObjectDatabase({
  name: "tarnel-public-course-cache-recovery-v1",
  version: 1,
  stores: ["backups"],
  createStore(opened, name) {
    // The same text from two origins makes two records, since the key holds both parts. The index
    // finds all records of one origin.
    opened.createObjectStore(name, { keyPath: ["origin", "id"] }).createIndex("origin", "origin");
  },
  openFailure: () => new Error("无法打开课程缓存备份区，当前缓存未被替换。"),
  blockedFailure: "课程缓存备份区被旧页面占用，请关闭旧页面后重试。",
});

/** Gives the backup of the text, which may be an earlier one. */
export async function backupCourseCacheRaw(origin: string, raw: string): Promise<CourseCacheBackup> {
  // Size and digest are taken from the JSON form, in which quotes and control characters grow by
  // their escapes. A text just below the limit can therefore still be refused.
  const json = JSON.stringify(raw);
  if (utf8Length(json) > maxRawLength) throw new Error("课程缓存原文超过备份容量，当前缓存未被替换。");
  // The digest is awaited before the update begins, because an IndexedDB transaction ends by
  // itself while it has no request to wait for.
  const backup: CourseCacheBackup = {
    format: "tarnel-public-course-cache-backup",
    version: 1,
    origin,
    id: await sha256(json),
    createdAt: new Date().toISOString(),
    raw,
  };
  await openInTime();
  return database.update(
    ["backups"],
    () => new Error("课程缓存原文未能备份，当前缓存未被替换。"),
    ({ backups }) => answerOf<CourseCacheBackup[]>(backups.index("origin").getAll(origin)),
    (stored, { backups }) => {
      const known = stored.find(({ id }) => id === backup.id);
      // Comes before the limits, so a text that is already kept succeeds even when the store is
      // full. The earlier record is returned with its own creation time.
      if (known) {
        if (!isBackupOf(origin, known) || known.raw !== raw) throw new Error("原文备份发生冲突，当前缓存未被替换。");
        return known;
      }
      const bytes = [...stored, backup].reduce((sum, entry) => sum + jsonBytes(entry), 0);
      if (stored.length >= maxBackups || bytes > maxTotalBytes)
        throw new Error("课程缓存备份区已满，请先导出并移除旧备份；当前缓存未被替换。");
      // Unlike put, add fails on an existing key, so no backup is ever written over here.
      backups.add(backup);
      return backup;
    },
  );
}

/** Newest first. */
export async function listCourseCacheBackups(origin: string): Promise<CourseCacheBackup[]> {
  const failure = () => new Error("课程缓存备份记录无法读取，原文仍保留在本机。");
  await openInTime();
  const stored = await database.read(["backups"], failure, ({ backups }) =>
    answerOf<unknown[]>(backups.index("origin").getAll(origin)),
  );
  const valid = stored.filter((entry) => isBackupOf(origin, entry));
  // A list that left one out would look as if that text were lost.
  if (valid.length < stored.length) throw failure();
  // The times are written by toISOString, whose fixed form sorts as text in the order of time.
  return valid.toSorted((a, b) => (a.createdAt < b.createdAt ? 1 : a.createdAt > b.createdAt ? -1 : 0));
}

export async function deleteCourseCacheBackup(backup: CourseCacheBackup): Promise<void> {
  const key = [backup.origin, backup.id];
  await openInTime();
  await database.update(
    ["backups"],
    () => new Error("课程缓存备份未能移除，原文仍保留在本机。"),
    ({ backups }) => answerOf<unknown>(backups.get(key)),
    (stored, { backups }) => {
      // The whole record is compared, not just its key, so only what the learner was shown is
      // deleted. A record that is already gone is unequal too and ends in the same error.
      if (!sameCanonicalJson(stored, backup)) throw new Error("课程缓存备份已变化，请重新载入后操作。");
      backups.delete(key);
    },
  );
}

function isBackupOf(origin: string, value: unknown): value is CourseCacheBackup {
  return conforms(courseCacheBackup, value) && value.origin === origin;
}

/** Some browsers leave a database unopened without a word. */
async function openInTime(): Promise<void> {
  // Without the limit of twelve seconds, callers could wait for good. Closing isn't awaited, so
  // the error comes at once.
  await inTime(database.open(), 12_000, () => {
    void database.close();
    return new Error("课程缓存备份存储打开超时，请重试。");
  });
}
