import { useSyncExternalStore } from "react";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { type LearningOutboxRecord, progressOf } from "../../../domain/sync/cloudOutboxRecord";
import { settings } from "../../../platform/settings/builtSettings";
import { useStepLock } from "../../../ui/motion/useStepLock";
import { BackControl } from "../../../ui/navigation/BackControl";
import { useStepHeading } from "../../../ui/navigation/useStepHeading";
import { Alert } from "../../../ui/primitives/Feedback";
import { Page } from "../../../ui/primitives/Page";
import { ProgressTrack } from "../../../ui/primitives/ProgressTrack";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { FundingLedgerPanel } from "../../market/funding/FundingLedgerPanel";
import { CloudComparison } from "./CloudComparison";
import { CloudCompletion } from "./CloudCompletion";
import { CloudEntrance } from "./CloudEntrance";
import { CloudStatus } from "./CloudStatus";
import { CloudStep } from "./CloudStep";
import type { CloudStudy } from "./cloudStudy";
import { OlderVersions } from "./OlderVersions";
import { RecoveryCopies } from "./RecoveryCopies";
import "../player/LessonPlayer.css";

type CloudLessonViewProps = { study: CloudStudy; record: LearningOutboxRecord; workspace: LearnerWorkspace };

/** The lesson with how far the server has confirmed it, and whatever the learner has to decide first. */
export function CloudLessonView({ study, record, workspace }: CloudLessonViewProps) {
  const translate = useInterfaceText();
  const { preview, isReviewing, error } = useSyncExternalStore(study.subscribe, study.get);
  const task = useTask();
  const lock = useStepLock();
  const { lesson, scope } = study;
  const view = viewOf(record, preview?.completed === true && !isReviewing);
  const shownStep = preview?.currentStep ?? 0;
  const heading = useStepHeading(JSON.stringify([view, record.generation, isReviewing, shownStep]));
  const confirmed = record.snapshot?.progress ? Math.min(progressOf(record.snapshot).currentStep, shownStep) + 1 : 0;
  // What the comparison says already.
  const isTold = record.conflict?.kind === "conflict";
  return (
    <div className="lesson-study" data-moving={lock.busy || undefined}>
      <Page width="lesson">
        <header className="lesson-toolbar">
          <BackControl to={`/courses/${lesson.courseId}`}>{translate("返回课程")}</BackControl>
          <ProgressTrack
            value={confirmed}
            ahead={record.started && preview ? shownStep + 1 : 0}
            max={study.steps.length}
            label={translate("云端学习进度")}
          />
        </header>
        <CloudStatus study={study} record={record} task={task} workspace={workspace} />
        <TaskOutcome task={task} />
        {error && !isTold && <Alert>{translate(error)}</Alert>}
        {record.started && !preview && (
          <Alert>{translate("云端步骤与当前内容不一致，请先刷新课程。原记录保持完整。")}</Alert>
        )}
        {view === "comparison" && <CloudComparison study={study} record={record} task={task} heading={heading} />}
        {view === "entrance" && <CloudEntrance study={study} record={record} task={task} heading={heading} />}
        {view === "completion" && <CloudCompletion study={study} record={record} heading={heading} />}
        {view === "step" && preview && (
          <CloudStep study={study} record={record} preview={preview} lock={lock} heading={heading} />
        )}
        <RecoveryCopies study={study} record={record} />
        <OlderVersions scope={scope} workspace={workspace} />
        {settings.learnerFundingEnabled && (
          <FundingLedgerPanel workspace={workspace} completed={progressOf(record.snapshot).completed} />
        )}
      </Page>
    </div>
  );
}

function viewOf({ conflict, remote, started }: LearningOutboxRecord, isDone: boolean) {
  if (conflict || remote) return "comparison";
  if (!started) return "entrance";
  return isDone ? "completion" : "step";
}
