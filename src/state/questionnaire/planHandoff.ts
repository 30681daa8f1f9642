import { normalizeProjectUrl } from "../../domain/base/addresses";
import { newUuid } from "../../domain/base/ids";
import type { EntryJourney } from "../../domain/entry/entryJourney";
import {
  type LearningPlanHandoff,
  learningPlanHandoffKey,
  normalizeHandoffEmail,
  parseLearningPlanHandoff,
  stripHandoffBinding,
} from "../../domain/entry/planHandoff";
import { buildEntryPreferenceValue, isSamePreference } from "../../domain/entry/preferenceValue";
import { fingerprintQuestionnaire, type QuestionnaireSource } from "../../domain/entry/questionnaireTransfer";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { commitJournal } from "../journal/commitJournal";
import { commitRevisionOf } from "../journal/commitRecord";
import { readLocalPreference } from "./localPreferences";

/** Remembers the plan that the guest sees, for the account that the guest is about to open. Gives the handoff's id. */
export async function createLearningPlanHandoff(
  projectUrl: string,
  consent: boolean,
  shown?: EntryJourney,
): Promise<string> {
  if (!consent) throw new Error("尚未同意保存本次学习计划。");
  const project = normalizeProjectUrl(projectUrl);
  return withStorageLock(lockNames.learningPlanHandoff(project), async () => {
    const source = await readFinishedGuestEntry();
    if (!source) throw new Error("请先完成学习问卷，再保存学习计划。");
    if (shown && !isShown(shown, source))
      throw new Error("显示的学习计划与已保存记录不同，请刷新核对后重试；原问卷保持。");
    const id = newUuid();
    // Whoever closed the page while signing up begins here again, and may then follow the link in the first mail.
    const earlier = await readPendingLearningPlanHandoff(project);
    const isSamePlan = earlier?.fingerprint === source.fingerprint && !earlier.binding;
    await writeLearningPlanHandoff({
      version: 1,
      id,
      projectUrl: project,
      createdAt: Date.now(),
      fingerprint: source.fingerprint,
      status: "pending",
      ...(isSamePlan && earlier.expectedEmail !== undefined && { expectedEmail: earlier.expectedEmail }),
    });
    return id;
  });
}

/** The guest's answers, once all are given and the plan is made. */
export async function readFinishedGuestEntry(): Promise<QuestionnaireSource | undefined> {
  const { aux, value } = await readLocalPreference(guestWorkspace, "entry");
  return aux.stage === "done" ? fingerprintQuestionnaire("entry", value, true) : undefined;
}

/** Nothing once a week has passed. What names a person is then removed from the device. */
export async function readLearningPlanHandoff(projectUrl: string): Promise<LearningPlanHandoff | undefined> {
  const { raw, handoff } = await readStored(projectUrl);
  const now = Date.now();
  if (!handoff || parseLearningPlanHandoff(raw, projectUrl, now)) return handoff;
  if (handoff.status === "pending" && handoff.createdAt > now) {
    // The clock ran ahead when the guest made the plan, and is right now. The week begins here.
    const dated = { ...handoff, createdAt: now };
    await commit(dated, raw);
    return dated;
  }
  if (handoff.status === "pending" || handoff.expectedEmail !== undefined || handoff.binding)
    await commit(stripHandoffBinding(handoff, "cancelled"), raw);
  return undefined;
}

export async function readPendingLearningPlanHandoff(projectUrl: string): Promise<LearningPlanHandoff | undefined> {
  const handoff = await readLearningPlanHandoff(projectUrl);
  return handoff?.status === "pending" ? handoff : undefined;
}

/** Callers hold the handoff's lock. */
export async function writeLearningPlanHandoff(handoff: LearningPlanHandoff): Promise<void> {
  const { raw, handoff: stored } = await readStored(handoff.projectUrl);
  const { id, status } = handoff;
  if (status === "pending" && stored?.id === id && stored.status !== "pending")
    throw new Error("本次学习计划授权已结束，请重新确认后继续。");
  await commit(status === "pending" ? handoff : stripHandoffBinding(handoff, status), raw);
}

/** Only a sign-in with this address takes the plan up. Until then another address may replace it. */
export async function bindLearningPlanEmail(projectUrl: string, address: string, expectedId?: string): Promise<void> {
  await withStorageLock(lockNames.learningPlanHandoff(projectUrl), async () => {
    const handoff = await readPendingLearningPlanHandoff(projectUrl);
    if (!handoff) throw new Error("本次学习计划授权已过期，请返回学习页重新选择保存。");
    if (expectedId !== undefined && expectedId !== handoff.id)
      throw new Error("学习计划授权已更新，请从学习页重新进入登录。");
    const expectedEmail = normalizeHandoffEmail(address);
    if (expectedEmail === handoff.expectedEmail) return;
    if (handoff.binding) throw new Error("本次学习计划已绑定账号，请先返回学习页核对。");
    await writeLearningPlanHandoff({ ...handoff, expectedEmail });
  });
}

export async function cancelLearningPlanHandoff(projectUrl: string, expectedId?: string): Promise<void> {
  await withStorageLock(lockNames.learningPlanHandoff(projectUrl), async () => {
    const handoff = await readLearningPlanHandoff(projectUrl);
    if (handoff && expectedId !== undefined && expectedId !== handoff.id)
      throw new Error("学习计划授权已在其他页面更新，请重新核对后继续。");
    if (handoff?.status === "pending") await writeLearningPlanHandoff({ ...handoff, status: "cancelled" });
  });
}

function isShown(journey: EntryJourney, source: QuestionnaireSource): boolean {
  return journey.stage === "done" && isSamePreference("entry", buildEntryPreferenceValue(journey), source.value);
}

async function readStored(projectUrl: string) {
  const raw = await commitJournal.readLatestCommittedRaw(learningPlanHandoffKey(projectUrl));
  return { raw, handoff: parseLearningPlanHandoff(raw, projectUrl, Date.now(), true) };
}

async function commit(handoff: LearningPlanHandoff, replaced: string | null): Promise<void> {
  const key = learningPlanHandoffKey(handoff.projectUrl);
  await commitJournal.commitJournalRecord(key, handoff, undefined, commitRevisionOf(replaced));
}
