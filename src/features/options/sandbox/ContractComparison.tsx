import type { OptionsCase } from "../../../domain/options/optionsCase";
import { type SampleContract, sampleOptionChain } from "../../../domain/options/sampleOptionChain";
import { Section } from "../../../ui/primitives/Page";
import { SelectField } from "../../../ui/primitives/SelectField";
import { Tag } from "../../../ui/primitives/Tag";
import { TurnedTable } from "../../../ui/primitives/TurnedTable";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import type { ChangeCase } from "./useOptionsCase";
import "./ContractComparison.css";

type ContractComparisonProps = { given: OptionsCase; onChange: ChangeCase };

/** Three made-up contracts side by side, to learn what each column of an option chain answers. */
export function ContractComparison({ given: { selection }, onChange }: ContractComparisonProps) {
  const translate = useInterfaceText();
  const options = sampleOptionChain.map(({ id, right, strike }) => ({ value: id, label: `${right} $${strike}` }));
  const chosen = selection.flatMap((id) => sampleOptionChain.find((contract) => contract.id === id) ?? []);
  return (
    <Section title={translate("合约字段比较")} right={<Tag>{translate("合成数据")}</Tag>}>
      <p className="note">{translate("这些字段用来回答学习问题，不推荐“最佳合约”；所有合约都是虚构的。")}</p>
      <div className="candidates">
        {selection.map((id, position) => (
          <SelectField
            key={position}
            label={translate("候选 {0}", position + 1)}
            options={options}
            value={id}
            onChange={(next) => onChange({ selection: selection.with(position, next) })}
          />
        ))}
      </div>
      <TurnedTable
        caption={translate("静态示例 · 非实时/延迟行情")}
        rows={chosen}
        parts={[
          { name: translate("合约"), of: nameOf },
          { name: "Bid / Ask", of: ({ bid, ask }) => `${bid.toFixed(2)} / ${ask.toFixed(2)}` },
          { name: translate("价差"), of: ({ bid, ask }) => (ask - bid).toFixed(2) },
          { name: "Volume", of: ({ volume }) => volume.toLocaleString("en-US") },
          { name: "OI", of: ({ openInterest }) => openInterest.toLocaleString("en-US") },
          { name: "Delta", of: ({ delta }) => delta.toFixed(2).replace("-", "−") },
          { name: "IV", of: ({ iv }) => `${(iv * 100).toFixed(0)}%` },
        ]}
      />
      <p className="note">{translate("价差、成交量与未平仓量不保证成交；Delta 不是盈利概率；所有数值都是虚构的。")}</p>
    </Section>
  );
}

function nameOf({ symbol, expiry, right, strike }: SampleContract) {
  return (
    <>
      {symbol} <br />
      {expiry} <br />
      <small>
        {right}
        {factSeparator}${strike}
      </small>
    </>
  );
}
