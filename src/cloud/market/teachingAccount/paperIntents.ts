import { sameCanonicalJson } from "../../../domain/base/canonicalJson";
import { newUuid } from "../../../domain/base/ids";
import { parsedRecord } from "../../../domain/base/parsedRecord";
import {
  cloudPaperIntentKey,
  type LearnerWorkspace,
  paperLearningIntentKey,
  workspaceStorageKeys,
} from "../../../domain/learner/storageKeys";
import {
  type PaperIntent,
  paperIntentRpcs,
  type PaperRequest,
  parsePaperIntent,
  reviewStamp,
} from "../../../domain/market/teachingAccount/paperIntent";
import { readPaperIntentReply } from "../../../domain/market/teachingAccount/paperIntentReply";
import type { ServerPaperAccountSnapshot } from "../../../domain/market/teachingAccount/serverPaperReply";
import { lockNames } from "../../../platform/lockNames";
import { withStorageLock } from "../../../platform/storageLock";
import { commitJournal } from "../../../state/journal/commitJournal";
import { commitRevisionOf } from "../../../state/journal/commitRecord";
import { isSameWriteStamp, type LocalWriteStamp, writeStampOf } from "../../../state/localWriteStamp";
import { assertNoOpenDataAction } from "../../learner/dataActions";
import { learnerClientFor } from "../../learner/learnerClient";
import { currentLearningGeneration } from "../../learner/learnerGeneration";
import { callPaperRpc } from "./paperService";

/** Each holds one request at a time. Reviews have their own, because they end with the learning space. */
export type PaperSlot = "account" | "review";

export function paperSlotKey(workspace: LearnerWorkspace, slot: PaperSlot): string {
  const { state } = workspaceStorageKeys(workspace);
  return slot === "review" ? paperLearningIntentKey(state) : cloudPaperIntentKey(state);
}

export async function readPendingPaperIntent(
  workspace: LearnerWorkspace,
  slot: PaperSlot = "account",
): Promise<PaperIntent | null> {
  return (await readSlot(workspace, slot)).intent;
}

/** Keeps a request before it is sent for the first time. Throws while an earlier one isn't settled. */
export async function createPaperIntent(workspace: LearnerWorkspace, request: PaperRequest): Promise<PaperIntent> {
  const { state } = workspaceStorageKeys(workspace);
  const slot = paperSlotOf(request);
  // Only for its refusal: the page knows the generation no earlier than a sync run has checked it. Taking an offer back moves
  // no money, so it is always allowed.
  if (request.kind !== "cancel") currentLearningGeneration(workspace.userId);
  const generation = await storedGeneration(state);
  const writeStamp = slot === "review" ? reviewStamp(await documentStamp(state)) : undefined;
  if (slot === "review" && !writeStamp) throw new Error("学习空间尚未持久确认，请核对账号后再保存复盘。");

  return whileLocked(workspace, slot, async () => {
    if (writeStamp && (await storedGeneration(state)) !== generation)
      throw new Error("学习空间代次已变化，旧复盘未保存。");
    learnerClientFor(workspace.userId);
    const { raw, intent: earlier } = await readSlot(workspace, slot);
    if (earlier) throw new Error("上一次模拟请求尚未核对，请先重试或读取服务端记录。");
    const intent = {
      kind: request.kind,
      args: request.args,
      version: 1,
      scope: state,
      ownerId: workspace.userId,
      generation,
      requestId: newUuid(),
      createdAt: new Date().toISOString(),
      ...(writeStamp && { writeStamp }),
    };
    const checked = parsePaperIntent(intent, state, workspace.userId)!;
    await commitSlot(workspace, slot, checked, raw, writeStamp);
    return checked;
  });
}

