/*
 * Keeps archived study receipts in buckets, each tied to one account epoch and one pair of leading
 * id digits. A bucket starts empty, is written as canonical text, and is named by the digest of
 * that text. Reading takes the text back only if its size, owner, bucket and receipts all pass,
 * and otherwise throws without changing anything.
 */
import { isUuid } from "../../domain/base/ids";
import { conforms, isPlainRecord } from "../../domain/base/schema";
import { sha256, sha256Digest } from "../../domain/base/sha256";
import { type StudyTimeSession, studyTimeSession } from "../../domain/learner/studyTime";
import type { AccountEpoch } from "../sideStores/studyTimeScope";

/** Receipts that left the learner's document, of those sessions whose ids begin with the same two digits. */
export interface ReceiptBucket {
  readonly schema: 2;
  readonly scope: AccountEpoch;
  readonly bucket: string;
  readonly receipts: Readonly<Record<string, StudyTimeSession>>;
}

/**
 * Compared with `length`, so it counts UTF-16 units, not bytes; a text of exactly this length
 * still passes.
 */
export const maxBucketLength = 4_194_304;

export function bucketOf(sessionId: string): string {
  return sessionId.slice(0, 2).toLowerCase();
}

/** The learner's document names a bucket by its root, so that no other text can pass for it. */
export function archiveDigest(bucketText: string): Promise<string> {
  // The digest covers the text as a quoted JSON string, so hashing the bare text gives another
  // root.
  return sha256(JSON.stringify(bucketText));
}

export function isBucketName(value: string): boolean {
  return /^[0-9a-f]{2}$/.test(value);
}

export function isBucketRoot(value: string): boolean {
  return conforms(sha256Digest, value);
}

export function isOwnedBy(stored: unknown, { project, account, epoch }: AccountEpoch): boolean {
  if (!isPlainRecord(stored)) return false;
  return stored["project"] === project && stored["account"] === account && stored["epoch"] === epoch;
}

/**
 * Copies just the three owner fields: a caller's scope may carry more, which would otherwise end
 * up in the text and change its digest.
 */
export function emptyReceiptBucket({ project, account, epoch }: AccountEpoch, bucket: string): ReceiptBucket {
  return { schema: 2, scope: { project, account, epoch }, bucket, receipts: {} };
}

/** The same receipts always give the same text. */
export function canonicalBucketText(bucket: ReceiptBucket): string {
  // Ids contain hyphens, so the object keeps this sorted order when it is written; fields are
  // picked in a fixed order too.
  const receipts = Object.entries(bucket.receipts)
    .toSorted(([a], [b]) => (a < b ? -1 : 1))
    .map(([id, { lesson, source, milliseconds }]) => [id, { lesson, source, milliseconds }]);
  return JSON.stringify({ ...bucket, receipts: Object.fromEntries(receipts) });
}

export function parseReceiptBucket(bucketText: string, owner: AccountEpoch, bucket: string): ReceiptBucket {
  if (bucketText.length > maxBucketLength) throw new Error("时长归档分片超出容量，原文已保留。");
  const found: unknown = JSON.parse(bucketText);
  if (!isBucketOf(found, owner, bucket)) throw new Error("时长归档归属或格式无效，原文已保留。");
  // An id must belong here: one that begins with "01" in bucket "00" condemns the whole text.
  const areReceipts = Object.entries(found.receipts).every(
    ([id, receipt]) => isUuid(id) && bucketOf(id) === bucket && studyTimeSession(receipt),
  );
  if (!areReceipts) throw new Error("时长归档回执损坏，原文已保留。");
  return found;
}

function isBucketOf(found: unknown, owner: AccountEpoch, bucket: string): found is ReceiptBucket {
  if (!isPlainRecord(found) || found["schema"] !== 2 || found["bucket"] !== bucket) return false;
  return isOwnedBy(found["scope"], owner) && isPlainRecord(found["receipts"]);
}
