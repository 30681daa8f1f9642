import {
  restoreUnifiedXpProtection,
  buildUnifiedXpProtection,
  guardUnifiedXpQueue,
} from "../../domain/growth/xpClaimProtection";
import { xpClaimCopyKey } from "../../domain/learner/storageKeys";
import { type LearningSyncRecord, parseLearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import type { CommitRecord } from "./commitRecord";
import type { JournalChange } from "./journalChange";

/** Runs inside a transaction, which can't wait: whatever takes time is prepared before. */
export type SyncUpdater = (current: LearningSyncRecord) => LearningSyncRecord;

export interface StoredSyncRecord {
  readonly learning: unknown;
  /** Protects the claims of server XP from pages that don't know them. */
  readonly claimCopy: CommitRecord | undefined;
}

export function restoreSyncRecord(
  stateKey: string,
  { learning, claimCopy }: StoredSyncRecord,
  document: CommitRecord | undefined,
): LearningSyncRecord {
  return restoreUnifiedXpProtection(parseLearningSyncRecord(learning, stateKey), claimCopy, document?.raw);
}

export function updateSyncRecord(
  stateKey: string,
  stored: StoredSyncRecord,
  document: CommitRecord | undefined,
  update: SyncUpdater,
): LearningSyncRecord {
  const current = restoreSyncRecord(stateKey, stored, document);
  return guardUnifiedXpQueue(current, parseLearningSyncRecord(update(current), stateKey));
}

/** The sync record and its protection copy, to be written with the document that they belong to. */
export function syncRecordChange(
  stateKey: string,
  record: LearningSyncRecord,
  { raw, revision }: CommitRecord,
): JournalChange {
  const claimCopy = buildUnifiedXpProtection(record, raw, revision);
  return {
    commits: new Map(claimCopy && [[xpClaimCopyKey(stateKey), claimCopy]]),
    learning: { stateKey, value: record },
  };
}
