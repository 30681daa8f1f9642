/*
 * Adds session totals to the learner's document and keeps that document small by moving receipts
 * into archive buckets. A report is looked up in the document first, then in the archive; a new or
 * grown session may first trigger a move. Each bucket text is stored under its own digest, so a
 * changed bucket lands beside the old one, and the roots in the document decide which one counts.
 * The caller has to commit the returned document, since a later verifyArchiveRoots deletes
 * whatever the roots then don't name.
 */
import { isUuid } from "../../domain/base/ids";
import { entryOf } from "../../domain/base/textMap";
import {
  type StudyTimeRecord,
  type StudyTimeSession,
  applyStudyTimeSession,
  studyTimeSession,
} from "../../domain/learner/studyTime";
import type { AccountEpoch, StudyTimeScope } from "../sideStores/studyTimeScope";
import {
  type ReceiptBucket,
  archiveDigest,
  bucketOf,
  canonicalBucketText,
  emptyReceiptBucket,
  maxBucketLength,
  parseReceiptBucket,
} from "./receiptBucket";
import { bucketKey, deleteArchiveKeys, epochPrefix, readArchiveText, writeArchiveTexts } from "./receiptArchive";

type Receipts = Readonly<Record<string, StudyTimeSession>>;
/** Bucket → root of its text. */
type ArchiveRoots = Readonly<Record<string, string>>;

interface StudyTimeDocument extends StudyTimeRecord {
  readonly studyTimeArchiveRoots: ArchiveRoots;
}

/**
 * At 512 receipts the first 64 move out and 448 stay, so buckets aren't rewritten for every new
 * session.
 */
const maxReceipts = 512;
const movedAtOnce = 64;

/**
 * Counts a session's total so far, once. Old receipts move into the archive, so that the document stays small and a
 * late report of an old session still finds what was counted. What can't be checked isn't counted.
 */
export async function recordStudySession<D extends StudyTimeDocument>(
  scope: StudyTimeScope,
  document: D,
  sessionId: string,
  session: StudyTimeSession,
): Promise<D> {
  if (session.source !== scope.source) throw new Error("时长来源不一致。");
  if (Object.hasOwn(document.studyTimeSessions, sessionId)) return applyStudyTimeSession(document, sessionId, session);
  const archived = await findArchivedReceipt(scope, sessionId, document.studyTimeArchiveRoots);
  if (archived && archived.lesson !== session.lesson) throw new Error("时长归档课节不一致。");
  // With 30,000 ms archived, a late report of 20,000 or 30,000 adds nothing and gives back the
  // same document.
  if (archived && archived.milliseconds >= session.milliseconds) return document;
  // Room is made before the archived receipt returns to the document, so that receipt can't be
  // among those moved out again at once.
  const roomy = await makeRoom(scope, document);
  // Back in the document, the archived receipt lets only the difference count.
  const studyTimeSessions = { ...roomy.studyTimeSessions, ...(archived && { [sessionId]: archived }) };
  return applyStudyTimeSession({ ...roomy, studyTimeSessions }, sessionId, session);
}

export async function findArchivedReceipt(
  scope: StudyTimeScope,
  sessionId: string,
  roots: ArchiveRoots,
): Promise<StudyTimeSession | undefined> {
  if (!isUuid(sessionId)) throw new Error("时长会话无效。");
  const bucket = bucketOf(sessionId);
  const receipt = entryOf((await loadReceiptBucket(scope, bucket, roots[bucket])).receipts, sessionId);
  if (receipt && receipt.source !== scope.source) throw new Error("时长归档来源不一致。");
  return receipt;
}

async function makeRoom<D extends StudyTimeDocument>(owner: AccountEpoch, document: D): Promise<D> {
  const receipts = Object.entries(document.studyTimeSessions);
  if (receipts.length < maxReceipts) return document;
  // A missing or damaged bucket throws here, before any receipt leaves the document.
  await verifyArchiveRoots(owner, document.studyTimeArchiveRoots);
  const moved = Object.fromEntries(receipts.slice(0, movedAtOnce));
  return {
    ...document,
    studyTimeSessions: Object.fromEntries(receipts.slice(movedAtOnce)),
    studyTimeArchiveRoots: await archiveStudySessions(owner, moved, document.studyTimeArchiveRoots),
  };
}

