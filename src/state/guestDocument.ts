import { guestWorkspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { phone } from "../platform/phone";
import { journalStorage, phoneStorage } from "./documentStorage";
import { commitJournal } from "./journal/commitJournal";
import { phoneMirror } from "./phoneMirror/phoneMirror";

const { state: guestStateKey } = workspaceStorageKeys(guestWorkspace);

/** The learner document of this device's guest, as the guest's own pages would find it. Nothing here changes it. */
export async function readGuestDocument(): Promise<string | null> {
  const storage = phone()
    ? phoneStorage(phoneMirror, guestStateKey)
    : journalStorage(commitJournal, phoneMirror, guestStateKey, false);
  return (await storage.read()).raw;
}
