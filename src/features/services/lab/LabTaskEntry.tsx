import type { ComponentProps } from "react";
import { practiceRuleProfiles } from "../../../domain/practice/ruleSimulator";
import { isOpenLabTask, type LabTask, maxLabAttempts } from "../../../domain/services/labTask";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { Alert } from "../../../ui/primitives/Feedback";
import { ProgressTrack } from "../../../ui/primitives/ProgressTrack";
import { Status } from "../../../ui/primitives/Status";
import { Tag } from "../../../ui/primitives/Tag";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { ConfirmationNote } from "./BeginTask";
import { LabTaskResultView } from "./LabTaskResultView";
import type { LabTasks } from "./useLabTasks";
import "./LabTaskEntry.css";

const statuses: Readonly<Record<LabTask["status"], [label: string, tone: ComponentProps<typeof Tag>["tone"]]>> = {
  queued: ["已持久排队", "purple"],
  running: ["正在执行本机规则", "purple"],
  succeeded: ["已完成并保存", "green"],
  failed: ["失败", "amber"],
  cancelled: ["已取消", "neutral"],
  timed_out: ["已超时", "amber"],
};
const phases: Readonly<Record<LabTask["phase"], string>> = {
  queued: "等待执行",
  "loading-sources": "读取授权课程",
  retrieving: "检索原文",
  replaying: "执行历史规则",
  "preparing-image": "验证图片输入",
  persisting: "保存结果",
  finished: "结束",
};
const errors: Readonly<Record<string, string>> = {
  ASSET_EXPIRED: "图片已过期，请重新选择",
  ASSET_MISSING: "图片已删除或不可用",
  SOURCE_UNAVAILABLE: "授权课程来源暂不可读，未编造答案。",
  EXECUTION_FAILED: "本机任务执行失败，原输入和版本保留，可核对后重试。",
  TIMEOUT: "任务达到执行期限，已停止；可核对后重试。",
};

type LabTaskEntryProps = {
  task: LabTask;
  tasks: LabTasks;
  /** The learner knows what these tasks are. */
  isUnderstood: boolean;
  mayRetry: boolean;
  /** Whether it is one of the two replays that are compared. */
  isPicked: boolean;
  mayPick: boolean;
  onPick: (isPicked: boolean) => void;
};

export function LabTaskEntry({ task, tasks, isUnderstood, mayRetry, isPicked, mayPick, onPick }: LabTaskEntryProps) {
  const translate = useInterfaceText();
  const { id, input, status, phase, attempt, recovered, processedObservations, usage, error, updatedAt } = task;
  const [label, tone] = statuses[status];
  const standing = useAnnouncement<HTMLElement>(300, true);
  const isReplay = input.kind === "bot-replay";
  const isDone = status === "succeeded";
  const isSpent = attempt >= maxLabAttempts;
  const facts = [
    localTime(updatedAt),
    translate("编号 {0}", id.slice(0, 8)),
    translate("输入摘要 {0}", task.inputHash.slice(0, 12)),
    attempt > 1 && translate("第 {0} 次", attempt),
    recovered > 0 && translate("恢复 {0} 次", recovered),
  ];
  return (
    <article className="lab-task">
      <header className="ends" ref={standing}>
        <h3>{titleOf(task, translate)}</h3> <Tag tone={tone}>{translate(label)}</Tag>
      </header>
      {isOpenLabTask(task) && (
        <>
          {processedObservations > 0 && (
            <ProgressTrack label={translate(phases[phase])} value={processedObservations} max={usage.observations} />
          )}
          <Status busy>{translate(phases[phase])}</Status>
        </>
      )}
      {error && errors[error] && <Alert>{translate(errors[error])}</Alert>}
      {isDone && <LabTaskResultView task={task} />}
      {isDone && isReplay && (
        <Checkbox checked={isPicked} disabled={!isPicked && !mayPick} onChange={onPick}>
          {translate("加入两次回放对比")}
          <span className="visually-hidden">
            {" "}
            {[titleOf(task, translate), localTime(updatedAt)].join(factSeparator)}
          </span>
        </Checkbox>
      )}
      <footer className="ends">
        <span className="meta">{facts.filter(Boolean).join(factSeparator)}</span>
        {isOpenLabTask(task) ? (
          <Button variant="text" busy={tasks.task.busy} onClick={() => void tasks.cancel(task)}>
            {translate("取消此任务")}
          </Button>
        ) : (
          <Button variant="text" disabled={!mayRetry || isSpent} onClick={() => void tasks.retry(task)}>
            {translate(isDone && isReplay ? "按原参数再次回放" : "按原输入重试")}
          </Button>
        )}
      </footer>
      {!isOpenLabTask(task) &&
        (isSpent ? (
          <p className="note">{translate("已试满 {0} 次，可以用表单创建新任务。", maxLabAttempts)}</p>
        ) : (
          !isUnderstood && <ConfirmationNote />
        ))}
    </article>
  );
}

export function titleOf({ input }: LabTask, translate: ReturnType<typeof useInterfaceText>): string {
  if (input.kind === "coach-retrieval") return input.question;
  return translate(input.kind === "bot-replay" ? practiceRuleProfiles[input.strategy].label : "本机图片输入准备");
}
