import { sameCanonicalJson } from "../base/canonicalJson";
import type { Lesson } from "../course/lesson";
import {
  isValidUnifiedXpClaim,
  maxSettledClaims,
  parseUnifiedXpReceipt,
  rewardDayOf,
  type UnifiedXpClaim,
  type UnifiedXpQueue,
  validateUnifiedXpQueue,
  type XpClaimOutcome,
  type XpClaimTask,
} from "./xpClaimFormat";

/** What a claim needs to know of the accepted completion event and of the progress head returned for it. */
interface LessonVersion {
  readonly courseId: string;
  readonly lessonId: string;
  readonly contentVersion: string;
}
interface CompletionEvent extends LessonVersion {
  readonly id: string;
  readonly kind: string;
}
interface CompletionHead extends LessonVersion {
  readonly completionSource: string;
  readonly completedAt?: string;
  readonly progress: { readonly completed: boolean };
}

/** Only a completion that the server itself validated, of a lesson published where this device gets its courses, pays. */
export function buildUnifiedXpClaim(
  ownerId: string,
  generation: number,
  event: CompletionEvent,
  head: CompletionHead,
  lesson: Lesson,
  courseOrigin: string | undefined,
): UnifiedXpClaim | undefined {
  const { courseId, lessonId, contentVersion } = event;
  const isCompleted =
    event.kind === "complete" &&
    head.completionSource === "validated" &&
    head.progress.completed &&
    head.courseId === courseId &&
    head.lessonId === lessonId &&
    head.contentVersion === contentVersion;
  const isPublishedLesson =
    lesson.publication !== undefined &&
    !lesson.isIndependentPractice &&
    lesson.publication.origin === courseOrigin &&
    lesson.courseId === courseId &&
    lesson.id === lessonId &&
    contentVersion === `managed:${lesson.syncVersion}`;
  if (!isCompleted || !isPublishedLesson) return undefined;
  const claim = {
    eventId: event.id,
    ownerId,
    generation,
    courseId,
    lessonId,
    contentVersion,
    contentOrigin: courseOrigin,
    completedAt: head.completedAt,
    rewardDay: rewardDayOf(head.completedAt ?? ""),
  };
  return isValidUnifiedXpClaim(claim) ? claim : undefined;
}

export function enqueueXpClaim(queue: UnifiedXpQueue | undefined, claim: UnifiedXpClaim): UnifiedXpQueue {
  if (!isValidUnifiedXpClaim(claim)) throw new Error("学习积分确认归属无效。");
  const { pending, settled, ...rest } = queue ?? { pending: [], settled: [] };
  if (queue && [...pending, ...settled].some(({ eventId }) => eventId === claim.eventId)) return queue;
  return validateUnifiedXpQueue({ pending: [...pending, claim], settled, ...rest });
}

/** Binds a claim to the reward task that the server named for it. */
export function attachXpClaimTask(queue: UnifiedXpQueue, claim: UnifiedXpClaim, task: XpClaimTask): UnifiedXpQueue {
  if (claim.task || !isPending(queue, claim)) return queue;
  const pending = queue.pending.map((entry) =>
    entry.eventId === claim.eventId ? { ...entry, task: { ...task } } : entry,
  );
  return validateUnifiedXpQueue({ ...queue, pending });
}

/** Settled is final. A claim that another tab has moved on meanwhile changes nothing. */
export function settleXpClaim(
  queue: UnifiedXpQueue,
  claim: UnifiedXpClaim,
  outcome: XpClaimOutcome,
  answer?: unknown,
): UnifiedXpQueue {
  if (!isPending(queue, claim)) return queue;
  const receipt = answer === undefined ? {} : { receipt: parseUnifiedXpReceipt(answer, claim) };
  const settled = [...queue.settled, { eventId: claim.eventId, outcome, ...receipt }];
  return validateUnifiedXpQueue({
    pending: queue.pending.filter(({ eventId }) => eventId !== claim.eventId),
    settled: settled.slice(-maxSettledClaims),
  });
}

/** Whether the queue still holds the claim exactly as the caller knows it. */
function isPending(queue: UnifiedXpQueue, claim: UnifiedXpClaim): boolean {
  return queue.pending.some((entry) => entry.eventId === claim.eventId && sameCanonicalJson(entry, claim));
}
