import type { LearnerProfile, LearnerProfileInput } from "../../domain/account/learnerProfile";
import { parseLearnerProfile, parseLearnerProfileReceipt } from "../../domain/account/profileReply";
import { type LearnerCaller, learnerCall, learnerRows } from "../learner/learnerCall";

/** Another device was faster, so the learner has to look at the profile again. */
export class LearnerProfileConflictError extends Error {
  constructor() {
    super("另一设备已更新资料，当前修改保留；请重新读取并确认后保存。");
  }
}

/** Also learners whose learning space is closed may read. */
const reader: LearnerCaller = {
  failures: {
    conflict: () => new LearnerProfileConflictError(),
    identity: "当前会话没有操作此资料的权限，请重新登录。",
    unconfirmed: "资料服务暂不可用，本机修改保留，请稍后重试。",
  },
};
const writer: LearnerCaller = { ...reader, sendsGeneration: true };

const columns =
  "owner_id,revision,display_name,avatar,language,time_zone,study_notifications,reward_notifications,created_at,updated_at";

/** Name, avatar and account settings. Nothing until the learner has saved a profile. */
export async function readLearnerProfile(userId: string, signal?: AbortSignal): Promise<LearnerProfile | undefined> {
  const [row] = await learnerRows(reader, userId, "learner_profiles", { select: columns }, { signal });
  return row === undefined ? undefined : parseLearnerProfile(row, userId);
}

/** `expectedRevision`: of the profile that the learner changed, 0 for the first one. */
export async function saveLearnerProfile(
  userId: string,
  input: LearnerProfileInput,
  expectedRevision: number,
  requestId: string,
  signal?: AbortSignal,
) {
  const request = { p_profile: input, p_expected_revision: expectedRevision, p_request_id: requestId };
  return parseLearnerProfileReceipt(
    await learnerCall(writer, userId, "save_learner_profile", request, { signal }),
    userId,
  );
}
