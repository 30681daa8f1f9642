/*
 * Calls the backend procedures of the teaching account and turns their failures into texts for the
 * learner. The two readers and the callers that send or export go through callPaperRpc, which
 * applies one shared set of deadline, owner parameter and failure texts. Replies come back as
 * unknown, so whoever calls it has to validate them.
 */
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import {
  correctionReasonText,
  type PaperLearningResponse,
  validatePaperLearning,
} from "../../../domain/market/teachingAccount/paperLearningReply";
import {
  type ServerPaperAccountSnapshot,
  validateServerPaperAccount,
} from "../../../domain/market/teachingAccount/serverPaperReply";
import { type LearnerCaller, learnerCall } from "../../learner/learnerCall";

/** The backend's last word on a request: sent again as it is, it can only be refused again. */
export class PaperRefusalError extends Error {}

/**
 * The error type matters beyond its text: PaperDesk marks a request as refused only for a
 * PaperRefusalError.
 */
const refused = (text: string) => () => new PaperRefusalError(text);

/** The account outlives the learning space, so no answer here blocks the space or pauses its sync. */
const caller: LearnerCaller = {
  deadline: 15_000,
  ownerParameter: "p_expected_owner",
  failures: {
    closed: refused("学习空间已关闭，账户记录仍保留；请到账号页面核对并重开学习空间，再继续模拟交易。"),
    generation: refused("学习空间代次已变化，旧请求停止；请核对后明确开始新请求，不能升级旧请求。"),
    conflict: refused("模拟账户、复盘或请求已变化，请核对服务端记录后重新预览。"),
    prerequisite: refused("含费用的可用教学资金或持仓不足；不支持做空。"),
    invalid: refused("请求参数无效，请核对份额、关联记录、原因和明确确认。"),
    identity: "请核对登录状态与订单归属；查看和导出仍可使用。",
    limit: "模拟服务达到操作或导出上限，请稍后重试或联系维护者。",
    // These two codes are final answers. Anything else that ends up here, such as an unknown code,
    // gives a plain Error, so the request isn't marked as refused and can be retried.
    unconfirmed: ({ code, message }) => {
      if (code === "P3001") return new PaperRefusalError("请先明确创建独立教学账户，本机资金不会自动迁入。");
      if (code === "P4001") return new PaperRefusalError(correctionReasonText(message));
      return new Error("模拟账户服务暂不可用；原请求保留，未连接真实交易。");
    },
  },
};

export function callPaperRpc(
  { userId }: LearnerWorkspace,
  procedure: string,
  parameters: Readonly<Record<string, unknown>>,
  signal?: AbortSignal,
): Promise<unknown> {
  return learnerCall(caller, userId, procedure, parameters, { signal });
}

/**
 * Throws if the call fails or the reply doesn't pass validation, which is also given the
 * workspace's user id.
 */
export async function readServerPaperAccount(
  workspace: LearnerWorkspace,
  signal?: AbortSignal,
): Promise<ServerPaperAccountSnapshot> {
  return validateServerPaperAccount(
    await callPaperRpc(workspace, "get_tarnel_paper_account", {}, signal),
    workspace.userId,
  );
}

export async function readPaperLearning(
  workspace: LearnerWorkspace,
  signal?: AbortSignal,
): Promise<PaperLearningResponse> {
  return validatePaperLearning(
    await callPaperRpc(workspace, "get_tarnel_paper_learning", {}, signal),
    workspace.userId,
  );
}
