import { type ReactNode, useEffect, useState } from "react";
import type { CourseOutline, CourseOutlineDay } from "../../content/outlines/courseOutline";
import { lessonsOfOutlineDay } from "../../domain/course/dayLabels";
import type { Lesson } from "../../domain/course/lesson";
import { optionsCourseId } from "../../domain/course/optionsCourse";
import { outlineDayState } from "../../domain/course/outlineDayState";
import { normalizeProductName } from "../../domain/course/productNames";
import { Card } from "../../ui/primitives/Card";
import { Details } from "../../ui/primitives/Details";
import { Section } from "../../ui/primitives/Page";
import { Status } from "../../ui/primitives/Status";
import { Tag } from "../../ui/primitives/Tag";
import { useComposedText } from "../../ui/text/composedText";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./CourseOutlineSection.css";

type CourseOutlineSectionProps = {
  courseId: string;
  /** Those of the course. */
  lessons: readonly Lesson[];
  completedLessonIds: readonly string[];
};

/** The plan of a course, day by day, with what of it can be studied already. Most courses have none. */
export function CourseOutlineSection({ courseId, lessons, completedLessonIds }: CourseOutlineSectionProps) {
  const translate = useInterfaceText();
  const outlines = useCourseOutlines();
  if (outlines === "failed")
    return (
      <Card tone="quiet" role="status">
        <h2>{translate("课程蓝图暂时无法载入")}</h2>
        <p>{translate("课节与本机进度仍可查看。请稍后重新打开此课程详情。")}</p>
      </Card>
    );
  if (!outlines) return <Status busy>{translate("正在载入本机课程蓝图…")}</Status>;
  const outline = outlines.find((each) => each.courseId === courseId);
  if (!outline) return null;
  const isOptionsCourse = courseId === optionsCourseId;
  const isComplete = outline.days.every(({ day }) => lessonsOfOutlineDay(lessons, day).length > 0);
  return (
    <Section
      title={translate("{0} 天学习蓝图", outline.days.length)}
      right={
        <Tag tone={isComplete ? "green" : "amber"}>{isComplete ? translate("全部上线") : translate("规划中")}</Tag>
      }
    >
      <p className="note">
        {translate("来源路径：{0}。标题来源与内容状态逐日标注。", normalizeProductName(translate(outline.sourceTrack)))}
      </p>
      <Card tone="notice">
        <h3>{translate("内容状态说明")}</h3>
        <p>
          {isComplete
            ? translate("所有课节都已上线，完成前一日后解锁下一日。")
            : isOptionsCourse
              ? translate("课程规划覆盖期权基础、策略与风险管理。已发布课节开放学习，其余内容将逐步上线。")
              : translate("课程内容将分阶段上线。已发布课节开放学习，其余内容敬请期待。")}
        </p>
      </Card>
      <div>
        {outline.days.map((day) => (
          <OutlineDay
            key={day.day}
            day={day}
            isOptionsCourse={isOptionsCourse}
            state={outlineDayState(courseId, day, lessonsOfOutlineDay(lessons, day.day), completedLessonIds)}
          />
        ))}
      </div>
    </Section>
  );
}

type OutlineDayProps = {
  day: CourseOutlineDay;
  isOptionsCourse: boolean;
  state: ReturnType<typeof outlineDayState>;
};

function OutlineDay({ day, isOptionsCourse, state }: OutlineDayProps) {
  const translate = useInterfaceText();
  const translateComposed = useComposedText();
  const block = (title: string, content: ReactNode) => (
    <>
      <dt>{translate(title)}</dt>
      <dd>{content}</dd>
    </>
  );
  const nothingObserved = isOptionsCourse ? day.proposedTitle : "审计资料未呈现此日期的原始目录标题。";
  return (
    <Details
      summary={
        <span className="outline-day">
          <strong>{String(day.day).padStart(2, "0")}</strong>
          <span>{translate(day.proposedTitle)}</span>
          <small>{translateComposed(state.line)}</small>
          <Tag tone={state.tag === "课节可学" ? "green" : "amber"}>{translate(state.tag)}</Tag>
        </span>
      }
    >
      <dl className="outline-facts">
        {block(
          isOptionsCourse ? "规划主题" : "观察到的原始目录",
          day.observedTitles.length > 0 ? (
            <ul>
              {day.observedTitles.map((title) => (
                <li key={title}>{translate(title)}</li>
              ))}
            </ul>
          ) : (
            translate(nothingObserved)
          ),
        )}
        {block("拟定学习目标", translate(day.learningGoal))}
        {block("证据与状态", translate(day.evidence))}
        {block("安全边界", translate(day.safetyBoundary))}
      </dl>
    </Details>
  );
}

/** The plans are long and seldom read, so they come when a course is opened. */
function useCourseOutlines(): readonly CourseOutline[] | "failed" | undefined {
  const [outlines, setOutlines] = useState<readonly CourseOutline[] | "failed">();
  useEffect(() => {
    import("../../content/outlines/courseOutlines.data").then(
      (module) => setOutlines(module.default),
      () => setOutlines("failed"),
    );
  }, []);
  return outlines;
}
