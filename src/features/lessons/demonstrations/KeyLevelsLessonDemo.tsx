/*
 * Draws twelve fixed closes and two price bands that the learner can hide and bring back. One
 * record of booleans, keyed by zone id, is the whole state. The bands in the drawing, the wording
 * of the switches and the captions below are derived from it on every render, so they cannot
 * disagree.
 */
import { useState } from "react";
import { Drawing } from "../../../ui/primitives/Drawing";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Captioned, Demonstration, Reading, Values } from "./Demonstration";
import { LayerSwitch, LayerSwitches } from "./LayerSwitches";
import { Curve, seriesScale, TimeAxis, ValueGrid, Zone } from "./Plot";

const closes = [96, 99, 103, 101, 96, 98, 102, 103, 99, 95, 97, 102];
/**
 * `min` and `max` are wider than the closes (95 to 103), so the bands and the grid values up to
 * 106 stay inside the box. With these numbers 106 lands on y 16, 92 on 150, and 99 halfway at 83.
 */
const scale = seriesScale({ left: 24, right: 282, top: 16, bottom: 150, samples: closes.length, min: 92, max: 106 });
/**
 * `as const` keeps the ids as literal types, which lets `shown[id]` be indexed and lets a zone
 * pass as the `PriceZone` that `Zone` takes.
 */
const zones = [
  {
    id: "resistance",
    label: "阻力候选区",
    low: 102,
    high: 104,
    labelAt: "right",
    caption: "阻力候选区：",
    description: "上方合成参考范围 102–104",
  },
  {
    id: "support",
    label: "支撑候选区",
    low: 94,
    high: 96,
    labelAt: "left",
    caption: "支撑候选区：",
    description: "下方合成参考范围 94–96",
  },
] as const;

/** Where a price often turned. The learner looks for the places first, and then shows the author's. */
export function KeyLevelsLessonDemo() {
  const translate = useInterfaceText();
  // The keys must match the ids in `zones`. Both bands start out visible.
  const [shown, setShown] = useState({ resistance: true, support: true });
  // Filtering keeps the order of `zones`. With both hidden the list is empty, and the reading
  // shows a prompt to look for the turns instead of captions.
  const visible = zones.filter(({ id }) => shown[id]);

  return (
    <Demonstration
      label={translate("支撑与阻力合成图表练习")}
      title={translate("固定合成价格序列")}
      kicker={translate("共 {0} 个样本", closes.length)}
      note={translate("区域由作者预先画好，价格是合成的，不是行情。以后价格到了这里会怎样，没有人能保证。")}
    >
      <Drawing label={translate("支撑与阻力合成图表练习")} width={300} height={174}>
        <ValueGrid scale={scale} values={[94, 98, 102, 106]} />
        {visible.map((zone) => (
          <Zone key={zone.id} scale={scale} zone={zone} />
        ))}
        <Curve points={scale.line(closes)} dots={2.8} />
        <TimeAxis at={[282, 169]}>{translate("样本顺序（无日期） →")}</TimeAxis>
      </Drawing>
      <Values values={closes} />
      <LayerSwitches label={translate("显示或隐藏候选水平区域")}>
        {zones.map(({ id, label }) => (
          <LayerSwitch key={id} shown={shown[id]} onChange={(show) => setShown({ ...shown, [id]: show })}>
            {translate(shown[id] ? "隐藏{0}" : "显示{0}", translate(label))}
          </LayerSwitch>
        ))}
      </LayerSwitches>
      <Reading>
        {visible.map(({ id, caption, description }) => (
          <Captioned key={id} caption={translate(caption)}>
            {translate(description)}
          </Captioned>
        ))}
        {visible.length === 0 && <p>{translate("先看看线在哪里反复掉头，再把区域显示出来对照。")}</p>}
      </Reading>
    </Demonstration>
  );
}
