import { isPlainRecord } from "../../domain/base/schema";
import { learnerStateKeyOf } from "../../domain/learner/storageKeys";
import { broadcast } from "../../platform/broadcast";

// Earlier versions had notes on lessons. Their drafts end with the epoch or the account that they belong to.
const flagPrefix = "tarnel-note-drafts-revoked-v1:";
const revocations = broadcast("tarnel-note-draft-revocations-v1");

/** False when local storage failed. */
export function purgeNoteDrafts(stateKey: string): boolean {
  const [, space] = /^tarnel-learner-state-v1:(.*)$/.exec(stateKey) ?? [];
  const prefix = space === undefined ? "tarnel-guest-note-draft-v1:" : `tarnel-learner-web:${space}:learning-note:`;
  try {
    for (const key of Object.keys(localStorage)) if (key.startsWith(prefix)) localStorage.removeItem(key);
    return true;
  } catch {
    return false;
  }
}

/** For accounts that are gone: pages of earlier versions hear of it too. */
export function revokeNoteDrafts(stateKey: string): boolean {
  if (!isLearnerStateKey(stateKey)) throw new Error("不能注销此笔记草稿范围。");
  let stored = true;
  try {
    localStorage.setItem(flagPrefix + encodeURIComponent(stateKey), "1");
  } catch {
    stored = false;
  }
  revocations.post({ account: stateKey });
  return purgeNoteDrafts(stateKey) && stored;
}

revocations.subscribe((message) => {
  if (isPlainRecord(message) && isLearnerStateKey(message["account"])) purgeNoteDrafts(message["account"]);
});

function isLearnerStateKey(value: unknown): value is string {
  return typeof value === "string" && learnerStateKeyOf(value) === value;
}
