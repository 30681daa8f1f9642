import { isSpread } from "../../../domain/options/priceLabInput";
import { volatilityShiftRange } from "../../../domain/options/optionModel";
import { analysisStrategyLabels, type OptionsAnalysisInput } from "../../../domain/options/analysisInput";
import { InputList } from "../../../ui/primitives/FieldLists";
import { SelectField } from "../../../ui/primitives/SelectField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LabField } from "../../../ui/primitives/LabField";
import type { PriceLab } from "./usePriceLab";
import "./PriceLabFields.css";

type Strategy = OptionsAnalysisInput["strategy"];

const strategies = Object.keys(analysisStrategyLabels) as Strategy[];

export function ContractFields({ lab }: { lab: PriceLab }) {
  const translate = useInterfaceText();
  const { input, change } = lab;
  const price = { min: 0.01, max: 100_000 };
  return (
    <section className="price-lab-fields">
      <h2>{translate("合约参数")}</h2>
      <SelectField
        label={translate("期权类型")}
        value={input.strategy}
        options={strategies.map((value) => ({ value, label: translate(analysisStrategyLabels[value]) }))}
        onChange={lab.changeStrategy}
      />
      <InputList>
        <LabField
          label={translate("标的价格（USD）")}
          {...price}
          value={input.prices.at(-1)!}
          onChange={lab.changeSpot}
        />
        <LabField
          label={translate("行权价（USD）")}
          {...price}
          value={input.strike}
          onChange={(strike) => change({ strike })}
        />
        <LabField label={translate("剩余天数")} min={1} max={3650} value={input.days} onChange={lab.changeDays} />
        <LabField
          label={translate("隐含波动率（%）")}
          min={0.1}
          max={500}
          value={input.iv}
          onChange={(iv) => change({ iv })}
        />
        {isSpread(input) && (
          <LabField
            label={translate("卖出腿行权价（USD）")}
            {...price}
            value={input.secondStrike}
            onChange={(secondStrike) => change({ secondStrike })}
          />
        )}
      </InputList>
    </section>
  );
}

export function ConditionFields({ lab }: { lab: PriceLab }) {
  const translate = useInterfaceText();
  const { input, change } = lab;
  const { days } = input;
  return (
    <section className="price-lab-fields">
      <h2>{translate("改变条件")}</h2>
      <InputList>
        <LabField
          label={translate("价格变化幅度（%）")}
          min={0.1}
          max={90}
          value={input.amplitude}
          onChange={(amplitude) => change({ amplitude })}
        />
        <LabField
          label={translate("经过天数")}
          min={0}
          max={Number.isNaN(days) ? 3650 : days}
          value={input.elapsed}
          onChange={lab.changeElapsed}
        />
        <LabField
          label={translate("IV变化（百分点）")}
          {...volatilityShiftRange(input.iv)}
          value={input.ivShift}
          onChange={(ivShift) => change({ ivShift })}
        />
      </InputList>
      <p className="note">{translate("同时比较下跌、不变与上涨；结果随输入更新。")}</p>
    </section>
  );
}
