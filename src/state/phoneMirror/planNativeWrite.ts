import { parsedRecord } from "../../domain/base/parsedRecord";
import type { PlainRecord } from "../../domain/base/schema";
import { writeEnvelopeOf } from "../../domain/base/writeEnvelope";
import { assertGrowthLedgerContinues } from "../../domain/growth/growthGuard";
import { growthGuardKey, nativeSnapshotKey } from "../../domain/learner/storageKeys";
import { commitRevisionOf } from "../journal/commitRecord";
import { committedText, revisionAfter } from "../journal/journalChange";
import { type PhoneStores, readNativeCopies } from "./phoneCopies";

interface NativeWritePlan {
  /** The copy that readers trust most comes first: a write that is cut short after it counts. */
  readonly keys: readonly [first: string, ...others: string[]];
  readonly revision: number;
  readonly raw: string;
}

/** Throws when the record must not be written over what is stored. */
export async function planNativeWrite(
  stores: PhoneStores,
  key: string,
  record: PlainRecord,
  baseRevision: number,
): Promise<NativeWritePlan> {
  const snapshotKey = nativeSnapshotKey(key);
  const guardKey = growthGuardKey(key);
  const { raw: main } = await readNativeCopies(stores, key);
  const { raw: snapshot } = await readNativeCopies(stores, snapshotKey);
  const { raw: guard, failed } = guardKey ? await readNativeCopies(stores, guardKey) : { raw: null, failed: false };
  if (failed) throw new Error("成长奖励保护记录暂无法读取，原数据保持。");
  if (guard !== null && commitRevisionOf(guard) === 0) throw new Error("成长奖励保护记录损坏，请保留原文并恢复。");

  const stored = [guard, snapshot, main].map((raw) => (raw === null ? undefined : parsedRecord(raw)));
  if (record.deleted !== true && stored[0] && writeEnvelopeOf(stored[0]).isTombstone)
    throw new Error("已注销账号的成长记录不能重新写入。");
  if (guardKey) assertGrowthLedgerContinues(record, stored.find(Boolean));
  if (record.deleted !== true && stored.some((document) => document?.deleted === true))
    throw new Error("已注销账号的本机周期不能重新写入。");

  const revisions = [guard, snapshot, main].map(commitRevisionOf);
  const revision = revisionAfter([baseRevision, ...revisions], "本机版本超出范围。");
  const isGuarded = guardKey && (guard !== null || Object.hasOwn(record, "growthLedger"));
  return {
    keys: isGuarded ? [guardKey, snapshotKey, key] : [snapshotKey, key],
    revision,
    raw: committedText(record, revision),
  };
}
