/*
 * Erases, reopens or aligns a learner's space, in the cloud and on this device, as one action that
 * survives interruptions. The action's stored phase goes from pending to accepted once the cloud's
 * receipt is known, and to complete after the device is rebuilt and old leftovers are gone. When
 * the cloud or the device has moved on to another space, the action is stored as stopped and an
 * error is thrown. Other failures leave the phase as it is, so the next run goes on from there.
 */
import { type DataActionRecord, isDataActionOpen, isSameLearningSpace } from "../../domain/account/dataActionRecord";
import { readWriteEpoch } from "../../domain/learner/learnerDocument";
import { buildResetEntryJourney, buildResetLearnerState } from "../../domain/learner/operations/resetLearningSpace";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { initialChallengeState } from "../../domain/services/botChallenge";
import { tell } from "../../platform/windowEvents";
import { moveSideStores } from "../../state/accountEpoch";
import { clearOutboxRecords } from "../../state/cloudLessons/outbox";
import { rebuildAccountSpace } from "../../state/journal/accountSpace";
import { commitJournal } from "../../state/journal/commitJournal";
import { commitRevisionOf } from "../../state/journal/commitRecord";
import { readRebuildSource, removeAccountCopies, snapshotLocalAccount } from "../../state/localAccount";
import { DataActionPendingError, writeDataAction } from "../learner/dataActions";
import { learnerClientFor } from "../learner/learnerClient";
import { DataPreviewChangedError, getLearnerDataStatus } from "../learner/learnerData";
import { blockLearningSpace, isLearningSpaceBlock } from "../learner/learnerGeneration";
import { eraseLearnerData, reopenLearnerData } from "./dataActionService";
import { cleanupTemporaryExports } from "./privateExport";

/**
 * Carries an open action to its end: the cloud first, then this device, then what earlier releases left here. Each step is
 * stored before the next begins and knows whether it was done, so whoever was stopped anywhere calls this again. Callers
 * hold the locks of all that changes.
 */
export async function runDataAction(workspace: LearnerWorkspace, action: DataActionRecord): Promise<DataActionRecord> {
  learnerClientFor(workspace.userId);
  if (!isDataActionOpen(action)) return action;
  // The device carries the id of the request that last rebuilt it. If that is this action, an
  // earlier run got past the rebuild.
  let isRebuilt = (await snapshotLocalAccount(workspace)).resetId === action.requestId;
  // A trial whose result is dropped. It throws here, before the cloud is asked, if the records
  // can't be rebuilt; after an erase in the cloud that would be too late.
  if (!isRebuilt) await buildRebuiltRecords(workspace);
  // From here on nothing of the old space should be written to the cloud.
  blockLearningSpace(workspace.userId, new DataActionPendingError());
  const { state: storageKey } = workspaceStorageKeys(workspace);
  try {
    // With a stored receipt the cloud isn't asked to erase or reopen again.
    const accepted = action.phase === "pending" ? await askCloud(workspace, action) : action;
    await rebuildDevice(workspace, accepted);
    // Set before the remaining steps, so that pages hear of the rebuild even if one of those
    // fails.
    isRebuilt = true;
    await endOldRecords(workspace);
    const { unattributedFiles } = await cleanupTemporaryExports(workspace);
    // Awaited here, so that the events below go out only after the record is written or has
    // failed.
    return await writeDataAction(workspace, { ...accepted, phase: "complete", unattributedFiles }, accepted);
  } finally {
    if (isRebuilt) tell("tarnel-workspace-rebuilt", { storageKey });
    tell("tarnel-data-action-updated", { storageKey });
  }
}

/** What the learner begins anew with. Throws when what was earned can't be taken along. */
export async function buildRebuiltRecords(workspace: LearnerWorkspace) {
  const { state, entry } = workspaceStorageKeys(workspace);
  const now = Date.now();
  return {
    state: { ...buildResetLearnerState(await readRebuildSource(state), now) },
    entry: { ...buildResetEntryJourney(await readRebuildSource(entry), now) },
    questionnaire: { ...initialChallengeState() },
  };
}

/**
 * Gets a receipt for the action and stores it. Aligning changes nothing in the cloud and only
 * confirms the space that the learner saw; erasing and reopening do change it.
 */
