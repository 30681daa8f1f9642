import { sameCanonicalJson } from "../base/canonicalJson";
import { groupBy } from "../base/groupBy";
import type { LearningSyncEvent } from "./learningEvent";
import { type LearningHead, streamOf } from "./learningHead";
import type { LearningSyncRecord } from "./learningSyncRecord";

/** What the learner reads when waiting events don't go together with what another device did first. */
export const overtakenMessage = "另一设备已更新这节课，本机学习记录保留，请先核对冲突再继续同步。";

/**
 * Lessons whose waiting events expect another revision than the cloud has by now, and may go on from there all the same: the
 * learner has nothing to decide when either side only spent time in the lesson, when both stand at the same place, or when
 * either has completed it, as no place in it counts after that. `known`: the heads that the events were made for.
 */
export function findOvertakenStreams(
  { pending, heads }: LearningSyncRecord,
  known: LearningSyncRecord["heads"],
): Set<string> {
  const overtaken = [...groupBy(pending, streamOf)].flatMap(([stream, waiting]) => {
    const head = heads[stream];
    const { expectedRevision } = waiting[0]!;
    // After a restored backup, the cloud may know nothing of the lesson any more.
    if (!head) return expectedRevision > 0 ? stream : [];
    if (head.revision === expectedRevision) return [];
    const before = known[stream];
    const goesOn =
      // A revision that the server never reached was only presumed.
      expectedRevision > head.revision ||
      ((before?.revision ?? 0) <= expectedRevision && sameCanonicalJson(learnedIn(before), learnedIn(head))) ||
      waiting.every((event) => event.kind === "study" || isPlaceOf(event, head)) ||
      head.progress.completed ||
      waiting.some(({ kind }) => kind === "complete");
    return goesOn ? stream : [];
  });
  return new Set(overtaken);
}

/** The waiting events, with those of the given streams chained to the newest heads. */
export function behindNewestHeads(
  { pending, heads }: LearningSyncRecord,
  streams: ReadonlySet<string>,
): LearningSyncEvent[] {
  const revisions = new Map([...streams].map((stream) => [stream, heads[stream]?.revision ?? 0]));
  return pending.map((event) => {
    const stream = streamOf(event);
    const expectedRevision = revisions.get(stream);
    if (expectedRevision === undefined) return event;
    revisions.set(stream, expectedRevision + 1);
    return { ...event, expectedRevision };
  });
}

function isPlaceOf({ kind, payload }: LearningSyncEvent, { progress }: LearningHead): boolean {
  const { pageIndex, matching, answers } = progress;
  return kind === "position" && sameCanonicalJson(payload, { pageIndex, matching, answers });
}

/** All of a head but the time. A lesson without a head is one that nobody has touched. */
function learnedIn(head: LearningHead | undefined) {
  const { pageIndex = 0, matching = {}, answers = {}, completed = false } = head?.progress ?? {};
  return { pageIndex, matching, answers, completed, attempts: head?.attempts ?? {} };
}
