/*
 * Moves questionnaire answers into a learner's account in three steps: a preview collects the
 * sources and the account's state, a plan fixes what to take, and a commit carries it out. No lock
 * is held between the steps, so the commit reads the sources, the account and the write stamp
 * again and refuses the whole plan if they differ. Locks nest from the sync lock through the
 * guest's locks to the learner's state, and new code has to keep that order. A plan is applied to
 * the local queue; sending is left to the sync.
 */
import { errorText } from "../../domain/base/errorText";
import { parsedRecord } from "../../domain/base/parsedRecord";
import type { PreferenceQueue } from "../../domain/entry/preferenceQueueRecord";
import {
  hasQuestionnaireAnswers,
  isSamePreference,
  type PreferenceHead,
  type PreferenceKind,
  preferenceKinds,
  type PreferenceValues,
  questionnaireKindLabel,
} from "../../domain/entry/preferenceValue";
import {
  applyQuestionnaireTransfer,
  buildQuestionnaireTransferPlan,
  fingerprintQuestionnaire,
  type QuestionnaireOrigin,
  type QuestionnaireSource,
  type QuestionnaireTransferPlan,
} from "../../domain/entry/questionnaireTransfer";
import {
  guestWorkspace,
  type LearnerWorkspace,
  type Workspace,
  workspaceStorageKeys,
} from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { commitJournal } from "../../state/journal/commitJournal";
import { isSameWriteStamp, type LocalWriteStamp, writeStampOf } from "../../state/localWriteStamp";
import {
  changePreferences,
  readPreferenceRaw,
  readPreferenceState,
  restorePreference,
  storedQuiz,
} from "../../state/questionnaire/localPreferences";
import { guardLearnerCloudWrite } from "../learner/guardLearnerCloudWrite";
import { readCloudPreferences } from "./preferenceService";

/**
 * Counted in UTF-16 units, not bytes; a record of exactly this length is still read.
 */
const longestRecord = 100_000;

/** What a learner may take into the account, and what it would replace. */
export interface QuestionnaireImportPreview {
  readonly origin: QuestionnaireOrigin;
  readonly sources: readonly QuestionnaireSource[];
  /** Why a questionnaire can't be offered. */
  readonly warnings: readonly string[];
  /** The account's own answers on this device. */
  readonly target: PreferenceValues;
  readonly sync: PreferenceQueue;
  readonly stamp: LocalWriteStamp;
}

export function previewQuestionnaireImport(
  workspace: LearnerWorkspace,
  origin: QuestionnaireOrigin,
  stamp: LocalWriteStamp,
  signal: AbortSignal,
): Promise<QuestionnaireImportPreview> {
  const { state } = workspaceStorageKeys(workspace);
  return withCloudPreferences(workspace, stamp, (heads) =>
    withSourceLocks(origin, () =>
      withStorageLock(lockNames.learnerState(state), async () => {
        // Asked only now, because the learner may have left during the wait for the account and
        // the locks.
        if (signal.aborted) throw new Error("学习者空间已关闭。");
        await assertWorkspaceStamp(state, stamp);
        const { values: target, queue: sync, isPaused } = await readPreferenceState(workspace);
        if (isPaused) throw new Error("请先处理学习同步暂停状态，再迁入或上传问卷。");
        // All kinds are compared, since the learner may pick any of them; the commit compares only
        // those in the plan.
        assertCloudPreferencesUnchanged(sync, heads, preferenceKinds);
        return { ...(await readSources(workspace, origin)), origin, target, sync, stamp };
      }),
    ),
  );
}

export function planQuestionnaireTransfer(
  workspace: LearnerWorkspace,
  { origin, sources, target, sync, stamp }: QuestionnaireImportPreview,
  kinds: readonly PreferenceKind[],
): Promise<QuestionnaireTransferPlan> {
  const { state } = workspaceStorageKeys(workspace);
  // Works on what the preview held, without a lock or a new check here. A plan may thus be
  // outdated, which the commit finds out.
  return buildQuestionnaireTransferPlan(state, origin, sources, kinds, target, sync, stamp);
}

export function commitQuestionnaireImport(
  workspace: LearnerWorkspace,
  plan: QuestionnaireTransferPlan,
  signal: AbortSignal,
): Promise<void> {
  const assertActive = () => {
    if (signal.aborted) throw new Error("学习者空间已关闭，迁入尚未提交。");
  };
  return withCloudPreferences(workspace, plan.stamp, (heads) =>
    transferQuestionnaires(workspace, plan, heads, assertActive),
  );
}

/**
 * Carries out a plan, unless anything that it was made of has changed. Callers have just read the account's preferences;
 * `assertActive` throws once they have left.
 */
