import type { Ref } from "react";
import type { CompleteLesson } from "../../../domain/course/lesson";
import { listLessonChapters } from "../../../domain/course/lessonFlow";
import type { CloudLessonProgress } from "../../../domain/sync/cloudLessonReply";
import type { LearningOutboxRecord } from "../../../domain/sync/cloudOutboxRecord";
import { useFeedbackTrigger } from "../../../ui/feedback/useFeedbackTrigger";
import { useOutlasting } from "../../../ui/motion/useOutlasting";
import type { useStepLock } from "../../../ui/motion/useStepLock";
import { Button } from "../../../ui/primitives/Button";
import { Feedback } from "../../../ui/primitives/Feedback";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import { LessonPageBody } from "../LessonPageBody";
import { PagePicture } from "../player/PagePicture";
import { StepLayout } from "../player/StepLayout";
import { CloudMatching } from "./CloudMatching";
import { CloudQuestion } from "./CloudQuestion";
import type { CloudStepProps } from "./cloudStepProps";
import type { CloudStudy } from "./cloudStudy";

type StepProps = {
  study: CloudStudy;
  record: LearningOutboxRecord;
  preview: CloudLessonProgress;
  lock: ReturnType<typeof useStepLock>;
  heading: Ref<HTMLHeadingElement>;
};

/** The learner's step of the lesson. Presses count at once; the server confirms them behind it. */
export function CloudStep({ study, record, preview, lock, heading }: StepProps) {
  const translate = useInterfaceText();
  const arm = useFeedbackTrigger(study.lesson.id);
  const { lesson, steps, place, isLocked } = study;
  if (!place) return null;
  const index = place.step;
  const isAtEnd = index === steps.length - 1;

  const feel = async (store: () => Promise<boolean>) => {
    const fire = arm(false);
    if (await store()) fire("selection");
  };
  const finish = async () => {
    const fire = arm();
    if (await study.complete()) fire("complete");
  };
  const goOn = () => {
    if (!isAtEnd) void feel(() => study.moveTo(index + 1));
    else if (preview.completed) study.endReview();
    else void finish();
  };
  const goBack = () => void feel(() => study.moveTo(index - 1));
  const props: CloudStepProps = {
    study,
    record,
    preview,
    place,
    frame: {
      step: index,
      direction: lock.direction,
      heading,
      backButton: (
        <Button variant="text" disabled={index === 0 || isLocked} onClick={() => lock.run(goBack, "back")}>
          {translate("上一步")}
        </Button>
      ),
      wait: record.events.at(-1)?.kind === "complete" && (
        <Feedback verdict="waiting">{translate("完成请求已保存在本设备，等待云端确认。请联网后重试。")}</Feedback>
      ),
    },
    eyebrow: <StepState study={study} record={record} index={index} />,
    onwards: (
      <Button disabled={isLocked} onClick={() => lock.run(goOn)}>
        {translate(isAtEnd ? "完成云端课程" : "继续云端学习")}
      </Button>
    ),
    choose: (store) => void feel(store),
    check: (judge) => {
      const fire = arm();
      void judge().then((isRight) => isRight !== undefined && fire(isRight ? "correct" : "retry"));
    },
  };
  const step = steps[index];
  if (step?.type === "page") return <CloudPage {...props} page={lesson.pages[step.index]!} />;
  if (step?.type === "question") return <CloudQuestion {...props} question={lesson.questions[step.index]!} />;
  return <CloudMatching {...props} />;
}

/** Where the lesson stands, and whether the server knows. */
function StepState({ study, record, index }: Pick<StepProps, "study" | "record"> & { index: number }) {
  const translate = useInterfaceText();
  const { lesson, steps } = study;
  // Study time is always on its way, and most steps arrive before anybody could read that they wait.
  const isWaiting = record.events.some(({ kind }) => kind !== "study");
  const isLate = useOutlasting(isWaiting);
  const chapter = lesson.chapters && listLessonChapters(lesson).findLast(({ startIndex }) => startIndex <= index);
  const parts = [
    chapter && translate(chapter.title),
    chapter && translate("小节进度 {0} / {1}", index - chapter.startIndex + 1, chapter.endIndex - chapter.startIndex),
    translate("第 {0} / {1} 步", index + 1, steps.length),
    isLate && translate("本设备预览，等待云端确认"),
    !isWaiting && translate("云端已确认"),
  ];
  return parts.filter(Boolean).join(factSeparator);
}

function CloudPage({ page, frame, eyebrow, onwards }: CloudStepProps & { page: CompleteLesson["pages"][number] }) {
  const translate = useInterfaceText();
  const { heading, body, bodyFormat, imageDataUrl, imageAlt, visualization } = page;
  return (
    <StepLayout
      frame={frame}
      eyebrow={eyebrow}
      title={translate(heading)}
      words={<LessonPageBody body={body} format={bodyFormat} imageDataUrl={imageDataUrl} imageAlt={imageAlt} />}
      mainButton={onwards}
    >
      {(imageDataUrl || visualization) && <PagePicture page={page} />}
    </StepLayout>
  );
}
