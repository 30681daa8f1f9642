import { useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { createPortal } from "react-dom";
import type { Lesson } from "../../../domain/course/lesson";
import type { SavedLessonPosition } from "../../../domain/course/lessonAnswers";
import { buildCoursePath } from "../../../domain/growth/coursePath";
import { useAppState } from "../../../state/appState";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { useGrowthClock } from "../../../ui/device/useGrowthClock";
import { NodePopoverControl } from "./NodePopoverControl";
import { PathDaySection } from "./PathDaySection";
import { PathNodePopover } from "./PathNodePopover";
import { PathPlaceButton } from "./PathPlaceButton";

type LearningPathMapProps = {
  courseId: string;
  courseTitle: string;
  /** Those of all courses. */
  lessons: readonly Lesson[];
  completedLessonIds: readonly string[];
  lessonProgress: Readonly<Record<string, SavedLessonPosition>>;
  /** The lesson whose node says where to go on. */
  recommendedLessonId: string | undefined;
};

/** A course as a road of days. Its nodes are the chapters, which open a popover with the way into the lesson. */
export function LearningPathMap(props: LearningPathMapProps) {
  const { courseId, courseTitle, lessons, completedLessonIds, lessonProgress, recommendedLessonId } = props;
  const translate = useInterfaceText();
  const { learningCards } = useAppState();
  const now = useGrowthClock(true);
  const days = useMemo(
    () => buildCoursePath(courseId, lessons, { completedLessonIds, lessonProgress, learningCards }, now),
    [courseId, lessons, completedLessonIds, lessonProgress, learningCards, now],
  );

  const [control] = useState(() => new NodePopoverControl());
  useEffect(() => control.listen(), [control]);
  const selection = useSyncExternalStore(control.subscribe, control.get);
  const nodes = days.flatMap((day) => day.nodes);
  const selected = selection && nodes.find(({ id }) => id === selection.nodeId);
  const place = nodes.find(({ lesson, status }) => lesson.id === recommendedLessonId && status !== "completed");
  const openNode = selection?.closing ? undefined : selected;

  return (
    <section className="path-map" aria-label={translate("{0}学习打卡路径", translate(courseTitle))}>
      {place && <PathPlaceButton node={place} />}
      {days.map((day) => (
        <PathDaySection
          key={day.day}
          {...day}
          recommendedLessonId={recommendedLessonId}
          openNodeId={openNode?.day === day.day ? openNode.id : undefined}
          control={control}
        />
      ))}
      {selected &&
        createPortal(
          <PathNodePopover key={selected.id} node={selected} selection={selection} control={control} />,
          document.body,
        )}
    </section>
  );
}