export function transferQuestionnaires(
  workspace: LearnerWorkspace,
  plan: QuestionnaireTransferPlan,
  heads: readonly PreferenceHead[],
  assertActive: () => void,
): Promise<void> {
  const { origin, stamp, items } = plan;
  return withSourceLocks(origin, () =>
    changePreferences(workspace, stamp, assertActive, async ({ queue, values, isPaused }) => {
      await assertWorkspaceStamp(workspaceStorageKeys(workspace).state, stamp);
      if (isPaused) throw new Error("同步已暂停，请重新预览问卷。");
      assertCloudPreferencesUnchanged(
        queue,
        heads,
        items.map(({ source }) => source.kind),
      );
      // Sources are read again under their locks and compared by fingerprint. One that was deleted
      // or can't be read any more is missing here and so counts as changed.
      const { sources } = await readSources(workspace, origin);
      const isUnchanged = items.every(({ source }) =>
        sources.some(({ fingerprint }) => fingerprint === source.fingerprint),
      );
      if (!isUnchanged) throw new Error("来源问卷已变化，请重新预览；本次未迁入任何内容。");
      return applyQuestionnaireTransfer(queue, values, plan, Date.now());
    }),
  );
}

/** While the task runs, no sync changes what the account's preferences are compared with. */
export function withCloudPreferences<T>(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  task: (heads: readonly PreferenceHead[]) => Promise<T>,
): Promise<T> {
  const { state } = workspaceStorageKeys(workspace);
  return withStorageLock(lockNames.learningSync(state), async () => {
    // The empty catch below only keeps an early failure from being reported as unhandled during
    // the guard; awaiting the same promise afterwards still passes it on.
    const heads = readCloudPreferences(workspace.userId);
    // Both questions go out at once. Whatever keeps the account from being written to is told first.
    heads.catch(() => undefined);
    await guardLearnerCloudWrite(workspace, stamp);
    return task(await heads);
  });
}

function withSourceLocks<T>(origin: QuestionnaireOrigin, task: () => Promise<T>): Promise<T> {
  if (origin === "local") return task();
  // Code that needs both has to take them in this order, or two holders could wait for each other
  // for ever.
  return withStorageLock(lockNames.guestEntry, () => withStorageLock(lockNames.guestQuestionnaire, task));
}

async function assertWorkspaceStamp(stateKey: string, stamp: LocalWriteStamp): Promise<void> {
  // A record that can't be parsed is treated like one with another stamp, since neither shows that
  // the preview still holds.
  const document = parsedRecord((await commitJournal.readLatestCommittedRaw(stateKey)) ?? "");
  if (!document || !isSameWriteStamp(writeStampOf(document), stamp))
    throw new Error("账号记录已重置或恢复，请重新预览问卷。");
}

/** The learner has to see first what other devices saved. */
function assertCloudPreferencesUnchanged(
  queue: PreferenceQueue,
  heads: readonly PreferenceHead[],
  kinds: readonly PreferenceKind[],
): void {
  // With revision 2 known here and 3 in the account a kind has changed, and so has one that only
  // one side holds. If neither holds it, both are undefined and it passes. Values are compared
  // too, so equal revisions alone aren't enough.
  const isUnchanged = kinds.every((kind) => {
    const known: PreferenceHead | undefined = queue.heads[kind];
    const head = heads.find((one) => one.kind === kind);
    return head && known
      ? head.revision === known.revision && isSamePreference(kind, head.value, known.value)
      : head === known;
  });
  if (!isUnchanged) throw new Error("云端偏好已变化，请先同步并核对后重新预览。");
}

/** One questionnaire that can't be read doesn't keep the other from being offered. */
async function readSources(workspace: LearnerWorkspace, origin: QuestionnaireOrigin) {
  const sources: QuestionnaireSource[] = [];
  const warnings: string[] = [];
  for (const kind of preferenceKinds) {
    try {
      const source = await readQuestionnaireSource(origin === "guest" ? guestWorkspace : workspace, kind);
      if (source) sources.push(source);
    } catch (error) {
      const reason = errorText(error, "原文保留，请核对。");
      warnings.push(`${questionnaireKindLabel(kind)}无法迁移：${reason}`);
    }
  }
  return { sources, warnings };
}

async function readQuestionnaireSource(
  workspace: Workspace,
  kind: PreferenceKind,
): Promise<QuestionnaireSource | undefined> {
  const raw = await readPreferenceRaw(workspace, kind);
  // Nothing stored is no failure, so it gives no warning, unlike the errors below, which the
  // caller turns into one.
  if (raw === null) return undefined;
  if (raw.length > longestRecord) throw new Error("旧问卷超过读取容量，原文保留。");
  if (!parsedRecord(raw)) throw new Error("旧问卷无法解析，原文保留。");
  if (kind === "challenge" && !storedQuiz(raw)) throw new Error("旧问卷格式无效，原文保留。");
  const { aux, value } = restorePreference[kind](raw);
  // A questionnaire that was opened but never answered isn't offered.
  if (!hasQuestionnaireAnswers(value)) return undefined;
  // A journey is told from a quiz by its stage, which decides the end mark to look for: "done" for
  // the one, "end" for the other.
  return fingerprintQuestionnaire(kind, value, "stage" in aux ? aux.stage === "done" : aux.at === "end");
}
