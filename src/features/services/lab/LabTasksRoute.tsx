import { useEffect, useEffectEvent, useState } from "react";
import { openLabScope } from "../../../cloud/services/openLabScope";
import { useLearnerSession } from "../../../cloud/session/learnerSession";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import type { LabTaskScope } from "../../../domain/services/labTask";
import { onReturn } from "../../../platform/learnerReturn";
import { stoppable } from "../../../platform/stoppable";
import { Button } from "../../../ui/primitives/Button";
import { Card } from "../../../ui/primitives/Card";
import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Status } from "../../../ui/primitives/Status";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LabTasksPage } from "./LabTasksPage";

/** The learner's tasks, once it is certain whose learning space they belong to. */
export function LabTasksRoute() {
  const { workspace } = useLearnerSession();
  return workspace.kind === "guest" ? <GuestNote /> : <LabTasksGate workspace={workspace} />;
}

function GuestNote() {
  const translate = useInterfaceText();
  return (
    <Page>
      <PageHeading title="课程检索与 Bot 教学任务" back={<PageBackLink to="/tools" />} />
      <Card>
        <p>{translate("请先登录学习者账号，才能保存、恢复和核对任务。现有本机工具仍可从工具页使用。")}</p>
        <Button to="/account">{translate("打开学习者账号")}</Button>
      </Card>
    </Page>
  );
}

function LabTasksGate({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const [scope, setScope] = useState<LabTaskScope>();
  const task = useTask("任务空间未确认，请重试。");
  const check = () => task.run(async (signal) => setScope(await openLabScope(workspace, signal)));
  const checkIfOpen = useEffectEvent(() => void (scope ?? check()));
  useEffect(() => {
    checkIfOpen();
    return stoppable((signal) => onReturn((to) => to === "network" && checkIfOpen(), signal));
  }, []);

  if (scope) return <LabTasksPage scope={scope} />;
  return (
    <Page>
      <PageHeading eyebrow="LOCAL LEARNING LAB" title="持久任务与教育规则回放" back={<PageBackLink to="/tools" />} />
      {task.outcome ? (
        <div className="stack">
          <TaskOutcome task={task} />
          <Button onClick={() => void check()}>{translate("重新核对任务空间")}</Button>
          <Button variant="text" to="/account">
            {translate("核对账号学习空间与重建状态")}
          </Button>
        </div>
      ) : (
        <Status busy>{translate("正在核对账号任务空间…")}</Status>
      )}
    </Page>
  );
}
