import { newUuid } from "../base/ids";
import { entryQuestionOrder, isEntryAnswerValid } from "./entryJourney";
import {
  parsePreferenceQueue,
  type PreferenceArchive,
  type PreferenceQueue,
  type PreferenceRequest,
  type QuestionnaireTransfer,
} from "./preferenceQueueRecord";
import {
  canonicalPreferenceJson,
  hasQuestionnaireAnswers,
  isSamePreference,
  isValidPreferenceHead,
  parsePreferenceValue,
  type PreferenceHead,
  type PreferenceKind,
  preferenceKinds,
  type PreferenceValue,
  type PreferenceValues,
} from "./preferenceValue";

/** What the learner saw when choosing between the device's and the cloud's answers. */
export interface ConflictView {
  readonly revision: number;
  /** Canonical text of the device's value. */
  readonly local: string;
  readonly pendingIds: readonly string[];
}

/** Queues a change of this device. Each builds on the revision that the one before it will make. */
export function enqueuePreferenceChange(
  queue: PreferenceQueue,
  kind: PreferenceKind,
  value: PreferenceValue,
  previous: PreferenceValue,
  now = Date.now(),
): PreferenceQueue {
  if (isSamePreference(kind, value, previous)) return queue;
  const head = queue.heads[kind];
  if (isDowngrade(head?.value, value))
    throw new Error("旧版问卷不能覆盖已保存的期权学习问卷，请采用云端版本或保留本机副本。");
  const last = pendingOf(queue, kind).at(-1);
  const expectedRevision = last ? last.expectedRevision + 1 : (head?.revision ?? 0);
  const request = newRequest(kind, value, expectedRevision, now);
  return parsePreferenceQueue({ ...queue, pending: [...queue.pending, request] });
}

/**
 * Takes in records of the learner backend: all of them after a read, or the one that answers an accepted request. Tells
 * which values the device must now write into its own records; where both sides changed, the learner has to choose.
 */
export function applyPreferenceHeads(
  queue: PreferenceQueue,
  heads: readonly PreferenceHead[],
  locals: PreferenceValues,
  acceptedRequestId?: string,
  now = Date.now(),
): { sync: PreferenceQueue; apply: Partial<PreferenceValues> } {
  const accepted = acceptedRequestId === undefined ? queue : withAccepted(queue, heads, acceptedRequestId);
  let sync = heads.reduce(withHead, accepted);
  let apply: Partial<PreferenceValues> = {};
  for (const kind of preferenceKinds) {
    const head = sync.heads[kind];
    const next = head ? nextStep(sync, head, locals[kind]) : "wait";
    if (next === "conflict") {
      const message = "本机与另一设备的选择不同，请核对并保留一份副本后选择。";
      const problem = { kind: next, message, at: new Date(now).toISOString() };
      sync = { ...sync, problems: { ...sync.problems, [kind]: problem } };
    }
    if (head && next === "adopt") {
      if (!isSamePreference(kind, locals[kind], head.value)) {
        apply = { ...apply, [kind]: parsePreferenceValue(kind, head.value) };
        sync = withCompletion(sync, head.value);
      }
      sync = agreed(sync, head);
    }
  }
  return { sync: parsePreferenceQueue(sync), apply };
}

/** Ends a conflict by the learner's choice. What it replaces or withdraws stays in the archive. */
export function resolvePreferenceQueueConflict<K extends PreferenceKind>(
  queue: PreferenceQueue,
  kind: K,
  local: PreferenceValues[K],
  choice: "cloud" | "local",
  expected: ConflictView,
  now = Date.now(),
): { sync: PreferenceQueue; apply?: PreferenceValues[K] } {
  const head: PreferenceHead | undefined = queue.heads[kind];
  const withdrawn = pendingOf(queue, kind);
  const isUnchanged =
    head?.revision === expected.revision &&
    canonicalPreferenceJson(kind, local) === expected.local &&
    withdrawn.length === expected.pendingIds.length &&
    withdrawn.every(({ id }, index) => id === expected.pendingIds[index]);
  if (!head || !isUnchanged) throw new Error("偏好记录已变化，请重新核对后确认。");
  if (choice === "local" && isDowngrade(head.value, local))
    throw new Error("旧版问卷不能覆盖期权学习问卷；请保留本机副本并明确采用云端。");

  const reason = choice === "cloud" ? "采用云端前的本机选择" : "重新提交本机选择前的旧队列";
  const sync = withCompletion(agreed(withdraw(queue, kind, reason, local, now), head), head.value);
  if (choice === "cloud") return { sync: parsePreferenceQueue(sync), apply: parsePreferenceValue(kind, head.value) };
  const resent = isSamePreference(kind, local, head.value) ? [] : [newRequest(kind, local, head.revision, now)];
  return { sync: parsePreferenceQueue({ ...sync, pending: [...sync.pending, ...resent] }) };
}

/** Before a reset or restore: nothing of the old records may reach the cloud afterwards. */
export function stopPendingPreferenceRequests(
  queue: PreferenceQueue | undefined,
  now = Date.now(),
): PreferenceQueue | undefined {
  if (!queue) return undefined;
  const stopped = preferenceKinds.reduce((sync, kind) => {
    const newest = pendingOf(sync, kind).at(-1);
    return newest ? withdraw(sync, kind, "重置或恢复前停止的偏好请求", newest.value, now) : sync;
  }, queue);
  return parsePreferenceQueue({ ...stopped, problems: {} });
}

