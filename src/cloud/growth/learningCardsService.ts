import type { LessonPublication } from "../../domain/course/lesson";
import {
  cardLessonId,
  type LearningCardAccess,
  type LearningCardWallet,
  parseLearningCardAccess,
  parseLearningCardWallet,
} from "../../domain/growth/learningCardsReply";
import { type LearnerCaller, learnerCall } from "../learner/learnerCall";
import { currentLearningGeneration } from "../learner/learnerGeneration";
import type { PendingCardRequest } from "./pendingCardRequest";

/** The card service didn't answer, or refused. `code` is the backend's own. */
export class LearningCardsServiceError extends Error {
  override readonly name = "LearningCardsServiceError";

  constructor(readonly code: string) {
    super(messages[code] ?? "学习卡片服务暂不可用，请保留当前内容后重试。");
  }
}

const messages: Readonly<Record<string, string>> = {
  "40001": "卡片状态已被其他页面更新，请重新读取。",
  "42501": "学习者身份已变化，请重新登录。",
  "55000": "当前不满足用卡条件或没有可用卡片",
};

const caller: LearnerCaller = {
  deadline: 15_000,
  sendsGeneration: true,
  ownerParameter: "p_expected_owner",
  failures: { unconfirmed: ({ code }) => new LearningCardsServiceError(code || "unavailable") },
};

export function getLearningCards(userId: string, signal?: AbortSignal): Promise<LearningCardWallet> {
  return ask(userId, "get_learning_cards", {}, parseLearningCardWallet, { signal });
}

/** Whether the learner may go through a lesson now. */
export function getLearningCardAccess(
  userId: string,
  { courseId, lessonId, version }: LessonPublication,
  signal?: AbortSignal,
): Promise<LearningCardAccess> {
  const id = cardLessonId(courseId, lessonId);
  return ask(
    userId,
    "get_learning_card_access",
    { p_course_id: courseId, p_lesson_id: id },
    (answer, learnerId, generation) => parseLearningCardAccess(answer, learnerId, generation, courseId, id),
    { signal, headers: versionHeader(version) },
  );
}

/** Uses a card as the wallet of this revision shows it. Repeated under the same request id, it costs one card. */
export function consumeLearningCard(
  userId: string,
  { kind, requestId }: PendingCardRequest,
  expectedRevision: number,
  /** Of the lesson that an acceleration opens. */
  publication?: LessonPublication,
): Promise<LearningCardWallet> {
  const request = {
    p_kind: kind,
    p_request_id: requestId,
    p_course_id: publication?.courseId ?? null,
    p_lesson_id: publication ? cardLessonId(publication.courseId, publication.lessonId) : null,
    p_expected_revision: expectedRevision,
  };
  const headers = versionHeader(publication?.version ?? 0);
  return ask(userId, "use_learning_card", request, parseLearningCardWallet, { headers });
}

async function ask<Reply>(
  userId: string,
  procedure: string,
  parameters: Readonly<Record<string, unknown>>,
  parse: (answer: unknown, learnerId: string, generation: number) => Reply,
  options: Parameters<typeof learnerCall>[4],
): Promise<Reply> {
  const generation = currentLearningGeneration(userId);
  return parse(await learnerCall(caller, userId, procedure, parameters, options), userId, generation);
}

/** The service goes by the lessons of this edition of the course. */
function versionHeader(version: number): Record<string, string> {
  return version > 0 ? { "x-tarnel-course-version": String(version) } : {};
}
