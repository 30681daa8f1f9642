import { canonicalJson, sameCanonicalJson } from "../base/canonicalJson";
import { serverTimeMicros } from "../base/serverTime";
import { entryOf } from "../base/textMap";
import type { CloudCourseState, CloudLessonProgress, LearningScope } from "./cloudLessonReply";
import { choicesIn, isStillFirst, mergedChoices, withoutKnownChoices } from "./cloudOutbox";
import {
  isOpenInCloud,
  type LearningOutboxRecord,
  maxCopies,
  progressOf,
  type QueuedLearningEvent,
  refuseChange,
  revisionOf,
} from "./cloudOutboxRecord";

/**
 * Takes what the server says about the lesson. The learner has to compare only where something would be lost. `isCurrent`: the
 * record is still the one from before the server was asked. Then an earlier place is no late answer: the learner has erased
 * what the cloud had.
 */
export function withCloudState(
  known: LearningOutboxRecord,
  state: CloudCourseState,
  isCurrent: boolean,
): LearningOutboxRecord {
  const { scope, snapshot, started, events: queue, conflict } = known;
  if (conflict?.kind === "source") return isCurrent ? { ...known, conflict: null, remote: state } : known;
  if (snapshot && !isNews(state, snapshot, isCurrent)) return known;
  if (!started) return { ...known, snapshot: state, remote: null };
  // The first event may be part of the state already. Only the answer to it tells.
  if (!conflict && queue[0]?.attempted && isOpenInCloud(state, scope)) return known;
  const moved = conflict?.kind === "invalid" ? undefined : movedOnto(known, state);
  return moved ?? { ...known, remote: state };
}

/**
 * The server has refused the event, which therefore never counted. `state` is what the lesson has come to meanwhile: where
 * nothing would be lost, the queue goes on from there.
 */
export function withRefusal(
  known: LearningOutboxRecord,
  sent: LearningOutboxRecord,
  kind: "conflict" | "invalid" | "source",
  state?: CloudCourseState,
): LearningOutboxRecord {
  if (!isStillFirst(known, sent)) return known;
  const conflict = { eventId: sent.events[0]!.id, kind };
  if (!state) return { ...known, conflict };
  return movedOnto(known, state) ?? { ...known, conflict, remote: state };
}

/** Whether the learner may choose the cloud's progress: nothing may still count that would be put aside. */
export function canChooseCloud({ remote, events: queue, conflict }: LearningOutboxRecord): boolean {
  return remote !== null && (queue.length === 0 || conflict?.kind === "conflict" || conflict?.kind === "invalid");
}

/** Whether that needs a copy for which there is no room. */
export function lacksRoomForCopy(known: LearningOutboxRecord): boolean {
  return known.recovery.length >= maxCopies && putAside(known).copy !== undefined;
}

/** Puts the cloud's progress in the place of this device's, and what that lacks into a copy. Study time just goes on. */
export function withCloudChosen(known: LearningOutboxRecord, generation: string, copyId: string): LearningOutboxRecord {
  const { remote, scope, recovery } = known;
  if (!remote || !canChooseCloud(known) || lacksRoomForCopy(known)) return refuseChange();
  const { studied, copy } = putAside(known);
  return {
    ...known,
    generation,
    started: goesOn(remote, scope),
    snapshot: remote,
    remote: null,
    events: numbered(studied, revisionOf(remote)),
    draft: { answers: {}, matching: {} },
    recovery: copy ? [...recovery, { ...copy, id: copyId }] : recovery,
    conflict: null,
  };
}

/** Makes the copy's choices those of this device again, and sends nothing. The copy stays. */
export function withRestoredCopy(known: LearningOutboxRecord, copyId: string): LearningOutboxRecord {
  const copy = known.recovery.find(({ id }) => id === copyId);
  if (!copy || known.events.length > 0) return refuseChange();
  return { ...known, draft: mergedChoices(known.draft, copy.draft) };
}

