/*
 * Wraps the stored journal in a labelled envelope and hands a reader for it to the file delivery,
 * all within one task that the caller can show.
 */
import { deliverAccountFile } from "../../cloud/account/accountFile";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { commitJournal } from "../../state/journal/commitJournal";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Gives the learner the sync record as it is stored, also a damaged one. The export ends with the page that began it. */
export function useLearningSyncExport() {
  const translate = useInterfaceText();
  const { workspace } = useLearnerSession();
  const task = useTask("无法导出，原记录保留。");

  const exportLearningSyncRecord = () =>
    task.run(async (signal) => {
      // A guest gets neither a file nor a line about one.
      if (workspace.kind === "guest") return undefined;
      const exportedAt = new Date().toISOString();
      // Passed on as a function, so the journal is read when the delivery calls for it.
      const read = async () => {
        const journal = await commitJournal.readRawLearningSyncRecord(workspaceStorageKeys(workspace).state);
        if (journal === undefined) throw new Error("当前没有已保存的学习同步记录。");
        return { format: "tarnel-learning-sync-export", version: 1, exportedAt, journal };
      };
      // The first ten characters are the UTC date: 2027-01-04T23:00:00.000Z gives 2027-01-04, even
      // where the local day is already the 5th.
      const file = { name: `strivana-learning-sync-${exportedAt.slice(0, 10)}.json`, title: "导出学习同步记录", read };
      await deliverAccountFile(workspace, file, signal, translate);
      return "已发起导出，请确认文件保存成功后再清除副本。";
    });
  return { exportLearningSyncRecord, task };
}
