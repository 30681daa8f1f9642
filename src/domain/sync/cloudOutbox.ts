import { sameCanonicalJson } from "../base/canonicalJson";
import { entryOf, withEntry } from "../base/textMap";
import type { CloudLearningAction, LearningEventResult } from "./cloudLessonReply";
import {
  isOpenInCloud,
  type LearningOutboxRecord,
  type LessonDraft,
  maxEvents,
  progressOf,
  type QueuedLearningEvent,
  refuseChange,
  revisionOf,
} from "./cloudOutboxRecord";

/** Enters the lesson, which the first time is a step of its own. */
export function withStart(known: LearningOutboxRecord, eventId: string): LearningOutboxRecord {
  const { snapshot, scope, started, events: queue } = known;
  if (!snapshot?.prerequisitesCompleted || !isOpenInCloud(snapshot, scope)) return refuseChange();
  const begun = started ? known : { ...known, started: true };
  const isNew = progressOf(snapshot).maxStep < 0 && queue.length === 0;
  return isNew ? queued(begun, { kind: "step", payload: { stepIndex: 0 } }, eventId) : begun;
}

/** Keeps a choice. `expected` is what the learner saw before: another tab may have changed it. */
export function withDraftAnswer(
  known: LearningOutboxRecord,
  question: string,
  answer: string[],
  expected: readonly string[],
): LearningOutboxRecord {
  const { answers, matching } = known.draft;
  const present = entryOf(latestChoices(known).answers, question) ?? [];
  if (!sameCanonicalJson(present, expected) && !sameCanonicalJson(present, answer)) return refuseChange();
  return { ...known, draft: { answers: withEntry(answers, question, answer), matching } };
}

/** The same for a pair. An empty text takes it apart. */
export function withDraftPair(
  known: LearningOutboxRecord,
  label: string,
  answer: string,
  expected: string,
): LearningOutboxRecord {
  const { answers, matching } = known.draft;
  const present = entryOf(latestChoices(known).matching, label) ?? "";
  if (present !== expected && present !== answer) return refuseChange();
  return { ...known, draft: { answers, matching: withEntry(matching, label, answer) } };
}

/**
 * Queues an action. `step` is the one that the learner saw. Nothing follows a completion, and two quick presses count once;
 * study time is often the same twice.
 */
export function withEvent(
  known: LearningOutboxRecord,
  action: CloudLearningAction,
  eventId: string,
  step?: number,
): LearningOutboxRecord {
  const { snapshot, scope, started, remote, conflict, events: queue } = known;
  const isHeld = !started || !snapshot || !isOpenInCloud(snapshot, scope) || remote !== null || conflict !== null;
  if (isHeld || queue.length >= maxEvents) return refuseChange();
  const last = queue.at(-1);
  const isRepeated = last?.kind === action.kind && sameCanonicalJson(last.payload, action.payload);
  if (last?.kind === "complete" || (isRepeated && action.kind !== "study")) return known;

  const { currentStep, maxStep } = progressOf(snapshot);
  const shown = queue.findLast((event) => event.kind === "step")?.payload.stepIndex ?? currentStep;
  if (action.kind === "step" && action.payload.stepIndex === shown && shown <= maxStep) return known;
  if (action.kind !== "study" && step !== undefined && step !== shown) return refuseChange();
  return queued(known, action, eventId);
}

/** Notes that the first event is on its way. */
export function withAttempt(known: LearningOutboxRecord): LearningOutboxRecord {
  const [first, ...others] = known.events;
  if (!first || first.attempted || known.conflict) return known;
  return { ...known, events: [{ ...first, attempted: true }, ...others] };
}

/** Takes the server's word for the first event of the record that it was sent from. */
export function withResult(
  known: LearningOutboxRecord,
  sent: LearningOutboxRecord,
  { progress, serverTime }: LearningEventResult,
): LearningOutboxRecord {
  if (!isStillFirst(known, sent)) return known;
  const { snapshot, scope, events: queue } = known;
  if (!snapshot) return refuseChange();
  const completed = new Set(snapshot.completedLessonIds);
  if (progress.completed) completed.add(scope.lessonId);
  return {
    ...known,
    snapshot: { ...snapshot, progress, serverTime, completedLessonIds: [...completed] },
    events: queue.slice(1),
    draft: withoutKnownChoices(known.draft, progress),
    remote: null,
    conflict: null,
  };
}

/** What the learner has chosen last, whether the server has it or not. */
export function latestChoices({ snapshot, events: queue, draft: choices }: LearningOutboxRecord): LessonDraft {
  return mergedChoices(progressOf(snapshot), choicesIn(queue), choices);
}

/** Whether the event that was sent still leads the queue, in the same place. */
export function isStillFirst(known: LearningOutboxRecord, sent: LearningOutboxRecord): boolean {
  const [first] = known.events;
  const [sentFirst] = sent.events;
  return (
    known.generation === sent.generation &&
    first !== undefined &&
    first.id === sentFirst?.id &&
    first.expectedRevision === sentFirst.expectedRevision
  );
}

function queued(known: LearningOutboxRecord, action: CloudLearningAction, id: string): LearningOutboxRecord {
  const expectedRevision = revisionOf(known.snapshot) + known.events.length;
  return { ...known, events: [...known.events, { ...action, id, expectedRevision, attempted: false }] };
}

/** The choices that were checked. */
export function choicesIn(queue: readonly QueuedLearningEvent[]): LessonDraft {
  const answered = queue.flatMap((event): [string, string[]][] =>
    event.kind === "answer" ? [[event.payload.questionId, event.payload.answer]] : [],
  );
  const matched = queue.findLast((event) => event.kind === "matching");
  return { answers: Object.fromEntries(answered), matching: matched?.payload.pairs ?? {} };
}

/** Later ones count. */
export function mergedChoices(...choices: readonly LessonDraft[]): LessonDraft {
  return {
    answers: Object.fromEntries(choices.flatMap(({ answers }) => Object.entries(answers))),
    matching: Object.fromEntries(choices.flatMap(({ matching }) => Object.entries(matching))),
  };
}

/** The choices that the server doesn't have. */
export function withoutKnownChoices({ answers, matching }: LessonDraft, known: LessonDraft): LessonDraft {
  return {
    answers: unknownIn<string[]>(answers, known.answers, []),
    matching: unknownIn(matching, known.matching, ""),
  };
}

function unknownIn<Choice>(
  choices: Readonly<Record<string, Choice>>,
  known: Readonly<Record<string, Choice>>,
  none: Choice,
): Record<string, Choice> {
  const isKnown = ([key, choice]: [string, Choice]) => sameCanonicalJson(choice, entryOf(known, key) ?? none);
  return Object.fromEntries(Object.entries(choices).filter((entry) => !isKnown(entry)));
}
