import { useLocation, useNavigate } from "react-router";
import type { Lesson } from "../../domain/course/lesson";
import { listLessonChapters, resolveResumeStep } from "../../domain/course/lessonFlow";
import { lessonReturnPath } from "../../domain/course/lessonWays";
import { useAppState } from "../../state/appState";
import { listPublishedCourses } from "../../state/courses/courseLists";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { EmptyState } from "../../ui/primitives/EmptyState";
import { Page } from "../../ui/primitives/Page";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** An old page never writes into records that have begun anew. */
export function ResetNotice({ onReopen }: { onReopen: () => void }) {
  const translate = useInterfaceText();
  return (
    <Page width="setting">
      <Card tone="notice">
        <h1>{translate("本机数据已重置或恢复")}</h1>
        <p>{translate("原先的学习页面已停止保存。请核对当前记录后，再决定是否重新打开这节课。")}</p>
        <Button onClick={onReopen}>{translate("重新打开当前课节")}</Button>
        <Button variant="secondary" to="/learn">
          {translate("返回学习首页")}
        </Button>
      </Card>
    </Page>
  );
}

export function LockedLesson({ lesson }: { lesson: Lesson }) {
  const translate = useInterfaceText();
  const day = /第\s*(\d+)\s*天/.exec(lesson.dayLabel)?.[1] ?? "";
  return (
    <Page width="lesson">
      <BackControl to={lessonReturnPath(lesson, listPublishedCourses())}>{translate("返回课程")}</BackControl>
      <EmptyState icon="lock" title={translate("这节课还未解锁")}>
        <p>{translate("完成前置课程后，再回来继续第 {0} 天的学习。", day)}</p>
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
  const goOn = (chapterId: string) => {
    const path = `/lesson/${encodeURIComponent(lesson.id)}?chapter=${encodeURIComponent(chapterId)}`;
    void navigate(path, { replace: true, state });
  };
  return (
    <Page width="setting">
      <Card tone="notice">
        <h1>{translate(exists ? "请先完成前一小节" : "没有找到这个小章节")}</h1>
        <p>{translate("按学习路径依次完成内容，已有进度不会改变。")}</p>
        {current && <Button onClick={() => goOn(current.id)}>{translate("继续当前小节")}</Button>}
        <Button variant={current ? "secondary" : "primary"} to={`/learn?course=${encodeURIComponent(lesson.courseId)}`}>
          {translate("返回学习路径")}
        </Button>
      </Card>
    </Page>
  );
}
