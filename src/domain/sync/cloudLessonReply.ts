import { originText } from "../base/addresses";
import { areDistinct } from "../base/distinct";
import { lowerCaseUuid, slug } from "../base/ids";
import { datedInstantText } from "../base/instants";
import {
  type Clean,
  exactRecord,
  filledText,
  flag,
  integer,
  list,
  mapOf,
  matching,
  nullable,
  oneOf,
  record,
  text,
  where,
} from "../base/schema";
import { maxStudyMilliseconds } from "../learner/studyTime";

/** A published lesson whose progress the learner backend keeps for one learner, apart from this device's own. */
export type LearningScope = Readonly<Clean<typeof learningScope>>;
/** What the learner did in such a lesson. */
export type CloudLearningAction = { [K in ActionKind]: { kind: K; payload: Clean<(typeof payloads)[K]> } }[ActionKind];
type ActionKind = keyof typeof payloads;
/** An action on its way to the server, which accepts it at this revision only. */
export type CloudLearningEvent = CloudLearningAction & { readonly id: string; readonly expectedRevision: number };
export type CloudLessonProgress = Clean<typeof lessonProgress>;
export type CloudCourseState = Clean<typeof courseState>;
export type LearningEventResult = Clean<typeof eventResult> & { readonly progress: CloudLessonProgress };

const courseVersion = integer(1, 2_147_483_647);
const shortSlug = slug(100);
const questionId = filledText(120);
const questionIds = where(list(questionId, 100), areDistinct);
const choices = where(list(filledText(500), 8, 1), areDistinct);
const pairs = mapOf(filledText(500), 100, filledText(500));

/** The name under which the learner backend knows a course backend. */
export const learningSourceId = matching(/^[a-z0-9][a-z0-9-]{0,99}$/);

export const learningScope = where(
  record({
    userId: lowerCaseUuid,
    /** The origin of the learner backend. */
    project: originText,
    /** The origin of the course backend, which published the lesson. */
    contentOrigin: originText,
    sourceId: learningSourceId,
    courseId: shortSlug,
    lessonId: shortSlug,
    version: courseVersion,
  }),
  ({ project, contentOrigin }) => project !== contentOrigin,
);

const payloads = {
  step: exactRecord({ stepIndex: integer(0, 200) }),
  study: exactRecord({ milliseconds: integer(1, 300_000) }),
  complete: exactRecord({}),
  answer: exactRecord({ questionId, answer: choices }),
  matching: exactRecord({ pairs }),
};
const action = record({
  kind: oneOf("step", "study", "complete", "answer", "matching"),
  payload: (payload) => payload,
});

export function learningAction(value: unknown): CloudLearningAction | undefined {
  const clean = action(value);
  const payload = clean && payloads[clean.kind](clean.payload);
  return payload && ({ kind: clean.kind, payload } as CloudLearningAction);
}

const lessonProgress = where(
  record({
    revision: integer(0),
    currentStep: integer(0, 200),
    /** The furthest step so far; −1 before the first. */
    maxStep: integer(-1, 200),
    visitedSteps: list(integer(0)),
    attemptedQuestionIds: questionIds,
    passedQuestionIds: questionIds,
    completed: flag,
    matchingPassed: flag,
    answers: mapOf(choices, 100, questionId),
    matching: pairs,
    studyMilliseconds: integer(0, maxStudyMilliseconds),
    updatedAt: datedInstantText,
  }),
  ({ currentStep, maxStep, visitedSteps, attemptedQuestionIds, passedQuestionIds }) =>
    currentStep <= Math.max(maxStep, 0) &&
    visitedSteps.length === maxStep + 1 &&
    visitedSteps.every((step, index) => step === index) &&
    passedQuestionIds.every((id) => attemptedQuestionIds.includes(id)),
);

const publication = { sourceId: text(), courseId: text(), lessonId: text(), version: integer(), contentOrigin: text() };

export const courseState = record({
  ...publication,
  /** The course is published, and in this version. */
  active: flag,
  enabled: flag,
  prerequisitesCompleted: flag,
  activeVersion: nullable(courseVersion),
  completedLessonIds: where(list(filledText(120), 500), areDistinct),
  serverTime: datedInstantText,
  progress: nullable(lessonProgress),
});

const eventResult = where(
  record({
    ...publication,
    eventId: lowerCaseUuid,
    serverTime: datedInstantText,
    correct: nullable(flag),
    firstCompletion: flag,
    xpAwarded: integer(0, 10_000),
    xpTotal: nullable(integer(0)),
    progress: (progress) => progress,
  }),
  ({ firstCompletion, xpAwarded }) => firstCompletion || xpAwarded === 0,
);

export const emptyCloudLessonProgress: CloudLessonProgress = {
  revision: 0,
  currentStep: 0,
  maxStep: -1,
  visitedSteps: [],
  attemptedQuestionIds: [],
  passedQuestionIds: [],
  completed: false,
  matchingPassed: false,
  answers: {},
  matching: {},
  studyMilliseconds: 0,
  updatedAt: "1970-01-01T00:00:00Z",
};

export function assertLearningScope(scope: unknown): asserts scope is LearningScope {
  if (!learningScope(scope)) throw new Error("学习账号或课程版本无效。");
}

export function normalizeCloudLearningEvent(event: unknown): CloudLearningAction {
  const clean = learningAction(event);
  if (!clean) throw new Error("学习事件无效。");
  return clean;
}

export function parseCloudLessonProgress(value: unknown): CloudLessonProgress {
  const progress = lessonProgress(value);
  if (!progress) throw new Error("云端学习记录格式无效。");
  return progress;
}

export function parseCloudCourseState(value: unknown, scope: LearningScope): CloudCourseState {
  const state = courseState(value);
  if (!state || !isAbout(state, scope)) throw new Error("云端课程状态无效。");
  return state;
}

/** The server's answer to one event. Only a completion may bring XP. */
export function parseLearningEventResult(
  value: unknown,
  scope: LearningScope,
  event: CloudLearningEvent,
): LearningEventResult {
  const result = eventResult(value);
  const isAnswer =
    result &&
    isAbout(result, scope) &&
    result.eventId === event.id &&
    (event.kind === "complete"
      ? result.xpTotal !== null && result.xpTotal >= result.xpAwarded
      : result.xpTotal === null && !result.firstCompletion);
  if (!isAnswer) throw new Error("学习提交结果尚未确认。");

  const progress = lessonProgress(result.progress);
  const isGraded = event.kind === "answer" || event.kind === "matching";
  const isNextVersion =
    progress?.revision === event.expectedRevision + 1 &&
    (result.correct !== null) === isGraded &&
    (event.kind !== "complete" || progress.completed) &&
    (event.kind !== "step" || progress.currentStep === event.payload.stepIndex);
  if (!isNextVersion) throw new Error("学习提交版本尚未确认。");
  return { ...result, progress };
}

/** Whether the answer belongs to the lesson that was asked for. */
export function isAbout(answer: Clean<typeof courseState> | Clean<typeof eventResult>, scope: LearningScope): boolean {
  return (Object.keys(publication) as (keyof typeof publication)[]).every((name) => answer[name] === scope[name]);
}
