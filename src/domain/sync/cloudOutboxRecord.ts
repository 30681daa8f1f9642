import { areDistinct } from "../base/distinct";
import { lowerCaseUuid } from "../base/ids";
import {
  type Clean,
  type Schema,
  filledText,
  flag,
  integer,
  list,
  mapOf,
  nullable,
  oneOf,
  record,
  text,
  where,
} from "../base/schema";
import {
  assertLearningScope,
  type CloudCourseState,
  type CloudLearningEvent,
  type CloudLessonProgress,
  courseState,
  emptyCloudLessonProgress,
  isAbout,
  learningAction,
  learningScope,
  type LearningScope,
} from "./cloudLessonReply";

/** An action that waits for the server's answer. `attempted`: it was sent, and may have counted. */
export type QueuedLearningEvent = CloudLearningEvent & { readonly attempted: boolean };

/** Choices that the server doesn't have. */
export type LessonDraft = Clean<typeof draft>;

/** A lesson in the cloud as one device knows it: how it stood last, and what was done since. */
export type LearningOutboxRecord = Readonly<Clean<typeof outboxRecord>>;

export class LearningStorageError extends Error {
  override readonly name = "LearningStorageError";

  constructor() {
    super("学习请求未能安全保存或读取。原记录已保留，请重试或导出副本。");
  }
}

export const maxEvents = 3000;
export const maxCopies = 3;

const queueing = record({
  id: lowerCaseUuid,
  expectedRevision: integer(0, Number.MAX_SAFE_INTEGER - 1),
  attempted: flag,
});
const queuedEvent: Schema<QueuedLearningEvent> = (value) => {
  const action = learningAction(value);
  const place = queueing(value);
  return action && place && { ...action, ...place };
};
const events = where(list(queuedEvent, maxEvents), (queue) => areDistinct(queue.map(({ id }) => id)));
const draft = record({
  answers: mapOf(where(list(filledText(500), 8), areDistinct), 100, filledText(120)),
  matching: mapOf(text(0, 500), 100, filledText(500)),
});

const outboxRecord = where(
  record({
    schema: oneOf(1),
    /** Rises with every change on this device. */
    localRevision: integer(0),
    scope: learningScope,
    /** Another one after every time that the cloud's progress took the place of this device's. */
    generation: lowerCaseUuid,
    started: flag,
    /** How the lesson stood when the server last answered. */
    snapshot: nullable(courseState),
    /** What the learner has to compare with it. */
    remote: nullable(courseState),
    events,
    draft,
    /** What gave way to the cloud's progress. */
    recovery: list(record({ id: lowerCaseUuid, events, draft }), maxCopies),
    /** Why the first event is held back. */
    conflict: nullable(record({ eventId: lowerCaseUuid, kind: oneOf("conflict", "invalid", "source") })),
  }),
  ({ scope, snapshot, remote, events: queue, conflict }) =>
    [snapshot, remote].every((state) => !state || isAbout(state, scope)) &&
    queue.every(({ expectedRevision }, index) => expectedRevision === revisionOf(snapshot) + index) &&
    (!conflict || conflict.eventId === queue[0]?.id),
);

export function outboxScopeKey(scope: LearningScope): string {
  assertLearningScope(scope);
  const { project, userId, contentOrigin, sourceId, courseId, version, lessonId } = scope;
  return JSON.stringify([project, userId, contentOrigin, sourceId, courseId, version, lessonId]);
}

/** A lesson without a record begins one. */
export function parseOutboxRecord(stored: unknown, scope: LearningScope, generation: string): LearningOutboxRecord {
  if (stored === undefined)
    return {
      schema: 1,
      localRevision: 0,
      scope,
      generation,
      started: false,
      snapshot: null,
      remote: null,
      events: [],
      draft: { answers: {}, matching: {} },
      recovery: [],
      conflict: null,
    };
  const known = outboxRecord(stored);
  return known && outboxScopeKey(known.scope) === outboxScopeKey(scope) ? known : refuseChange();
}

/** Whether the lesson can be studied in the cloud, and in this version. */
export function isOpenInCloud(
  { active, enabled, activeVersion }: CloudCourseState,
  { version }: LearningScope,
): boolean {
  return active && enabled && activeVersion === version;
}

export function progressOf(state: CloudCourseState | null): CloudLessonProgress {
  return state?.progress ?? emptyCloudLessonProgress;
}

export function revisionOf(state: CloudCourseState | null): number {
  return progressOf(state).revision;
}

/** Whatever is refused leaves the stored record as it is. */
export function refuseChange(): never {
  throw new LearningStorageError();
}
