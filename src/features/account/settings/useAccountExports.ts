/*
 * Runs the exports of an account's data, one from the cloud and one from this device, and keeps
 * track of the cloud's export job. All of the actions share one task, which carries their outcome.
 * The job is read at the start, on each notice of a change, and again after an export or a
 * cleanup, so the page shows what is stored rather than what was expected.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { deliverAccountFile } from "../../../cloud/account/accountFile";
import { cancelCloudExport, readCloudExport } from "../../../cloud/account/cloudExport";
import { buildDeviceExport } from "../../../cloud/account/deviceExport";
import { readCloudExportJob, subscribeCloudExportJob } from "../../../cloud/account/exportJob";
import type { CloudExportJob } from "../../../domain/account/cloudExportJob";
import { errorText } from "../../../domain/base/errorText";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** The files that a learner can take from the account, and the snapshot that one of them is read from. */
export function useAccountExports(workspace: LearnerWorkspace) {
  const translate = useInterfaceText();
  const task = useTask("导出未完成，未生成部分文件。");
  /** Missing until it is read, null when there is none. */
  const [job, setJob] = useState<CloudExportJob | null>();
  const [reading, setReading] = useState<string>();

  // An effect event, so the effect below can report through the current task without subscribing
  // anew on each render.
  const tellFailure = useEffectEvent((error: unknown) => task.refuse(errorText(error, "无法读取导出任务。")));
  useEffect(() => {
    const follow = () => void readCloudExportJob(workspace).then(setJob, (error) => tellFailure(error));
    follow();
    return subscribeCloudExportJob(workspace, follow);
  }, [workspace]);

  // Both exports go through here. The reading is passed on as a function, so that
  // `deliverAccountFile` decides when it runs.
  const deliver = (kind: "cloud" | "device", title: string, signal: AbortSignal, read: () => Promise<object>) => {
    // The first eight characters of the user id tell accounts apart, and the time in milliseconds
    // tells one export from the next.
    const name = `strivana-${kind}-data-${workspace.userId.slice(0, 8)}-${Date.now()}.json`;
    return deliverAccountFile(workspace, { name, title, read }, signal, translate);
  };

  return {
    job,
    task,
    /** How far the cloud's snapshot is read, while it is. */
    reading,

    exportCloud: () =>
      task.run(async (signal) => {
        setReading(translate("正在核对账号数据…"));
        // With 40 of 120 records read, the placeholders become 40/120.
        const tellProgress = (read: number, total: number) =>
          setReading(translate("正在读取云端快照：{0}/{1} 条", read, total));
        try {
          await deliver("cloud", "导出账号云端学习数据", signal, () =>
            readCloudExport(workspace, job ?? null, signal, tellProgress),
          );
        } catch (error) {
          // Stopping on purpose isn't a failure. Returning a text ends the task normally, while
          // other errors go on to be shown as such.
          if (signal.aborted) return "已停止读取；导出任务保留，可继续或清理快照。";
          throw error;
        } finally {
          // Runs after success, failure and stopping alike, as each of them can leave the job in
          // another state.
          setReading(undefined);
          setJob(await readCloudExportJob(workspace));
        }
        return "已发起完整快照下载，请确认文件保存成功。云端原记录保持；下载完成后可清理导出副本。";
      }),

    exportDevice: () =>
      task.run(async (signal) => {
        await deliver("device", "导出此设备账号数据", signal, () => buildDeviceExport(workspace));
        return "已发起本机账号数据下载，请确认文件保存成功。包含原文和待同步记录，导出不会改变现有数据。";
      }, "本机导出未完成。"),

    clearSnapshot: (requestId: string) =>
      task.run(async () => {
        // The job is read only after the cancellation has gone through. If that fails, the shown
        // job stays as it was.
        await cancelCloudExport(workspace, requestId);
        setJob(await readCloudExportJob(workspace));
        return "此导出快照已清理，账号原数据和已下载文件保持。";
      }, "快照清理尚未确认，任务保留。"),
  };
}
