import { type ReactNode, useState } from "react";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { useGrowthClock } from "../../../ui/device/useGrowthClock";
import { Icon } from "../../../ui/icons/Icon";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Details } from "../../../ui/primitives/Details";
import { InkPanel } from "../../../ui/primitives/Panel";
import { Status } from "../../../ui/primitives/Status";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { useAccountExports } from "./useAccountExports";
import "./AccountDataExportPanel.css";

type AccountDataExportPanelProps = {
  workspace: LearnerWorkspace;
  /** Something else on the page has the primary button. */
  quiet: boolean;
};

const backups = { "/help/local-data": "本机数据与备份" };
const otherExports = {
  "/portfolio/cloud": "模拟账户导出",
  "/growth": "成长记录导出",
  "/lab/tasks": "教学任务导出",
};
const otherRecords = {
  "/learning/pending-time": "待处理学习时长",
  "/learning/time-archive": "学习时长归档",
  "/learning/selection-copies": "课节选择副本",
};

/** Lets learners take along what the cloud and this device hold of them. */
export function AccountDataExportPanel({ workspace, quiet }: AccountDataExportPanelProps) {
  const translate = useInterfaceText();
  const { journal } = useLearningSync();
  const { job, task, reading, exportCloud, exportDevice, clearSnapshot } = useAccountExports(workspace);
  const now = useGrowthClock();
  const [isClearing, setClearing] = useState(false);
  return (
    <div className="data-export">
      <InkPanel>
        <h2>{translate("账号数据导出")}</h2>
        <p className="secondary">
          {translate(
            "可导出云端的个人资料、问卷偏好、学习进度、事件、练习版本、账户学习复盘和回执；本机导出另含此设备的工具记录、模拟账本与待同步原文。",
          )}
        </p>
        <div className="stack">
          {job && (
            <p className="note">
              {translate("已保留导出任务。")}
              <EnglishGap />
              {!job.manifest
                ? translate("创建回执尚未确认，重试使用相同请求。")
                : Date.parse(job.manifest.expiresAt) <= now
                  ? translate("快照已过期，清理后可重新导出。")
                  : translate("快照有效至 {0}；重试读取同一份快照。", localTime(job.manifest.expiresAt))}
            </p>
          )}
          {journal?.dataBlock?.kind === "closed" && (
            <p className="note">{translate("云端学习数据已删除，当前设备记录可单独导出。")}</p>
          )}
          <Button
            variant={quiet || isClearing ? "secondary" : "primary"}
            busy={reading !== undefined}
            disabled={task.busy || job === undefined}
            onClick={() => void exportCloud()}
          >
            {!reading && <Icon name="download" />} {translate(job ? "继续云端数据导出" : "导出云端学习数据")}
          </Button>
          {reading ? (
            <>
              <Status busy>{reading}</Status>
              <Button variant="text" onClick={task.stop}>
                {translate("停止本次导出读取")}
              </Button>
            </>
          ) : (
            <Button variant="secondary" disabled={task.busy} onClick={() => void exportDevice()}>
              <Icon name="download" /> {translate("导出此设备账号数据")}
            </Button>
          )}
          <TaskOutcome task={task} />
          {job && !reading && !isClearing && (
            <Button variant="text" disabled={task.busy} onClick={() => setClearing(true)}>
              {translate("清理此导出快照")}
            </Button>
          )}
          {job && isClearing && (
            <Confirmation
              label={translate("确认清理导出快照")}
              confirm={translate("确认清理导出快照")}
              cancel={translate("保留导出快照")}
              busy={task.busy}
              onConfirm={() => void clearSnapshot(job.requestId).then(() => setClearing(false))}
              onCancel={() => setClearing(false)}
            >
              {translate("将移除这份服务端导出副本和本机任务标记。账号原数据与已下载文件保持；之后需重新创建快照。")}
            </Confirmation>
          )}
        </div>
        <div className="note">
          <Elsewhere ways={backups}>
            {translate("这里导出的文件供查看和留存，不能导回。换设备或清除网站数据前，请另存一份可恢复的备份。")}
          </Elsewhere>
          <Details summary={translate("这些文件不包含什么")}>
            <Elsewhere ways={otherExports}>
              {translate("独立账号模拟账户、成长奖励及教学任务请分别在对应页面导出；这里的学习快照不包含它们。")}
            </Elsewhere>
            <Elsewhere ways={otherRecords}>
              {translate("尚未入账的学习时长、时长归档和课节选择副本不在本机导出中，可分别导出。")}
            </Elsewhere>
            <p>
              {translate(
                "仅包含当前项目与账号。游客资料、课程后台草稿、登录凭据和其他账号分别管理；图片的临时预览不在备份中。",
              )}
            </p>
          </Details>
        </div>
      </InkPanel>
    </div>
  );
}

/** What the exports leave out, and where it is. */
function Elsewhere({ ways, children }: { ways: Readonly<Record<string, string>>; children: ReactNode }) {
  const translate = useInterfaceText();
  return (
    <>
      <p>{children}</p>
      <ul>
        {Object.entries(ways).map(([to, name]) => (
          <li key={to}>
            <OriginLink id={`export${to.replaceAll("/", "-")}`} to={to}>
              {translate(name)}
            </OriginLink>
          </li>
        ))}
      </ul>
    </>
  );
}
