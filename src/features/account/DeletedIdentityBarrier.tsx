import { type ReactNode, useEffect, useState } from "react";
import { learnerBackendClient } from "../../cloud/learner/learnerClient";
import { type LearnerWorkspace, type Workspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { onReturn } from "../../platform/learnerReturn";
import { newestLast } from "../../platform/newestLast";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { stoppable } from "../../platform/stoppable";
import { hear } from "../../platform/windowEvents";
import { type IdentityStanding, readIdentityStanding } from "../../state/identityStanding";
import { commitJournal } from "../../state/journal/commitJournal";
import { Button } from "../../ui/primitives/Button";
import { OpeningPage } from "../../ui/primitives/OpeningPage";
import { useInterfaceText } from "../../ui/text/interfaceText";

type DeletedIdentityBarrierProps = {
  workspace: Workspace;
  /** Gets an id that changes when the learner's records are replaced as a whole. All pages begin anew then. */
  children: (privacyResetId: string) => ReactNode;
};

/** Closes a learner's pages for good once the account is deleted, in every tab. */
export function DeletedIdentityBarrier({ workspace, children }: DeletedIdentityBarrierProps) {
  if (workspace.kind === "guest") return children("");
  return <LearnerBarrier workspace={workspace}>{children}</LearnerBarrier>;
}

function LearnerBarrier({ workspace, children }: DeletedIdentityBarrierProps & { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const { standing, failed, check } = useIdentityStanding(workspace);
  if (standing?.kind === "open") return children(standing.resetId);
  if (standing) return <ClosedPages userId={workspace.userId} kind={standing.kind} />;
  if (!failed) return <OpeningPage line="正在核对账号本机空间…" />;
  return (
    <OpeningPage isFailed line="账号本机注销状态暂无法安全核对，未恢复私有页面。请重试读取。">
      <Button variant="secondary" onClick={check}>
        {translate("重新核对账号空间")}
      </Button>
    </OpeningPage>
  );
}

function useIdentityStanding(workspace: LearnerWorkspace) {
  const [standing, setStanding] = useState<IdentityStanding>();
  const [failed, setFailed] = useState(false);
  useEffect(() => {
    if (failed) return undefined;
    return stoppable((signal) => {
      const { state } = workspaceStorageKeys(workspace);
      const read = newestLast(() => readIdentityStanding(workspace));
      let isKnown = false;
      const look = async () => {
        try {
          const found = await read();
          if (signal.aborted) return;
          isKnown = true;
          setStanding((last) => (last?.kind === found.kind && last.resetId === found.resetId ? last : found));
        } catch {
          // Open pages stay until something is found against them: what a learner types there isn't lost to a failed reading.
          if (!signal.aborted && !isKnown) setFailed(true);
        }
      };
      const lookAgain = () => void look();
      signal.addEventListener("abort", commitJournal.subscribeJournalKey(state, lookAgain));
      onChangeElsewhere(state, lookAgain, signal);
      onReturn((to) => to === "page" && lookAgain(), signal);
      hear("tarnel-identity-cleanup-updated", lookAgain, signal);
      hear("tarnel-workspace-rebuilt", ({ storageKey }) => storageKey === state && lookAgain(), signal);
      lookAgain();
    });
  }, [workspace, failed]);
  return { standing, failed, check: () => setFailed(false) };
}

function ClosedPages({ userId, kind }: { userId: string; kind: IdentityStanding["kind"] }) {
  const translate = useInterfaceText();
  const [failed, setFailed] = useState(false);
  const isConfirmed = kind !== "marked";
  const leave = () => {
    try {
      learnerBackendClient?.signOutHere(userId);
    } catch {
      setFailed(true);
    }
  };
  useEffect(() => {
    if (kind !== "forgotten") return;
    try {
      // The page that cleared this device may have closed before it could.
      learnerBackendClient?.signOutHere(userId);
    } catch {
      // The button is still there.
    }
  }, [kind, userId]);
  return (
    <OpeningPage line={isConfirmed ? "此学习者身份已注销" : "此账号的本机记录已标记注销"}>
      <p>
        {translate(
          isConfirmed
            ? "此账号的旧页面已停止。本机清理任务可在上方继续，游客与其他账号不受影响。"
            : "旧版本机注销标记已停止此账号页面。这不能确认云端身份已注销；未取得确认回执，不自动清理其他副本。",
        )}
      </p>
      {failed && <p role="alert">{translate("本机退出未完成，请重试；注销屏障保持。")}</p>}
      <Button variant="secondary" onClick={leave}>
        {translate(isConfirmed ? "退出已注销身份" : "返回游客模式")}
      </Button>
    </OpeningPage>
  );
}
