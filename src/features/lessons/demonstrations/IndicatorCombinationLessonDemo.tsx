import { useState } from "react";
import { relativeStrength, simpleMovingAverage } from "../../../domain/prices/indicators";
import { Drawing } from "../../../ui/primitives/Drawing";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, Reading, Swatch, Values } from "./Demonstration";
import { LayerSwitch, LayerSwitches } from "./LayerSwitches";
import { Curve, seriesScale, TimeAxis, ValueGrid } from "./Plot";

const closes = [100, 101, 100, 103, 105, 104, 102, 101, 103, 106, 105, 107, 104, 102, 105, 108, 107, 109, 106, 110];
const edges = { left: 27, right: 280, samples: closes.length };
const priceScale = seriesScale({ ...edges, top: 14, bottom: 122, min: 99, max: 111 });
const strengthScale = seriesScale({ ...edges, top: 12, bottom: 77, min: 0, max: 100 });
const averages = simpleMovingAverage(closes, 5);
const strengths = relativeStrength(closes, 5);

/** Two indicators of the same prices, which make one witness and not two. */
export function IndicatorCombinationLessonDemo() {
  const translate = useInterfaceText();
  const [average, showAverage] = useState(true);
  const [strength, showStrength] = useState(true);

  return (
    <Demonstration
      label={translate("SMA 与 RSI 合成数据组合示例")}
      title={translate("同一组固定合成收盘值")}
      kicker={translate("共 {0} 个样本", closes.length)}
      note={translate("全部在本机用固定的合成数据算出。RSI 的刻度不是买卖指令。")}
    >
      <LayerSwitches label={translate("切换指标显示")}>
        <LayerSwitch shown={average} onChange={showAverage}>
          <Swatch kind="second-curve" /> SMA (5)
        </LayerSwitch>
        <LayerSwitch shown={strength} onChange={showStrength}>
          <Swatch kind="third-curve" /> RSI (5)
        </LayerSwitch>
      </LayerSwitches>
      <Drawing label={translate(average ? "合成收盘值与五期简单移动平均" : "合成收盘值")} width={300} height={145}>
        <ValueGrid scale={priceScale} values={[100, 105, 110]} />
        <Curve points={priceScale.line(closes)} />
        {average && <Curve className="second-curve" points={priceScale.line(averages, 4)} />}
        <TimeAxis at={[280, 141]}>{translate("价格样本顺序（无日期）→")}</TimeAxis>
      </Drawing>
      <Values values={closes} />
      {strength && (
        <div>
          <p className="note">
            <strong>{translate("RSI (5) · Wilder 平滑示例")}</strong>
            <br />
            {translate("最近值 {0} · 初始窗口需 5 次价格变化", strengths.at(-1)?.toFixed(1) ?? "")}
          </p>
          <Drawing label={translate("同一合成价格数据计算得到的五期 RSI 示例")} width={300} height={98}>
            <ValueGrid scale={strengthScale} values={[30, 50, 70]} midline={50} />
            <Curve className="third-curve" points={strengthScale.line(strengths, 5)} dots={2} />
            <TimeAxis at={[280, 95]}>{translate("同一数据样本顺序 →")}</TimeAxis>
          </Drawing>
        </div>
      )}
      <Reading>
        <p>{translate(readingOf(average, strength))}</p>
      </Reading>
    </Demonstration>
  );
}

function readingOf(average: boolean, strength: boolean): string {
  if (average && strength) return "两个指标都用同一组收盘价算出，可能互相有关。一起看，不等于有了两份独立的证据。";
  if (average) return "现在只有价格和 SMA。SMA 是窗口里收盘价的平均，没有带来新的数据。";
  if (strength) return "现在只有价格和 RSI。RSI 也是用同一组收盘价算出来的。";
  return "两个指标都隐藏了。收盘价还在，可以对照。";
}
