/*
 * Lays a sloping line and two price bands over one fixed series, each layer with its own switch.
 * Two independent booleans hold the state. The drawing, the reading and the legend all follow
 * them, so a hidden layer also loses its legend entry, and each of the four combinations has its
 * own sentence.
 */
import { useState } from "react";
import { Drawing } from "../../../ui/primitives/Drawing";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, Legend, Reading, Values } from "./Demonstration";
import { LayerSwitch, LayerSwitches } from "./LayerSwitches";
import { Curve, type PriceZone, seriesScale, TimeAxis, ValueGrid, Zone } from "./Plot";

/**
 * Highs and lows alternate and both rise. The sloping line is placed by hand from two of these
 * lows, 96 at index 2 and 110 at index 12, so a change here must be carried over to it. In between
 * it rises 1.4 a sample and stays just under the other lows: at index 6 it is at 101.6, below the
 * close of 103.
 */
const closes = [93, 98, 96, 102, 99, 106, 103, 109, 105, 112, 108, 115, 110, 114];
const scale = seriesScale({ left: 28, right: 280, top: 18, bottom: 151, samples: closes.length, min: 90, max: 117 });
/**
 * The id decides the colour class in `Zone`: `support` is drawn as `gain` and `resistance` as
 * `loss`, which are the classes the legend names. The labels sit where the closes are far from the
 * band: the lower one at the right, the upper one at the left.
 */
const zones: readonly PriceZone[] = [
  { id: "support", label: "下方观察区", low: 98, high: 101, labelAt: "right" },
  { id: "resistance", label: "上方观察区", low: 108, high: 111, labelAt: "left" },
];

/** A trend line and two zones over one price, each to be taken away. */
export function TrendLevelsLessonDemo() {
  const translate = useInterfaceText();
  const [trend, showTrend] = useState(true);
  const [levels, showLevels] = useState(true);
  const { x, y } = scale;

  return (
    <Demonstration
      label={translate("趋势与水平合成图表比较")}
      title={translate("固定合成收盘序列")}
      kicker={translate("共 {0} 个样本 · 无日期", closes.length)}
      note={translate("标注由作者预先画好，价格是合成的，不是行情，也不预测以后。")}
    >
      <Drawing label={translate("趋势与水平合成图表比较")} width={300} height={177}>
        <ValueGrid scale={scale} values={[95, 100, 105, 110, 115]} />
        {levels && zones.map((zone) => <Zone key={zone.id} scale={scale} zone={zone} />)}
        {trend && (
          <>
            <path className="second-curve" d={`M${x(2)} ${y(96)}L${x(12)} ${y(110)}`} />
            <text className="plot-middle" x={x(11)} y={y(102) - 6}>
              {translate("斜向参考线")}
            </text>
          </>
        )}
        <Curve points={scale.line(closes)} dots={2.5} />
        <TimeAxis at={[280, 173]}>{translate("样本顺序（无日期）→")}</TimeAxis>
      </Drawing>
      <Values values={closes} />
      <LayerSwitches label={translate("切换趋势线和水平区域标注")}>
        <LayerSwitch shown={trend} onChange={showTrend}>
          {translate(trend ? "隐藏趋势参考线" : "显示趋势参考线")}
        </LayerSwitch>
        <LayerSwitch shown={levels} onChange={showLevels}>
          {translate(levels ? "隐藏水平区域" : "显示水平区域")}
        </LayerSwitch>
      </LayerSwitches>
      <Reading>
        <p>{translate(readingOf(trend, levels))}</p>
      </Reading>
      <Legend
        entries={[
          ["curve", translate("合成价格")],
          ...(trend ? [["second-curve", translate("趋势参考线")] as const] : []),
          ...(levels
            ? ([
                ["gain", translate("下方观察区")],
                ["loss", translate("上方观察区")],
              ] as const)
            : []),
        ]}
      />
    </Demonstration>
  );
}

/**
 * Returns the untranslated sentence; the caller translates it.
 */
function readingOf(trend: boolean, levels: boolean): string {
  // Has to come first, or the single-layer cases below would catch it. The sentence relies on the
  // data: closes of 112, 115 and 114 lie above the upper band, which ends at 111.
  if (trend && levels) return "斜线概括一连串抬高的低点，区域标出价格常到的范围。价格穿过了上方观察区：区域不是墙。";
  if (trend) return "换两个低点，或者换一段时间，斜线的起点、终点和斜度都会变。";
  if (levels) return "价格从前到过这里，不等于下次会在这里停下或掉头。";
  return "没有标注，也读得出高点、低点和它们的高度。";
}