/** Sends a kept request, for the first time or again, and forgets it once the answer has passed every check. */
export async function sendPaperIntent(
  workspace: LearnerWorkspace,
  kept: PaperIntent,
  signal?: AbortSignal,
): Promise<ServerPaperAccountSnapshot> {
  const { state } = workspaceStorageKeys(workspace);
  const intent = parsePaperIntent(kept, state, workspace.userId);
  if (!intent) throw new Error("模拟请求已停止。");
  const { kind, args, requestId, generation } = intent;
  const parameters = { ...args, p_request_id: requestId, p_generation: generation };
  const send = () => callPaperRpc(workspace, paperIntentRpcs[kind], parameters, signal);
  // No reset may come between the check of a review's stamp and its call.
  const sendReview = async () => {
    await assertReviewCurrent(workspace, intent);
    return send();
  };
  const reply = await (kind === "review" ? withStorageLock(lockNames.learnerState(state), sendReview, signal) : send());
  const snapshot = readPaperIntentReply(intent, reply, workspace.userId);
  await clearPaperIntent(workspace, requestId, paperSlotOf(intent));
  return snapshot;
}

/** Leaves whatever else the slot holds. */
export async function clearPaperIntent(
  workspace: LearnerWorkspace,
  requestId: string,
  slot: PaperSlot = "account",
): Promise<void> {
  await whileLocked(workspace, slot, async () => {
    learnerClientFor(workspace.userId);
    const { raw, intent } = await readSlot(workspace, slot);
    if (intent?.requestId !== requestId) return;
    const { scope, ownerId } = intent;
    // Not with the stamp of a review itself: after a reset it could never be settled.
    const stamp = slot === "review" ? await documentStamp(scope) : undefined;
    await commitSlot(workspace, slot, { version: 1, scope, ownerId, cleared: true }, raw, stamp);
  });
}

async function assertReviewCurrent(
  workspace: LearnerWorkspace,
  { requestId, args, generation, writeStamp }: PaperIntent,
) {
  const { state } = workspaceStorageKeys(workspace);
  await assertNoOpenDataAction(workspace);
  const { intent: kept } = await readSlot(workspace, "review");
  const isKept = kept?.requestId === requestId && kept.generation === generation && sameCanonicalJson(kept.args, args);
  if (!isKept || !writeStamp || !isSameWriteStamp(await documentStamp(state), writeStamp))
    throw new Error("学习空间或待保存复盘已变化，旧复盘未发送。");
  if ((await storedGeneration(state)) !== generation) throw new Error("学习空间代次已变化，旧复盘未发送。");
}

async function whileLocked<Result>(
  workspace: LearnerWorkspace,
  slot: PaperSlot,
  task: () => Promise<Result>,
): Promise<Result> {
  const { state } = workspaceStorageKeys(workspace);
  if (slot === "account") return withStorageLock(lockNames.cloudPaperIntent(state), task);
  return withStorageLock(lockNames.learnerState(state), () =>
    withStorageLock(lockNames.paperLearningIntent(state), async () => {
      await assertNoOpenDataAction(workspace);
      return task();
    }),
  );
}

async function readSlot(workspace: LearnerWorkspace, slot: PaperSlot) {
  const raw = await commitJournal.readLatestCommittedRaw(paperSlotKey(workspace, slot));
  const { state } = workspaceStorageKeys(workspace);
  return { raw, intent: raw === null ? null : parsePaperIntent(parsedRecord(raw), state, workspace.userId) };
}

/** A record with a stamp belongs to the learner document, and is refused when the document has begun another cycle. */
async function commitSlot(
  workspace: LearnerWorkspace,
  slot: PaperSlot,
  value: object,
  replaced: string | null,
  stamp: LocalWriteStamp | undefined,
): Promise<void> {
  const key = paperSlotKey(workspace, slot);
  // A settled slot goes on counting its revisions.
  const revision = commitRevisionOf(replaced);
  if (!stamp) await commitJournal.commitJournalRecord(key, value, undefined, revision);
  else {
    const { state } = workspaceStorageKeys(workspace);
    await commitJournal.commitAttachedRecord(state, key, { ...value }, stamp, (journal) => journal, revision);
  }
}

async function documentStamp(state: string) {
  const raw = await commitJournal.readLatestCommittedRaw(state);
  return writeStampOf((raw === null ? undefined : parsedRecord(raw)) ?? {});
}

async function storedGeneration(state: string): Promise<number> {
  return (await commitJournal.readLearningSyncRecord(state)).cloudGeneration ?? 0;
}

export function paperSlotOf({ kind }: PaperRequest): PaperSlot {
  return kind === "review" ? "review" : "account";
}
