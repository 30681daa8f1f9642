import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { type DataActionRecord, isDataActionOpen, parseDataAction } from "../../domain/account/dataActionRecord";
import { dataActionKey, type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { tell } from "../../platform/windowEvents";
import { commitJournal } from "../../state/journal/commitJournal";
import { blockLearningSpace } from "./learnerGeneration";

export const dataActionPending =
  "账号数据操作尚待核对，学习同步与资料写入已暂停。请到账号数据管理继续同一次操作；原记录可先导出。";

export class DataActionPendingError extends Error {
  constructor() {
    super(dataActionPending);
  }
}

export async function readDataAction(workspace: LearnerWorkspace): Promise<DataActionRecord | null> {
  const { state } = workspaceStorageKeys(workspace);
  const raw = await commitJournal.readLatestCommittedRaw(dataActionKey(state));
  return raw === null ? null : parseDataAction(raw, state, workspace.userId);
}

/**
 * Writes the next step, unless another page was faster. `expected`: the record as this page last read or wrote it. Gives the
 * stored record.
 */
export async function writeDataAction(
  workspace: LearnerWorkspace,
  next: DataActionRecord,
  expected: DataActionRecord | null,
): Promise<DataActionRecord> {
  const { state } = workspaceStorageKeys(workspace);
  if (!sameCanonicalJson(await readDataAction(workspace), expected))
    throw new Error("另一页面已更新账号数据操作，请重新读取；新请求保持。");
  const record = parseDataAction(JSON.stringify(next), state, workspace.userId);
  await commitJournal.commitJournalRecord(dataActionKey(state), record);
  tell("tarnel-data-action-updated", { storageKey: state });
  return record;
}

/** While a learner's records are being erased or replaced, nothing else may be sent. */
export async function assertNoOpenDataAction(workspace: LearnerWorkspace): Promise<void> {
  const action = await readDataAction(workspace);
  if (!action || !isDataActionOpen(action)) return;
  const error = new DataActionPendingError();
  blockLearningSpace(workspace.userId, error);
  throw error;
}
