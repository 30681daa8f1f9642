/*
 * Shows a calculator that answers on every change of the expiry price, next to a fixed block for a
 * model's net value. The typed price lives in `Calculation`, which picks the stage: `Result` for a
 * price within the plotted range, `Problem` otherwise. `Result` reads the same payoff function
 * that the curve is built from, so the chosen dot lies on the line. The scenarios and the other
 * figures are literals that no input changes.
 */
import { useState } from "react";
import { dollarChange, dollars, modelDollars, shortDollars } from "../../domain/options/dollarTexts";
import { payoffPlot } from "../../domain/options/payoffPlot";
import { ChosenDot, PayoffChart } from "../charts/PayoffChart";
import { Amount } from "../primitives/Amount";
import { InputList } from "../primitives/FieldLists";
import { NumberField } from "../primitives/NumberField";
import { MissingFigure, Stage } from "../primitives/Stage";
import { FieldPair, StagePage } from "../primitives/StagePage";
import { TurnedTable } from "../primitives/TurnedTable";
import { ValueBar } from "../primitives/ValueBar";

/**
 * The gain above 95 is held between 0 and 10, less a cost of 5, times 100. At 103 that is 100 * (8
 * - 5) = 300; at 100 it is 0.
 */
const payoff = (price: number) => 100 * (Math.min(Math.max(price - 95, 0), 10) - 5);
/**
 * The payoff bends only at 95 and 105, so these two and the ends describe it fully: -500, -500,
 * 500, 500. The last price must stay equal to the field's maximum and the check in `Calculation`.
 */
const curve = [0, 95, 105, 126].map((price) => ({ price, value: payoff(price) }));
const scenarios = [
  { label: "下行情景", price: 90, change: -370.97 },
  { label: "价格不变", price: 100, change: -2.71 },
  { label: "上行情景", price: 110, change: 347.58 },
];

/** The blocks of a tool that answers while the learner types. */
export function Calculation() {
  const [price, setPrice] = useState(103);
  const [shift, setShift] = useState(5);
  const priceLabel = (
    <>
      <ChosenDot />
      到期标的价格 ($)
    </>
  );
  // The range is checked here as well as in the field. NaN fails both comparisons and so leads to
  // `Problem` too.
  return (
    <>
      <StagePage stage={price >= 0 && price <= 126 ? <Result price={price} /> : <Problem />}>
        <FieldPair>
          <NumberField label={priceLabel} value={price} onChange={setPrice} step={1} max={126} />
          <NumberField label="合约数量" value={1} onChange={() => {}} />
        </FieldPair>
        <InputList>
          <NumberField label="波动率变化（百分点）" value={shift} onChange={setShift} step={1} min={-29} />
        </InputList>
      </StagePage>
      <StagePage
        stage={
          <Stage
            tone="cloth"
            label="当前模型组合净值"
            value={dollars(494.71)}
            note={<>相对录入建仓成本盈亏 {dollarChange(-5.29)}</>}
          >
            <TurnedTable
              caption="价格、时间、波动率联合情景"
              answer
              rows={scenarios}
              parts={[
                { name: "情景", of: ({ label }) => label },
                { name: "标的价", of: (scenario) => dollars(scenario.price) },
                { name: "变化", of: (scenario) => changeAmount(scenario.change) },
              ]}
            />
          </Stage>
        }
      >
        <ValueBar from={3.43} to={3} scale={10.39} />
        <ValueBar from={3.43} to={10.39} scale={10.39} broad />
      </StagePage>
    </>
  );
}

function Result({ price }: { price: number }) {
  const value = payoff(price);
  const plot = payoffPlot(curve, { left: 44, right: 292, top: 18, bottom: 118 });
  // The three facts are written out, not computed: whoever changes `payoff` must change them too.
  return (
    <Stage
      title="到期盈亏"
      label="该到期价格下净盈亏"
      value={modelDollars(value)}
      unit="/ 组合"
      trend={value}
      shows={value}
      facts={[
        { label: "盈亏平衡价", value: "$100.00" },
        { label: "最大损失", value: "−$500.00", trend: -1 },
        { label: "最大收益", value: "$500.00", trend: 1 },
      ]}
    >
      <PayoffChart
        label="到期盈亏曲线"
        plot={plot}
        height={150}
        edges={[10, 292]}
        chosen={{ price, value }}
        caption="横轴：到期标的价格（$）"
      >
        <text x={10} y={21}>
          {shortDollars(plot.highest)}
        </text>
      </PayoffChart>
    </Stage>
  );
}

function Problem() {
  return (
    <Stage
      title="到期盈亏"
      label="该到期价格下净盈亏"
      value={<MissingFigure>请修正输入</MissingFigure>}
      problem="请填 0 到 126 的数字。"
    />
  );
}

function changeAmount(change: number) {
  return <Amount trend={change}>{dollarChange(change)}</Amount>;
}
