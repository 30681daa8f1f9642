import { instantText } from "../base/instants";
import {
  type Clean,
  flag,
  integer,
  list,
  mapOf,
  oneOf,
  optional,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";
import { attemptsPerQuestion } from "../course/lessonAnswers";
import { maxStudyMilliseconds } from "../learner/studyTime";
import { contentVersion } from "./contentVersion";

/**
 * The learner backend's merged view of one lesson at one content version. Its content changes only together with its
 * revision, and every change gets the next sequence of all the learner's heads.
 */
export type LearningHead = Clean<typeof learningHead>;

export const questionId = text(0, 300);
export const selection = list(text(0, 4000), 100);
const matchingText = text(0, 2000);

/** Where a learner stands in a lesson, with all choices made so far. */
export const placeMembers = {
  pageIndex: integer(0, 2000),
  matching: mapOf(matchingText, 200, matchingText),
  answers: mapOf(selection, 500, questionId),
};
export const progressMembers = {
  ...placeMembers,
  completed: flag,
  studyMilliseconds: integer(0, maxStudyMilliseconds),
};

/** What was answered to each question of a lesson, oldest first. */
export function attemptsOf<T>(attempt: Schema<T>): Schema<Record<string, T[]>> {
  return mapOf(list(attempt, attemptsPerQuestion), 500, questionId);
}

export const learningHead = where(
  record({
    courseId: text(1, 200),
    lessonId: text(1, 300),
    contentVersion,
    revision: integer(1),
    lastSequence: integer(1),
    progress: record(progressMembers),
    attempts: attemptsOf(
      record({ answer: selection, correct: flag, attemptedAt: instantText, source: optional(oneOf("imported")) }),
    ),
    completionSource: oneOf("none", "validated", "imported"),
    completedAt: optional(instantText),
    updatedAt: instantText,
  }),
  ({ progress, completionSource, completedAt }) =>
    progress.completed === (completionSource !== "none") &&
    (completedAt === undefined ? completionSource !== "validated" : progress.completed),
);

export function isLearningHead(value: unknown): value is LearningHead {
  return learningHead(value) !== undefined;
}

/** Names a lesson at one content version. Heads, problems and waiting events are grouped by it. */
export function learningStreamKey(courseId: string, lessonId: string, version: string): string {
  return `${courseId}/${lessonId}@${version}`;
}

export function streamOf({
  courseId,
  lessonId,
  contentVersion: version,
}: Pick<LearningHead, "courseId" | "lessonId" | "contentVersion">): string {
  return learningStreamKey(courseId, lessonId, version);
}
