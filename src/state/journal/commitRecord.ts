import { parsedRecord } from "../../domain/base/parsedRecord";
import type { PlainRecord } from "../../domain/base/schema";

/** What the journal keeps under a storage key. */
export interface CommitRecord {
  /** Grows with every commit. */
  readonly revision: number;
  /** JSON text, with the revision in it as `__commitRevision`. */
  readonly raw: string;
  /** Only this copy counts: others may be left over from before a rebuild or a deletion. */
  readonly durableOnly?: true;
  /** The learner was deleted on this device. Nothing is written here any more. */
  readonly identityDeleted?: true;
}

/** A damaged record, snapshot or guard copy, found while reading. The learner has to restore or reset it. */
export class JournalDamagedError extends Error {
  override readonly name = "JournalDamagedError";
}

/** 0 for whatever carries no revision. */
export function commitRevisionOf(raw: string | null): number {
  return revisionIn(raw === null ? undefined : parsedRecord(raw));
}

export function revisionIn(record: PlainRecord | undefined): number {
  const { __commitRevision: revision } = record ?? {};
  return isRevision(revision) ? revision : 0;
}

export function isRevision(value: unknown): value is number {
  return Number.isSafeInteger(value) && Number(value) >= 1;
}

export function isJsonObjectOrNull(raw: string | null): boolean {
  return raw === null || parsedRecord(raw) !== undefined;
}

/** Whether a copy of a whole document is what a commit wrote. */
export function isIntactCopy({ revision, raw }: CommitRecord): boolean {
  return typeof raw === "string" && isRevision(revision) && revision === commitRevisionOf(raw);
}
