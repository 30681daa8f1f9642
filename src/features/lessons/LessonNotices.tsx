import type { ReactNode } from "react";
import { useLocation, useNavigate } from "react-router";
import { dayIn } from "../../domain/course/dayLabels";
import type { Lesson } from "../../domain/course/lesson";
import { listLessonChapters, resolveResumeStep } from "../../domain/course/lessonFlow";
import { chapterPath, courseOverviewPath, learningPathOf, lessonReturnPath } from "../../domain/course/lessonWays";
import { useAppState } from "../../state/appState";
import { listPublishedCourses } from "../../state/courses/courseLists";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { EmptyState } from "../../ui/primitives/EmptyState";
import { Columns, Page } from "../../ui/primitives/Page";
import { TallPanel } from "../../ui/primitives/Panel";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** An old page never writes into records that have begun anew. */
export function ResetNotice({ lesson, onReopen }: { lesson: Lesson; onReopen: () => void }) {
  const translate = useInterfaceText();
  return (
    <LessonNotice
      lesson={lesson}
      title="本机数据已重置或恢复"
      text="原先的学习页面已停止保存。请核对当前记录后，再决定是否重新打开这节课。"
    >
      <Button onClick={onReopen}>{translate("重新打开当前课节")}</Button>
      <Button variant="secondary" to="/learn">
        {translate("返回学习首页")}
      </Button>
    </LessonNotice>
  );
}

export function LockedLesson({ lesson }: { lesson: Lesson }) {
  const translate = useInterfaceText();
  const course = courseOverviewPath(lesson, listPublishedCourses());
  const day = dayIn(lesson.dayLabel);
  return (
    <Page width="lesson">
      <PageHeading back={<BackControl to={course}>{translate("返回课程")}</BackControl>} title={lesson.title} />
      <EmptyState icon="lock" title={translate("这节课还未解锁")}>
        <p>
          {day
            ? translate("完成前置课程后，再回来继续第 {0} 天的学习。", day)
            : translate("完成前置课程后，再回来学习这节课。")}
        </p>
      </EmptyState>
    </Page>
  );
}

export function ClosedChapter({ lesson, exists }: { lesson: Lesson; exists: boolean }) {
  const translate = useInterfaceText();
  const navigate = useNavigate();
  const { state } = useLocation();
  const { completedLessonIds, lessonProgress } = useAppState();
  const step = resolveResumeStep(lesson, lessonProgress[lesson.id]);
  const current =
    step !== undefined && lesson.chapters && !completedLessonIds.includes(lesson.id)
      ? listLessonChapters(lesson).find(({ endIndex }) => step < endIndex)
      : undefined;
  const goOn = (chapterId: string) => void navigate(chapterPath(lesson.id, chapterId), { replace: true, state });
  return (
    <LessonNotice
      lesson={lesson}
      title={exists ? "请先完成前一小节" : "没有找到这个小章节"}
      text="按学习路径依次完成内容，已有进度不会改变。"
    >
      {current && <Button onClick={() => goOn(current.id)}>{translate("继续当前小节")}</Button>}
      <Button variant={current ? "secondary" : "primary"} to={learningPathOf(lesson.courseId)}>
        {translate("返回学习路径")}
      </Button>
    </LessonNotice>
  );
}

type LessonNoticeProps = { lesson: Lesson; title: string; text?: string; children: ReactNode };

/** Stands in for a lesson that can't be studied now. */
export function LessonNotice({ lesson, title, text, children }: LessonNoticeProps) {
  const translate = useInterfaceText();
  return (
    <Page width="lesson">
      <BackFromLesson lesson={lesson} />
      <Columns widths="460px 1fr">
        <TallPanel art="panel-quiet" phoneArt="band-data">
          <p className="eyebrow">{translate(lesson.title)}</p>
          <h1>{translate(title)}</h1>
          {text && <p className="secondary">{translate(text)}</p>}
        </TallPanel>
        <div className="stack">{children}</div>
      </Columns>
    </Page>
  );
}

function BackFromLesson({ lesson }: { lesson: Lesson }) {
  const translate = useInterfaceText();
  return <BackControl to={lessonReturnPath(lesson, listPublishedCourses())}>{translate("返回课程")}</BackControl>;
}
