import { useState } from "react";
import { indentedJson } from "../../../domain/base/readJson";
import type { LearningOutboxRecord } from "../../../domain/sync/cloudOutboxRecord";
import { dropOutboxRecovery, restoreOutboxRecovery } from "../../../state/cloudLessons/outbox";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Details } from "../../../ui/primitives/Details";
import { RawText } from "../../../ui/primitives/RawText";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import type { CloudStudy } from "./cloudStudy";

type RecoveryCopiesProps = { study: CloudStudy; record: LearningOutboxRecord };

/** What gave way to the cloud's progress. */
export function RecoveryCopies(props: RecoveryCopiesProps) {
  const translate = useInterfaceText();
  const { recovery } = props.record;
  if (recovery.length === 0) return null;
  return (
    <Details summary={translate("恢复副本（{0}）", recovery.length)}>
      {recovery.map((copy, index) => (
        <RecoveryCopy key={copy.id} {...props} copy={copy} number={index + 1} />
      ))}
    </Details>
  );
}

type RecoveryCopyProps = RecoveryCopiesProps & { copy: LearningOutboxRecord["recovery"][number]; number: number };

function RecoveryCopy({ study, record, copy, number }: RecoveryCopyProps) {
  const translate = useInterfaceText();
  const task = useTask();
  const [question, setQuestion] = useState<"restore" | "delete">();
  /** The record as it was when the learner was asked. */
  const [compared, setCompared] = useState(record);
  const ask = (next: typeof question) => {
    setCompared(record);
    setQuestion(next);
  };
  const carryOut = () =>
    task.run(async () => {
      const { scope, localRevision } = compared;
      const done =
        question === "delete"
          ? dropOutboxRecovery(scope, copy.id)
          : restoreOutboxRecovery(scope, copy.id, localRevision);
      study.hold(await done);
      setQuestion(undefined);
    });
  return (
    <section className="stack">
      <h3>{translate("副本 {0} · {1} 条未提交操作", number, copy.events.length)}</h3>
      <RawText isWhole>{indentedJson(copy.draft)}</RawText>
      {question ? (
        <Confirmation
          label={translate("确认处理学习副本")}
          confirm={translate("确认处理")}
          cancel={translate("取消")}
          busy={task.busy}
          onConfirm={() => void carryOut()}
          onCancel={() => setQuestion(undefined)}
        >
          {question === "delete"
            ? translate("确认删除这份恢复副本？请先导出需要保留的内容。")
            : translate("确认将副本恢复为本设备未提交选择？不会自动上传，也不会更改云端记录。")}
        </Confirmation>
      ) : (
        <div className="row">
          <Button variant="quiet" disabled={record.events.length > 0} onClick={() => ask("restore")}>
            {translate("恢复未提交选择")}
          </Button>
          <Button variant="text" onClick={() => ask("delete")}>
            {translate("删除此副本")}
          </Button>
        </div>
      )}
      <TaskOutcome task={task} />
    </section>
  );
}
