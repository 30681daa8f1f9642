import { memo } from "react";
import type { PathDay, PathNode as PathStop } from "../../../domain/growth/coursePath";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { DayNumeral, PathNode } from "../../../ui/primitives/PathNode";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import type { NodePopoverControl } from "./NodePopoverControl";
import "./PathDaySection.css";

type PathDaySectionProps = PathDay & {
  recommendedLessonId: string | undefined;
  /** The node of this day whose popover is open. */
  openNodeId: string | undefined;
  control: NodePopoverControl;
};

/** Heights in px; widths count from 0 to 320, whatever the width of the path. */
const step = 148;
const places = [210, 160, 110, 160, 210];

/** One day of the path: its number, and the chapters on their cord. */
export const PathDaySection = memo(function PathDaySection(props: PathDaySectionProps) {
  const { day, nodes, recommendedLessonId, openNodeId, control } = props;
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const height = nodes.length * step + 30;
  return (
    <section className="path-day" style={{ height, containIntrinsicHeight: height }}>
      <p className="path-day-number">
        {choose("天", "Day")}
        <DayNumeral day={day} begun={nodes.some(({ status }) => status !== "locked")} />
      </p>
      <div className="visually-hidden">
        <h2>{day === 1 ? translate("开始你的学习之旅") : translate("第 {0} 天", day)}</h2>
        <p>{translate("第 {0} 天 · 课程路径", day)}</p>
      </div>
      <svg viewBox={`0 0 320 ${height}`} preserveAspectRatio="none" aria-hidden="true">
        <path className="path-cord" d={cord(nodes.length)} />
      </svg>
      <ol aria-label={translate("第 {0} 天课程节点", day)}>
        {nodes.map((node) => (
          <li key={node.id} style={{ top: top(node.index), left: `${(100 * left(node.index)) / 320}%` }}>
            <PathNode
              {...control.nodeEvents}
              status={node.status}
              title={translate(node.title)}
              caption={translate("第 {0} 天 · 第 {1} 小节", day, node.chapter.index + 1)}
              flag={node.lesson.id === recommendedLessonId ? translate(startLabel(node)) : undefined}
              data-node={node.id}
              aria-label={translate(
                "查看详情：{0}{1}",
                translate(node.title),
                node.stateText && ` · ${translate(node.stateText)}`,
              )}
              aria-haspopup="dialog"
              aria-expanded={node.id === openNodeId}
            />
          </li>
        ))}
      </ol>
    </section>
  );
});

function startLabel({ status, canResume }: PathStop): string {
  if (status !== "current") return "";
  return canResume ? "继续学习" : "从这里开始";
}

function top(index: number): number {
  return 31 + step * index;
}

function left(index: number): number {
  return places[index % places.length]!;
}

/** Bends from node to node, with its ends upright. */
function cord(count: number): string {
  const center = (index: number) => top(index) + 35;
  let path = `M${left(0)} ${center(0)}`;
  for (let index = 1; index < count; index += 1) {
    const middle = center(index) - step / 2;
    path += `C${left(index - 1)} ${middle} ${left(index)} ${middle} ${left(index)} ${center(index)}`;
  }
  return path;
}
