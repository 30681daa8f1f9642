import { useEffect } from "react";
import { holdPage } from "../../platform/openSaves";
import type { listIdentityCleanupJobs } from "../../state/identityReceipts";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Alert } from "../../ui/primitives/Feedback";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useRemains } from "./useRemains";
import "./IdentityCleanupJobs.css";

type IdentityCleanupJobsProps = {
  listing: Awaited<ReturnType<typeof listIdentityCleanupJobs>> | "unreadable";
  /** Whose account is gone although this device never asked for it. */
  deletedElsewhere: string | undefined;
  onLook: () => Promise<void>;
};

/** What is left to do after accounts were deleted, or to be told about it. */
export function IdentityCleanupJobs({ listing, deletedElsewhere, onLook }: IdentityCleanupJobsProps) {
  const translate = useInterfaceText();
  const { jobs, failed } = listing === "unreadable" ? { jobs: [], failed: false } : listing;
  const { remains, task, lookAgain } = useRemains(jobs, deletedElsewhere, onLook);
  const isAtRisk = jobs.some(({ temporary }) => temporary);
  useEffect(() => (isAtRisk ? holdPage() : undefined), [isAtRisk]);

  if (remains.length === 0 && !failed && listing !== "unreadable") return null;
  return (
    <aside className="identity-cleanup" aria-label={translate("账号注销本机清理")} aria-busy={task.busy}>
      <Card tone="notice" className="stack">
        <h2>{translate("账号注销与本机清理")}</h2>
        {isAtRisk && (
          <Alert>
            {translate("部分回执仅保留在当前窗口，请保持页面并完成重试后再关闭。系统关闭或强杀无法保证恢复。")}
          </Alert>
        )}
        {failed && (
          <Alert>{translate("部分本机注销回执无法读取，不能认定没有残留；未读取的记录不会作为清理对象。")}</Alert>
        )}
        {listing === "unreadable" && (
          <Alert>{translate("本机注销清理回执暂时无法读取，未清理其他记录；可重新读取。")}</Alert>
        )}
        {remains.map(({ ownerId, clear }, index) => (
          <div key={ownerId} className="stack">
            <p>
              {translate("本机任务 {0}", index + 1)} ·{" "}
              {translate(
                clear
                  ? "云端身份已注销，本机清理待完成。"
                  : "注销请求结果尚未确认，本机副本保留。这不代表已注销成功，请核对账号服务状态。",
              )}
            </p>
            {clear && <p className="note">{translate("清理会永久删除此账号留在这台设备上的学习、问卷和模拟记录。")}</p>}
            {clear && (
              <Button variant="secondary" busy={task.busy} onClick={() => void clear()}>
                {translate("继续此账号的本机清理")}
              </Button>
            )}
          </div>
        ))}
        <TaskOutcome task={task} />
        <Button variant="text" disabled={task.busy} onClick={() => void lookAgain()}>
          {translate("重新读取清理状态")}
        </Button>
      </Card>
    </aside>
  );
}
