import { useState } from "react";
import { PriceChart } from "../../../ui/charts/PriceChart";
import { Segmented } from "../../../ui/primitives/Segmented";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, Reading } from "./Demonstration";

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

const wholeDay = "1 月 7 日：开盘 102，最高 104，最低 99，收盘 100";

const types = [
  {
    id: "line",
    label: "收盘线",
    name: "查看收盘价线图",
    chart: { as: "line", prices: bars.map(({ date, close }) => ({ time: date, value: close })) },
    secondDay: "1 月 7 日：收盘 100",
  },
  { id: "bar", label: "OHLC 柱", name: "查看开高低收柱状图", chart: { as: "bars", prices: bars }, secondDay: wholeDay },
  {
    id: "candlestick",
    label: "K 线",
    name: "查看 K 线图",
    chart: { as: "candles", prices: bars },
    secondDay: wholeDay,
  },
] as const;

/** Ten days of prices, drawn in three ways that tell more or less of each day. */
export function ChartTypeLessonDemo() {
  const translate = useInterfaceText();
  const [selected, setSelected] = useState<(typeof types)[number]["id"]>("line");
  const { chart, secondDay } = types.find(({ id }) => id === selected) ?? types[0];

  return (
    <Demonstration
      label={translate("合成图表类型比较")}
      title={translate("合成图表类型比较")}
      note={translate("同一组虚构 OHLC 样例数据 · 离线绘制 · 非真实行情")}
    >
      <Segmented
        label={translate("选择图表类型")}
        options={types.map(({ id, label, name }) => ({ value: id, label: translate(label), name: translate(name) }))}
        value={selected}
        onChange={setSelected}
      />
      <div className="chart-plate">
        <PriceChart
          look="lesson"
          label={translate("{0}：同一组虚构 OHLC 样例数据", selected === "line" ? translate("收盘价") : "OHLC")}
          {...chart}
        />
      </div>
      <Reading>
        <p>{translate(secondDay)}</p>
      </Reading>
    </Demonstration>
  );
}
