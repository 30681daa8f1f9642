import { useParams } from "react-router";
import { usePublishedCatalog } from "../../cloud/catalogue/useCourseCatalog";
import {
  courseProgressCounts,
  lastStudiedLesson,
  listOpenLessons,
  missingPrerequisites,
} from "../../domain/course/courseProgress";
import type { CourseCard, Lesson } from "../../domain/course/lesson";
import { resolveResumeStep } from "../../domain/course/lessonFlow";
import { sortByDayLabel } from "../../domain/course/dayLabels";
import { useAppState } from "../../state/appState";
import { Icon } from "../../ui/icons/Icon";
import { BackLink } from "../../ui/navigation/BackLink";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Columns, Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { ProgressTrack } from "../../ui/primitives/ProgressTrack";
import { Tag } from "../../ui/primitives/Tag";
import { useCourseEnglish } from "../../ui/text/courseEnglish";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { UnknownCourse } from "./CatalogMessages";
import { CourseOutlineSection } from "./CourseOutlineSection";
import { LessonCard } from "./LessonCard";
import "./CourseOverview.css";

/** One course: how far the learner is, what comes next, and everything that belongs to it. */
export function CourseOverview() {
  const { courseId } = useParams();
  const { courses, lessons } = usePublishedCatalog();
  const course = courses.find(({ id }) => id === courseId);
  if (!course) return <UnknownCourse />;
  return (
    <PublishedCourse course={course} lessons={sortByDayLabel(lessons.filter((each) => each.courseId === courseId))} />
  );
}

function PublishedCourse({ course, lessons }: { course: CourseCard; lessons: readonly Lesson[] }) {
  const translate = useInterfaceText();
  useCourseEnglish([course.id]);
  const { completedLessonIds, lessonProgress } = useAppState();
  return (
    <Page>
      <Columns widths="360px 1fr" sticky="first">
        <>
          <PageHeading
            back={<BackLink fallback="/learning" fallbackLabel="返回课程目录" className="back-link" />}
            eyebrow="COURSE OVERVIEW"
            title={course.title}
            subtitle={course.subtitle}
          />
          <Tag tone="green">{translate("{0} 节课已发布", lessons.length)}</Tag>
          <CourseProgress courseId={course.id} lessons={lessons} />
          <NextStep lessons={lessons} />
        </>
        <>
          <ul>
            {lessons.map((lesson) => (
              <LessonCard
                key={lesson.id}
                lesson={lesson}
                completed={completedLessonIds.includes(lesson.id)}
                locked={missingPrerequisites(lesson, completedLessonIds).length > 0}
                savedPage={resolveResumeStep(lesson, lessonProgress[lesson.id])}
              />
            ))}
          </ul>
          <CourseOutlineSection courseId={course.id} lessons={lessons} completedLessonIds={completedLessonIds} />
          <p className="note">{translate("进度保存在本机。未完成审计的课程不会自动生成内容或解锁下一天。")}</p>
        </>
      </Columns>
    </Page>
  );
}

function CourseProgress({ courseId, lessons }: { courseId: string; lessons: readonly Lesson[] }) {
  const translate = useInterfaceText();
  const { completedLessonIds, lessonProgress } = useAppState();
  const counts = courseProgressCounts(courseId, completedLessonIds, lessonProgress, lessons);
  const { knownCount, completedCount, inProgressCount } = counts;
  return (
    <Card className="course-progress">
      <h2 className="ends">
        {translate("课程进度")}
        <Tag>{translate("{0}/{1} 已知课节", completedCount, knownCount)}</Tag>
      </h2>
      {knownCount > 0 && <ProgressTrack value={completedCount} max={knownCount} label={translate("课程进度")} />}
      <p>{translate("只统计已发布的课节。有前置条件的课节需先完成前序课程。")}</p>
      {inProgressCount > 0 && <p>{translate("有 {0} 节学习进度已保存在本机。", inProgressCount)}</p>}
    </Card>
  );
}

/** Where to go on: the lesson begun last, else the first that is open. */
function NextStep({ lessons }: { lessons: readonly Lesson[] }) {
  const translate = useInterfaceText();
  const { completedLessonIds, lessonProgress } = useAppState();
  const open = listOpenLessons(lessons, completedLessonIds);
  const begun = lastStudiedLesson(
    open.filter(({ id }) => lessonProgress[id]),
    lessonProgress,
  );
  const next = begun ?? open[0];
  if (!next) {
    const done = lessons.filter(({ id }) => completedLessonIds.includes(id)).length;
    return done === lessons.length ? (
      <Card>
        <h2>{translate("当前整理的课节已完成")}</h2>
        <p>{translate("已完成 {0} 节已知课节。后续课程目录和课程总天数仍以本页标注的内容状态为准。", done)}</p>
      </Card>
    ) : (
      <Card>
        <h2>{translate("暂时没有可开始的课节")}</h2>
        <p>{translate("其余已整理课节仍有前置要求，完成前序课程后会在这里开放。")}</p>
      </Card>
    );
  }
  return (
    <Card>
      <h2>{begun ? translate("继续上次学习") : translate("下一节课程")}</h2>
      <strong>{translate(next.title)}</strong>
      <p>
        {translate(next.dayLabel)}
        {begun ? translate(" · 进度已保存在本机") : translate(" · 已满足前置条件")}
      </p>
      <Button data-magnetic="true" to={`/lesson/${next.id}`}>
        {begun ? translate("继续学习") : translate("开始学习")}
        <Icon name="arrow" size={16} />
      </Button>
    </Card>
  );
}
