import { useState } from "react";
import { PriceChart } from "../../../ui/charts/PriceChart";
import { Segmented } from "../../../ui/primitives/Segmented";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration } from "./Demonstration";

const bars = (
  [
    ["2025-01-06", 100, 103, 98, 102],
    ["2025-01-07", 102, 104, 99, 100],
    ["2025-01-08", 100, 105, 99, 104],
    ["2025-01-09", 104, 106, 101, 102],
    ["2025-01-10", 102, 107, 101, 106],
    ["2025-01-13", 106, 108, 103, 104],
    ["2025-01-14", 104, 109, 103, 108],
    ["2025-01-15", 108, 110, 105, 106],
    ["2025-01-16", 106, 111, 105, 110],
    ["2025-01-17", 110, 112, 107, 109],
  ] as const
).map(([date, open, high, low, close]) => ({ date, open, high, low, close }));

const charts = {
  line: { as: "line", prices: bars.map(({ date, close }) => ({ time: date, value: close })) },
  bar: { as: "bars", prices: bars },
  candlestick: { as: "candles", prices: bars },
} as const;

type ChartType = keyof typeof charts;

const types: readonly { id: ChartType; label: string; name: string }[] = [
  { id: "line", label: "收盘线", name: "查看收盘价线图" },
  { id: "bar", label: "OHLC 柱", name: "查看开高低收柱状图" },
  { id: "candlestick", label: "K 线", name: "查看 K 线图" },
];

/** Ten days of prices, drawn in three ways. */
export function ChartTypeLessonDemo() {
  const translate = useInterfaceText();
  const [type, setType] = useState<ChartType>("line");

  return (
    <Demonstration
      label={translate("合成图表类型比较")}
      title={translate("合成图表类型比较")}
      note={translate("同一组虚构 OHLC 样例数据 · 离线绘制 · 非真实行情")}
    >
      <Segmented
        label={translate("选择图表类型")}
        options={types.map(({ id, label, name }) => ({ value: id, label: translate(label), name: translate(name) }))}
        value={type}
        onChange={setType}
      />
      <div className="chart-plate">
        <PriceChart
          look="lesson"
          label={translate("{0}：同一组虚构 OHLC 样例数据", type === "line" ? translate("收盘价") : "OHLC")}
          {...charts[type]}
        />
      </div>
    </Demonstration>
  );
}
