import { flag, integer, record } from "./schema";

/** What the learner backend says about a save, beside the record as it stands now. */
export interface RevisionReceipt {
  /** The revision that the save made. */
  readonly acceptedRevision: number;
  /** The same request had been saved before; the record may have moved on since. */
  readonly replayed: boolean;
}

const receipt = record({ accepted_revision: integer(1), replayed: flag });

export function parseRevisionReceipt(answer: unknown, currentRevision: number): RevisionReceipt | undefined {
  const clean = receipt(answer);
  if (!clean || clean.accepted_revision > currentRevision) return undefined;
  return { acceptedRevision: clean.accepted_revision, replayed: clean.replayed };
}
