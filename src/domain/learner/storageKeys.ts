import { normalizeProjectUrl } from "../base/addresses";
import { isLowerCaseUuid } from "../base/ids";

/** Whose records a page works on: those of this device's guest, or of one learner of one learner backend. */
export type Workspace = { readonly kind: "guest" } | LearnerWorkspace;

export interface LearnerWorkspace {
  readonly kind: "learner";
  readonly projectUrl: string;
  readonly userId: string;
}

interface WorkspaceStorageKeys {
  /** Holds the learner document. Every other record of the workspace hangs off this key. */
  readonly state: string;
  readonly entry: string;
  readonly questionnaire: string;
}

export const guestWorkspace: Workspace = { kind: "guest" };

const guestKeys: WorkspaceStorageKeys = {
  state: "tarnel-hybrid-demo-state-v1",
  entry: "tarnel-entry-journey-v1",
  questionnaire: "tarnel-hybrid-challenge-v1",
};

const stateKeyPattern = /^(?:tarnel-hybrid-demo-state-v1|tarnel-learner-state-v1:(?:[^:]*:)?[\da-f-]{36})$/i;
const learnerKeyPattern = /^tarnel-learner-(?:state|entry|questionnaire)-v1:([^:]*:[\dA-Fa-f-]{36})(?::|$)/;

export function workspaceStorageKeys(workspace: Workspace): WorkspaceStorageKeys {
  if (workspace.kind === "guest") return guestKeys;
  if (!isLowerCaseUuid(workspace.userId)) throw new Error("学习者身份无效。");
  const space = `${encodeURIComponent(normalizeProjectUrl(workspace.projectUrl))}:${workspace.userId}`;
  return {
    state: `tarnel-learner-state-v1:${space}`,
    entry: `tarnel-learner-entry-v1:${space}`,
    questionnaire: `tarnel-learner-questionnaire-v1:${space}`,
  };
}

/** The records that make up a learner's space on this device, in the order in which a rebuild replaces them. */
export function learnerWorkspaceStorageKeys(workspace: Workspace) {
  if (workspace.kind !== "learner") throw new Error("此操作仅用于已登录学习者的独立空间。");
  const keys = workspaceStorageKeys(workspace);
  return {
    ...keys,
    exportJob: cloudExportJobKey(keys.state),
    paperLearningIntent: paperLearningIntentKey(keys.state),
  };
}

/** The state key of the learner that a key belongs to. Guest keys have no learner. */
export function learnerStateKeyOf(key: string): string | undefined {
  const space = learnerKeyPattern.exec(key)?.[1];
  return space && `tarnel-learner-state-v1:${space}`;
}

/** Says, for good, that the learner's identity was deleted on this device. */
export function identityFenceKey(key: string): string | undefined {
  const stateKey = learnerStateKeyOf(key);
  return stateKey && `${stateKey}:identity-deleted`;
}

// Copies of a learner document, or of some of its fields, that every commit keeps. Only state keys have them.
export const preferencesMirrorKey = copyOfDocument("learner-preferences-v1");
export const notebookMirrorKey = copyOfDocument("learning-notebook-v1");
export const studyTimeMirrorKey = copyOfDocument("study-time-v1");
export const studyRootsMirrorKey = copyOfDocument("study-time-roots-v1");
export const cycleSnapshotKey = copyOfDocument("cycle-snapshot-v1");
export const growthGuardKey = copyOfDocument("growth-ledger-v1");
/** Changes with every commit of the document, so that a page can tell a long document unchanged without reading it. */
export const commitStampKey = copyOfDocument("commit-stamp-v1");

export const xpClaimCopyKey = attachedTo("unified-learning-xp-v1");
/** The same for the learner's sync record. */
export const syncStampKey = attachedTo("learning-sync-stamp-v1");
export const nativeSnapshotKey = attachedTo("native-snapshot-v1");

// Records of their own, each attached to its workspace's state key.
export const identityCleanupKey = attachedTo("identity-cleanup-v1");
export const dataActionKey = attachedTo("data-action-v1");
export const cloudExportJobKey = attachedTo("cloud-export-v1");
export const paperLearningIntentKey = attachedTo("paper-learning-intent-v1");
export const cloudPaperIntentKey = attachedTo("cloud-paper-intent-v1");
export const pendingCardRequestKey = attachedTo("learning-card-request-v1");
/** Written by earlier versions, still read. */
export const optionReplayKey = attachedTo("option-replay-v1");

function copyOfDocument(suffix: string) {
  return (key: string) => (stateKeyPattern.test(key) ? `${key}:${suffix}` : undefined);
}

function attachedTo(suffix: string) {
  return (key: string) => `${key}:${suffix}`;
}