async function askCloud(workspace: LearnerWorkspace, action: DataActionRecord): Promise<DataActionRecord> {
  const accept = (receipt: NonNullable<DataActionRecord["receipt"]>) =>
    writeDataAction(workspace, { ...action, phase: "accepted", receipt }, action);
  const { operation, remote } = action;
  if (operation === "align") {
    const { generation, closed, serverTime: completedAt } = await getLearnerDataStatus(workspace.userId);
    // If the learner saw generation 3 and the cloud is now at 4, the action stops before the
    // device is touched.
    if (!isSameLearningSpace({ generation, closed }, remote))
      return stop(workspace, action, "云端空间已变化，本次没有重建本机记录；请重新查看状态。");
    return accept({ generation, closed, completedAt });
  }

  const ask = operation === "erase" ? eraseLearnerData : reopenLearnerData;
  // Only the two errors below end the action. After any other, such as a lost connection, it stays
  // pending, and the next run asks again with the same action.
  const answer = await ask(action).catch(async (error: unknown) => {
    // Nothing has happened, and never will under this request. After any other failure it may have.
    if (error instanceof DataPreviewChangedError || isLearningSpaceBlock(error))
      await writeDataAction(workspace, { ...action, phase: "stopped" }, action);
    throw error;
  });
  const { acceptedGeneration: generation, completedAt } = answer;
  // An erase accepted as generation 5 gives a receipt of generation 5, closed; a reopening gives
  // the same with `closed` false.
  const receipt = { generation, closed: operation === "erase", completedAt };
  // Stored before the comparison, so that even a stopped action keeps the receipt of what the
  // cloud did.
  const accepted = await accept(receipt);
  if (!isSameLearningSpace(answer.state, receipt))
    return stop(
      workspace,
      accepted,
      "本次云端操作已核对，但云端后来又建立了其他空间。本机记录保留，请重新查看当前状态。",
    );
  return accepted;
}

async function rebuildDevice(workspace: LearnerWorkspace, action: DataActionRecord): Promise<void> {
  const { requestId, localFingerprint } = action;
  // Set by now: `askCloud` stores it together with the accepted phase.
  const receipt = action.receipt!;
  const { resetId, generation, fingerprint, snapshot } = await snapshotLocalAccount(workspace);
  // Already rebuilt by this action. A second rebuild would wipe what was learned since, so this
  // returns, or stops if the device has gone on to another generation.
  if (resetId === requestId) {
    if (generation !== receipt.generation)
      await stop(workspace, action, "本机已进入更新的空间，旧操作不会再次清理它。");
    return;
  }
  // Time may have passed since the receipt, so the cloud is asked once more before the device's
  // records are replaced.
  if (!isSameLearningSpace(await getLearnerDataStatus(workspace.userId), receipt))
    await stop(workspace, action, "云端空间在回执后已变化，本机原记录保留；请重新查看状态并确认。");
  // A plain error and not `stop`: the cloud's part is done, so the action stays accepted and can
  // still be finished.
  if (fingerprint !== localFingerprint)
    throw new Error("本次云端操作已核对，但本机记录已变化，尚未清理。请先导出，再重新核对此设备记录。");
  // Built anew from the current records, because the trial at the start may be out of date.
  const records = await buildRebuiltRecords(workspace);
  learnerClientFor(workspace.userId);
  // Before the rebuild: afterwards it would hold what was learned since.
  await clearOutboxRecords({ project: workspace.projectUrl, userId: workspace.userId });
  await rebuildAccountSpace(workspace, snapshot, records, receipt.generation, { requestId, closed: receipt.closed });
}

/** Answers and study time that wait beside the old document, and copies of it. */
async function endOldRecords(workspace: LearnerWorkspace): Promise<void> {
  const { state: account } = workspaceStorageKeys(workspace);
  // Read after the rebuild, so the epoch is that of the new document and the side stores are moved
  // to it.
  const raw = await commitJournal.readLatestCommittedRaw(account);
  const epoch = readWriteEpoch(raw);
  const isMoved =
    epoch !== undefined &&
    (await moveSideStores({ project: workspace.projectUrl, account, epoch }, commitRevisionOf(raw)));
  // The action stays accepted. The next run finds the device rebuilt and comes straight back to
  // this step.
  if (!isMoved) throw new Error("此设备的旧兼容记录清理尚未确认，请继续同一次操作。");
  await removeAccountCopies(workspace);
}

/**
 * Ends the action for good and always throws, which is why callers need no return after it. The
 * record is written first; if that fails, its error is thrown in place of `reason`.
 */
async function stop(workspace: LearnerWorkspace, action: DataActionRecord, reason: string): Promise<never> {
  await writeDataAction(workspace, { ...action, phase: "stopped" }, action);
  throw new Error(reason);
}
