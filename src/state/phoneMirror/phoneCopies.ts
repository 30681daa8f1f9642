import { parsedRecord } from "../../domain/base/parsedRecord";
import { writeEnvelopeOf } from "../../domain/base/writeEnvelope";
import { chooseGrowthGuardCopy } from "../../domain/growth/growthGuard";
import { growthGuardKey, nativeSnapshotKey } from "../../domain/learner/storageKeys";
import type { TextStore } from "../../platform/textStore";
import { commitRevisionOf, isJsonObjectOrNull, JournalDamagedError } from "../journal/commitRecord";
import { fillMirroredField, mirroredFields } from "../journal/mirroredFields";

/** The phone's own store comes first; the web storage of the app stands in for it. */
export interface PhoneStores {
  readonly phone: TextStore;
  readonly web: TextStore;
}

export interface NativeReadResult {
  readonly raw: string | null;
  /** Web storage stood in for the phone's store. */
  readonly fallback: boolean;
  /** Nobody knows whether there is a record: it must not be written over. */
  readonly failed: boolean;
}

/** The text under a key that both stores amount to. A damaged one wins, so that whoever restores it refuses it. */
export async function readNativeCopies({ phone, web }: PhoneStores, key: string): Promise<NativeReadResult> {
  const [phoneRead, webRead] = await Promise.allSettled([phone.get(key), web.get(key)]);
  const phoneRaw = phoneRead.status === "fulfilled" ? phoneRead.value : null;
  const webRaw = webRead.status === "fulfilled" ? webRead.value : null;
  const isWebNewer = commitRevisionOf(webRaw) > commitRevisionOf(phoneRaw);
  const damaged = [phoneRaw, webRaw].find((raw) => !isJsonObjectOrNull(raw));
  const raw = damaged ?? (isWebNewer ? webRaw : (phoneRaw ?? webRaw));
  const isPhoneUnread = phoneRead.status === "rejected";
  return { raw, fallback: isPhoneUnread || isWebNewer, failed: isPhoneUnread && raw === null };
}

export async function readNativeRecord(stores: PhoneStores, key: string): Promise<NativeReadResult> {
  const unreadable = { raw: null, fallback: true, failed: true };
  const guardKey = growthGuardKey(key);
  const guard = guardKey === undefined ? undefined : await readNativeCopies(stores, guardKey);
  if (guard?.failed) return unreadable;
  const snapshot = await readNativeCopies(stores, nativeSnapshotKey(key));
  const document = snapshot.failed ? unreadable : chooseSnapshotOrMain(snapshot, await readNativeCopies(stores, key));
  if (!guard || guard.raw === null) return document;
  if (commitRevisionOf(guard.raw) === 0) throw new JournalDamagedError("成长奖励保护记录损坏，请保留原文并恢复。");
  return {
    raw: chooseGrowthGuardCopy(document.raw, guard.raw),
    fallback: guard.fallback || document.fallback,
    failed: false,
  };
}

/** The snapshot is written first, so the main copy is behind it, or was written by an earlier release. */
function chooseSnapshotOrMain(snapshot: NativeReadResult, main: NativeReadResult): NativeReadResult {
  if (snapshot.raw === null) return main;
  const kept = parsedRecord(snapshot.raw);
  if (!kept || kept.deleted === true || main.raw === null) return snapshot;
  const document = parsedRecord(main.raw);
  if (!document) return main;
  const { epoch } = writeEnvelopeOf(kept);
  const isOtherCycle = epoch !== undefined && epoch !== writeEnvelopeOf(document).epoch;
  if (isOtherCycle || commitRevisionOf(main.raw) <= commitRevisionOf(snapshot.raw)) return snapshot;
  const filled = mirroredFields.reduce((result, field) => fillMirroredField(result, kept, field), document);
  return {
    raw: filled === document ? main.raw : JSON.stringify(filled),
    fallback: main.fallback || snapshot.fallback,
    failed: false,
  };
}
