import { isPlainRecord, type PlainRecord } from "../domain/base/schema";
import { writeEnvelopeOf } from "../domain/base/writeEnvelope";

/** The account cycle that a page saw when it opened. What it prepared since is void once a reset began another one. */
export interface LocalWriteStamp {
  /** Of the paper account, if there is one. */
  readonly cycleId?: string | undefined;
  readonly epoch: string | null;
}

export function writeStampOf(document: PlainRecord): LocalWriteStamp {
  const { paperAccount } = document;
  const cycleId = isPlainRecord(paperAccount) ? paperAccount.cycleId : undefined;
  return {
    cycleId: typeof cycleId === "string" ? cycleId : undefined,
    epoch: writeEnvelopeOf(document).epoch ?? null,
  };
}

export function isSameWriteStamp(one: LocalWriteStamp, other: LocalWriteStamp): boolean {
  return one.cycleId === other.cycleId && one.epoch === other.epoch;
}
