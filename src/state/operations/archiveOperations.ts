import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { throwWhenCancelled } from "../cancellation";
import type { LearnerStore } from "../learnerStore";
import type { StudyTimeScope } from "../sideStores/studyTimeScope";
import { type ArchiveInspection, inspectReceiptBucket } from "../studyTime/archiveInspection";
import {
  ArchiveChangedError,
  type ArchiveRepairEntry,
  listRepairBackups,
  readRepairBackup,
  repairReceiptBucket,
} from "../studyTime/archiveRepair";
import { dismissPendingStudyTime } from "../studyTime/pendingStudyTime";

/** What pages do with waiting study time and old receipts, while the document still refers to them as the page saw it. */
export function archiveOperations(store: LearnerStore) {
  const { stateKey } = store.surroundings;

  async function withArchiveGuard<Result>(
    epoch: string,
    bucket: string,
    root: string,
    signal: AbortSignal,
    action: (scope: StudyTimeScope) => Promise<Result>,
  ): Promise<Result> {
    const guarded = async () => {
      const { state, storageStatus, epoch: storedEpoch } = await store.readStored();
      throwWhenCancelled(signal, "Inspection cancelled");
      const { scope } = store;
      const isSame = storageStatus === "ready" && storedEpoch === epoch && state.studyTimeArchiveRoots[bucket] === root;
      if (!isSame || scope?.epoch !== epoch) throw new ArchiveChangedError("主记录或归档引用已变化，请重新检查。");
      return action(scope);
    };
    return withStorageLock(lockNames.learnerState(stateKey), guarded, signal);
  }

  return {
    inspectStudyArchive: (
      epoch: string,
      bucket: string,
      root: string,
      signal: AbortSignal,
      withRaw = false,
    ): Promise<ArchiveInspection> =>
      withArchiveGuard(epoch, bucket, root, signal, (scope) =>
        inspectReceiptBucket(scope, bucket, root, signal, withRaw),
      ),

    /** `seen`: the text that the page found in the bucket, if any. */
    repairStudyArchive: (
      epoch: string,
      bucket: string,
      root: string,
      candidate: string,
      seen: string | undefined,
      signal: AbortSignal,
    ): Promise<void> =>
      withArchiveGuard(epoch, bucket, root, signal, (scope) =>
        repairReceiptBucket(scope, bucket, root, candidate, seen, signal),
      ),

    listStudyArchiveRepairs: (
      epoch: string,
      bucket: string,
      root: string,
      signal: AbortSignal,
    ): Promise<ArchiveRepairEntry[]> =>
      withArchiveGuard(epoch, bucket, root, signal, (scope) => listRepairBackups(scope, bucket, signal)),

    readStudyArchiveRepair: (
      epoch: string,
      bucket: string,
      root: string,
      id: string,
      signal: AbortSignal,
    ): Promise<string> =>
      withArchiveGuard(epoch, bucket, root, signal, (scope) => readRepairBackup(scope, bucket, id, signal)),

    /** Study time that the learner doesn't want counted. */
    removePendingStudyTime: async (epoch: string, key: string, raw: string, signal?: AbortSignal): Promise<boolean> => {
      const remove = async () => {
        const { epoch: storedEpoch } = await store.readStored();
        signal?.throwIfAborted();
        const { scope } = store;
        return storedEpoch === epoch && scope?.epoch === epoch && dismissPendingStudyTime(scope, key, raw);
      };
      if (store.scope?.epoch !== epoch) return false;
      return withStorageLock(lockNames.learnerState(stateKey), remove, signal).catch(() => false);
    },
  };
}
