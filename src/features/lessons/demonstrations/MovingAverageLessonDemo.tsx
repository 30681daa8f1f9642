/*
 * Draws fixed closes with their simple moving average, for a window that the learner picks. The
 * selected window is the only state: the averages, the second curve, the legend and the last
 * reading are worked out from it on each render.
 */
import { useState } from "react";
import { simpleMovingAverage } from "../../../domain/prices/indicators";
import { Drawing } from "../../../ui/primitives/Drawing";
import { Segmented } from "../../../ui/primitives/Segmented";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, Legend, Reading, Values } from "./Demonstration";
import { Curve, seriesScale, TimeAxis, ValueGrid } from "./Plot";

/**
 * Kept in sample order, since both the curve and the averages depend on it.
 */
const closes = [98, 101, 100, 104, 103, 99, 105, 108, 106, 111, 109, 112];
const scale = seriesScale({ left: 26, right: 278, top: 16, bottom: 135, samples: closes.length, min: 96, max: 114 });
/**
 * Strings, because they serve as the option values of `Segmented`; the component turns the chosen
 * one into a number before calculating.
 */
const windows = ["3", "5"] as const;

/** A line of averages that follows the price, the slower the longer its window. */
export function MovingAverageLessonDemo() {
  const translate = useInterfaceText();
  const [selected, setSelected] = useState<(typeof windows)[number]>("3");
  const window = Number(selected);
  // An average belongs to the last sample of its window, so its curve is drawn from index `window
  // - 1`: index 2 for three samples, index 4 for five. Without that shift it would run ahead of
  // the closes. The last reading for three is (111 + 109 + 112) / 3, shown as 110.7, and for five
  // it is 546 / 5 = 109.2.
  const averages = simpleMovingAverage(closes, window);

  return (
    <Demonstration
      label={translate("简单移动平均合成数据示例")}
      title={translate("固定合成收盘值")}
      kicker={translate("共 {0} 个样本", closes.length)}
      note={translate("简单移动平均，在本机用固定的合成数据算出，不是行情或交易信号。")}
    >
      <Drawing
        label={translate("{0} 个合成收盘值与 {1} 期简单移动平均线", closes.length, window)}
        width={296}
        height={157}
      >
        <ValueGrid scale={scale} values={[98, 104, 110]} />
        <Curve points={scale.line(closes)} dots={2.1} />
        <Curve className="second-curve" points={scale.line(averages, window - 1)} />
        <TimeAxis at={[278, 153]}>{translate("样本顺序（无日期）→")}</TimeAxis>
      </Drawing>
      <Values values={closes} />
      <Legend
        entries={[
          ["curve", translate("合成收盘值")],
          ["second-curve", translate("{0} 期 SMA", window)],
        ]}
      />
      <Segmented
        label={translate("选择简单移动平均窗口长度")}
        options={windows.map((value) => ({ value, label: translate("{0} 期窗口", value) }))}
        value={selected}
        onChange={setSelected}
      />
      <Reading>
        <p className="demonstration-lead">
          {translate("本例最后一个 {0} 期均值：{1}", window, averages.at(-1)?.toFixed(1) ?? "")}
        </p>
        <p>{translate("它是最近 {0} 个收盘价的平均值。换一个窗口，曲线和读数都会变。", window)}</p>
      </Reading>
    </Demonstration>
  );
}