/** Makes sure that the archive is whole, then deletes what writes without a commit and older roots left behind. */
export async function verifyArchiveRoots(owner: AccountEpoch, roots: ArchiveRoots): Promise<void> {
  for (const [bucket, root] of Object.entries(roots)) await loadReceiptBucket(owner, bucket, root);
  // Deletion runs over all keys of the account, so the filter must spare other epochs and the
  // repair backups; it picks only bucket keys of this epoch that no root names.
  const current = new Set(Object.entries(roots).map(([bucket, root]) => bucketKey(owner, bucket, root)));
  const buckets = `${epochPrefix(owner)}bucket:`;
  await deleteArchiveKeys(owner, (key) => key.startsWith(buckets) && !current.has(key));
}

/** Gives the new roots. The old texts stay until the document that names the new ones is committed. */
export async function archiveStudySessions(
  owner: AccountEpoch,
  moved: Receipts,
  roots: ArchiveRoots,
): Promise<ArchiveRoots> {
  // Holds each touched bucket once, so that several receipts for the same bucket add up in one
  // text instead of replacing one another.
  const buckets = new Map<string, ReceiptBucket>();
  for (const [id, value] of Object.entries(moved)) {
    const receipt = isUuid(id) ? studyTimeSession(value) : undefined;
    if (!receipt) throw new Error("时长回执无效。");
    const name = bucketOf(id);
    const bucket = buckets.get(name) ?? (await loadReceiptBucket(owner, name, roots[name]));
    const archived = entryOf(bucket.receipts, id);
    // An archived copy exists when a session came back for a late report and now moves again.
    // Archived 30,000 ms may become 45,000, but not 20,000.
    if (archived && !continues(receipt, archived)) throw new Error("时长归档与已确认回执不一致，未清理主记录。");
    buckets.set(name, { ...bucket, receipts: { ...bucket.receipts, [id]: receipt } });
  }
  const newRoots: Record<string, string> = { ...roots };
  const texts: [string, string][] = [];
  for (const [name, bucket] of buckets) {
    const text = canonicalBucketText(bucket);
    if (text.length > maxBucketLength) throw new Error("时长归档容量不足，未清理主记录。");
    const root = await archiveDigest(text);
    // An unchanged root means that the same text was already loaded from that key, so it needn't
    // be written.
    if (root !== roots[name]) texts.push([bucketKey(owner, name, root), text]);
    newRoots[name] = root;
  }
  // Runs after all buckets passed the length check, so one that is too long leaves storage
  // untouched.
  await writeArchiveTexts(texts);
  return newRoots;
}

/** Deletes the archives of all other epochs, or all of an account that is gone. */
export function purgeStudyArchive(project: string, account: string, epoch?: string): Promise<void> {
  // The prefix ends with a colon, so keeping epoch "now" doesn't also keep "now2". Repair backups
  // of the kept epoch stay as well.
  const kept = epoch === undefined ? undefined : epochPrefix({ project, account, epoch });
  return deleteArchiveKeys({ project, account }, (key) => kept === undefined || !key.startsWith(kept));
}

async function loadReceiptBucket(
  owner: AccountEpoch,
  bucket: string,
  root: string | undefined,
): Promise<ReceiptBucket> {
  // No root means that nothing was archived in this bucket yet. A root without its text is an
  // error instead: taken as empty, it would let counted sessions count again.
  if (root === undefined) return emptyReceiptBucket(owner, bucket);
  const text = await readArchiveText(bucketKey(owner, bucket, root));
  if (text === undefined) throw new Error("缺少已确认的时长归档，请保留待处理事件并恢复本机存储。");
  if ((await archiveDigest(text)) !== root) throw new Error("时长归档校验不符，原文已保留。");
  return parseReceiptBucket(text, owner, bucket);
}

function continues(receipt: StudyTimeSession, archived: StudyTimeSession): boolean {
  return (
    receipt.lesson === archived.lesson &&
    receipt.source === archived.source &&
    receipt.milliseconds >= archived.milliseconds
  );
}
