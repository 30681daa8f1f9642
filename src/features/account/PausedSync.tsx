import { useState } from "react";
import { useLearningSync } from "../../cloud/sync/learningSync";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Confirmation } from "../../ui/primitives/Confirmation";
import type { Task } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useLearnerAuth } from "./learnerAuth";

type PausedSyncProps = {
  /** Whether the learner is being asked. Pages with other questions ask one at a time. */
  isAsked: boolean;
  onAsk: (isAsked: boolean) => void;
  resume: () => unknown;
};

/** Why the sync is paused, and what the learner agrees to before it goes on. Nothing while it isn't. */
export function PausedSync({ isAsked, onAsk, resume }: PausedSyncProps) {
  const translate = useInterfaceText();
  const { journal, working } = useLearningSync();
  if (!journal?.paused) return null;
  const { dataBlock, privacyResetId, lastSuccessAt } = journal;
  // Whoever has just erased that history may not want to resume.
  const isErased = privacyResetId !== undefined && lastSuccessAt === undefined;
  return (
    <>
      <Card tone="notice">
        <p>{translate(pauseNotice(dataBlock))}</p>
        {!dataBlock && (
          <p>
            {translate(
              isErased
                ? "账号中已删除的学习记录不会回来。恢复同步后，新的学习才会计入账号。"
                : "恢复同步之前，学习不会计入账号，连胜可能中断。",
            )}
          </p>
        )}
        {dataBlock && (
          <Button variant="secondary" to="/account/settings/data#data-actions">
            {translate("前往数据与安全")}
          </Button>
        )}
        <Button variant={dataBlock ? "text" : "secondary"} disabled={working} onClick={() => onAsk(true)}>
          {translate(dataBlock ? "重新核对学习空间" : "恢复学习同步")}
        </Button>
      </Card>
      {isAsked && (
        <Confirmation
          label={translate("确认恢复学习同步")}
          confirm={translate("确认恢复同步")}
          cancel={translate("取消恢复")}
          busy={working}
          onConfirm={() => {
            onAsk(false);
            resume();
          }}
          onCancel={() => onAsk(false)}
        >
          {translate(
            dataBlock
              ? "只核对账号当前空间；若已删除或代次不同，继续保留本机记录并暂停，不会将旧队列改为新代次。"
              : "恢复后，账号的云端学习历史可能重新出现在本机；存在不同记录时需另行核对。",
          )}
        </Confirmation>
      )}
    </>
  );
}

/** The same on pages where the learner has just done what paused it. */
export function ResumeSync({ task }: { task: Task }) {
  const { journal, resume } = useLearningSync();
  const { setNotice } = useLearnerAuth();
  const [isAsked, setAsked] = useState(false);
  if (journal?.dataBlock) return null;
  const goOn = () =>
    task.run(async () => {
      if (!(await resume())) throw new Error("The sync is still paused.");
      // After a new beginning, it says that this is left to do.
      setNotice("");
      return "学习同步已恢复。";
    }, "学习同步尚未恢复，请检查网络后重试。");
  return <PausedSync isAsked={isAsked} onAsk={setAsked} resume={goOn} />;
}

function pauseNotice(dataBlock: LearningSyncRecord["dataBlock"]): string {
  if (!dataBlock)
    return "本机重置或恢复后已暂停同步；恢复同步会重新核对云端历史。云端记录及本机冲突副本不会因本机重置被删除。";
  return dataBlock.kind === "closed"
    ? "云端学习数据已删除，旧设备同步已暂停。本机原记录保留，可先导出；重新开始需明确建立新的学习空间。"
    : "云端已开始新的学习空间，此设备仍保留旧记录。需核对并重建本机空间，不能直接把旧队列上传到新空间。";
}
