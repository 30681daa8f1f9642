import type { DayKey } from "../../domain/base/instants";
import {
  type CheckinReceipt,
  type GrowthSnapshot,
  LearnerGrowthError,
  parseCheckinReceipt,
  parseGrowthSnapshot,
} from "../../domain/growth/checkInReply";
import { type LearnerCaller, learnerCall } from "../learner/learnerCall";

const failure = (kind: LearnerGrowthError["kind"]) => () => new LearnerGrowthError(kind);
const caller = {
  ownerParameter: "p_expected_user_id",
  failures: {
    learnerChanged: failure("identity"),
    identity: failure("identity"),
    unavailable: failure("disabled"),
    conflict: failure("expired"),
    limit: failure("limited"),
    unconfirmed: failure("unconfirmed"),
  },
} satisfies LearnerCaller;

export async function getLearnerGrowth(userId: string): Promise<GrowthSnapshot> {
  return parseGrowthSnapshot(await learnerCall(caller, userId, "get_learner_growth"));
}

/** The same request gets the same receipt, however often it is repeated. */
export async function claimLearnerCheckin(
  requestId: string,
  userId: string,
  rewardDate: DayKey,
): Promise<CheckinReceipt> {
  const request = { p_event_id: requestId, p_expected_reward_date: rewardDate };
  const receipt = parseCheckinReceipt(await learnerCall(caller, userId, "claim_learner_checkin", request), requestId);
  if (receipt.rewardDate !== rewardDate) throw new LearnerGrowthError("unconfirmed");
  return receipt;
}
