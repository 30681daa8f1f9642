import { type CleanupStep, runIdentityCleanup } from "../cloud/account/identityCleanup";
import { cleanupTemporaryExports } from "../cloud/account/privateExport";
import { deleteLearnerGrowthRecord } from "../cloud/growth/checkInRequests";
import type { LearnerWorkspace } from "../domain/learner/storageKeys";
import { deleteOutboxRecordsForUser } from "../state/cloudLessons/outbox";
import { clearFundingCache } from "../state/fundingCache";
import { purgeLocalIdentity } from "../state/purgeLocalIdentity";
import { revokeNoteDrafts } from "../state/retiredNotes/noteDrafts";
import { purgeRetiredNotebook } from "../state/retiredNotes/retiredNotebook";
import { revokeSelectionCopies } from "../state/selectionCopies/selectionEpoch";
import { purgeStudyArchive } from "../state/studyTime/archivedSessions";
import { setPendingStudyTimeEpoch } from "../state/studyTime/pendingStudyTime";

/** Whatever keeps something of an account beside its records has a line here, or the account outlives its deletion. */
const steps: readonly CleanupStep[] = [
  ({ workspace }) => purgeLocalIdentity(workspace),
  ({ project, account }) => setPendingStudyTimeEpoch(project, account),
  ({ project, account }) => revokeSelectionCopies(project, account),
  ({ account }) => revokeNoteDrafts(account),
  ({ project, userId }) => deleteLearnerGrowthRecord({ project, userId }),
  ({ project, userId }) => deleteOutboxRecordsForUser({ project, userId }),
  ({ project, userId }) => purgeRetiredNotebook({ project, userId }),
  ({ project, userId }) => clearFundingCache({ project, userId }),
  ({ project, account }) => purgeStudyArchive(project, account),
  ({ workspace }) => cleanupTemporaryExports(workspace),
];

export function cleanUpIdentity(workspace: LearnerWorkspace, requestId: string): Promise<void> {
  return runIdentityCleanup(workspace, requestId, steps);
}
