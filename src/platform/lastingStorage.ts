import { succeeds } from "./waiting";

/**
 * A browser that runs out of room clears away what hasn't been opened for long, unless it promised to keep it. Some decide that
 * by themselves, others ask the learner.
 */
export async function askForLastingStorage(): Promise<void> {
  // Missing on pages without a secure connection.
  const storage = navigator.storage as StorageManager | undefined;
  if (storage) await succeeds(storage.persist());
}
