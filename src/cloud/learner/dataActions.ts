import { type DataActionRecord, isDataActionOpen, parseDataAction } from "../../domain/account/dataActionRecord";
import { dataActionKey, type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { commitJournal } from "../../state/journal/commitJournal";
import { blockLearningSpace } from "./learnerGeneration";

export class DataActionPendingError extends Error {
  constructor() {
    super("账号数据操作尚待核对，学习同步与资料写入已暂停。请到账号数据管理继续同一次操作；原记录可先导出。");
  }
}

export async function readDataAction(workspace: LearnerWorkspace): Promise<DataActionRecord | null> {
  const { state } = workspaceStorageKeys(workspace);
  const raw = await commitJournal.readLatestCommittedRaw(dataActionKey(state));
  return raw === null ? null : parseDataAction(raw, state, workspace.userId);
}

/** While a learner's records are being erased or replaced, nothing else may be sent. */
export async function assertNoOpenDataAction(workspace: LearnerWorkspace): Promise<void> {
  const action = await readDataAction(workspace);
  if (!action || !isDataActionOpen(action)) return;
  const error = new DataActionPendingError();
  blockLearningSpace(workspace.userId, error);
  throw error;
}
