/*
 * Pins the storage keys to literal texts, because records already stored would be out of reach if
 * a key changed. It then checks which keys have copies and which lead back to a learner, with near
 * misses beside the good ones: guest keys, the older form without a project, and a key that is one
 * character too long.
 */
import { expect, test } from "vitest";
import {
  cloudPaperIntentKey,
  cycleSnapshotKey,
  dataActionKey,
  growthGuardKey,
  guestWorkspace,
  identityCleanupKey,
  identityFenceKey,
  learnerStateKeyOf,
  learnerWorkspaceStorageKeys,
  nativeSnapshotKey,
  notebookMirrorKey,
  optionReplayKey,
  pendingCardRequestKey,
  preferencesMirrorKey,
  studyRootsMirrorKey,
  studyTimeMirrorKey,
  workspaceStorageKeys,
  xpClaimCopyKey,
} from "./storageKeys";

const userId = "0b5c1a9e-47d2-4c11-9f0e-d2a7c6b51e38";
const learner = { kind: "learner", projectUrl: "https://learner.example/base//", userId } as const;
/**
 * The address loses its trailing slashes and is percent-encoded, which escapes its colons. The
 * colon before the user id is then the only one, and the key patterns can split there.
 */
const space = `https%3A%2F%2Flearner.example%2Fbase:${userId}`;
const guestKeys = {
  state: "tarnel-hybrid-demo-state-v1",
  entry: "tarnel-entry-journey-v1",
  questionnaire: "tarnel-hybrid-challenge-v1",
};
const stateKey = `tarnel-learner-state-v1:${space}`;

test("records stay where earlier versions put them", () => {
  expect(workspaceStorageKeys(guestWorkspace)).toEqual(guestKeys);
  expect(learnerWorkspaceStorageKeys(learner)).toEqual({
    state: stateKey,
    entry: `tarnel-learner-entry-v1:${space}`,
    questionnaire: `tarnel-learner-questionnaire-v1:${space}`,
    exportJob: `${stateKey}:cloud-export-v1`,
    paperLearningIntent: `${stateKey}:paper-learning-intent-v1`,
  });
  expect(
    [
      preferencesMirrorKey,
      notebookMirrorKey,
      studyTimeMirrorKey,
      studyRootsMirrorKey,
      cycleSnapshotKey,
      growthGuardKey,
      xpClaimCopyKey,
      nativeSnapshotKey,
      identityFenceKey,
      identityCleanupKey,
      dataActionKey,
      cloudPaperIntentKey,
      pendingCardRequestKey,
      optionReplayKey,
    ].map((keyOf) => keyOf(stateKey)?.slice(stateKey.length)),
  ).toEqual([
    ":learner-preferences-v1",
    ":learning-notebook-v1",
    ":study-time-v1",
    ":study-time-roots-v1",
    ":cycle-snapshot-v1",
    ":growth-ledger-v1",
    ":unified-learning-xp-v1",
    ":native-snapshot-v1",
    ":identity-deleted",
    ":identity-cleanup-v1",
    ":data-action-v1",
    ":cloud-paper-intent-v1",
    ":learning-card-request-v1",
    ":option-replay-v1",
  ]);
});

test("a learner without a sound identity has no keys", () => {
  // An id in capitals is refused rather than lowered, since two spellings would otherwise give one
  // learner two sets of keys.
  expect(() => workspaceStorageKeys({ ...learner, userId: userId.toUpperCase() })).toThrow("学习者身份无效。");
  expect(() => workspaceStorageKeys({ ...learner, projectUrl: "https://a.example/?b" })).toThrow("课程项目地址无效。");
  expect(() => learnerWorkspaceStorageKeys(guestWorkspace)).toThrow("此操作仅用于已登录学习者的独立空间。");
});

test("only learner documents have copies beside them", () => {
  const oldKey = `tarnel-learner-state-v1:${userId}`;
  for (const key of [guestKeys.state, stateKey, oldKey]) expect(growthGuardKey(key)).toBe(`${key}:growth-ledger-v1`);
  // The extra `0` is a hex digit like those before it, so only the pattern's end after 36
  // characters refuses that key.
  for (const key of [guestKeys.entry, `tarnel-learner-entry-v1:${space}`, `${stateKey}:data-action-v1`, `${stateKey}0`])
    expect(growthGuardKey(key)).toBeUndefined();
});

test("every record of a learner leads to the learner's document, and no other does", () => {
  const { entry, exportJob } = learnerWorkspaceStorageKeys(learner);
  for (const key of [stateKey, entry, exportJob]) expect(learnerStateKeyOf(key)).toBe(stateKey);
  // The older form has no project before the user id. It can have copies beside it, but it leads
  // to no learner, and without a learner there is no fence key.
  for (const key of [guestKeys.state, `${stateKey}0`, `tarnel-learner-state-v1:${userId}`])
    expect(identityFenceKey(key)).toBeUndefined();
});
