import type { PreferenceRequest } from "../../domain/entry/preferenceQueueRecord";
import { parsePreferenceReceipt, parsePreferenceRows } from "../../domain/entry/preferenceReply";
import type { PreferenceHead } from "../../domain/entry/preferenceValue";
import { type LearnerCaller, learnerCall, learnerRows } from "../learner/learnerCall";

/** Another device was faster, so the learner has to choose. */
export class PreferenceConflictError extends Error {
  constructor() {
    super("另一设备已更新问卷或 Bot 偏好，当前选择保留；请核对后继续。");
  }
}

const caller: LearnerCaller = {
  deadline: 15_000,
  failures: {
    conflict: () => new PreferenceConflictError(),
    identity: "学习者会话失效或无偏好访问权限，请重新登录。",
    invalid: "偏好版本或答案不受当前服务支持，原记录保留。",
    limit: "偏好同步达到当前限额，待同步记录保留，请稍后重试。",
    unconfirmed: "偏好服务暂不可用，本机选择与固定请求保留。",
  },
};

/** What the learner's account holds: at most one record of each kind. */
export async function readCloudPreferences(userId: string): Promise<PreferenceHead[]> {
  const query = { select: "owner_id,kind,revision,value,updated_at", order: "kind", limit: "3" };
  return parsePreferenceRows(await learnerRows(caller, userId, "learner_preferences", query), userId);
}

/** Gives the record as it stands after the save. */
export async function saveLearnerPreference(userId: string, request: PreferenceRequest): Promise<PreferenceHead> {
  const { id, kind, value, expectedRevision } = request;
  const answer = await learnerCall({ ...caller, sendsGeneration: true }, userId, "save_learner_preference", {
    p_kind: kind,
    p_value: value,
    p_expected_revision: expectedRevision,
    p_request_id: id,
  });
  return parsePreferenceReceipt(answer, userId, request).head;
}
