import { learningPlanHandoffKey } from "../domain/entry/planHandoff";
import {
  cloudExportJobKey,
  cloudPaperIntentKey,
  dataActionKey,
  guestWorkspace,
  identityCleanupKey,
  paperLearningIntentKey,
  pendingCardRequestKey,
  workspaceStorageKeys,
} from "../domain/learner/storageKeys";

const guest = workspaceStorageKeys(guestWorkspace);

/**
 * All locks, outermost first: a task that holds one may wait for those below it only. Otherwise two tasks could wait
 * for each other, and a task that waits for a lock it already holds waits forever.
 */
export const lockNames = {
  identityCleanup: identityCleanupKey,
  dataAction: dataActionKey,
  learningPlanHandoff: learningPlanHandoffKey,
  learningSync: (stateKey: string) => `${stateKey}:learning-sync`,
  /** A sync run refreshes the course catalogue. */
  courseCache: (cacheKey: string) => cacheKey,
  guestEntry: guest.entry,
  guestState: guest.state,
  guestQuestionnaire: guest.questionnaire,
  learnerState: (stateKey: string) => stateKey,
  paperLearningIntent: paperLearningIntentKey,
  cloudExport: cloudExportJobKey,

  privateExport: (stateKey: string) => `${stateKey}:private-export`,

  // Held on their own only.
  learningCardRequest: pendingCardRequestKey,
  cloudPaperIntent: cloudPaperIntentKey,
};
