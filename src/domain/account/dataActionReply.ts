/*
 * Reads the service's answer to an erase or a reopening. The answer has to name the owner, request
 * and operation that were asked for; then the state within it is parsed by the rules for any
 * learner data state, and finally both are compared. Nothing is returned unless all three steps
 * succeed.
 */
import { instantText } from "../base/instants";
import { flag, integer, isPlainRecord, record } from "../base/schema";
import { type LearnerDataState, parseLearnerDataState } from "./learnerDataReply";

/** What the service has done to a learner's cloud records as a whole. */
export interface DataActionReceipt {
  ownerId: string;
  requestId: string;
  operation: "erase" | "reopen";
  /**
   * The generation that the request itself led to, which `state.generation` may have passed.
   */
  acceptedGeneration: number;
  completedAt: string;
  /** The request had been carried out before; the state may have moved on since. */
  replayed: boolean;
  state: LearnerDataState;
}

/**
 * Starts at 1, since an erase or a reopening adds one to a generation that is at least 0.
 */
const outcome = record({ acceptedGeneration: integer(1, 999_999_999), completedAt: instantText, replayed: flag });

export function parseDataActionReceipt(
  value: unknown,
  asked: Pick<DataActionReceipt, "ownerId" | "requestId" | "operation">,
): DataActionReceipt {
  const clean = outcome(value);
  const { ownerId, requestId, operation } = asked;
  if (
    !clean ||
    !isPlainRecord(value) ||
    value["ownerId"] !== ownerId ||
    value["requestId"] !== requestId ||
    value["operation"] !== operation
  )
    throw new Error("账号数据操作回执无效，固定请求保留供核对。");
  // This also refuses a closed state that still counts records, so an erase isn't confirmed while
  // any are left.
  const state = parseLearnerDataState(value["state"], ownerId);
  // A fresh receipt must show its own result: accepted generation 4 needs a state at exactly 4,
  // closed after an erase and open after a reopening. A replay of it passes with a state at 4 or
  // 6, open or closed, because other actions may have followed.
  const consistent = clean.replayed
    ? state.generation >= clean.acceptedGeneration
    : state.generation === clean.acceptedGeneration && state.closed === (operation === "erase");
  if (!consistent) throw new Error("账号数据操作修订无效，请重新核对。");
  return { ownerId, requestId, operation, ...clean, state };
}
