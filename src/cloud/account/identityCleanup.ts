import { normalizeProjectUrl } from "../../domain/base/addresses";
import { newUuid } from "../../domain/base/ids";
import type { IdentityCleanupReceipt, KnownReceipt } from "../../domain/learner/identityReceipt";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { tell } from "../../platform/windowEvents";
import { readIdentityCleanupReceipt, writeIdentityCleanupReceipt } from "../../state/identityReceipts";
import { commitJournal } from "../../state/journal/commitJournal";
import { deleteIdentityLocally } from "../../state/journal/identityDeletion";
import { withDataActionLocks } from "./dataActionFlow";

/** An account that is gone, as the stores know it. */
export interface DeletedIdentity {
  readonly workspace: LearnerWorkspace;
  readonly userId: string;
  /** The learner backend's address. */
  readonly project: string;
  /** The learner's state key. */
  readonly account: string;
}

/**
 * Makes one store forget the account, and may be repeated. It fails by an error or by answering false. The locks of the
 * account's records are held meanwhile, so it may take none of them.
 */
export type CleanupStep = (identity: DeletedIdentity) => unknown;

/** Comes before anything is sent. Every try to delete the account goes by the same receipt. */
export function requestIdentityCleanup(workspace: LearnerWorkspace): Promise<KnownReceipt> {
  return whileLocked(workspace, async () => {
    const stored = await readIdentityCleanupReceipt(workspace);
    if (stored && stored.phase !== "requested") throw new Error("此身份的云端注销已确认，请继续原本机清理任务。");
    const projectUrl = normalizeProjectUrl(workspace.projectUrl);
    const receipt: IdentityCleanupReceipt = stored ?? {
      version: 1,
      scope: workspaceStorageKeys(workspace).state,
      ownerId: workspace.userId,
      projectUrl,
      requestId: newUuid(),
      phase: "requested",
      createdAt: new Date().toISOString(),
    };
    return writeIdentityCleanupReceipt(receipt, true);
  });
}

/** The server has deleted the account. */
export function confirmIdentityCleanup(workspace: LearnerWorkspace, requestId: string): Promise<KnownReceipt> {
  return whileLocked(workspace, async () => {
    const stored = await readIdentityCleanupReceipt(workspace);
    if (stored?.requestId !== requestId) throw new Error("注销请求归属已变化，请保留本机记录并核对结果。");
    return stored.phase === "requested" ? writeIdentityCleanupReceipt({ ...stored, phase: "confirmed" }) : stored;
  });
}

/**
 * Forgets the account on this device, first its records and then, step by step, everything beside them. A step that fails
 * doesn't keep the others from their work; all are done again the next time.
 */
export function runIdentityCleanup(
  workspace: LearnerWorkspace,
  requestId: string,
  steps: readonly CleanupStep[],
): Promise<void> {
  const clean = async () => {
    const receipt = await readIdentityCleanupReceipt(workspace);
    if (receipt?.requestId !== requestId || receipt.phase === "requested")
      throw new Error("尚未核对云端注销结果，本机记录保持。");
    if (receipt.phase === "complete") return;
    const { temporary: _temporary, ...confirmed } = receipt;
    await commitJournal.commitJournalRecord(lockNames.identityCleanup(confirmed.scope), confirmed);
    await deleteIdentityLocally(workspace, requestId);

    const { scope: account, projectUrl: project, ownerId: userId } = confirmed;
    let isClean = true;
    for (const step of steps) isClean = (await succeeds(step, { workspace, userId, project, account })) && isClean;
    if (!isClean) {
      tell("tarnel-identity-cleanup-updated");
      throw new Error("此账号的部分本机记录尚未清理完，同一回执已保留，可断网重试。");
    }
    const { temporary } = await writeIdentityCleanupReceipt({ ...confirmed, phase: "complete" });
    if (temporary) throw new Error("清理完成回执尚未持久保存，请保留页面并重试。");
  };
  return whileLocked(workspace, () => withDataActionLocks(workspace, clean));
}

async function succeeds(step: CleanupStep, identity: DeletedIdentity): Promise<boolean> {
  try {
    return (await step(identity)) !== false;
  } catch {
    return false;
  }
}

function whileLocked<Result>(workspace: LearnerWorkspace, task: () => Promise<Result>): Promise<Result> {
  return withStorageLock(lockNames.identityCleanup(workspaceStorageKeys(workspace).state), task);
}
