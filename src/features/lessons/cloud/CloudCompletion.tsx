/*
 * Tells the learner that the cloud has confirmed the lesson as complete, and offers a review and,
 * where there is one, the next cloud lesson. The study's isJustCompleted starts a timed flag that
 * marks the panel as fresh for a while. What comes next is worked out from the catalogue and the
 * record's snapshot.
 */
import { type Ref, useEffect } from "react";
import { useCourseCatalog } from "../../../cloud/catalogue/useCourseCatalog";
import { nextCloudLesson } from "../../../domain/course/lessonWays";
import type { LearningOutboxRecord } from "../../../domain/sync/cloudOutboxRecord";
import { Icon } from "../../../ui/icons/Icon";
import { motionDurations } from "../../../ui/motion/motionTimes";
import { useTimedFlag } from "../../../ui/motion/useTimedFlag";
import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { CompletionPanel } from "../player/CompletionPanel";
import { cloudLessonRoute } from "./cloudLesson";
import type { CloudStudy } from "./cloudStudy";

type CloudCompletionProps = { study: CloudStudy; record: LearningOutboxRecord; heading: Ref<HTMLHeadingElement> };

export function CloudCompletion({ study, record, heading }: CloudCompletionProps) {
  const translate = useInterfaceText();
  const { lessons } = useCourseCatalog();
  const { lesson } = study;
  const { isJustCompleted } = study.get();
  const { active: isFresh, start } = useTimedFlag(motionDurations.completion);
  // start is a dependency, so it has to stay the same function between renders; a new one each
  // time would start the flag again while isJustCompleted holds.
  useEffect(() => {
    if (isJustCompleted) start();
  }, [isJustCompleted, start]);
  // Completed lessons are taken from the snapshot, not from this device's own records; without a
  // snapshot none count. If no next lesson is found, the review button becomes the primary one.
  const next = nextCloudLesson(lesson, lessons, record.snapshot?.completedLessonIds ?? []);
  return (
    <>
      <CompletionPanel
        isFresh={isFresh}
        tag={translate("本节课程已完成")}
        title={translate("云端已确认本节完成")}
        heading={heading}
      >
        <p className="secondary">
          {translate("服务器已保存「{0}」。复习不会重复发 XP；本机模拟资金和 XP 保持不变。", translate(lesson.title))}
        </p>
      </CompletionPanel>
      <nav className="completion-actions" aria-label={translate("完成后的去处")}>
        {next && (
          <Button to={cloudLessonRoute(next)} takesPlace>
            {translate("继续下一节（云端）")} <Icon name="arrow" />
          </Button>
        )}
        <Button
          variant={next ? "secondary" : "primary"}
          disabled={study.isLocked}
          onClick={() => void study.startReview()}
        >
          {translate("云端复习")}
        </Button>
      </nav>
    </>
  );
}
