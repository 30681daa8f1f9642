import { memo } from "react";
import { dayIn } from "../../domain/course/dayLabels";
import type { CourseCard, Lesson } from "../../domain/course/lesson";
import { listLessonChapters } from "../../domain/course/lessonFlow";
import { learningPathOf } from "../../domain/course/lessonWays";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Icon } from "../../ui/icons/Icon";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { ProgressTrack } from "../../ui/primitives/ProgressTrack";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./CourseLibraryCard.css";

type CourseLibraryCardProps = {
  course: CourseCard;
  isShort: boolean;
  /** Every second card has the other cover. */
  isAlternate: boolean;
  lessons: readonly Lesson[];
  completedLessonIds: readonly string[];
};

/** A course with its size and the learner's progress, and the way to its path. */
export const CourseLibraryCard = memo(function CourseLibraryCard(props: CourseLibraryCardProps) {
  const { course, isShort, isAlternate, lessons, completedLessonIds } = props;
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const title = translate(course.title);
  const done = lessons.filter(({ id }) => completedLessonIds.includes(id)).length;
  const chapters = lessons.reduce((sum, lesson) => sum + listLessonChapters(lesson).length, 0);
  const countsDays = lessons.every(({ dayLabel }) => dayIn(dayLabel) !== undefined);
  const size = countsDays ? "{0} 天 · {1} 小节" : "{0} 课时 · {1} 小节";
  const progress = countsDays ? "已完成 {0}/{1} 天" : "已完成 {0}/{1} 课时";
  return (
    <li>
      <OriginLink
        className="course-card published-course-open"
        id={`course-path-${course.id}`}
        to={learningPathOf(course.id)}
        aria-label={translate("查看完整路径：{0}", title)}
      >
        <img
          src={`/strivane/illustrations/course-${isAlternate ? "strategies" : "foundations"}.svg`}
          alt=""
          data-alternate={isAlternate || undefined}
        />
        <p className="eyebrow">{isShort ? choose("微课程", "Short courses") : choose("学习路径", "Learning paths")}</p>
        <h2>{title}</h2>
        <p>{translate(course.subtitle)}</p>
        <p className="meta">{translate(size, lessons.length, chapters)}</p>
        <ProgressTrack
          value={done}
          max={Math.max(1, lessons.length)}
          label={translate("{0}：已完成 {1}/{2} 个学习单元", title, done, lessons.length)}
        />
        <footer>
          <span>{translate(progress, done, lessons.length)}</span>
          <strong>
            {translate("查看完整路径")}
            <Icon name="arrow" size={18} />
          </strong>
        </footer>
      </OriginLink>
    </li>
  );
});
