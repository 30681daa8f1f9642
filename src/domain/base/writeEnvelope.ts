import type { PlainRecord } from "./schema";

/** What every commit writes beside the fields of a learner document. */
export function writeEnvelopeOf(document: PlainRecord) {
  const { __writeEpoch: epoch, __identityDeleted: identityDeleted, deleted } = document;
  return {
    /** Names the account cycle of the record; a reset begins a new one. */
    epoch: typeof epoch === "string" ? epoch : undefined,
    /** Stands where a deleted identity had its record, and never becomes a document again. */
    isTombstone: deleted === true || identityDeleted === true,
  };
}
