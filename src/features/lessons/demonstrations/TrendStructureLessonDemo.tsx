/*
 * Shows a rise, a fall and a range as abstract zigzags, one at a time. The selected id picks a
 * shape, and that shape supplies the points, the swing labels and all the wording. The points are
 * already in drawing units, so no scale is involved and the grid has no values.
 */
import { useState } from "react";
import { Drawing } from "../../../ui/primitives/Drawing";
import { Segmented } from "../../../ui/primitives/Segmented";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration } from "./Demonstration";
import { Curve, type Point, pointsOf, ShapeGrid, TimeAxis } from "./Plot";

type ShapeId = "up" | "down" | "range";

interface Shape {
  readonly id: ShapeId;
  readonly label: string;
  /** What the drawing is called. */
  readonly name: string;
  readonly caption: string;
  /**
   * Read in two places: as part of the label of the drawing and as the note below it.
   */
  readonly legend: string;
  /**
   * A smaller y is a higher point. The x values within a shape must differ, because they serve as
   * React keys.
   */
  readonly points: readonly Point[];
  /** Names the swing high or low at the same place of `points`. The second letter tells which it is. */
  readonly swings: readonly ("HH" | "HL" | "LH" | "LL" | undefined)[];
}

/**
 * The tuple type promises at least one shape, which makes `shapes[0]` a sound fallback for the
 * lookup in the component. In the rise the highs go from y 68 to 48, 30 and 18, that is, upwards.
 * Points with nothing to be compared with hold `undefined` in `swings`, to keep the later labels
 * at the right index.
 */
const shapes: readonly [Shape, ...Shape[]] = [
  {
    id: "up",
    label: "上升结构",
    name: "上升趋势合成示意",
    caption: "波段高点和波段低点，都一步步抬高。",
    legend: "HH = 更高的高点 · HL = 更高的低点",
    points: pointsOf("20,132 56,68 93,112 130,48 167,99 204,30 241,82 278,18"),
    swings: [undefined, "HH", "HL", "HH", "HL", "HH", "HL", "HH"],
  },
  {
    id: "down",
    label: "下降结构",
    name: "下降趋势合成示意",
    caption: "波段高点和波段低点，都一步步降低。",
    legend: "LH = 更低的高点 · LL = 更低的低点",
    points: pointsOf("20,18 56,94 93,48 130,110 167,65 204,124 241,82 278,151"),
    swings: [undefined, undefined, "LH", "LL", "LH", "LL", "LH", "LL"],
  },
  {
    id: "range",
    label: "区间示例",
    name: "区间震荡合成示意",
    caption: "高点和低点，在差不多的高度之间来回。",
    legend: "高点和低点没有一直升高，也没有一直降低。",
    points: pointsOf("20,84 56,42 93,105 130,36 167,96 204,43 241,101 278,40"),
    swings: [],
  },
];

/** How highs and lows follow each other in a rise, a fall and a range. */
export function TrendStructureLessonDemo() {
  const translate = useInterfaceText();
  const [selected, setSelected] = useState<ShapeId>("up");
  const shape = shapes.find(({ id }) => id === selected) ?? shapes[0];

  return (
    <Demonstration
      label={translate("趋势结构合成示意")}
      title={translate("趋势结构合成示意")}
      note={translate("抽象的合成示意，不是历史价格，也不预测以后。")}
    >
      <Segmented
        label={translate("选择走势示意")}
        options={shapes.map(({ id, label }) => ({ value: id, label: translate(label) }))}
        value={selected}
        onChange={setSelected}
      />
      <Drawing label={`${translate(shape.name)}；${translate(shape.legend)}`} width={300} height={174}>
        <ShapeGrid
          box={{ left: 20, right: 280, top: 12, bottom: 158 }}
          rows={[40, 80, 120]}
          columns={[20, 85, 150, 215, 280]}
        />
        <Curve points={shape.points} dots={3.5} />
        {shape.points.map(([x, y], i) => {
          // The range has an empty `swings`, so every lookup gives `undefined` and no label is
          // drawn.
          const swing = shape.swings[i];
          // Lows get their label 15 below the point and highs 9 above it, clear of the line.
          // `Math.max` keeps a label from leaving the top of the drawing: the last high of the
          // rise is at y 18, and its label goes to 11 instead of 9.
          return (
            swing && (
              <text
                key={x}
                className="plot-middle plot-strong"
                x={x}
                y={swing[1] === "L" ? y + 15 : Math.max(11, y - 9)}
              >
                {swing}
              </text>
            )
          );
        })}
        <TimeAxis at={[266, 171]}>{translate("时间 →")}</TimeAxis>
      </Drawing>
      <div className="demonstration-reading">
        <p className="demonstration-lead">{translate(shape.caption)}</p>
        <p className="note">{translate(shape.legend)}</p>
      </div>
    </Demonstration>
  );
}
