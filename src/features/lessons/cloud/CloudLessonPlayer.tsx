/*
 * Opens a lesson in the cloud for a signed-in learner, or says what is lacking and leads back to
 * the lesson on this device. The player derives a scope from lesson and user and passes on a
 * function that creates the study. The session keeps one study for its lifetime, subscribes to it
 * and opens it. It shows the lesson once there is a record, and until then an error or a busy
 * line.
 */
import { useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { hasTexts } from "../../../content/builtInLessons";
import type { Lesson } from "../../../domain/course/lesson";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { outboxScopeKey } from "../../../domain/sync/cloudOutboxRecord";
import { Button } from "../../../ui/primitives/Button";
import { Alert } from "../../../ui/primitives/Feedback";
import { Page } from "../../../ui/primitives/Page";
import { Status } from "../../../ui/primitives/Status";
import { useCourseEnglish } from "../../../ui/text/courseEnglish";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { useFiguresAhead } from "../demonstrations/LessonVisualization";
import { LessonDailyGate } from "../LessonDailyGate";
import { LessonNotice } from "../LessonNotices";
import { startStudyClock } from "../player/studyClock";
import { cloudLessonScope } from "./cloudLesson";
import { CloudLessonView } from "./CloudLessonView";
import { CloudStudy } from "./cloudStudy";

/** A lesson whose progress the account keeps and confirms, apart from what this device knows of it. */
export function CloudLessonPlayer({ lesson }: { lesson: Lesson }) {
  const translate = useInterfaceText();
  const { session, workspace } = useLearnerSession();
  const isReadable = useCourseEnglish([lesson.courseId]);
  const userId = session?.user.id;
  const scope = useMemo(() => (userId === undefined ? undefined : cloudLessonScope(lesson, userId)), [lesson, userId]);
  const onDevice = `/lesson/${lesson.id}`;

  if (userId === undefined || workspace.kind === "guest")
    return (
      <LessonNotice lesson={lesson} title="登录后继续云端学习">
        <Button to="/account">{translate("打开学习者账号")}</Button>
        <Button variant="secondary" to={onDevice}>
          {translate("继续本机学习")}
        </Button>
      </LessonNotice>
    );
  // Guests have been dealt with above, so a missing scope here comes from the lesson and not from
  // a missing user.
  if (!scope || !hasTexts(lesson))
    return (
      <LessonNotice
        lesson={lesson}
        title="此课程尚未开启云端学习"
        text="请核对课程发布来源和学习服务配置；本机进度保持完整。"
      >
        <Button to={onDevice}>{translate("返回本机学习")}</Button>
      </LessonNotice>
    );
  const study = () => new CloudStudy(lesson, scope);
  // The key mounts a new session when the scope changes. Without it, useState would keep the study
  // of the earlier scope.
  return isReadable && <CloudLessonSession key={outboxScopeKey(scope)} begin={study} workspace={workspace} />;
}

type CloudLessonSessionProps = { begin: () => CloudStudy; workspace: LearnerWorkspace };

/** Lives as long as one visit. What is still on its way then arrives all the same. */
function CloudLessonSession({ begin, workspace }: CloudLessonSessionProps) {
  const translate = useInterfaceText();
  // begin is passed uncalled, as React runs it to create the first state. The parent makes a new
  // function on each render, and later ones are ignored.
  const [study] = useState(begin);
  // Both methods are passed without their object, so they must work unbound. get must return the
  // same value while nothing has changed, or React would keep rendering.
  const { record, error } = useSyncExternalStore(study.subscribe, study.get);
  // What open returns goes to React as the effect's cleanup, so it must be a function or nothing.
  useEffect(() => study.open(), [study]);
  useFiguresAhead(study.lesson);
  // Read during the render and not part of what get returns here, so a change reaches the clock
  // only with the next render. When it turns false or the session unmounts, the cleanup from
  // startStudyClock runs.
  const { isStudied } = study;
  useEffect(() => (isStudied ? startStudyClock(study.spendTime) : undefined), [isStudied, study]);

  // The record goes before the error: once there is one, an error no longer takes the lesson's
  // place here.
  if (record)
    return (
      <LessonDailyGate lesson={study.lesson} isBegun={record.started}>
        <CloudLessonView study={study} record={record} workspace={workspace} />
      </LessonDailyGate>
    );
  return (
    <Page width="lesson">
      {error ? <Alert>{translate(error)}</Alert> : <Status busy>{translate("正在读取本设备记录…")}</Status>}
    </Page>
  );
}
