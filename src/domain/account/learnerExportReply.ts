/*
 * Reads the replies that make up an export: the manifest of a frozen copy, its pages, and the word
 * that the copy was cancelled. The manifest comes first, as each page is judged by its owner,
 * request, generation and counts. Any mismatch throws, so a caller can't go on with a page that
 * belongs to another copy or leaves a gap.
 */
import { instantText } from "../base/instants";
import { isLowerCaseUuid } from "../base/ids";
import { type PlainRecord, flag, integer, isPlainRecord, list, oneOf, record, where } from "../base/schema";
import { sha256Digest } from "../base/sha256";
import {
  type LearnerDataCounts,
  type LearnerExportSection,
  learningGeneration,
  parseLearnerDataCounts,
} from "./learnerDataReply";

/** What a frozen copy of a learner's cloud records holds. */
export interface LearnerExportManifest {
  schemaVersion: 1;
  /** The request that created the copy. */
  exportId: string;
  ownerId: string;
  generation: number;
  dataStamp: string;
  counts: LearnerDataCounts;
  createdAt: string;
  expiresAt: string;
}

export interface LearnerExportPage {
  items: PlainRecord[];
  /** Where the next page begins. */
  cursor: number;
  hasMore: boolean;
}

/**
 * Both times are compared as instants, not as texts. Equal times are refused.
 */
const manifest = where(
  record({
    schemaVersion: oneOf(1),
    generation: learningGeneration,
    dataStamp: sha256Digest,
    createdAt: instantText,
    expiresAt: instantText,
  }),
  ({ createdAt, expiresAt }) => Date.parse(expiresAt) > Date.parse(createdAt),
);

/**
 * One item that isn't a plain record makes the whole page invalid; it isn't skipped, as the cursor
 * would no longer match the number of items.
 */
const page = record({
  items: list((item) => (isPlainRecord(item) ? item : undefined), 20),
  cursor: integer(0),
  hasMore: flag,
});

/**
 * The request id is checked for its lower-case form as well as for equality, so an id that the
 * caller itself passes in another form fails too.
 */
export function parseLearnerExportManifest(value: unknown, userId: string, requestId: string): LearnerExportManifest {
  const clean = manifest(value);
  const ownIds =
    isPlainRecord(value) &&
    value["ownerId"] === userId &&
    value["exportId"] === requestId &&
    isLowerCaseUuid(requestId);
  if (!clean || !ownIds) throw new Error("导出清单的归属、请求或有效期无效。");
  // The counts are completed here, which lets a page look up the total of any section, including
  // those that the service left out.
  return { ...clean, ownerId: userId, exportId: requestId, counts: parseLearnerDataCounts(value["counts"]) };
}

/** A page of a section that was asked for from `position` on. */
export function parseLearnerExportPage(
  value: unknown,
  { ownerId, exportId, generation, counts }: LearnerExportManifest,
  section: LearnerExportSection,
  position: number,
): LearnerExportPage {
  const clean = page(value);
  const total = counts[section];
  // The names are those of the reply's members, since the check below looks each of them up in
  // `value`.
  const asked = { ownerId, exportId, generation, section, total };
  // The cursor has to account for each item. With a total of 21, the page from 0 brings 20 items,
  // cursor 20 and `hasMore`; the page from 20 brings one item, cursor 21 and no more. An empty
  // page is valid just at the end of a section. If it could promise more, its cursor would stay
  // where it was, and a reader would ask for the same page again and again.
  const valid =
    clean &&
    Object.entries(asked).every(([name, expected]) => (value as PlainRecord)[name] === expected) &&
    clean.items.every((item) => item["owner_id"] === ownerId) &&
    clean.cursor === position + clean.items.length &&
    clean.cursor <= total &&
    clean.hasMore === clean.cursor < total &&
    (clean.items.length > 0 || !clean.hasMore);
  if (!valid) throw new Error("导出分页归属或顺序无效，未提供部分文件。");
  return clean;
}

/**
 * Returns nothing on success; a reply that doesn't confirm this very copy with `cancelled: true`
 * throws, so the caller can't take silence for a cancellation.
 */
export function checkExportCancelled(value: unknown, userId: string, exportId: string): void {
  const confirmed =
    isPlainRecord(value) &&
    value["ownerId"] === userId &&
    value["exportId"] === exportId &&
    value["cancelled"] === true;
  if (!confirmed) throw new Error("导出清理尚未确认，请重试核对。");
}
