import { parsedRecord } from "../../domain/base/parsedRecord";
import type { PlainRecord } from "../../domain/base/schema";
import { writeEnvelopeOf } from "../../domain/base/writeEnvelope";
import { chooseGrowthGuardCopy } from "../../domain/growth/growthGuard";
import {
  type CommitRecord,
  commitRevisionOf,
  isIntactCopy,
  isJsonObjectOrNull,
  isRevision,
  JournalDamagedError,
  revisionIn,
} from "./commitRecord";
import { type CommitSlots, mirrorSlots } from "./commitSlots";
import { fillMirroredField, mirroredFields } from "./mirroredFields";

interface ReconciledCopies {
  readonly raw: string | null;
  /** The text behind `raw`, when a page of an earlier release wrote it without renewing the cycle snapshot. */
  readonly unconfirmed?: string;
}

/**
 * Weighs all copies of a record against each other and gives the one text that a reader should see. `web` is the copy in
 * local storage, or undefined for those who leave it out.
 */
export function reconcileCopies(slots: CommitSlots, web: string | null | undefined): ReconciledCopies {
  const { latest, growth, cycleSnapshot } = slots;
  if (growth && !isIntactCopy(growth)) throw new JournalDamagedError("成长奖励保护记录损坏，请保留原文并恢复。");
  if (latest && !isRevision(latest.revision)) throw new JournalDamagedError("本机事务版本损坏，请保留记录并恢复。");
  const guarded = (raw: string | null) => chooseGrowthGuardCopy(raw, growth?.raw);

  if (latest?.durableOnly && web !== undefined) return { raw: guarded(latest.raw) };
  // A damaged copy is passed on: whoever restores it refuses it, and so nobody writes over it.
  if (web !== undefined && !isJsonObjectOrNull(web)) return { raw: guarded(web) };

  const current = newerCopy(latest, web);
  const chosen = guarded(current);
  const document = chosen === null ? undefined : parsedRecord(chosen);
  if (cycleSnapshot && !overtakes(document, cycleSnapshot)) return { raw: guarded(cycleSnapshot.raw) };
  if (chosen === null || !document) return { raw: chosen };

  const filled = fillFromCopies(document, slots);
  const raw = filled === document ? chosen : guarded(JSON.stringify(filled));
  const isConfirmed = !cycleSnapshot || revisionIn(document) <= cycleSnapshot.revision || chosen !== current;
  return isConfirmed ? { raw } : { raw, unconfirmed: chosen };
}

/** On a draw the copy in local storage wins. */
export function newerCopy(latest: CommitRecord | undefined, web: string | null = null): string | null {
  return latest && commitRevisionOf(web) < latest.revision ? latest.raw : web;
}

/** Whether a document goes on where the snapshot of its account cycle ends. */
function overtakes(document: PlainRecord | undefined, cycleSnapshot: CommitRecord): boolean {
  const snapshot = isIntactCopy(cycleSnapshot) ? parsedRecord(cycleSnapshot.raw) : undefined;
  if (!snapshot) throw new JournalDamagedError("账户周期快照损坏，请保留原记录并恢复。");
  const { epoch } = writeEnvelopeOf(snapshot);
  if (epoch === undefined) throw new JournalDamagedError("账户周期快照缺少标识，请保留原记录并恢复。");
  return (
    snapshot.deleted !== true &&
    document !== undefined &&
    writeEnvelopeOf(document).epoch === epoch &&
    revisionIn(document) >= cycleSnapshot.revision
  );
}

function fillFromCopies(document: PlainRecord, slots: CommitSlots): PlainRecord {
  const missing = mirroredFields.filter((field) => !Object.hasOwn(document, field));
  return missing.reduce((filled, field) => {
    const copies = [slots.cycleSnapshot, slots[mirrorSlots[field]]]
      .filter((copy) => copy !== undefined && copy.revision <= revisionIn(document))
      .toSorted((a, b) => b!.revision - a!.revision);
    return copies.reduce((result, copy) => fillMirroredField(result, parsedRecord(copy!.raw) ?? {}, field), filled);
  }, document);
}
