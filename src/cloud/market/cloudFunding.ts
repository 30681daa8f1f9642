import { type FundingSnapshot, validateFundingSnapshot } from "../../domain/market/fundingSnapshotReply";
import { LearningApiError } from "../../domain/sync/learningApiError";
import type { AccountOwner } from "../../state/sideStores/accountRecords";
import { callLearningRpc } from "../learner/learningRpc";

const texts: Record<LearningApiError["kind"], string> = {
  identity: "学习者账号或项目已变化，请回到原账号读取资金。",
  invalid: "云端资金账本未能对账，原快照保留，请联系维护者。",
  unconfirmed: "云端资金读取未确认，原快照保留，请重试。",
  unavailable: "云端任务资金尚未配置，原快照保留。",
  source: "资金服务来源不一致，请核对项目配置。",
  conflict: "资金记录发生变化，请重新读取。",
  limit: "资金记录达到容量限制，请联系维护者。",
};

/** A page of the account's funding ledger: the newest, or the one below a booking. */
export async function readFundingPage(scope: AccountOwner, beforeSequence?: number): Promise<FundingSnapshot> {
  const cursor = { p_before_sequence: beforeSequence ?? null };
  try {
    return await callLearningRpc(scope, "get_learner_funding", cursor, (answer) =>
      validateFundingSnapshot(answer, scope.userId, beforeSequence),
    );
  } catch (error) {
    throw error instanceof LearningApiError ? new Error(texts[error.kind]) : error;
  }
}
