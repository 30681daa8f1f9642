/*
 * Decides how up to two records beside a learner document are rewritten. assertAttached looks at
 * the keys alone, without stored data. decideAttachedCommit then holds what the transaction found
 * against the caller's write stamp and revisions, and gives back a change with the new records and
 * whatever the sync update adds. Nothing is stored here, and a refusal leaves no change at all.
 */
import { parsedRecord } from "../../domain/base/parsedRecord";
import type { PlainRecord } from "../../domain/base/schema";
import { paperLearningIntentKey } from "../../domain/learner/storageKeys";
import { isSameWriteStamp, type LocalWriteStamp, writeStampOf } from "../localWriteStamp";
import { type CommitRecord, revisionIn } from "./commitRecord";
import type { CommitSlots } from "./commitSlots";
import { committedText, type JournalChange, revisionAfter } from "./journalChange";
import { type StoredSyncRecord, syncRecordChange, type SyncUpdater, updateSyncRecord } from "./syncRecordUpdate";

export interface AttachedRecordWrite {
  readonly key: string;
  readonly value: PlainRecord;
  /** The revision that the caller read, 0 for none. */
  readonly expectedRevision: number;
}

interface AttachedContext extends StoredSyncRecord {
  /** Of the learner document. */
  readonly slots: CommitSlots;
  /** In the order of the writes. */
  readonly records: readonly (CommitRecord | undefined)[];
}

/**
 * Two writes to the same key give a set of size 1 against a length of 2, so duplicates are refused
 * along with foreign keys. A state key with another prefix, or with nothing after it, yields no
 * space and is refused too.
 */
export function assertAttached(stateKey: string, writes: readonly AttachedRecordWrite[]): void {
  const [, space] = /^tarnel-learner-state-v1:(.+)$/s.exec(stateKey) ?? [];
  const attachedKeys = [
    paperLearningIntentKey(stateKey),
    `tarnel-learner-entry-v1:${space}`,
    `tarnel-learner-questionnaire-v1:${space}`,
  ];
  const keys = new Set(writes.map(({ key }) => key));
  const areAttached = [...keys].every((key) => attachedKeys.includes(key)) && keys.size === writes.length;
  if (space === undefined || !areAttached || writes.length > 2) throw new Error("附加记录不属于当前学习者空间。");
}

/** Records that belong to a learner document change together with its sync record, while the document itself stays. */
export function decideAttachedCommit(
  stateKey: string,
  writes: readonly AttachedRecordWrite[],
  stamp: LocalWriteStamp,
  updateSync: SyncUpdater,
  context: AttachedContext,
): JournalChange {
  const { slots, records } = context;
  const { latest: document } = slots;
  if (document?.identityDeleted) throw new Error("此身份已经注销，旧偏好操作已停止。");
  if (!document || !isSameWriteStamp(writeStampOf(parsedRecord(document.raw) ?? {}), stamp))
    throw new Error("账号记录已重置或恢复，旧偏好操作已停止，请重新打开。");
  // Writes and records are matched by their place. A missing record counts as revision 0, so a
  // caller who expects 0 is refused once another page has written one.
  if (writes.some(({ expectedRevision }, index) => expectedRevision !== (records[index]?.revision ?? 0)))
    throw new Error("另一页面已更新偏好，请重新读取后继续。");

  const { commits, learning } = syncRecordChange(
    stateKey,
    updateSyncRecord(stateKey, context, document, updateSync),
    document,
  );
  const attached = writes.map(({ key, value, expectedRevision }, index): [string, CommitRecord] => {
    // Counts on from the higher of the two: 3 stored and 5 inside the value give 6.
    const revision = revisionAfter([expectedRevision, revisionIn(value)], "偏好本机修订超出范围。");
    const commit = { revision, raw: committedText(value, revision) };
    return [key, records[index]?.durableOnly ? { ...commit, durableOnly: true } : commit];
  });
  return { commits: new Map([...attached, ...commits]), learning };
}
