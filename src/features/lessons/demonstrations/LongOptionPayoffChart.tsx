/*
 * Shows the expiry result of one bought option, with a control that switches between call and put.
 * The chosen kind picks a payoff function and a break-even price from two tables, and both go to
 * `PayoffDrawing` with axes that do not change. Because the axes are shared, the two shapes can be
 * compared at the same scale.
 */
import { useState } from "react";
import { Segmented } from "../../../ui/primitives/Segmented";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, FigureFacts } from "./Demonstration";
import { type PayoffAxes, PayoffDrawing } from "./PayoffDrawing";

type Kind = "call" | "put";

const strike = 100;
const premium = 5;
/**
 * The ranges fit both kinds exactly: the loss stops at the premium, -5, and a call at 130 or a put
 * at 70 brings 25. The 24 steps are 2.5 wide, so the strike of 100 is itself a sample and the bend
 * there is drawn sharp.
 */
const payoffChartGeometry: PayoffAxes = {
  left: 38,
  width: 252,
  height: 144,
  minPrice: 70,
  maxPrice: 130,
  minProfit: -5,
  maxProfit: 25,
  steps: 24,
};
/**
 * `Math.max` stands for the buyer letting a worthless option lapse. A call at 115 gives 15 - 5 =
 * 10, while at 90 it gives 0 - 5 = -5.
 */
const payoffs: Record<Kind, (price: number) => number> = {
  call: (price) => Math.max(price - strike, 0) - premium,
  put: (price) => Math.max(strike - price, 0) - premium,
};
/**
 * The price at which the payoff is exactly zero: 105 for the call, 95 for the put.
 */
const breakEvens: Record<Kind, number> = { call: strike + premium, put: strike - premium };

/** What the buyer of a call or a put has at expiry. */
export function LongOptionPayoffChart() {
  const translate = useInterfaceText();
  const [kind, setKind] = useState<Kind>("call");
  const breakEven = breakEvens[kind];
  const title = translate("买入{0}到期盈亏图", kind === "call" ? "Call" : "Put");
  const description = translate("行权价 100，每单位权利金 5。图上是各个到期价格的合成结果，不含到期前的价值。");

  return (
    <Demonstration
      label={translate("到期盈亏示意")}
      title={translate("到期盈亏示意")}
      kicker={translate("合成纸面示例 · 净盈亏（美元/单位）· 仅看到期")}
      note={translate(
        "到期净盈亏 = 到期时的内在价值 − 付出的权利金，没有算合约乘数、费用和税。它不是到期前的市场价值，不是报价，也不预测收益。",
      )}
    >
      <Segmented
        label={translate("选择期权类型")}
        options={[
          { value: "call", label: translate("买入 Call") },
          { value: "put", label: translate("买入 Put") },
        ]}
        value={kind}
        onChange={setKind}
      />
      <PayoffDrawing
        label={`${title} ${description}`}
        axes={payoffChartGeometry}
        payoff={payoffs[kind]}
        breakEven={breakEven}
        prices={[70, 85, 100, 115, 130]}
        profits={[25, 20, 15, 10, 5, 0, -5]}
      />
      <FigureFacts
        facts={[
          [translate("行权价"), "$100"],
          [translate("权利金"), translate("$5/单位")],
          [translate("盈亏平衡"), `$${breakEven}`],
        ]}
      />
    </Demonstration>
  );
}
