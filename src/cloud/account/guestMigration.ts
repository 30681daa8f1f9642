/*
 * Moves what a guest learned on this device into an account, following a plan made from an earlier
 * preview. The preview is read under the guest lock, and its fingerprint later decides whether the
 * plan still fits. The commit takes the account's sync lock and then the guest lock, checks the
 * account and the guest's records again, and only then runs the learning transaction. A window
 * event follows a successful save.
 */
import { applyGuestMigration, type GuestMigrationPlan } from "../../domain/sync/guestMigration";
import { type GuestMigrationPreview, previewGuestRecord } from "../../domain/sync/guestPreview";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { tell } from "../../platform/windowEvents";
import { listLessons } from "../../state/courses/courseLists";
import { readGuestDocument } from "../../state/guestDocument";
import { commitJournal } from "../../state/journal/commitJournal";
import type { LearnerStore } from "../../state/learnerStore";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { guardLearnerCloudWrite } from "../learner/guardLearnerCloudWrite";
import { learnerClientFor } from "../learner/learnerClient";

const { guestState } = lockNames;

export function readGuestPreviewLocked(): Promise<GuestMigrationPreview> {
  return withStorageLock(guestState, readGuestPreview);
}

/** `stamp`: from when the learner saw the account's records that the plan is for. */
export async function commitGuestMigration(
  workspace: LearnerWorkspace,
  plan: GuestMigrationPlan,
  stamp: LocalWriteStamp,
  store: Pick<LearnerStore, "runLearningTransaction">,
): Promise<void> {
  const isSaved = await withGuestMigrationLocks(workspace, plan, stamp, () =>
    store.runLearningTransaction(stamp, (document, journal) =>
      applyGuestMigration(document, journal, plan, Date.now()),
    ),
  );
  // A false result means that the transaction wasn't saved, so the event below must not be sent.
  if (!isSaved) throw new Error("本机迁入尚未确认，账号或记录可能已变化。请保留原数据并重新预览后重试。");
  tell("tarnel-learning-queued", { storageKey: workspaceStorageKeys(workspace).state });
}

/** While the task runs, no sync changes the account's records, and the guest's are still those of the plan. */
function withGuestMigrationLocks<Result>(
  workspace: LearnerWorkspace,
  { source }: GuestMigrationPlan,
  stamp: LocalWriteStamp,
  task: () => Promise<Result>,
): Promise<Result> {
  const { state } = workspaceStorageKeys(workspace);
  const enter = async () => {
    learnerClientFor(workspace.userId);
    // Checked under the sync lock, so that the answer still holds when the task runs.
    if ((await commitJournal.readLearningSyncRecord(state)).paused)
      throw new Error("账号学习同步已暂停，请先核对学习空间后重新预览迁入。");
    await guardLearnerCloudWrite(workspace, stamp);
    // The plan's numbers come from its `source`. If the guest has learned something since, or the
    // lessons differ, the fingerprints differ and nothing is written.
    if ((await readGuestPreview()).fingerprint !== source.fingerprint)
      throw new Error("游客记录或课程版本已变化，请重新预览；尚未迁入任何记录。");
    return task();
  };
  // The sync lock is the outer one, the guest lock the inner one. Inside, `enter` uses the plain
  // `readGuestPreview`, because the guest lock is already held.
  return withStorageLock(lockNames.learningSync(state), () => withStorageLock(guestState, enter));
}

async function readGuestPreview(): Promise<GuestMigrationPreview> {
  return previewGuestRecord(await readGuestDocument(), listLessons(), Date.now());
}
