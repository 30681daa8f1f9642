import { newUuid, uuid } from "../../domain/base/ids";
import { type Clean, isPlainRecord, nullable, oneOf, record, text } from "../../domain/base/schema";
import { learningGeneration } from "../../domain/account/learnerDataReply";
import { cardKind, serverId } from "../../domain/growth/learningCardsReply";
import { identityFenceKey, pendingCardRequestKey } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";

/**
 * A card that the learner chose to use, kept until the device has noted the backend's answer. Whoever asks again, after a lost
 * answer or a reload, asks under the same id and pays once.
 */
export type PendingCardRequest = Clean<typeof pendingCardRequest>;
type CardChoice = Omit<PendingCardRequest, "version" | "requestId">;

const pendingCardRequest = record({
  version: oneOf(1),
  ownerId: uuid,
  epoch: text(1, 100),
  generation: learningGeneration,
  kind: cardKind,
  courseId: nullable(serverId),
  lessonId: nullable(serverId),
  requestId: uuid,
});

export function readPendingCardRequest(stateKey: string, userId: string): PendingCardRequest | null {
  if (localStorage.getItem(identityFenceKey(stateKey) ?? "") !== null)
    throw new Error("此账号本机记录已注销，卡片操作已停止。");
  const raw = localStorage.getItem(pendingCardRequestKey(stateKey));
  if (raw === null) return null;
  const stored = parse(raw);
  if (!isPlainRecord(stored)) throw new Error("学习卡片操作记录无效。");
  const request = pendingCardRequest(stored);
  if (request?.ownerId !== userId) throw new Error("学习卡片操作归属或格式无效，未创建新操作。");
  return { ...request, requestId: request.requestId.toLowerCase() };
}

/** Gives the id under which the card is asked for: that of an earlier try, if there was one. */
export function reservePendingCardRequest(stateKey: string, choice: CardChoice): Promise<PendingCardRequest> {
  return whileLocked(stateKey, () => {
    const key = pendingCardRequestKey(stateKey);
    const stored = readPendingCardRequest(stateKey, choice.ownerId);
    if (stored && !isSameChoice(stored, choice)) {
      // It gives way to the next choice, or the learner could never use another card. The backend takes only one request
      // for each revision of the wallet, so the old one can't cost a card beside the new one.
      localStorage.removeItem(key);
      throw new Error("还有一笔学习卡片操作待确认。请先刷新核对原操作，不会再扣一张卡。");
    }
    if (stored && stored.generation !== choice.generation)
      throw new Error("原卡片操作属于较早的学习空间，请先刷新核对服务器记录。");
    if (stored) return stored;

    const request: PendingCardRequest = { version: 1, ...choice, requestId: newUuid() };
    if (!isKept(key, JSON.stringify(request))) throw new Error("操作编号尚未保存，未使用卡片，请重试。");
    return request;
  });
}

/** Whether both are about the same card for the same lesson. */
export function isSameChoice(one: CardChoice, other: CardChoice): boolean {
  return one.kind === other.kind && one.courseId === other.courseId && one.lessonId === other.lessonId;
}

export function clearPendingCardRequest(stateKey: string, { ownerId, requestId }: PendingCardRequest): Promise<void> {
  return whileLocked(stateKey, () => {
    if (readPendingCardRequest(stateKey, ownerId)?.requestId === requestId)
      localStorage.removeItem(pendingCardRequestKey(stateKey));
  });
}

function whileLocked<Result>(stateKey: string, task: () => Result): Promise<Result> {
  return withStorageLock(lockNames.learningCardRequest(stateKey), async () => task());
}

function isKept(key: string, raw: string): boolean {
  try {
    localStorage.setItem(key, raw);
  } catch {
    return false;
  }
  return localStorage.getItem(key) === raw;
}

function parse(raw: string): unknown {
  try {
    return JSON.parse(raw);
  } catch {
    throw new Error("待确认的学习卡片操作无法读取，请保留本机数据后重试。");
  }
}
