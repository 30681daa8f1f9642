import { type LearnerWorkspace, type Workspace } from "../../domain/learner/storageKeys";
import { planAccountCopy } from "../../domain/practice/teachingLibrary";
import type { TeachingRecord } from "../../domain/practice/practiceCase";
import { checkDeleteReceipt, readResultList, readSaveReceipt } from "../../domain/practice/practiceResultReply";
import type { ResultScope } from "../../domain/practice/resultScope";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { guardLearnerCloudWrite } from "../learner/guardLearnerCloudWrite";
import { type LearnerCaller, learnerCall } from "../learner/learnerCall";
import { learnerProjectUrl } from "../learner/learnerClient";
import { LearningSpaceRenewedError } from "../learner/learnerGeneration";

/** Whose library it is, as the page saw it when the learner pressed. */
export interface ResultOwner {
  readonly workspace: Workspace;
  readonly scope: ResultScope;
  readonly stamp: LocalWriteStamp;
}

/** The account has another version than expected. */
class ResultConflictError extends Error {
  constructor() {
    super("账号结果版本已变化，请重新读取后再操作。");
  }
}

const caller: LearnerCaller = {
  deadline: 15_000,
  sendsGeneration: true,
  failures: {
    conflict: () => new ResultConflictError(),
    limit: "账号结果库已满，请先导出或删除案例。",
    unconfirmed: "账号结果服务暂不可用或尚未升级；设备上的快照保持，请核对后重试。",
  },
};

export async function listPracticeResults(owner: ResultOwner): Promise<TeachingRecord[]> {
  return readResultList(await callPracticeResultRpc(owner, "list_practice_results"), owner.scope);
}

/** Sent again, a version is answered with the stored one: it carries the same request id. */
async function savePracticeResult(owner: ResultOwner, record: TeachingRecord): Promise<TeachingRecord> {
  const reply = await callPracticeResultRpc(owner, "save_practice_result", {
    p_document: record,
    p_expected_revision: record.version - 1,
    p_request_id: record.requestId,
  });
  return readSaveReceipt(reply, record);
}

/** The account remembers the deletion, so that an earlier request to save the case can't bring it back. */
export async function deletePracticeCase(owner: ResultOwner, caseId: string, revision: number): Promise<void> {
  const reply = await callPracticeResultRpc(owner, "delete_practice_case", {
    p_case_id: caseId,
    p_expected_revision: revision,
  });
  checkDeleteReceipt(reply, owner.scope, caseId);
}

export interface AccountCopy {
  /** The account's results afterwards. */
  readonly results: readonly TeachingRecord[];
  /** Versions that another device has saved differently. The account keeps its own. */
  readonly differing: readonly number[];
}

/** Brings the account up to this version of a case, oldest version first. It ends when `isCurrent` says so. */
export async function copyCaseToAccount(
  owner: ResultOwner,
  { caseId, version: last }: TeachingRecord,
  device: readonly TeachingRecord[],
  isCurrent: () => boolean,
): Promise<AccountCopy> {
  const account = await listPracticeResults(owner);
  const versions = device.filter((one) => one.caseId === caseId && one.version <= last);
  const { missing, differing } = planAccountCopy(versions, account);
  for (const record of missing) {
    if (!isCurrent()) break;
    await savePracticeResult(owner, record).catch((error: unknown) => {
      const isUnknown = !account.some((one) => one.caseId === caseId);
      if (error instanceof ResultConflictError && isUnknown && record === missing[0])
        throw new Error("此案例已在账号中删除，不会恢复；可复制案例，再保存并同步副本。");
      throw error;
    });
  }
  return { results: missing.length > 0 && isCurrent() ? await listPracticeResults(owner) : account, differing };
}

async function callPracticeResultRpc(
  { workspace, scope, stamp }: ResultOwner,
  procedure: string,
  parameters?: Readonly<Record<string, unknown>>,
): Promise<unknown> {
  if (workspace.kind === "guest") throw new Error("请登录学习者账号后使用账号结果库。");
  if (!isOwn(workspace, scope)) throw new Error("结果不属于当前学习者服务项目，未发送请求。");
  const { generation } = await guardLearnerCloudWrite(workspace, stamp);
  if (generation !== scope.generation) throw new LearningSpaceRenewedError();
  return learnerCall(caller, workspace.userId, procedure, parameters);
}

function isOwn({ userId }: LearnerWorkspace, { projectUrl, ownerId }: ResultScope): boolean {
  return projectUrl === learnerProjectUrl && ownerId === userId;
}
