import { useContext, useEffect, useEffectEvent } from "react";
import { accountForgotten, recoverDeletion } from "../../cloud/account/deleteAccount";
import { learnerBackendClient } from "../../cloud/learner/learnerClient";
import type { SignInSession } from "../../cloud/learner/signInService";
import type { KnownReceipt } from "../../domain/learner/identityReceipt";
import { stoppable } from "../../platform/stoppable";
import type { listIdentityCleanupJobs } from "../../state/identityReceipts";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Alert } from "../../ui/primitives/Feedback";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { IdentityCleanupContext } from "./identityCleanup";
import { useLearnerAuth } from "./learnerAuth";
import "./IdentityCleanupJobs.css";

type IdentityCleanupJobsProps = {
  listing: Awaited<ReturnType<typeof listIdentityCleanupJobs>> | "unreadable";
  /** Who was signed in when the page opened. */
  session: SignInSession | undefined;
  onLook: () => Promise<void>;
};

/** What is left to do after accounts were deleted, or to be told about it. */
export function IdentityCleanupJobs({ listing, session, onLook }: IdentityCleanupJobsProps) {
  const translate = useInterfaceText();
  const loadCleanUp = useContext(IdentityCleanupContext);
  const { setNotice } = useLearnerAuth();
  const task = useTask("本机清理未完成，可继续同一次操作。");
  const { jobs, failed } = listing === "unreadable" ? { jobs: [], failed: false } : listing;
  const isAtRisk = jobs.some(({ temporary }) => temporary);
  useEffect(() => {
    if (!isAtRisk) return undefined;
    return stoppable((signal) =>
      window.addEventListener("beforeunload", (event) => event.preventDefault(), { signal }),
    );
  }, [isAtRisk]);

  const cleanUp = (job: KnownReceipt) =>
    task.run(async () => {
      await (
        await loadCleanUp()
      )(workspaceOf(job), job.requestId);
      learnerBackendClient?.signOutHere(job.ownerId);
      setNotice(accountForgotten);
      await onLook();
    });
  useUnfinishedDeletions(jobs, session, cleanUp);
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
        {jobs.map((job, index) => (
          <div key={job.requestId} className="stack">
            <p>
              {translate("本机任务 {0}", index + 1)} ·{" "}
              {translate(
                job.phase === "confirmed"
                  ? "云端身份已注销，本机清理待完成。"
                  : "注销请求结果尚未确认，本机副本保留。这不代表已注销成功，请核对账号服务状态。",
              )}
            </p>
            {job.phase === "confirmed" && (
              <Button variant="secondary" busy={task.busy} onClick={() => void cleanUp(job)}>
                {translate("继续此账号的本机清理")}
              </Button>
            )}
          </div>
        ))}
        <TaskOutcome task={task} />
        <Button variant="text" disabled={task.busy} onClick={() => void task.run(onLook)}>
          {translate("重新读取清理状态")}
        </Button>
      </Card>
    </aside>
  );
}

/** Goes on with deletions that an earlier page began, also when it closed before it heard that the account is gone. */
function useUnfinishedDeletions(
  jobs: readonly KnownReceipt[],
  session: SignInSession | undefined,
  cleanUp: (job: KnownReceipt) => Promise<void>,
): void {
  const loadCleanUp = useContext(IdentityCleanupContext);
  const { setNotice } = useLearnerAuth();
  const goOn = useEffectEvent(async () => {
    for (const job of jobs.filter(({ createdAt }) => Date.parse(createdAt) < performance.timeOrigin)) {
      if (job.phase === "confirmed") await cleanUp(job);
      else if (job.ownerId === session?.user.id) {
        const notice = await recoverDeletion(workspaceOf(job), job.requestId, session, await loadCleanUp());
        if (notice) setNotice(notice);
      }
    }
  });
  useEffect(() => {
    // Whatever fails, the receipt is still there the next time.
    goOn().catch(() => undefined);
  }, []);
}

function workspaceOf({ projectUrl, ownerId: userId }: KnownReceipt) {
  return { kind: "learner", projectUrl, userId } as const;
}