export function withoutCopy(known: LearningOutboxRecord, copyId: string): LearningOutboxRecord {
  const recovery = known.recovery.filter(({ id }) => id !== copyId);
  return recovery.length === known.recovery.length ? known : { ...known, recovery };
}

/** Answers overtake each other. */
function isNews(state: CloudCourseState, snapshot: CloudCourseState, isCurrent: boolean): boolean {
  const ahead = revisionOf(state) - revisionOf(snapshot);
  const isLater = serverTimeMicros(state.serverTime) > serverTimeMicros(snapshot.serverTime);
  if (ahead !== 0) return ahead > 0 || (isCurrent && isLater);
  return isLater || (state.activeVersion ?? 0) > (snapshot.activeVersion ?? 0);
}

/**
 * The record with its queue behind the cloud's newer state; nothing if the learner did something here that the cloud lacks,
 * while something else happened there.
 */
function movedOnto(known: LearningOutboxRecord, state: CloudCourseState): LearningOutboxRecord | undefined {
  const { scope, snapshot, events: queue } = known;
  const progress = progressOf(state);
  if (!isOpenInCloud(state, scope) || progress.revision < revisionOf(snapshot)) return undefined;
  const isOnlyStudied = placeIn(progress) === placeIn(progressOf(snapshot));
  // A completed lesson is completed wherever the other device is in it.
  const goesOnWhole = isOnlyStudied || queue.some(({ kind }) => kind === "complete");
  const rest = goesOnWhole ? queue : missingIn(progress, queue);
  if (!goesOnWhole && rest.some(({ kind }) => kind !== "study")) return undefined;
  return {
    ...known,
    snapshot: state,
    remote: null,
    conflict: null,
    events: numbered(rest, progress.revision),
    draft: withoutKnownChoices(known.draft, progress),
  };
}

/** Everything that study time leaves as it was. */
function placeIn(progress: CloudLessonProgress): string {
  return canonicalJson({ ...progress, revision: 0, studyMilliseconds: 0, updatedAt: "" });
}

/** What of the queue would change the progress. */
function missingIn(progress: CloudLessonProgress, queue: readonly QueuedLearningEvent[]): QueuedLearningEvent[] {
  return queue.filter(({ kind, payload }) => {
    switch (kind) {
      case "step":
        return payload.stepIndex > progress.maxStep;
      case "answer":
        return !sameCanonicalJson(payload.answer, entryOf(progress.answers, payload.questionId));
      case "matching":
        return !sameCanonicalJson(payload.pairs, progress.matching);
      case "complete":
        return !progress.completed;
      default:
        return true;
    }
  });
}

/** What becomes of this device's work when the learner chooses the cloud's. */
function putAside({ remote, scope, events: queue, draft: choices, conflict }: LearningOutboxRecord) {
  const progress = progressOf(remote);
  const isRefused = ({ id }: QueuedLearningEvent) => conflict?.kind === "invalid" && conflict.eventId === id;
  const canGoOn = remote !== null && goesOn(remote, scope);
  const studied = canGoOn ? queue.filter((event) => event.kind === "study" && !isRefused(event)) : [];
  const lost = missingIn(progress, queue).filter((event) => !studied.includes(event));
  const lostChoices = withoutKnownChoices(mergedChoices(choicesIn(queue), choices), progress);
  const isEmpty = lost.length === 0 && sameCanonicalJson(lostChoices, { answers: {}, matching: {} });
  return { studied, copy: isEmpty ? undefined : { events: lost, draft: lostChoices } };
}

/** Whether the learner is in the lesson already when the state becomes theirs. */
function goesOn(state: CloudCourseState, scope: LearningScope): boolean {
  return isOpenInCloud(state, scope) && progressOf(state).maxStep >= 0;
}

function numbered(queue: readonly QueuedLearningEvent[], revision: number): QueuedLearningEvent[] {
  return queue.map((event, index) => ({ ...event, expectedRevision: revision + index, attempted: false }));
}
