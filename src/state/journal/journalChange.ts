import { newRecordId } from "../../domain/base/ids";
import { keepRecord } from "../../domain/base/parsedRecord";
import { commitStampKey } from "../../domain/learner/storageKeys";
import { type CommitRecord, isRevision } from "./commitRecord";
import { recordText } from "./recordText";

/** What one transaction writes. A key without a record is deleted. */
export interface JournalChange {
  readonly commits: ReadonlyMap<string, CommitRecord | undefined>;
  readonly learning?: { readonly stateKey: string; readonly value: object };
}

/** To be written first with every change of a learner document or its copies: pages know them by their stamp. */
export function renewedStamp(stateKey: string, revision: number): [string, CommitRecord][] {
  const stampKey = commitStampKey(stateKey);
  return stampKey === undefined ? [] : [[stampKey, { revision, raw: JSON.stringify({ id: newRecordId() }) }]];
}

/** The record with its revision, as text. */
export function committedText(record: object, revision: number): string {
  const committed = { ...record, __commitRevision: revision };
  const raw = recordText(committed);
  keepRecord(raw, committed);
  return raw;
}

export function revisionAfter(revisions: readonly (number | undefined)[], refusal: string): number {
  const next = Math.max(0, ...revisions.map((revision) => revision ?? 0)) + 1;
  if (!isRevision(next)) throw new Error(refusal);
  return next;
}
