import type { Lesson } from "../../domain/course/lesson";
import { lessonSteps } from "../../domain/course/lessonFlow";
import { Icon } from "../../ui/icons/Icon";
import { Drop } from "../../ui/primitives/Drop";
import { ListRow } from "../../ui/primitives/ListRow";
import { Tag } from "../../ui/primitives/Tag";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { isCloudLessonEligible } from "./cloud/cloudLesson";
import { CloudLessonCard } from "./cloud/CloudLessonCard";

type LessonCardProps = {
  lesson: Lesson;
  completed: boolean;
  locked: boolean;
  /** The step to go on from. */
  savedPage: number | undefined;
};

/** A lesson of a course with its size and how far the learner is. */
export function LessonCard({ lesson, completed, locked, savedPage }: LessonCardProps) {
  const translate = useInterfaceText();
  const { pages, questions, matching } = lesson;
  const title = translate(lesson.title);
  const status = () => {
    if (locked) return translate("完成前置课节后解锁");
    if (completed) return translate("已完成 · 可复习");
    if (savedPage === undefined) return translate("开始学习");
    const steps = lessonSteps(lesson).length;
    return translate("继续学习 · {0}%", Math.round((100 * Math.min(savedPage + 1, steps)) / steps));
  };
  const tone = locked ? "neutral" : completed ? "green" : "purple";
  const isUnderWay = !locked && !completed && savedPage !== undefined;
  return (
    <>
      <ListRow
        avatar={
          <Drop>
            <Icon name={locked ? "lock" : completed ? "check" : "book"} size={17} />
          </Drop>
        }
        title={
          locked ? (
            <span role="link" aria-disabled="true">
              {title}
            </span>
          ) : (
            title
          )
        }
        to={locked ? undefined : `/lesson/${lesson.id}`}
        id={`lesson-${lesson.id}`}
        detail={translate(lesson.dayLabel)}
        figure={!locked && <Icon name="arrow" size={18} />}
        action={<Tag tone={tone}>{status()}</Tag>}
      >
        {translate("{0} 页阅读 · {1} 道题", pages.length, questions.length)}
        {matching.length > 0 && (
          <>
            {factSeparator}
            <span className="whole-words">
              {translate("{0} 项匹配练习", matching.length).replaceAll(" ", "\u00a0")}
            </span>
          </>
        )}
      </ListRow>
      {isCloudLessonEligible(lesson) && (
        <li className="cloud-offer">
          <CloudLessonCard lesson={lesson} line={isUnderWay ? "open" : "closed"} />
        </li>
      )}
    </>
  );
}
