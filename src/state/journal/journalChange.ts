import { type CommitRecord, isRevision } from "./commitRecord";

/** What one transaction writes. A key without a record is deleted. */
export interface JournalChange {
  readonly commits: ReadonlyMap<string, CommitRecord | undefined>;
  readonly learning?: { readonly stateKey: string; readonly value: object };
}

/** The record with its revision, as text. */
export function committedText(record: object, revision: number): string {
  return JSON.stringify({ ...record, __commitRevision: revision });
}

export function revisionAfter(revisions: readonly (number | undefined)[], refusal: string): number {
  const next = Math.max(0, ...revisions.map((revision) => revision ?? 0)) + 1;
  if (!isRevision(next)) throw new Error(refusal);
  return next;
}
