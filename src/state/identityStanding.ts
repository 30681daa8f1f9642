import { isPlainRecord } from "../domain/base/schema";
import { type LearnerWorkspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { privacyResetIdOf } from "../domain/sync/learningSyncRecord";
import { readIdentityCleanupReceipt } from "./identityReceipts";
import { commitJournal } from "./journal/commitJournal";
import { isIdentityDeletedLocally } from "./journal/identityDeletion";

export interface IdentityStanding {
  /**
   * `forgotten`: deleted, and nothing of it is left here. `marked`: an earlier release says that the records were deleted here,
   * and nothing says that the account is gone.
   */
  readonly kind: "open" | "deleted" | "forgotten" | "marked";
  /** Changes whenever the learner's records on this device are replaced as a whole. */
  readonly resetId: string;
}

/** Whether a learner's records may still be opened on this device. */
export async function readIdentityStanding(workspace: LearnerWorkspace): Promise<IdentityStanding> {
  const { state } = workspaceStorageKeys(workspace);
  const [receipt, isMarked, record] = await Promise.all([
    readIdentityCleanupReceipt(workspace),
    isIdentityDeletedLocally(state),
    commitJournal.readRawLearningSyncRecord(state),
  ]);
  const isErased = isPlainRecord(record) && record["identityDeleted"] === true;
  const isDeleted = (receipt !== undefined && receipt.phase !== "requested") || isErased;
  const closed = receipt?.phase === "complete" ? "forgotten" : isDeleted ? "deleted" : isMarked && "marked";
  return { kind: closed || "open", resetId: privacyResetIdOf(record) ?? "" };
}
