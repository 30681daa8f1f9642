import { guestWorkspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { documentStorage } from "./documentStorage";

const { state: guestStateKey } = workspaceStorageKeys(guestWorkspace);

/** The learner document of this device's guest, as the guest's own pages would find it. Nothing here changes it. */
export async function readGuestDocument(): Promise<string | null> {
  return (await documentStorage(guestStateKey, false).read()).raw;
}
