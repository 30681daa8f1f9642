import { useState } from "react";
import { Drawing } from "../../../ui/primitives/Drawing";
import { Segmented } from "../../../ui/primitives/Segmented";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Captioned, Demonstration, Reading } from "./Demonstration";
import { Curve, pointsOf, ShapeGrid, TimeAxis } from "./Plot";

const closes = [100, 102, 101, 104, 103];
const points = pointsOf("22,112 82,77 142,93 202,48 262,63");

const angles = [
  {
    id: "describe",
    label: "描述走势",
    question: "只描述这五个数里看得到的变化，写出你用了哪几个数。不要预测。",
    observation: "从 100 走到 103，中间有两步下跌：102 到 101，104 到 103。",
    interpretation: "只有五个数，还说不上趋势。",
    unknown: "标的、日期、成交量和数据的出处。",
  },
  {
    id: "compare",
    label: "比较高低点",
    question: "比较相邻的高点和低点，只写这几个数能证实的关系。",
    observation: "涨跌小幅交替。最后的 103 低于前一个高点 104，高于最初的 100。",
    interpretation: "换一种分法，高点和低点可能不同。",
    unknown: "103 算不算低点：它右边还没有数。",
  },
  {
    id: "limits",
    label: "列出局限",
    question: "先列出缺少的信息，再写出哪些结论下不了。",
    observation: "只有五个没有日期的合成收盘价。",
    interpretation: "看得出先后怎样变化，看不出为什么变化。",
    unknown: "报价和时间、开盘价和高低价、拆股调整、交易时段、当天的事件，还有你受得起多少亏损。",
  },
] as const;

type AngleId = (typeof angles)[number]["id"];

/** Three ways to ask an AI about five prices, with answers written in advance. */
export function ChartAIExplanationLessonDemo() {
  const translate = useInterfaceText();
  const [selected, setSelected] = useState<AngleId>("describe");
  const angle = angles.find(({ id }) => id === selected) ?? angles[0];

  return (
    <Demonstration
      label={translate("本机合成图表提问示例")}
      title={translate("教学用合成收盘值")}
      kicker={closes.join(" · ")}
      note={translate("只练习怎样提问和核对，不是市场分析、投资建议或交易信号。")}
    >
      <Drawing label={translate("五个合成数据点的收盘值折线图")} width={284} height={142}>
        <ShapeGrid box={{ left: 18, right: 270, top: 14, bottom: 122 }} rows={[30, 70, 110]} />
        <Curve points={points} dots={4} />
        {points.map(([x, y], i) => (
          <text key={x} className="plot-middle plot-strong" x={x} y={y - 9}>
            {closes[i]}
          </text>
        ))}
        <TimeAxis at={[266, 137]}>{translate("顺序（无日期）→")}</TimeAxis>
      </Drawing>
      <p className="meta">{translate("固定合成数据 · 本机离线绘制 · 非真实行情")}</p>
      <Segmented
        label={translate("选择提问角度")}
        options={angles.map(({ id, label }) => ({ value: id, label: translate(label) }))}
        value={selected}
        onChange={setSelected}
      />
      <div className="demonstration-reading">
        <p className="eyebrow">{translate("结构化问题示例")}</p>
        <p className="demonstration-lead">{translate(angle.question)}</p>
      </div>
      <Reading>
        <p className="eyebrow">{translate("预设回答示例 · 非 AI 生成")}</p>
        <Captioned caption={translate("观察：")}>{translate(angle.observation)}</Captioned>
        <Captioned caption={translate("解释边界：")}>{translate(angle.interpretation)}</Captioned>
        <Captioned caption={translate("未知信息：")}>{translate(angle.unknown)}</Captioned>
      </Reading>
    </Demonstration>
  );
}
