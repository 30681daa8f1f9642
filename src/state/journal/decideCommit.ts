/*
 * Decides what the commit of one record writes, given what the transaction found. Refusals come
 * first: a deleted learner, a stale revision, a deleted cycle, growth that doesn't carry on from
 * the last. Then a new revision is chosen and the text made once, to be shared by the main record
 * and the whole copies, while the mirrors are cut from single fields. The result is only a
 * description of the writes, which the caller has to store.
 */
import { parsedRecord } from "../../domain/base/parsedRecord";
import { isPlainRecord, type PlainRecord } from "../../domain/base/schema";
import { writeEnvelopeOf } from "../../domain/base/writeEnvelope";
import { assertGrowthLedgerContinues } from "../../domain/growth/growthGuard";
import { type CommitRecord, isIntactCopy, revisionIn } from "./commitRecord";
import { type CommitSlots, mirrorSlots, slotKeys } from "./commitSlots";
import { committedText, type JournalChange, renewedStamp, revisionAfter } from "./journalChange";
import { fieldCopy, mirroredFields } from "./mirroredFields";
import { recordText } from "./recordText";
import { type StoredSyncRecord, syncRecordChange, type SyncUpdater, updateSyncRecord } from "./syncRecordUpdate";

export interface CommitRequest {
  readonly key: string;
  readonly record: PlainRecord;
  readonly updateSync?: SyncUpdater | undefined;
  /** The revision that the caller read, 0 for none. */
  readonly expectedRevision?: number | undefined;
}

/** What the transaction found before anything is written. */
export interface CommitContext extends StoredSyncRecord {
  readonly slots: CommitSlots;
  /** Of the learner document that the record belongs to, for records beside one. */
  readonly owner: CommitSlots;
}

/** Throws when the commit must not happen. */
export function decideCommit(request: CommitRequest, context: CommitContext): JournalChange {
  const { key, record, updateSync, expectedRevision } = request;
  const { slots, owner } = context;
  const { latest, cycleSnapshot, growth } = slots;
  if (latest?.identityDeleted || owner.latest?.identityDeleted)
    throw new Error("此身份已经注销，旧页面不能重新写入本机记录。");
  // Without an expected revision this check is skipped. An expected 0 means that no record may be
  // there yet.
  if (expectedRevision !== undefined && expectedRevision !== (latest?.revision ?? 0))
    throw new Error("另一页面已提交更新，请重新核对后重试。");
  // Runs before the checks below, so a commit can still be refused after updateSync was called.
  const sync = updateSync && updateSyncRecord(key, context, cycleSnapshot ?? latest, updateSync);

  // Either copy is enough, since an older page may have written over the record while the snapshot
  // still holds the deletion. A tombstone may follow a tombstone.
  const isDeleted = [cycleSnapshot, latest].some((copy) => copy && parsedRecord(copy.raw)?.deleted === true);
  if (isDeleted && record.deleted !== true) throw new Error("已注销账号的本机周期不能重新写入。");
  if (slotKeys.growth(key) !== undefined) {
    if (growth && !isIntactCopy(growth)) throw new Error("成长奖励保护记录损坏，请保留原文并恢复。");
    // The guard comes first because a commit without a ledger doesn't renew it, so the latest
    // record may know less of growth.
    const last = growth ?? cycleSnapshot ?? latest;
    assertGrowthLedgerContinues(record, last && parsedRecord(last.raw));
  }

  // The record alone isn't enough: with it at 4, the guard at 9 and 7 in the incoming text, the
  // next is 10.
  const revisions = [latest?.revision, cycleSnapshot?.revision, growth?.revision, revisionIn(record)];
  const revision = revisionAfter(revisions, "本机提交版本超出范围。");
  const commit = { revision, raw: committedText(record, revision) };
  const { commits = [], ...learning } = sync ? syncRecordChange(key, sync, commit) : {};
  const main: CommitRecord = latest?.durableOnly ? { ...commit, durableOnly: true } : commit;
  const copies = copiesBeside(key, record, commit);
  // The map keeps its order and putChange follows it, so the stamp is written first.
  return { commits: new Map([...renewedStamp(key, revision), [key, main], ...commits, ...copies]), ...learning };
}

/** Copies of a learner document that its commit renews or deletes. Those it says nothing of stay as they are. */
function copiesBeside(key: string, document: PlainRecord, commit: CommitRecord) {
  const copies = new Map<string, CommitRecord | undefined>();
  const renew = (copyKey: string | undefined, copy: CommitRecord | undefined) => copyKey && copies.set(copyKey, copy);
  const { epoch, isTombstone } = writeEnvelopeOf(document);
  if (isTombstone) renew(slotKeys.growth(key), undefined);
  else if (Object.hasOwn(document, "growthLedger")) renew(slotKeys.growth(key), commit);
  if (epoch !== undefined) renew(slotKeys.cycleSnapshot(key), commit);
  for (const field of mirroredFields) {
    const mirrorKey = slotKeys[mirrorSlots[field]](key);
    // A live document that lacks the field leaves its mirror alone, so that fillMirroredField can
    // still bring the field back.
    if (document.deleted === true) renew(mirrorKey, undefined);
    else if (epoch !== undefined && isPlainRecord(document[field]))
      renew(mirrorKey, { revision: commit.revision, raw: recordText(fieldCopy(document, field)) });
  }
  return copies;
}
