import { isLowerCaseUuid } from "../../domain/base/ids";
import { broadcast } from "../../platform/broadcast";
import { tell } from "../../platform/windowEvents";
import { accountKey, type AccountOwner, AccountRecords } from "../sideStores/accountRecords";

// Earlier versions kept notes in a database. Nothing writes them any more; they are deleted with their account.
const name = "tarnel-cloud-notebook-v1";
const deletions = broadcast(name);
const notebook = new AccountRecords(name, "records");

export class RetiredNotebookError extends Error {
  constructor() {
    super("云笔记未能安全保存或读取。请保留原文并重试或导出副本。");
  }
}

export async function purgeRetiredNotebook(owner: AccountOwner): Promise<void> {
  if (!isLowerCaseUuid(owner.userId)) throw new RetiredNotebookError();
  await notebook.forget(owner, () => new RetiredNotebookError());
  const deleted = accountKey(owner);
  deletions.post({ deleted });
  tell(name, { deleted });
}
