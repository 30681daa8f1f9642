import { answerOf, entriesFrom, keysFrom, ObjectDatabase } from "../../platform/objectDatabase";
import { phone } from "../../platform/phone";
import { type Account, type AccountEpoch, accountPrefix } from "../sideStores/studyTimeScope";

/**
 * Holds the texts of the study-time archive: in a database of their own, on phones among the preferences. Whoever
 * writes or deletes holds the lock of the learner's document.
 */
const store = "tarnel-study-receipts-v1";

const unavailable = () => new Error("时长归档存储暂不可用，原记录已保留。");
const database = new ObjectDatabase({
  name: "tarnel-study-time-receipts-v1",
  version: 1,
  stores: ["receipts"],
  openFailure: unavailable,
  blockedFailure: unavailable,
});

export function epochPrefix(owner: AccountEpoch): string {
  return `${accountPrefix(store, owner)}${encodeURIComponent(owner.epoch)}:`;
}

export function bucketKey(owner: AccountEpoch, bucket: string, root: string): string {
  return `${epochPrefix(owner)}bucket:${bucket}:${root}`;
}

export async function readArchiveText(key: string): Promise<string | undefined> {
  const preferences = phone()?.preferences;
  if (preferences) return (await preferences.get(key)) ?? undefined;
  const failure = () => new Error("时长归档读取失败，请保留待处理事件后重试。");
  const found = await database.read(["receipts"], failure, ({ receipts }) => answerOf<unknown>(receipts.get(key)));
  if (found !== undefined && typeof found !== "string") throw new Error("时长归档格式不受支持，原文已保留。");
  return found;
}

export async function listArchiveTexts(prefix: string, failure: () => Error): Promise<[key: string, text: unknown][]> {
  const preferences = phone()?.preferences;
  if (!preferences) return database.read(["receipts"], failure, ({ receipts }) => entriesFrom(receipts, prefix));
  const keys = (await preferences.keys()).filter((key) => key.startsWith(prefix));
  return Promise.all(keys.map(async (key): Promise<[string, unknown]> => [key, await preferences.get(key)]));
}

/** Browsers keep all or none. A phone may keep a part, which no document refers to then. */
export async function writeArchiveTexts(texts: readonly (readonly [key: string, text: string])[]): Promise<void> {
  const preferences = phone()?.preferences;
  if (preferences) {
    for (const [key, text] of texts) await preferences.set(key, text);
  } else if (texts.length > 0) {
    const failure = () => new Error("时长回执归档失败，未清理主记录。");
    await database.update(
      ["receipts"],
      failure,
      async () => undefined,
      (_, { receipts }) => {
        for (const [key, text] of texts) receipts.put(text, key);
      },
    );
  }
}

/**
 * Puts a text in place of the one that the caller saw, and keeps that one in the backup. When another text stands there
 * by now, `changed` says so and nothing is replaced.
 */
export async function replaceArchiveText(
  { key, seen, text, backupKey, backup }: ArchiveReplacement,
  throwWhenCancelled: () => void,
  changed: () => Error,
): Promise<void> {
  const preferences = phone()?.preferences;
  if (preferences) {
    // Phones have no transactions: the backup must be safe before anything is overwritten.
    await preferences.set(backupKey, backup);
    throwWhenCancelled();
    if ((await preferences.get(backupKey)) !== backup) throw new Error("修复前原文尚未确认保存。");
    if (((await preferences.get(key)) ?? undefined) !== seen) throw changed();
    throwWhenCancelled();
    await preferences.set(key, text);
    return;
  }
  const failure = () => new Error("原文备份或修复未完成，原归档已保留。");
  await database.update(
    ["receipts"],
    failure,
    ({ receipts }) => answerOf<unknown>(receipts.get(key)),
    (found, { receipts }) => {
      throwWhenCancelled();
      if (found !== seen) throw changed();
      receipts.put(backup, backupKey);
      receipts.put(text, key);
    },
  );
}

interface ArchiveReplacement {
  readonly key: string;
  readonly seen: string | undefined;
  readonly text: string;
  readonly backupKey: string;
  readonly backup: string;
}

export async function deleteArchiveKeys(owner: Account, isOutdated: (key: string) => boolean): Promise<void> {
  const prefix = accountPrefix(store, owner);
  const preferences = phone()?.preferences;
  if (preferences) {
    const outdated = (await preferences.keys()).filter((key) => key.startsWith(prefix) && isOutdated(key));
    for (const key of outdated) await preferences.remove(key);
    return;
  }
  const failure = () => new Error("时长回执归档清理未完成，原周期不会被新周期认领。");
  await database.update(
    ["receipts"],
    failure,
    ({ receipts }) => keysFrom(receipts, prefix),
    (keys, { receipts }) => {
      for (const key of keys) if (isOutdated(key)) receipts.delete(key);
    },
  );
}