/** Tells how the queued items of these requests ended. */
export function markPreferenceTransferItems(
  transfers: readonly QuestionnaireTransfer[] | undefined,
  requestIds: readonly string[],
  status: "accepted" | "stopped",
): QuestionnaireTransfer[] | undefined {
  return transfers?.map((transfer) => ({
    ...transfer,
    items: transfer.items.map((item) =>
      item.status === "queued" && requestIds.includes(item.requestId) ? { ...item, status } : item,
    ),
  }));
}

function withAccepted(queue: PreferenceQueue, heads: readonly PreferenceHead[], requestId: string): PreferenceQueue {
  const request = queue.pending.find(({ id }) => id === requestId);
  if (!request) throw new Error("偏好回执不属于当前待同步队列，原记录保留。");
  const { kind, value, expectedRevision } = request;
  if (!heads.some((head) => head.kind === kind && head.revision > expectedRevision))
    throw new Error("偏好回执修订无效。");
  return {
    ...withoutRequests(queue, [request], "accepted"),
    applied: { ...queue.applied, [kind]: canonicalPreferenceJson(kind, value) },
  };
}

function withHead(queue: PreferenceQueue, head: PreferenceHead): PreferenceQueue {
  if (!isValidPreferenceHead(head)) throw new Error("偏好云端记录格式无效。");
  const known = queue.heads[head.kind];
  if (known && known.revision > head.revision) return queue;
  if (isDowngrade(known?.value, head.value)) throw new Error("云端问卷语义版本倒退，原记录与队列已保留。");
  if (known?.revision === head.revision && !isSamePreference(head.kind, known.value, head.value))
    throw new Error("同一偏好修订出现不同内容，原记录保留。");
  return { ...queue, heads: { ...queue.heads, [head.kind]: head } };
}

function nextStep(queue: PreferenceQueue, head: PreferenceHead, local: PreferenceValue): "conflict" | "wait" | "adopt" {
  const { kind, value, revision } = head;
  const isEmpty = isEmptyPreferenceValue(kind, local);
  if (local.version !== value.version && !isEmpty) return "conflict";
  const [oldest] = pendingOf(queue, kind);
  if (oldest) return oldest.expectedRevision < revision ? "conflict" : "wait";
  const isKnown = isSamePreference(kind, local, value) || canonicalPreferenceJson(kind, local) === queue.applied[kind];
  return isKnown || isEmpty ? "adopt" : "conflict";
}

/** Nothing to lose: a questionnaire that hasn't been begun. */
function isEmptyPreferenceValue(kind: PreferenceKind, value: PreferenceValue): boolean {
  if (!("quiz" in value)) return !hasQuestionnaireAnswers(value);
  return canonicalPreferenceJson(kind, value) === '{"version":1,"quiz":{"at":"start","answers":{}}}';
}

/** Device and cloud hold the same value, or are about to. */
function agreed(queue: PreferenceQueue, { kind, value }: PreferenceHead): PreferenceQueue {
  const { [kind]: _solved, ...problems } = queue.problems;
  return { ...queue, problems, applied: { ...queue.applied, [kind]: canonicalPreferenceJson(kind, value) } };
}

/** Notes that a questionnaire was finished elsewhere: its grant is paid once in an account's life, not once a device. */
export function withCompletion(queue: PreferenceQueue, value: PreferenceValue): PreferenceQueue {
  if ("quiz" in value) return value.quiz.at === "end" ? { ...queue, receivedChallengeCompletion: true } : queue;
  const { answers } = value;
  const isFinished = entryQuestionOrder(answers).every((id) => isEntryAnswerValid(answers, id));
  return isFinished ? { ...queue, receivedQuestionnaireCompletion: true } : queue;
}

/** Moves all waiting requests of a kind into an archive, together with the device's choice. */
function withdraw(
  queue: PreferenceQueue,
  kind: PreferenceKind,
  reason: string,
  local: PreferenceValue,
  now: number,
): PreferenceQueue {
  const events = pendingOf(queue, kind);
  const at = new Date(now).toISOString();
  const archive = { id: newUuid(), kind, at, reason, local: parsePreferenceValue(kind, local), events };
  return {
    ...withoutRequests(queue, events, "stopped"),
    archives: [...queue.archives, archive as PreferenceArchive],
  };
}

function withoutRequests(
  queue: PreferenceQueue,
  ended: readonly PreferenceRequest[],
  status: "accepted" | "stopped",
): PreferenceQueue {
  const ids = ended.map(({ id }) => id);
  const transfers = markPreferenceTransferItems(queue.transfers, ids, status);
  return {
    ...queue,
    pending: queue.pending.filter(({ id }) => !ids.includes(id)),
    ...(transfers && { transfers }),
  };
}

export function newRequest(
  kind: PreferenceKind,
  value: PreferenceValue,
  expectedRevision: number,
  now: number,
  id = newUuid(),
): PreferenceRequest {
  const createdAt = new Date(now).toISOString();
  const clean = parsePreferenceValue(kind, value);
  return { id, kind, value: clean, expectedRevision, createdAt } as PreferenceRequest;
}

function pendingOf(queue: PreferenceQueue, kind: PreferenceKind): PreferenceRequest[] {
  return queue.pending.filter((request) => request.kind === kind);
}

/** Answers about trading must not replace answers about learning options. */
export function isDowngrade(known: PreferenceValue | undefined, next: PreferenceValue): boolean {
  return known?.version === 2 && next.version === 1;
}
