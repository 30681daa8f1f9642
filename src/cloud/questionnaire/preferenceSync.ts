import { errorText } from "../../domain/base/errorText";
import {
  applyPreferenceHeads,
  type ConflictView,
  resolvePreferenceQueueConflict,
} from "../../domain/entry/preferenceQueue";
import type { PreferenceQueue, PreferenceRequest } from "../../domain/entry/preferenceQueueRecord";
import { type PreferenceHead, type PreferenceKind, preferenceKinds } from "../../domain/entry/preferenceValue";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { changePreferences, commitPreferences, readPreferenceQueue } from "../../state/questionnaire/localPreferences";
import { isLearningSpaceBlock } from "../learner/learnerGeneration";
import { PreferenceConflictError, readCloudPreferences, saveLearnerPreference } from "./preferenceService";

/**
 * Sends what waits and takes in what other devices saved. Part of a sync run, which holds the sync lock. `asked`: the account's
 * records, when nothing waited as they were asked for.
 */
export async function syncLearnerPreferences(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  signal: AbortSignal,
  asked?: Promise<readonly PreferenceHead[]>,
): Promise<void> {
  const assertActive = () => {
    if (signal.aborted) throw new Error("学习者空间已关闭，偏好响应未采用。");
  };
  const { pending } = await readPreferenceQueue(workspace);
  for (const { id } of pending) {
    if (signal.aborted) return;
    const { pending: left, problems } = await readPreferenceQueue(workspace);
    // A reset may have withdrawn it meanwhile, or the answer to another one told of a conflict.
    const request = left.find((one) => one.id === id);
    if (!request || problems[request.kind]?.kind === "conflict") continue;
    try {
      const head = await saveLearnerPreference(workspace.userId, request);
      await applyCloudPreferenceHeads(workspace, stamp, [head], assertActive, request.id);
    } catch (error) {
      if (signal.aborted || isLearningSpaceBlock(error)) throw error;
      await recordProblem(workspace, stamp, request, error);
      if (!(error instanceof PreferenceConflictError)) throw error;
    }
  }
  if (signal.aborted) return;
  const heads = await (asked && pending.length === 0 ? asked : readCloudPreferences(workspace.userId));
  const { heads: known } = await readPreferenceQueue(workspace);
  // A record that disappeared must not pass for one that never was.
  if (preferenceKinds.some((kind) => known[kind] && !heads.some((head) => head.kind === kind)))
    throw new Error("偏好服务缺少已有账户记录，原记录保留，请重试核对。");
  await applyCloudPreferenceHeads(workspace, stamp, heads, assertActive);
}

/** Takes in records of the account, where they don't contradict this device. `assertActive` throws once that is over. */
export function applyCloudPreferenceHeads(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  heads: readonly PreferenceHead[],
  assertActive: () => void,
  acceptedRequestId?: string,
): Promise<void> {
  return changePreferences(workspace, stamp, assertActive, ({ queue, values }) =>
    applyPreferenceHeads(queue, heads, values, acceptedRequestId),
  );
}

/** Ends a conflict as the learner chose. `expected`: what the learner saw when choosing. */
export function resolvePreferenceConflict(
  workspace: LearnerWorkspace,
  kind: PreferenceKind,
  choice: "cloud" | "local",
  stamp: LocalWriteStamp,
  expected: ConflictView,
  signal: AbortSignal,
): Promise<void> {
  const assertActive = () => {
    if (signal.aborted) throw new Error("学习者空间已关闭。");
  };
  return changePreferences(workspace, stamp, assertActive, ({ queue, values }) => {
    const { sync, apply } = resolvePreferenceQueueConflict(queue, kind, values[kind], choice, expected);
    return { sync, apply: { [kind]: apply } };
  });
}

/** The learner sees it until the kind agrees again. */
async function recordProblem(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  { id, kind }: PreferenceRequest,
  error: unknown,
): Promise<void> {
  const { state } = workspaceStorageKeys(workspace);
  const problem = {
    kind: error instanceof PreferenceConflictError ? ("conflict" as const) : ("network" as const),
    message: errorText(error, "偏好同步未完成。"),
    at: new Date().toISOString(),
  };
  const record = (queue: PreferenceQueue): PreferenceQueue => {
    if (!queue.pending.some((request) => request.id === id)) throw error;
    return { ...queue, problems: { ...queue.problems, [kind]: problem } };
  };
  await withStorageLock(lockNames.learnerState(state), () => commitPreferences(workspace, stamp, [], record));
}
