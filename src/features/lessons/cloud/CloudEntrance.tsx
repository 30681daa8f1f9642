/*
 * Shows a cloud lesson that the learner hasn't begun. Without a snapshot the main button reads the
 * progress from the cloud; with one it starts the lesson, and a sentence below tells how the
 * lesson stands there.
 */
import type { Ref } from "react";
import { isOpenInCloud, type LearningOutboxRecord } from "../../../domain/sync/cloudOutboxRecord";
import { useOnline } from "../../../ui/device/useOnline";
import { Button } from "../../../ui/primitives/Button";
import type { Task } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { StepLayout } from "../player/StepLayout";
import { noStep } from "./cloudStepProps";
import type { CloudStudy } from "./cloudStudy";

type CloudEntranceProps = {
  study: CloudStudy;
  record: LearningOutboxRecord;
  task: Task;
  heading: Ref<HTMLHeadingElement>;
};

/** Before the learner has begun: what the server says about the lesson. */
export function CloudEntrance({ study, record, task, heading }: CloudEntranceProps) {
  const translate = useInterfaceText();
  const isOnline = useOnline();
  const { snapshot, scope } = record;
  // The null check has to come first, since the other two conditions read the snapshot. If one of
  // them fails, the start button is disabled.
  const isOpen = snapshot !== null && isOpenInCloud(snapshot, scope) && snapshot.prerequisitesCompleted;
  // The first obstacle found is the one named. enabled is asked before the version, so cloud
  // learning that is switched off isn't reported as a changed course.
  const standing = () => {
    if (!snapshot) return "";
    if (!snapshot.enabled) return translate("云学习尚未启用。");
    if (!isOpenInCloud(snapshot, scope)) return translate("课程发布版本已变化，请刷新课程内容。");
    if (!snapshot.prerequisitesCompleted) return translate("请先在云端完成前置课节。");
    // currentStep counts from 0, so 4 reads as step 5. Step 0 means that the snapshot has no
    // progress yet.
    return translate("可继续云端进度：第 {0} 步。", snapshot.progress ? snapshot.progress.currentStep + 1 : 0);
  };
  return (
    <StepLayout
      frame={{ ...noStep, heading }}
      eyebrow={translate("云端续学")}
      title={translate(study.lesson.title)}
      words={
        <p className="secondary">{translate("先读取云端状态，再选择开始或继续。首次使用不会把本机旧完成记录上传。")}</p>
      }
      mainButton={
        snapshot ? (
          <Button disabled={!isOpen} onClick={() => void study.start()}>
            {translate("开始／继续云端学习")}
          </Button>
        ) : (
          <Button disabled={!isOnline} busy={task.busy} onClick={() => void task.run(() => study.read())}>
            {translate("读取云端学习进度")}
          </Button>
        )
      }
    >
      {snapshot && <p>{standing()}</p>}
    </StepLayout>
  );
}
