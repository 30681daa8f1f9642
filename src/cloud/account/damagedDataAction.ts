import { type DataActionRecord, isSameLearningSpace } from "../../domain/account/dataActionRecord";
import type { LearnerDataState } from "../../domain/account/learnerDataReply";
import { newUuid } from "../../domain/base/ids";
import { parsedRecord } from "../../domain/base/parsedRecord";
import { dataActionKey, type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { succeeds } from "../../platform/waiting";
import { tell } from "../../platform/windowEvents";
import { commitJournal } from "../../state/journal/commitJournal";
import { canonicalSha256, snapshotLocalAccount } from "../../state/localAccount";
import { writeStampOf } from "../../state/localWriteStamp";
import { readDataAction } from "../learner/dataActions";
import { getLearnerDataStatus } from "../learner/learnerData";
import { withCloudState, withDataActionLocks } from "./dataActionFlow";

/** All that the learner saw when agreeing to give up a record that nobody can read. */
export interface DamagedDataActionStop {
  readonly rawFingerprint: string;
  readonly localFingerprint: string;
  readonly remote: LearnerDataState;
}

export function prepareDamagedDataActionStop(workspace: LearnerWorkspace): Promise<DamagedDataActionStop> {
  return withCloudState(workspace, (remote) => lookAround(workspace, remote));
}

/** Puts a record in its place that asks for nothing. Neither the cloud nor any learning record is touched. */
export function stopDamagedDataAction(
  workspace: LearnerWorkspace,
  seen: DamagedDataActionStop,
): Promise<DataActionRecord> {
  return withDataActionLocks(workspace, async () => {
    const { state } = workspaceStorageKeys(workspace);
    const remote = await getLearnerDataStatus(workspace.userId);
    const { generation, closed, dataStamp } = remote;
    const { rawFingerprint, localFingerprint } = await lookAround(workspace, remote);
    const isUnchanged =
      rawFingerprint === seen.rawFingerprint &&
      localFingerprint === seen.localFingerprint &&
      isSameLearningSpace(remote, seen.remote) &&
      dataStamp === seen.remote.dataStamp;
    if (!isUnchanged) throw new Error("记录或云端状态在核对后已变化，损坏原文保持，请重新核对。");

    const document = parsedRecord((await commitJournal.readLatestCommittedRaw(state)) ?? "");
    const stamp = writeStampOf(document ?? {});
    if (stamp.epoch === null) throw new Error("主账号记录也需要恢复，请先保留本机原文，未停止损坏操作。");
    // Nobody knows what the lost request has done, so nothing is sent before the learner says so.
    const pause = (record: LearningSyncRecord) => ({ ...record, paused: true });
    await commitJournal.commitAttachedRecords(state, [], stamp, pause);
    const stopped: DataActionRecord = {
      version: 1,
      scope: state,
      ownerId: workspace.userId,
      requestId: newUuid(),
      operation: "align",
      createdAt: new Date().toISOString(),
      localFingerprint,
      remote: { generation, closed, dataStamp },
      phase: "stopped",
      retiredDamagedHash: rawFingerprint,
    };
    await commitJournal.commitJournalRecord(dataActionKey(state), stopped);
    tell("tarnel-data-action-updated", { storageKey: state });
    return stopped;
  });
}

async function lookAround(workspace: LearnerWorkspace, remote: LearnerDataState): Promise<DamagedDataActionStop> {
  const rawFingerprint = await canonicalSha256(await readDamagedDataActionRaw(workspace));
  return { rawFingerprint, localFingerprint: (await snapshotLocalAccount(workspace)).fingerprint, remote };
}

async function readDamagedDataActionRaw(workspace: LearnerWorkspace): Promise<string> {
  const { state } = workspaceStorageKeys(workspace);
  const raw = await commitJournal.readLatestCommittedRaw(dataActionKey(state));
  if (raw === null) throw new Error("当前没有损坏的数据操作记录。");
  if (await succeeds(readDataAction(workspace)))
    throw new Error("数据操作记录可以正常核对，请继续原操作，不能按损坏记录停止。");
  return raw;
}
