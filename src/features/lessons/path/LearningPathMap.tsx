import { useEffect, useState, useSyncExternalStore } from "react";
import { createPortal } from "react-dom";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { NodePopoverControl } from "./NodePopoverControl";
import { PathDaySection } from "./PathDaySection";
import { PathNodePopover } from "./PathNodePopover";
import type { CoursePath } from "./useCoursePath";

type LearningPathMapProps = CoursePath & { courseTitle: string };

/** A course as a road of days. Its nodes are the chapters, which open a popover with the way into the lesson. */
export function LearningPathMap({ courseTitle, days, place }: LearningPathMapProps) {
  const translate = useInterfaceText();
  const [control] = useState(() => new NodePopoverControl());
  useEffect(() => control.listen(), [control]);
  const selection = useSyncExternalStore(control.subscribe, control.get);
  const selected = selection && days.flatMap(({ nodes }) => nodes).find(({ id }) => id === selection.nodeId);
  const openNode = selection?.closing ? undefined : selected;

  return (
    <section className="path-map" aria-label={translate("{0}学习打卡路径", translate(courseTitle))}>
      {days.map((day) => (
        <PathDaySection
          key={day.day}
          {...day}
          recommendedLessonId={place?.lesson.id}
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
