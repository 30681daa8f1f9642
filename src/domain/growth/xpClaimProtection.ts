import { sameCanonicalJson } from "../base/canonicalJson";
import { parsedRecord } from "../base/parsedRecord";
import { integer, nullable, oneOf, record, text } from "../base/schema";
import { writeEnvelopeOf } from "../base/writeEnvelope";
import { learningGeneration } from "../account/learnerDataReply";
import { maxSettledClaims, type UnifiedXpQueue, validateUnifiedXpQueue } from "./xpClaimFormat";

/** The members of a learning sync record that belong to its claims. */
interface ClaimHolder {
  readonly unifiedLearningXp?: UnifiedXpQueue;
  readonly cloudGeneration?: number;
  readonly privacyResetId?: string;
}

/** A copy of the queue that the journal keeps beside each commit. */
interface UnifiedXpProtection {
  readonly revision: number;
  readonly raw: string;
}

const protectionCopy = record({
  schemaVersion: oneOf(1),
  __writeEpoch: text(),
  __commitRevision: integer(1),
  generation: learningGeneration,
  resetId: nullable(text()),
  unifiedLearningXp: (value) => value,
});

/** Gives the sync record to write. Throws when a page with an older copy would lose, rebind or take back a claim. */
export function guardUnifiedXpQueue<R extends ClaimHolder>(stored: ClaimHolder, next: R): R {
  const held = stored.unifiedLearningXp;
  if (!held) return next;
  if (!sameCanonicalJson(spaceOf(stored), spaceOf(next))) throw new Error("重建学习空间须使用独立受控事务。");
  if (!next.unifiedLearningXp) return { ...next, unifiedLearningXp: held };

  const queue = validateUnifiedXpQueue(next.unifiedLearningXp);
  const pending = new Map(queue.pending.map((claim) => [claim.eventId, claim]));
  const settled = new Map(queue.settled.map((entry) => [entry.eventId, entry]));
  for (const claim of held.pending) {
    const kept = pending.get(claim.eventId);
    if (!kept && !settled.has(claim.eventId)) throw new Error("待确认学习积分不能由旧页面丢弃。");
    // A claim may gain its task, and nothing else may change.
    if (kept && !sameCanonicalJson({ ...kept, task: claim.task && kept.task }, claim))
      throw new Error("待确认学习积分的原请求与任务绑定不能改变。");
  }
  for (const entry of held.settled) {
    if (pending.has(entry.eventId)) throw new Error("已确认学习积分不能回退为待发送请求。");
    const kept = settled.get(entry.eventId);
    // Only a full list may have let its oldest entries go.
    if (kept ? !sameCanonicalJson(kept, entry) : queue.settled.length < maxSettledClaims)
      throw new Error("已确认学习积分回执不能由旧页面覆盖。");
  }
  return next;
}

export function buildUnifiedXpProtection(
  sync: ClaimHolder,
  documentText: string,
  revision: number,
): UnifiedXpProtection | undefined {
  if (!sync.unifiedLearningXp) return undefined;
  const { epoch } = writeEnvelopeOf(parsedRecord(documentText) ?? {});
  if (epoch === undefined) throw new Error("学习积分保护缺少当前账号周期。");
  const copy = {
    schemaVersion: 1,
    __writeEpoch: epoch,
    __commitRevision: revision,
    ...spaceOf(sync),
    unifiedLearningXp: validateUnifiedXpQueue(sync.unifiedLearningXp),
  };
  return { revision, raw: JSON.stringify(copy) };
}

/** Puts the protected queue back into a sync record that an older page may have written. */
export function restoreUnifiedXpProtection<R extends ClaimHolder>(
  sync: R,
  protection: UnifiedXpProtection | undefined,
  documentText: string | undefined,
): R {
  if (!protection || documentText === undefined) return sync;
  const document = parsedRecord(documentText);
  const copy = typeof protection.raw === "string" ? protectionCopy(parsedRecord(protection.raw)) : undefined;
  if (!document || !copy) throw new Error("学习积分保护记录损坏，原请求保留。");
  const { __writeEpoch: protectedEpoch, __commitRevision: revision, generation, resetId } = copy;
  if (revision !== protection.revision) throw new Error("学习积分保护记录损坏，原请求保留。");
  const unifiedLearningXp = validateUnifiedXpQueue(copy.unifiedLearningXp);

  const { epoch, isTombstone } = writeEnvelopeOf(document);
  // The copy of an earlier account cycle says nothing about this one.
  if (isTombstone || epoch !== protectedEpoch) return sync;
  if (!sameCanonicalJson(spaceOf(sync), { generation, resetId }))
    throw new Error("旧页面的学习空间代次与积分保护记录不一致，原请求保留。");
  return { ...sync, unifiedLearningXp };
}

/** A rebuilt learning space has a new generation or reset id; claims never cross from one to another. */
function spaceOf({ cloudGeneration, privacyResetId }: ClaimHolder) {
  return { generation: cloudGeneration ?? 0, resetId: privacyResetId ?? null };
}
