import { parseUnifiedXpReceipt, type UnifiedXpClaim, type UnifiedXpReceipt } from "../../domain/growth/xpClaimFormat";
import { parseUnifiedXpClaim, UnifiedXpClaimError } from "../../domain/sync/learningReplies";
import { settings } from "../../platform/settings/builtSettings";
import { type LearnerCaller, learnerCall } from "../learner/learnerCall";
import { currentLearningGeneration } from "../learner/learnerGeneration";

const caller: LearnerCaller = {
  deadline: 15_000,
  sendsGeneration: true,
  ownerParameter: "p_expected_owner",
  failures: {
    learnerChanged: () => new UnifiedXpClaimError("identity"),
    unavailable: () => new UnifiedXpClaimError("disabled"),
    conflict: () => new UnifiedXpClaimError("expired"),
    unconfirmed: () => new UnifiedXpClaimError("unconfirmed"),
  },
};

/** Asks whether a completed lesson pays XP, and for which task. */
export async function requestUnifiedXpClaim(claim: UnifiedXpClaim, signal?: AbortSignal) {
  const { courseId, lessonId, contentVersion } = claim;
  const lesson = { p_course_id: courseId, p_lesson_id: lessonId, p_content_version: contentVersion };
  return parseUnifiedXpClaim(await ask(claim, "get_unified_learning_xp_claim", lesson, signal), claim);
}

/** Collects the XP. Repeated under the completion's own id, it pays once and gives the same receipt. */
export async function claimUnifiedLessonXp(claim: UnifiedXpClaim, signal?: AbortSignal): Promise<UnifiedXpReceipt> {
  const { eventId, task, rewardDay } = claim;
  if (!task) throw new UnifiedXpClaimError("unconfirmed");
  const request = {
    p_event_id: eventId,
    p_kind: "lesson",
    p_task_id: task.id,
    p_payload: {},
    p_expected_day: rewardDay,
  };
  return parseUnifiedXpReceipt(await ask(claim, "claim_unified_growth", request, signal), claim);
}

function ask(claim: UnifiedXpClaim, procedure: string, parameters: Record<string, unknown>, signal?: AbortSignal) {
  const { ownerId, generation, contentOrigin } = claim;
  if (contentOrigin !== settings.courseService.project || generation !== currentLearningGeneration(ownerId))
    throw new UnifiedXpClaimError("identity");
  return learnerCall(caller, ownerId, procedure, parameters, { signal });
}
