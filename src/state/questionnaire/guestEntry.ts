import { defaultEntryJourney, isEntryBegun, parseEntryJourney } from "../../domain/entry/entryJourney";
import { guestWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { phone } from "../../platform/phone";
import { withStorageLock } from "../../platform/storageLock";
import { commitJournal } from "../journal/commitJournal";
import { commitRevisionOf } from "../journal/commitRecord";
import { phoneMirror } from "../phoneMirror/phoneMirror";

/** Where the guest of this device stands in the questionnaire. */
export const entryJourneyKey = workspaceStorageKeys(guestWorkspace).entry;

export async function readEntryJourneyRaw(key: string): Promise<string | null> {
  return phone() ? readPhoneCopy(key) : commitJournal.readRawJournalRecord(key);
}

/** Callers hold the lock of the key. */
export async function writeEntryJourneyRaw(key: string, raw: string): Promise<void> {
  const journey = JSON.parse(raw);
  if (phone()) await phoneMirror.writeNativeAccountRecord(key, journey, commitRevisionOf(await readPhoneCopy(key)));
  else await commitJournal.commitJournalRecord(key, journey);
}

/** Whoever comes after a learner has signed out begins with the first question. */
export async function resetGuestEntryJourney(): Promise<void> {
  await withStorageLock(lockNames.guestEntry, async () => {
    const journey = parseEntryJourney(await readEntryJourneyRaw(entryJourneyKey));
    if (!isEntryBegun(journey)) return;
    const { revision, lastSeenAt } = journey;
    const fresh = { ...defaultEntryJourney(), revision: revision + 1, lastSeenAt };
    await writeEntryJourneyRaw(entryJourneyKey, JSON.stringify(fresh));
  });
}

async function readPhoneCopy(key: string): Promise<string | null> {
  const { raw, failed } = await phoneMirror.readNativeAccountRecord(key);
  if (failed) throw new Error("本机引导记录暂无法读取。");
  return raw;
}
