/*
 * Restores the archive text that a root in the learner's document names, and lists or reads back
 * what earlier repairs replaced. A candidate is checked against the root, the owner and the bucket
 * before storage is touched; then it goes to replaceArchiveText together with a backup of the old
 * text. Backups have keys of their own under the epoch's prefix, so verifyArchiveRoots, which
 * deletes only bucket keys, leaves them alone.
 */
import { isUuid, newUuid } from "../../domain/base/ids";
import { timeText } from "../../domain/base/instants";
import { parsedRecord } from "../../domain/base/parsedRecord";
import { type Clean, nullable, oneOf, record, text } from "../../domain/base/schema";
import { sha256Digest } from "../../domain/base/sha256";
import { throwWhenCancelled } from "../cancellation";
import type { AccountEpoch } from "../sideStores/studyTimeScope";
import { bucketKey, epochPrefix, listArchiveTexts, readArchiveText, replaceArchiveText } from "./receiptArchive";
import {
  archiveDigest,
  isBucketName,
  isBucketRoot,
  isOwnedBy,
  maxBucketLength,
  parseReceiptBucket,
} from "./receiptBucket";

/** What a repair replaced. Kept until the account's epoch ends, so that no repair can lose anything. */
export type ArchiveRepairBackup = Clean<typeof repairBackup>;

export interface ArchiveRepairEntry {
  readonly id: string;
  readonly createdAt: string;
  readonly previous: "missing" | "damaged";
  /** Length of the replaced text. */
  readonly characters: number;
}

/** Somebody else wrote the learner's document or its archive since the caller looked. */
export class ArchiveChangedError extends Error {}

const cancelled = "Archive repair cancelled";

const repairBackup = record({
  format: oneOf("tarnel-study-archive-before-repair"),
  version: oneOf(1),
  owner: record({ project: text(), account: text(), epoch: text() }),
  bucket: text(),
  expectedRoot: sha256Digest,
  createdAt: timeText,
  raw: nullable(text()),
});

/** Puts back the text that the learner's document refers to. `seen` is what the caller found there, if anything. */
export async function repairReceiptBucket(
  owner: AccountEpoch,
  bucket: string,
  root: string,
  candidate: string,
  seen: string | undefined,
  signal: AbortSignal,
): Promise<void> {
  throwWhenCancelled(signal, cancelled);
  if (!isBucketName(bucket) || !isBucketRoot(root) || candidate.length > maxBucketLength)
    throw new Error("归档修复参数无效。");
  // A matching digest proves that the candidate is the very text the root was made from. Parsing
  // then refuses one that belongs to another owner or bucket.
  if ((await archiveDigest(candidate)) !== root) throw new Error("待修复原文校验不符。");
  parseReceiptBucket(candidate, owner, bucket);

  const key = bucketKey(owner, bucket, root);
  const current = await readArchiveText(key);
  throwWhenCancelled(signal, cancelled);
  // Comes before the comparison with `seen`: when the right text already stands there, nothing
  // needs replacing and no backup is written, even if the caller saw something else.
  if (current === candidate) return;
  if (current !== seen) throw new ArchiveChangedError("归档原文已变化，请重新选择文件。");
  const { project, account, epoch } = owner;
  const backup: ArchiveRepairBackup = {
    format: "tarnel-study-archive-before-repair",
    version: 1,
    owner: { project, account, epoch },
    bucket,
    expectedRoot: root,
    createdAt: new Date().toISOString(),
    raw: current ?? null,
  };
  // The text may change after the read above, so replaceArchiveText compares it with `seen` once
  // more before it overwrites. The new id in the key keeps each backup apart from earlier ones of
  // the same bucket.
  await replaceArchiveText(
    { key, seen, text: candidate, backupKey: backupPrefix(owner, bucket) + newUuid(), backup: JSON.stringify(backup) },
    () => throwWhenCancelled(signal, cancelled),
    () => new ArchiveChangedError("归档原文已变化，未覆盖新内容。"),
  );
}

/** The newest first. */
export async function listRepairBackups(
  owner: AccountEpoch,
  bucket: string,
  signal: AbortSignal,
): Promise<ArchiveRepairEntry[]> {
  if (!isBucketName(bucket)) throw new Error("归档编号无效。");
  throwWhenCancelled(signal, cancelled);
  const unreadable = () => new Error("修复前记录暂无法读取。");
  const prefix = backupPrefix(owner, bucket);
  const texts = await listArchiveTexts(prefix, unreadable);
  throwWhenCancelled(signal, cancelled);
  // One entry with a malformed id or a damaged record fails the whole list instead of being left
  // out silently.
  const entries = texts.map(([key, backup]): ArchiveRepairEntry => {
    const id = key.slice(prefix.length);
    if (!isUuid(id) || typeof backup !== "string") throw unreadable();
    const { createdAt, raw } = parseRepairBackup(backup, owner, bucket);
    // A stored raw of null is listed as missing with 0 characters, a raw of "{" as damaged with 1.
    return { id, createdAt, previous: raw === null ? "missing" : "damaged", characters: raw?.length ?? 0 };
  });
  // Times written by toISOString sort as text in time order; the id settles ties, so the order is
  // stable.
  return entries.toSorted((a, b) => b.createdAt.localeCompare(a.createdAt) || a.id.localeCompare(b.id));
}

/** The record as it is stored, for the learner to keep. */
export async function readRepairBackup(
  owner: AccountEpoch,
  bucket: string,
  id: string,
  signal: AbortSignal,
): Promise<string> {
  if (!isBucketName(bucket) || !isUuid(id)) throw new Error("修复前记录编号无效。");
  throwWhenCancelled(signal, cancelled);
  const backup = await readArchiveText(backupPrefix(owner, bucket) + id);
  throwWhenCancelled(signal, cancelled);
  if (backup === undefined) throw new Error("修复前记录未找到。");
  // Parsed only as a check. The stored string itself is returned, not a rebuilt one.
  parseRepairBackup(backup, owner, bucket);
  return backup;
}

function parseRepairBackup(backup: string, owner: AccountEpoch, bucket: string): ArchiveRepairBackup {
  const found = repairBackup(parsedRecord(backup));
  if (!found || !isOwnedBy(found.owner, owner) || found.bucket !== bucket)
    throw new Error("修复前记录损坏，原文已保留。");
  return found;
}

/**
 * The closing colon lets listRepairBackups cut the prefix off a key and keep just the id.
 */
function backupPrefix(owner: AccountEpoch, bucket: string): string {
  return `${epochPrefix(owner)}repair-backup:${bucket}:`;
}
