import { newUuid, uuidFromHash } from "../base/ids";
import { sha256 } from "../base/sha256";
import { isDowngrade, newRequest, withCompletion } from "./preferenceQueue";
import { parsePreferenceQueue, type PreferenceArchive, type PreferenceQueue } from "./preferenceQueueRecord";
import {
  canonicalPreferenceJson,
  hasQuestionnaireAnswers,
  isSamePreference,
  parsePreferenceValue,
  type PreferenceHead,
  type PreferenceKind,
  type PreferenceValue,
  type PreferenceValues,
} from "./preferenceValue";

/** Answers of a guest, or older ones of this device that the account doesn't know yet. */
export type QuestionnaireOrigin = "guest" | "local";

/** A questionnaire that may be taken into an account. */
export interface QuestionnaireSource {
  readonly kind: PreferenceKind;
  readonly value: PreferenceValue;
  /** Finished where it comes from. */
  readonly historicalComplete: boolean;
  readonly fingerprint: string;
}

/** What the learner agreed to. Its ids follow from its contents, so that confirming it twice changes nothing more. */
export interface QuestionnaireTransferPlan {
  readonly id: string;
  readonly origin: QuestionnaireOrigin;
  /** The account cycle that the learner saw. */
  readonly stamp: AccountStamp;
  readonly items: readonly TransferItem[];
}

interface TransferItem {
  readonly source: QuestionnaireSource;
  /** Canonical text of the account's own value, which the source replaces. */
  readonly target: string;
  /** The cloud revision that the source replaces, 0 for none. */
  readonly targetRevision: number;
  readonly requestId: string;
}

interface AccountStamp {
  readonly cycleId?: string | undefined;
  readonly epoch: string | null;
}

const archiveReasons = { guest: "确认迁入游客问卷前的账号选择", local: "首次上传本机问卷前的选择" };

export async function fingerprintQuestionnaire(
  kind: PreferenceKind,
  value: PreferenceValue,
  completed = "quiz" in value && value.quiz.at === "end",
): Promise<QuestionnaireSource> {
  const text = canonicalPreferenceJson(kind, value);
  return {
    kind,
    value: parsePreferenceValue(kind, value),
    historicalComplete: completed,
    fingerprint: await digest({ kind, value: text, historicalComplete: completed }),
  };
}

/** Whether an account's answers, on this device or in the cloud, would be lost to the source. */
export function entryAnswersConflict(
  source: PreferenceValue,
  ...known: readonly (PreferenceValue | undefined)[]
): boolean {
  return known.some((value) => value && hasQuestionnaireAnswers(value) && !isSamePreference("entry", value, source));
}

export async function buildQuestionnaireTransferPlan(
  scope: string,
  origin: QuestionnaireOrigin,
  sources: readonly QuestionnaireSource[],
  kinds: readonly PreferenceKind[],
  target: PreferenceValues,
  queue: PreferenceQueue,
  { cycleId, epoch }: AccountStamp,
): Promise<QuestionnaireTransferPlan> {
  if (kinds.length === 0) throw new Error("请先选择要迁入或上传的问卷。");
  const items = await Promise.all(
    [...new Set(kinds)].map(async (kind): Promise<TransferItem> => {
      const source = sources.find((one) => one.kind === kind);
      if (!source || !hasQuestionnaireAnswers(source.value)) throw new Error("所选问卷没有可迁移回答，原数据保留。");
      const head: PreferenceHead | undefined = queue.heads[kind];
      assertNoQuestionnaireDowngrade(source.value, target[kind], head?.value);
      const checked = await fingerprintQuestionnaire(kind, source.value, source.historicalComplete);
      if (checked.fingerprint !== source.fingerprint) throw new Error("来源校验无效，请重新读取问卷。");
      if (isUnsettled(queue, kind)) throw new Error("所选问卷有待处理的同步或冲突，请先核对。");
      if (head && isSamePreference(kind, head.value, source.value))
        throw new Error("所选问卷已在当前账号云端核对，无需重复上传。");
      const targetRevision = head?.revision ?? 0;
      const value = canonicalPreferenceJson(kind, source.value);
      return {
        source: checked,
        target: canonicalPreferenceJson(kind, target[kind]),
        targetRevision,
        requestId: uuidFromHash(await digest({ scope, origin, kind, value, targetRevision })),
      };
    }),
  );
  const stamp = { cycleId, epoch };
  return { id: uuidFromHash(await digest({ scope, origin, stamp, items })), origin, stamp, items };
}

/** Queues the source's answers for the cloud, and tells which of them the device must write into its own records. */
export function applyQuestionnaireTransfer(
  queue: PreferenceQueue,
  locals: PreferenceValues,
  plan: QuestionnaireTransferPlan,
  now: number,
): { sync: PreferenceQueue; apply: Partial<PreferenceValues> } {
  const { transfers = [] } = queue;
  if (transfers.some(({ id }) => id === plan.id)) return { sync: queue, apply: {} };
  const createdAt = new Date(now).toISOString();
  let sync = queue;
  let apply: Partial<PreferenceValues> = {};
  for (const { source, target, targetRevision, requestId } of plan.items) {
    const { kind, value, historicalComplete } = source;
    const head: PreferenceHead | undefined = sync.heads[kind];
    const local = locals[kind];
    assertNoQuestionnaireDowngrade(value, local, head?.value);
    const isUnchanged = canonicalPreferenceJson(kind, local) === target && (head?.revision ?? 0) === targetRevision;
    if (!isUnchanged || isUnsettled(sync, kind)) throw new Error("账号问卷或云端记录已变化，请重新预览后确认。");
    if (sync.pending.some(({ id }) => id === requestId)) throw new Error("迁入请求标识已存在，请核对同步记录。");
    const archive = { id: newUuid(), kind, at: createdAt, reason: archiveReasons[plan.origin], local, events: [] };
    // A guest who has answered everything but not yet made the plan is still to be paid.
    const noted = historicalComplete ? withCompletion(sync, value) : sync;
    sync = {
      ...noted,
      archives: [...sync.archives, archive as unknown as PreferenceArchive],
      pending: [...sync.pending, newRequest(kind, value, targetRevision, now, requestId)],
      ...(historicalComplete && { receivedQuestionnaireCompletion: true }),
    };
    apply = { ...apply, [kind]: value };
  }
  const items = plan.items.map(({ source, requestId }) => ({
    kind: source.kind,
    sourceFingerprint: source.fingerprint,
    requestId,
    status: "queued" as const,
  }));
  const transfer = { id: plan.id, origin: plan.origin, createdAt, items };
  return { sync: parsePreferenceQueue({ ...sync, transfers: [...transfers, transfer] }), apply };
}

function assertNoQuestionnaireDowngrade(
  source: PreferenceValue,
  ...known: readonly (PreferenceValue | undefined)[]
): void {
  if (known.some((value) => isDowngrade(value, source)))
    throw new Error("旧版游客问卷不能覆盖期权学习问卷。来源原文已保留，请继续使用当前期权学习版本。");
}

function isUnsettled({ pending, problems }: PreferenceQueue, kind: PreferenceKind): boolean {
  return problems[kind] !== undefined || pending.some((request) => request.kind === kind);
}

function digest(value: object): Promise<string> {
  return sha256(JSON.stringify(value));
}
