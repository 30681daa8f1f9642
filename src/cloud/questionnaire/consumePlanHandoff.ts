import { normalizeProjectUrl } from "../../domain/base/addresses";
import { isSamePreference, type PreferenceHead } from "../../domain/entry/preferenceValue";
import {
  buildQuestionnaireTransferPlan,
  entryAnswersConflict,
  type QuestionnaireSource,
} from "../../domain/entry/questionnaireTransfer";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { isSameWriteStamp, type LocalWriteStamp } from "../../state/localWriteStamp";
import {
  readLocalPreference,
  readPreferenceState,
  updateLocalPreference,
} from "../../state/questionnaire/localPreferences";
import {
  readFinishedGuestEntry,
  readPendingLearningPlanHandoff,
  writeLearningPlanHandoff,
} from "../../state/questionnaire/planHandoff";
import { learnerClientFor, learnerProjectUrl } from "../learner/learnerClient";
import { applyCloudPreferenceHeads } from "./preferenceSync";
import { transferQuestionnaires, withCloudPreferences } from "./questionnaireImport";

export type HandoffResult =
  /** Nothing waits. */
  | "none"
  /** The guest hasn't entered an address yet. */
  | "unbound"
  /** Taken up by another account, or by this one before its records were reset. */
  | "different-account"
  /** The guest's answers aren't those that the guest agreed to save. */
  | "source-changed"
  /** The account keeps the answers it has. */
  | "conflict"
  | "imported"
  | "already-present";

/**
 * Takes the plan that a guest made into the account that the guest has just opened. The guest's own record is only read.
 * Whenever this fails it can be repeated; the signal ends it once another learner may be signed in.
 */
export async function consumeLearningPlanHandoff(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  signal: AbortSignal,
): Promise<HandoffResult> {
  const { projectUrl, userId } = workspace;
  if (normalizeProjectUrl(projectUrl) !== learnerProjectUrl) throw new Error("学习服务项目已变化，未迁移本次问卷。");
  return withStorageLock(lockNames.learningPlanHandoff(projectUrl), async () => {
    const handoff = await readPendingLearningPlanHandoff(projectUrl);
    if (!handoff) return "none";
    const { expectedEmail, binding } = handoff;
    if (expectedEmail === undefined) return "unbound";
    const assertIdentity = () => {
      if (signal.aborted) throw new Error("账号已切换，本次问卷尚未迁入。");
      if (learnerClientFor(userId).storedSession()?.user.email?.toLowerCase() !== expectedEmail)
        throw new Error("登录邮箱与本次学习计划授权不一致，原问卷保留。");
    };

    assertIdentity();
    if (binding && !(binding.userId === userId && isSameWriteStamp(binding.stamp, stamp))) return "different-account";
    await writeLearningPlanHandoff({ ...handoff, binding: { userId, stamp } });
    const source = await readFinishedGuestEntry();
    // Also when there is none any more: signing out of another account clears the guest's answers.
    if (source?.fingerprint !== handoff.fingerprint) return "source-changed";
    const result = await takePlan(workspace, stamp, source, assertIdentity);
    assertIdentity();
    await writeLearningPlanHandoff({ ...handoff, status: "consumed" });
    return result;
  });
}

async function takePlan(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  source: QuestionnaireSource,
  assertIdentity: () => void,
): Promise<"conflict" | "imported" | "already-present"> {
  return withCloudPreferences(workspace, stamp, async (heads) => {
    if (await hasOtherAnswers(workspace, source, heads)) return "conflict";
    await applyCloudPreferenceHeads(workspace, stamp, heads, assertIdentity);

    const { values, queue } = await readPreferenceState(workspace);
    const { heads: known, pending } = queue;
    const isPresent =
      pending.some(({ kind }) => kind === "entry") ||
      (known.entry !== undefined && isSamePreference("entry", known.entry.value, source.value));
    if (!isPresent) {
      const { state } = workspaceStorageKeys(workspace);
      const plan = await buildQuestionnaireTransferPlan(state, "guest", [source], ["entry"], values, queue, stamp);
      await transferQuestionnaires(workspace, plan, heads, assertIdentity);
    }
    assertIdentity();
    const { revision, value } = await readLocalPreference(workspace, "entry");
    if (!isSamePreference("entry", value, source.value)) return "conflict";
    await updateLocalPreference(workspace, "entry", revision, stamp, (journey) => ({
      ...journey,
      stage: "done",
      completionMode: "account",
      revision: journey.revision + 1,
    }));
    return isPresent ? "already-present" : "imported";
  });
}

/** Answers of the account, wherever it has them, always win. */
async function hasOtherAnswers(
  workspace: LearnerWorkspace,
  { value }: QuestionnaireSource,
  heads: readonly PreferenceHead[],
): Promise<boolean> {
  const { values, queue } = await readPreferenceState(workspace);
  const waiting = queue.pending.filter(({ kind }) => kind === "entry").map((request) => request.value);
  const inCloud = heads.find(({ kind }) => kind === "entry")?.value;
  return queue.problems.entry?.kind === "conflict" || entryAnswersConflict(value, values.entry, inCloud, ...waiting);
}
