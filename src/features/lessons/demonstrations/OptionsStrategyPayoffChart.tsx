/*
 * Lets the learner switch between the strategies of one scenario and shows the chosen one at
 * expiry. `strategyScenarios` supplies all that differs between them: the assumptions, the curve
 * with its axes, and the figures for break-even, gain and loss. The component adds only the
 * selection and the words around it.
 */
import { useState } from "react";
import { Segmented } from "../../../ui/primitives/Segmented";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, FigureFacts } from "./Demonstration";
import { PayoffDrawing } from "./PayoffDrawing";
import { type StrategyScenario, strategyScenarios } from "./strategyPayoffs";

/** Two strategies of a kind, side by side at expiry. */
export function OptionsStrategyPayoffChart({ scenario }: { scenario: StrategyScenario }) {
  const translate = useInterfaceText();
  const strategies = strategyScenarios[scenario];
  // The initial value is read on mount only; a later change of `scenario` does not reset it.
  const [selected, setSelected] = useState(strategies[0].id);
  // An id that is not in the current list falls back to the first strategy. The control is given
  // `strategy.id` rather than `selected`, so it marks the one that is really drawn.
  const strategy = strategies.find(({ id }) => id === selected) ?? strategies[0];
  const title = translate("{0}到期盈亏示意图", translate(strategy.label));
  // Joined with the title as the label of the drawing. There it is passed after `{...strategy}`,
  // because the strategy has a short `label` of its own that would otherwise win.
  const description = translate("按所列的合成合约和到期价格算出，不显示到期前的价值。");

  return (
    <Demonstration
      label={translate("策略结构示意")}
      title={translate("策略结构示意")}
      kicker={translate("合成纸面示例 · 到期净盈亏 · 非实时估值")}
      note={translate(
        "合成的到期示意，没有算费用、税、合约乘数和持有期间的涨跌。有股票、现金或另一条腿作保障，仍然有风险，也不保证收益。",
      )}
    >
      <Segmented
        label={translate("选择策略结构")}
        options={strategies.map(({ id, label }) => ({ value: id, label: translate(label) }))}
        value={strategy.id}
        onChange={setSelected}
      />
      <p className="note">{translate(strategy.assumptions)}</p>
      <PayoffDrawing {...strategy} label={`${title} ${description}`} />
      <FigureFacts
        facts={[
          [translate("盈亏平衡"), `$${strategy.breakEven}`],
          [translate("最大收益"), translate(strategy.maxGain)],
          [translate("最大风险参考"), translate(strategy.maxLoss)],
        ]}
      />
    </Demonstration>
  );
}
