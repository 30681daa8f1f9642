import type { ReactNode } from "react";
import type { OptionsCase } from "../../../domain/options/optionsCase";
import { applyStrategyDefaults } from "../../../domain/options/paperStrategy";
import {
  type OptionStrategy,
  optionStrategies,
  optionStrategyLabels,
  type StrategyField,
  strategyFields,
} from "../../../domain/options/optionStrategies";
import { ChosenDot } from "../../../ui/charts/PayoffChart";
import { Details } from "../../../ui/primitives/Details";
import { InputList } from "../../../ui/primitives/FieldLists";
import { LabField } from "../../../ui/primitives/LabField";
import { SelectField } from "../../../ui/primitives/SelectField";
import { FieldPair } from "../../../ui/primitives/StagePage";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { fieldLabels } from "./fieldLabels";
import type { ChangeCase } from "./useOptionsCase";

type PayoffControlsProps = { given: OptionsCase; onChange: ChangeCase; children?: ReactNode };

/** The paper strategy: first what applies to every one and is tried most, then its legs. */
export function PayoffControls({ given: { payoff, quantity }, onChange, children }: PayoffControlsProps) {
  const translate = useInterfaceText();
  const { strategy } = payoff;
  const labels = fieldLabels(strategy);
  const strategyOptions = (strategies: readonly OptionStrategy[]) =>
    strategies.map((value) => ({ value, label: translate(optionStrategyLabels[value]) }));
  const priceField = (key: StrategyField["key"], label: ReactNode = translate(labels[key])) => (
    <LabField
      key={key}
      label={label}
      value={payoff[key]}
      onChange={(value) => onChange({ payoff: { ...payoff, [key]: value } })}
      step={/premium/i.test(key) ? 0.1 : 1}
      max={largestPrice}
    />
  );
  return (
    <>
      <SelectField
        label={translate("策略")}
        value={strategy}
        options={[
          { label: translate("基础策略"), options: strategyOptions(optionStrategies.slice(0, 4)) },
          { label: translate("更多策略"), options: strategyOptions(optionStrategies.slice(4)) },
        ]}
        onChange={(next) => onChange({ payoff: applyStrategyDefaults(payoff, next) })}
      />
      <FieldPair>
        {priceField(
          "expirationPrice",
          <>
            <ChosenDot />
            {translate("到期标的价格 ($)")}
          </>,
        )}
        <LabField
          label={translate("合约数量")}
          whole
          value={quantity}
          onChange={(value) => onChange({ quantity: value })}
          min={1}
          max={1000}
        />
      </FieldPair>
      <InputList>
        {strategyFields(strategy)
          .filter(({ key }) => key !== "expirationPrice")
          .map(({ key }) => priceField(key))}
      </InputList>
      <div>
        <Details summary={translate("计算说明")}>
          <div className="stack secondary">
            <p>
              {translate(
                "权利金和到期价格都按每股填写，一张合约是 100 股。上面的总额已乘合约数量；盈亏平衡价是标的的价格。",
              )}
            </p>
            <p>
              {translate("这里不读取实时行情，也没有算费用、滑点、保证金和提前指派。到期前值多少，请看“模型估值”。")}
            </p>
          </div>
        </Details>
        {children}
      </div>
    </>
  );
}

const largestPrice = 100_000;
