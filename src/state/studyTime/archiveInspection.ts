import { parsedRecord } from "../../domain/base/parsedRecord";
import { throwWhenCancelled } from "../cancellation";
import type { AccountEpoch } from "../sideStores/studyTimeScope";
import { bucketKey, readArchiveText } from "./receiptArchive";
import {
  type ReceiptBucket,
  archiveDigest,
  isBucketName,
  isBucketRoot,
  isOwnedBy,
  maxBucketLength,
  parseReceiptBucket,
} from "./receiptBucket";

const statusOf = {
  verified: "ready",
  missing: "missing",
  oversize: "damaged",
  checksum: "damaged",
  format: "damaged",
  "read-failed": "unavailable",
  "check-failed": "unavailable",
} as const;

export type ArchiveInspectionReason = keyof typeof statusOf;

/** What was found where the learner's document refers to a bucket of the archive. */
export interface ArchiveInspection {
  readonly bucket: string;
  readonly root: string;
  readonly status: (typeof statusOf)[ArchiveInspectionReason];
  readonly reason: ArchiveInspectionReason;
  readonly checkedAt: string;
  /** Only when asked for. */
  readonly raw?: string;
  /** Receipts of a whole bucket, and the courses' sources among them. */
  readonly count?: number;
  readonly sourceCount?: number;
}

const fileFormat = "tarnel-study-receipt-archive-inspection";
const fileVersion = 1;
/** In characters: a bucket's text may double when it is quoted, and more. */
export const maxArchiveFileLength = 27_262_976;

export async function inspectReceiptBucket(
  owner: AccountEpoch,
  bucket: string,
  root: string,
  signal: AbortSignal,
  withRaw = false,
): Promise<ArchiveInspection> {
  throwWhenCancelled(signal, "Inspection cancelled");
  if (!isBucketName(bucket) || !isBucketRoot(root)) throw new Error("归档引用无效。");
  const { reason, raw, found } = await check(owner, bucket, root);
  throwWhenCancelled(signal, "Inspection cancelled");
  const receipts = found && Object.values(found.receipts);
  return {
    bucket,
    root,
    status: statusOf[reason],
    reason,
    checkedAt: new Date().toISOString(),
    ...(withRaw && raw !== undefined && { raw }),
    ...(receipts && { count: receipts.length, sourceCount: new Set(receipts.map(({ source }) => source)).size }),
  };
}

/** A file from which the bucket can be repaired later, if it was whole. */
export function writeArchiveInspectionFile(owner: AccountEpoch, inspection: ArchiveInspection): string {
  const { project, account, epoch } = owner;
  const { bucket, root: expectedRoot, status, reason, checkedAt, raw = null } = inspection;
  return JSON.stringify({
    format: fileFormat,
    version: fileVersion,
    owner: { project, account, epoch },
    bucket,
    expectedRoot,
    status,
    reason,
    checkedAt,
    raw,
  });
}

/** The bucket's text that a file holds, when the learner's document refers to exactly this text. */
export async function parseArchiveInspectionFile(
  file: string,
  owner: AccountEpoch,
  bucket: string,
  root: string,
): Promise<string> {
  if (file.length > maxArchiveFileLength) throw new Error("归档文件超过可处理容量。");
  const found = parsedRecord(file);
  if (!found) throw new Error("请选择完整的归档检查 JSON 文件。");
  const { format, version, owner: fileOwner, raw } = found;
  const fits =
    format === fileFormat &&
    version === fileVersion &&
    isOwnedBy(fileOwner, owner) &&
    found["bucket"] === bucket &&
    found["expectedRoot"] === root;
  if (!fits || typeof raw !== "string" || raw.length > maxBucketLength)
    throw new Error("文件的账号、周期、归档编号或原文不匹配。");
  if ((await archiveDigest(raw)) !== root) throw new Error("文件原文不符合当前归档校验标识，不能修复。");
  if (!wholeBucket(raw, owner, bucket)) throw new Error("文件中的回执格式或归属无效，不能修复。");
  return raw;
}

async function check(
  owner: AccountEpoch,
  bucket: string,
  root: string,
): Promise<{ reason: ArchiveInspectionReason; raw?: string; found?: ReceiptBucket }> {
  // A failed read must never pass for a missing bucket.
  const raw = await readArchiveText(bucketKey(owner, bucket, root)).catch(() => null);
  if (raw === null) return { reason: "read-failed" };
  if (raw === undefined) return { reason: "missing" };
  if (raw.length > maxBucketLength) return { reason: "oversize", raw };
  const digest = await archiveDigest(raw).catch(() => undefined);
  if (digest !== root) return { reason: digest === undefined ? "check-failed" : "checksum", raw };
  const found = wholeBucket(raw, owner, bucket);
  return found ? { reason: "verified", raw, found } : { reason: "format", raw };
}

function wholeBucket(raw: string, owner: AccountEpoch, bucket: string): ReceiptBucket | undefined {
  try {
    return parseReceiptBucket(raw, owner, bucket);
  } catch {
    return undefined;
  }
}
