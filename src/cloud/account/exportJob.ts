import { type CloudExportJob, parseCloudExportJob } from "../../domain/account/cloudExportJob";
import type { LearnerExportManifest } from "../../domain/account/learnerExportReply";
import { newUuid } from "../../domain/base/ids";
import { cloudExportJobKey, type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { commitJournal } from "../../state/journal/commitJournal";

export async function readCloudExportJob(workspace: LearnerWorkspace): Promise<CloudExportJob | null> {
  const { state } = workspaceStorageKeys(workspace);
  const raw = await commitJournal.readLatestCommittedRaw(cloudExportJobKey(state));
  return raw === null ? null : parseCloudExportJob(raw, state, workspace.userId);
}

/** Hears of changes in other tabs. Gives the function that ends it. */
export function subscribeCloudExportJob(workspace: LearnerWorkspace, listener: () => void): () => void {
  return commitJournal.subscribeJournalKey(cloudExportJobKey(workspaceStorageKeys(workspace).state), listener);
}

/** The job to go on with, or a new one. `seen`: the job that the learner's page shows. */
export function ensureCloudExportJob(
  workspace: LearnerWorkspace,
  generation: number,
  seen: CloudExportJob | null,
): Promise<CloudExportJob> {
  return changeJob(workspace, (job) => {
    if (seen && job?.requestId !== seen.requestId) throw new Error("导出任务已被其他页面更新，请重新读取。");
    if (job && job.generation !== generation) throw new Error("已有任务属于其他学习空间，请先核对并清理。");
    if (job) return job;
    const { state: scope } = workspaceStorageKeys(workspace);
    return { version: 1, scope, ownerId: workspace.userId, requestId: newUuid(), generation };
  });
}

export function confirmCloudExportJob(
  workspace: LearnerWorkspace,
  job: CloudExportJob,
  manifest: LearnerExportManifest,
): Promise<CloudExportJob> {
  return changeJob(workspace, (stored) => {
    if (stored?.requestId !== job.requestId) throw new Error("另一页面已更新导出任务，请重新读取。");
    return stored.manifest ? stored : { ...stored, manifest };
  });
}

export async function clearCloudExportJob(workspace: LearnerWorkspace, requestId: string): Promise<void> {
  const { state: scope } = workspaceStorageKeys(workspace);
  await changeJob(workspace, (job) => {
    if (job && job.requestId !== requestId) throw new Error("其他页面已创建新的导出任务，新任务保持。");
    return { version: 1, scope, ownerId: workspace.userId, cleared: true };
  });
}

async function changeJob<Job extends object>(
  workspace: LearnerWorkspace,
  decide: (stored: CloudExportJob | null) => Job,
): Promise<Job> {
  const { state } = workspaceStorageKeys(workspace);
  return withStorageLock(lockNames.cloudExport(state), async () => {
    const stored = await readCloudExportJob(workspace);
    const job = decide(stored);
    if (job !== stored) await commitJournal.commitJournalRecord(cloudExportJobKey(state), job);
    return job;
  });
}
