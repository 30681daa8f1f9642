import type { LearningSyncEvent } from "../../domain/sync/learningEvent";
import type { LearningHead } from "../../domain/sync/learningHead";
import { parseHeadPage, parseLearningEventReceipt } from "../../domain/sync/learningReplies";
import { overtakenMessage } from "../../domain/sync/overtakenEvents";
import { type LearnerCaller, learnerCall, learnerRows } from "../learner/learnerCall";

/** Another device was faster in this lesson, so the learner has to choose. */
export class LearningConflictError extends Error {
  constructor() {
    super(overtakenMessage);
  }
}

/** The service won't take this lesson's events as they are. Those of other lessons are not its concern. */
export class LearningContentError extends Error {}

const caller: LearnerCaller = {
  deadline: 15_000,
  failures: {
    conflict: () => new LearningConflictError(),
    unregistered: () =>
      new LearningContentError("此课程版本尚未登记或已失效，待同步记录保留；请更新课程或联系维护者。"),
    prerequisite: () => new LearningContentError("前置课节尚未同步完成，请先同步前置学习记录。"),
    invalid: () => new LearningContentError("学习记录与课程版本不匹配，原记录保留，请核对后重试。"),
    identity: "学习者会话失效或无权限，请重新登录后同步。",
    limit: "学习同步达到当前限额，待同步记录保留，请稍后重试。",
    unconfirmed: "学习服务暂不可用，待同步记录保留，可联网后重试。",
  },
};

const headColumns =
  "owner_id,course_id,lesson_id,content_version,revision,last_sequence,progress,attempts,completion_source,completed_at,updated_at";

/** Gives the lesson's head as it stands now. An event that had arrived before changes nothing more. */
export async function submitLearningSyncEvent(
  userId: string,
  event: LearningSyncEvent,
  signal?: AbortSignal,
): Promise<LearningHead> {
  const sender = { ...caller, sendsGeneration: true };
  // By it, the account knows how long ago the event happened, however wrong this device's clock is.
  const headers = { "x-tarnel-device-time": String(Date.now()) };
  const answer = await learnerCall(sender, userId, "submit_learning_event", { p_event: event }, { signal, headers });
  return parseLearningEventReceipt(answer, event).snapshot;
}

/** The next page of heads that changed since `cursor`. */
export async function fetchLearningHeads(userId: string, cursor = 0, signal?: AbortSignal) {
  if (!Number.isSafeInteger(cursor) || cursor < 0) throw new Error("学习同步位置无效。");
  const query = { select: headColumns, last_sequence: `gt.${cursor}`, order: "last_sequence.asc", limit: "100" };
  return parseHeadPage(await learnerRows(caller, userId, "learner_learning_heads", query, { signal }), userId, cursor);
}
