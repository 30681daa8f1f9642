/*
 * Lets the learner compare the progress on this device with that in the cloud and, after
 * confirming, go on from the cloud's. While the record has no remote state, the main button reads
 * it; afterwards the same button picks the record for the confirmation. Confirming passes that
 * very record to resetOutboxToCloud and gives the result to the study. The two panels measure both
 * places against the same number of steps.
 */
import { type Ref, useState } from "react";
import { canChooseCloud, lacksRoomForCopy } from "../../../domain/sync/cloudComparison";
import { type LearningOutboxRecord, progressOf } from "../../../domain/sync/cloudOutboxRecord";
import { resetOutboxToCloud } from "../../../state/cloudLessons/outbox";
import { useOnline } from "../../../ui/device/useOnline";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Alert } from "../../../ui/primitives/Feedback";
import { ProgressTrack } from "../../../ui/primitives/ProgressTrack";
import type { Task } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { StepLayout } from "../player/StepLayout";
import { noStep } from "./cloudStepProps";
import type { CloudStudy } from "./cloudStudy";
import "./CloudComparison.css";

type CloudComparisonProps = {
  study: CloudStudy;
  record: LearningOutboxRecord;
  task: Task;
  heading: Ref<HTMLHeadingElement>;
};

/** Something happened elsewhere that this device's work doesn't follow from. The learner sees both, and decides. */
export function CloudComparison({ study, record, task, heading }: CloudComparisonProps) {
  const translate = useInterfaceText();
  const isOnline = useOnline();
  /** The record as it was when the learner compared. */
  const [chosen, setChosen] = useState<LearningOutboxRecord>();
  const { conflict, remote, scope } = record;
  const isFull = lacksRoomForCopy(record);
  // Without a conflict these words are the title; with one they head the section below instead, so
  // they don't appear twice.
  const bothPlaces = "云端与本设备进度";

  // Takes the record that was compared, not the current one, which may have changed while the
  // confirmation was open.
  const choose = (compared: LearningOutboxRecord) =>
    task.run(async () => {
      // The study must hold the new record before the flush begins. If the reset fails, the lines
      // after it don't run: the study keeps its record, and the confirmation stays open.
      study.hold(await resetOutboxToCloud(scope, compared));
      setChosen(undefined);
      // Not awaited, so the task doesn't stay busy until the flush is over.
      void study.flush();
    });
  const wayOut = () => {
    // Reading depends on a connection and on the task. Choosing below asks for neither, as it
    // merely opens the confirmation.
    if (!remote)
      return (
        <Button disabled={!isOnline} busy={task.busy} onClick={() => void task.run(() => study.read())}>
          {translate("读取云端学习进度")}
        </Button>
      );
    // The check on chosen keeps the compared record from being replaced while its confirmation is
    // open. isFull blocks the choice because it leaves a recovery copy, and the alert below then
    // says what to do.
    return (
      <Button disabled={!canChooseCloud(record) || isFull || chosen !== undefined} onClick={() => setChosen(record)}>
        {translate("选择云端进度")}
      </Button>
    );
  };
  return (
    <StepLayout
      frame={{ ...noStep, heading }}
      eyebrow={translate("云端续学")}
      title={translate(!conflict ? bothPlaces : conflict.kind === "source" ? "课程来源需要核对" : "进度需要比较")}
      words={
        conflict && (
          <p className="secondary">
            {translate("另一设备、课程或当前任务发生变化。本设备的作答和待同步内容已保留，请先读取云端学习进度。")}
          </p>
        )
      }
      mainButton={wayOut()}
    >
      {remote && (
        <section className="cloud-places">
          {conflict && <h2>{translate(bothPlaces)}</h2>}
          <PlaceOnDevice study={study} />
          <PlaceInCloud study={study} record={record} />
          <p className="note">
            {translate("使用云端进度会将本设备待同步内容和选择保留为恢复副本，不会自动重发旧的完成标志。")}
          </p>
          {!conflict && record.events[0]?.attempted && (
            <p className="note">{translate("原请求的结果仍未知，请先沿用原编号重试，不能直接丢弃。")}</p>
          )}
        </section>
      )}
      {isFull && <Alert>{translate("已有三份恢复副本。请先导出并删除一份，再选择云端进度。")}</Alert>}
      {chosen && (
        <Confirmation
          label={translate("确认处理学习副本")}
          confirm={translate("确认处理")}
          cancel={translate("取消")}
          busy={task.busy}
          onConfirm={() => void choose(chosen)}
          onCancel={() => setChosen(undefined)}
        >
          {translate("确认使用刚才比较的云端进度？本设备内容将保留为恢复副本。")}
        </Confirmation>
      )}
    </StepLayout>
  );
}

/**
 * The device's step goes into ahead while value stays 0, whereas PlaceInCloud fills value. So the
 * track doesn't show work on this device as progress in the cloud.
 */
function PlaceOnDevice({ study }: { study: CloudStudy }) {
  const translate = useInterfaceText();
  const { preview } = study.get();
  // currentStep counts from 0 and the learner from 1: a preview at 2 reads as step 3. Without a
  // preview the 0 can't be mistaken for the first step.
  const step = preview ? preview.currentStep + 1 : 0;
  const label = translate("本设备预览：");
  return (
    <div>
      <p>
        {label} <strong>{translate("第 {0} 步", step)}</strong>
      </p>
      <ProgressTrack value={0} ahead={step} max={study.steps.length} label={label} />
    </div>
  );
}

function PlaceInCloud({ study, record: { remote } }: Pick<CloudComparisonProps, "study" | "record">) {
  const translate = useInterfaceText();
  // Remote state can exist without progress, which gives 0; progress at currentStep 0 gives 1. The
  // version has its own fallback, a text that says it is unavailable.
  const step = remote?.progress ? progressOf(remote).currentStep + 1 : 0;
  const label = translate("云端：");
  return (
    <div>
      <p>
        {label}{" "}
        <strong>{translate("第 {0} 步，发布版本 {1}", step, remote?.activeVersion ?? translate("不可用"))}</strong>
      </p>
      <ProgressTrack value={step} max={study.steps.length} label={label} />
    </div>
  );
}
