import type { DataActionRecord } from "../../domain/account/dataActionRecord";
import { type DataActionReceipt, parseDataActionReceipt } from "../../domain/account/dataActionReply";
import { learnerCall } from "../learner/learnerCall";
import { learnerData } from "../learner/learnerData";

// Repeated under its request id, each happens once, and the answer tells of that time.
type Request = Pick<DataActionRecord, "ownerId" | "requestId" | "remote">;

/** Refused when the cloud records aren't those any more that the learner saw. */
export async function eraseLearnerData({ ownerId, requestId, remote }: Request): Promise<DataActionReceipt> {
  const { generation: p_generation, dataStamp: p_expected_stamp } = remote;
  const request = { p_request_id: requestId, p_expected_stamp, p_generation };
  const answer = await learnerCall(learnerData, ownerId, "erase_learner_data", request);
  return parseDataActionReceipt(answer, { ownerId, requestId, operation: "erase" });
}

/** Opens a new learning space in place of a closed one. */
export async function reopenLearnerData({ ownerId, requestId, remote }: Request): Promise<DataActionReceipt> {
  const request = { p_request_id: requestId, p_generation: remote.generation };
  const answer = await learnerCall(learnerData, ownerId, "reopen_learner_data", request);
  return parseDataActionReceipt(answer, { ownerId, requestId, operation: "reopen" });
}
