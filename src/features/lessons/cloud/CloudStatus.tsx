import { useSyncExternalStore } from "react";
import { deliverAccountFile } from "../../../cloud/account/accountFile";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import type { LearningOutboxRecord } from "../../../domain/sync/cloudOutboxRecord";
import { listOutboxRecords } from "../../../state/cloudLessons/outbox";
import { useOnline } from "../../../ui/device/useOnline";
import { useOutlasting } from "../../../ui/motion/useOutlasting";
import { BusyThreads } from "../../../ui/primitives/BusyThreads";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import type { Task } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import type { CloudStudy } from "./cloudStudy";
import "./CloudStatus.css";

/** What to tell whoever has asked for a sync. */
export function syncOutcome({ conflict, events }: LearningOutboxRecord): string {
  if (conflict) return "待同步内容需要比较，请读取云端进度。";
  return events.length > 0 ? "仍有学习请求待确认。" : "本设备学习请求均已确认。";
}

type CloudStatusProps = { study: CloudStudy; record: LearningOutboxRecord; task: Task; workspace: LearnerWorkspace };

/** One line on what the server knows of the lesson. It unfolds what the learner can do about it. */
export function CloudStatus({ study, record, task, workspace }: CloudStatusProps) {
  const translate = useInterfaceText();
  const isOnline = useOnline();
  const { isSyncing } = useSyncExternalStore(study.subscribe, study.get);
  const { events, conflict, snapshot, scope } = record;
  const isLate = useOutlasting(events.length > 0);
  const waiting = isLate ? events.length : 0;
  const confirmedStep = snapshot?.progress ? snapshot.progress.currentStep + 1 : 0;
  const isBusy = task.busy || isSyncing;

  const sync = () =>
    task.run(async () => {
      await study.flush();
      const { error, record: now } = study.get();
      // The page tells it already.
      if (error || !now) return undefined;
      return syncOutcome(now);
    });
  const exportCopy = () =>
    task.run((signal) => {
      const read = () => listOutboxRecords(scope);
      const file = { name: "strivana-cloud-learning-copy.json", title: "导出本设备副本", read };
      return deliverAccountFile(workspace, file, signal, translate);
    });
  return (
    <section className="cloud-status" aria-label={translate("云端学习状态")} aria-busy={isBusy}>
      <Details
        summary={
          <span>
            {waiting > 0 && isOnline && <BusyThreads />}
            {translate(
              "{0} · {1} 条待确认 · 云端已确认第 {2} 步",
              translate(isOnline ? "已联网" : "当前离线"),
              waiting,
              confirmedStep,
            )}
          </span>
        }
      >
        <h2>{translate("云端续学 · 发布版本 {0}", scope.version)}</h2>
        <p className="note">{translate("此模式将学习进度保存到账号。模拟资金保存在本机。")}</p>
        {waiting > 0 && (
          <p className="note">
            {translate("待确认进度仅是本设备预览。服务器确认后才显示云端完成，重试不会重复发奖。")}
          </p>
        )}
        <div className="row">
          <Button variant="quiet" disabled={isBusy || !isOnline} onClick={() => void task.run(() => study.read())}>
            {translate("读取云端学习进度")}
          </Button>
          <Button
            variant="quiet"
            disabled={isBusy || !isOnline || events.length === 0 || conflict !== null}
            onClick={() => void sync()}
          >
            {translate("同步／重试学习请求")}
          </Button>
          <Button variant="quiet" disabled={task.busy} onClick={() => void exportCopy()}>
            {translate("导出本设备副本")}
          </Button>
          <Button variant="text" to={`/lesson/${study.lesson.id}`}>
            {translate("切回本机学习（进度不合并）")}
          </Button>
        </div>
      </Details>
    </section>
  );
}
