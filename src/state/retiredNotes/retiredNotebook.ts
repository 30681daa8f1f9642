import { isLowerCaseUuid } from "../../domain/base/ids";
import { broadcast } from "../../platform/broadcast";
import { ObjectDatabase, answerOf } from "../../platform/objectDatabase";
import { tell } from "../../platform/windowEvents";

// Earlier versions kept notes in a database. Nothing writes them any more; they are deleted with their account.
const name = "tarnel-cloud-notebook-v1";
const deletions = broadcast(name);

export class RetiredNotebookError extends Error {
  constructor() {
    super("云笔记未能安全保存或读取。请保留原文并重试或导出副本。");
  }
}

const failure = () => new RetiredNotebookError();
const notebook = new ObjectDatabase({
  name,
  version: 1,
  stores: ["records"],
  openFailure: failure,
  blockedFailure: failure,
});

export async function purgeRetiredNotebook({ project, userId }: { project: string; userId: string }): Promise<void> {
  if (!isLowerCaseUuid(userId)) throw failure();
  const deleted = JSON.stringify([project, userId]);
  await notebook.update(
    ["records"],
    failure,
    ({ records }) => answerOf(records.getAllKeys()),
    (keys, { records }) => {
      for (const key of keys) if (typeof key === "string" && belongsTo(key, project, userId)) records.delete(key);
      // Pages of earlier versions write nothing for this learner after it.
      records.put({ deleted: true }, `deleted:${deleted}`);
    },
  );
  deletions.post({ deleted });
  tell(name, { deleted });
}

/** Keys are JSON lists that begin with project and user. */
function belongsTo(key: string, project: string, userId: string): boolean {
  try {
    const owner: unknown = JSON.parse(key);
    return Array.isArray(owner) && owner[0] === project && owner[1] === userId;
  } catch {
    return false;
  }
}
