import { normalizeProjectUrl } from "../domain/base/addresses";
import { parsedRecord } from "../domain/base/parsedRecord";
import { isPlainRecord } from "../domain/base/schema";
import { learningPlanHandoffKey } from "../domain/entry/planHandoff";
import {
  identityCleanupKey,
  identityFenceKey,
  type LearnerWorkspace,
  workspaceStorageKeys,
} from "../domain/learner/storageKeys";
import { browserPreferencePrefix, phone } from "../platform/phone";
import { phoneMirror } from "./phoneMirror/phoneMirror";

/** Removes what lies outside the journal of a deleted learner, and keeps old pages of the phone app from writing it again. */
export async function purgeLocalIdentity(workspace: LearnerWorkspace): Promise<void> {
  const { state } = workspaceStorageKeys(workspace);
  const preferences = phone()?.preferences;
  const fence = identityFenceKey(state)!;
  const isOwn = ownKeysOf(workspace);
  const isOwnHere = (key: string) =>
    isOwn(key.startsWith(browserPreferencePrefix) ? key.slice(browserPreferencePrefix.length) : key);
  const removeCopiesHere = () => {
    for (const key of Object.keys(localStorage).filter(isOwnHere)) localStorage.removeItem(key);
  };

  // They may have left no room for the fence.
  removeCopiesHere();
  localStorage.setItem(fence, "1");
  await preferences?.set(fence, "1");
  if (preferences) await phoneMirror.waitNativeWrites(state);

  removePlanHandoff(workspace);
  if (preferences) {
    for (const key of (await preferences.keys()).filter(isOwn)) await preferences.remove(key);
    if ((await preferences.keys()).some(isOwn)) throw new Error("原生兼容副本尚未清理完，请重试。");
  }
  removeCopiesHere();
  if (Object.keys(localStorage).some(isOwnHere)) throw new Error("本机兼容缓存尚未清理完，请重试。");
}

/** The guest's own plan stays, unless this learner has taken it up. */
function removePlanHandoff({ projectUrl, userId }: LearnerWorkspace): void {
  const key = learningPlanHandoffKey(projectUrl);
  const isBound = () => {
    const { binding } = parsedRecord(localStorage.getItem(key) ?? "") ?? {};
    return isPlainRecord(binding) && binding.userId === userId;
  };
  if (isBound()) localStorage.removeItem(key);
  if (isBound()) throw new Error("本次学习计划的账号副本尚未清理完，请重试。");
}

function ownKeysOf(workspace: LearnerWorkspace): (key: string) => boolean {
  const keys = workspaceStorageKeys(workspace);
  const kept = [identityFenceKey(keys.state), identityCleanupKey(keys.state)];
  const project = encodeURIComponent(normalizeProjectUrl(workspace.projectUrl));
  const records = Object.values(keys);
  const prefixes = [...records.map((key) => `${key}:`), `tarnel-learner-web:${project}:${workspace.userId}:`];
  return (key) => !kept.includes(key) && (records.includes(key) || prefixes.some((prefix) => key.startsWith(prefix)));
}
