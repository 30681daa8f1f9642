import {
  optionStrategies,
  optionStrategyLabels,
  type PayoffInput,
  strategyFields,
  type StrategyField,
} from "../../../domain/options/optionStrategies";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Details } from "../../../ui/primitives/Details";
import { InputList } from "../../../ui/primitives/FieldLists";
import { SelectField } from "../../../ui/primitives/SelectField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LabField } from "../../../ui/primitives/LabField";
import { useLegNames } from "../../practice/useLegNames";

type PositionProps = { payoff: PayoffInput; onChange: (payoff: PayoffInput) => void };
type PositionFieldProps = PositionProps & {
  name: StrategyField["key"];
  label: string;
};

export function PositionField({ payoff, onChange, name, label }: PositionFieldProps) {
  return (
    <LabField
      label={label}
      value={payoff[name]}
      onChange={(next) => onChange({ ...payoff, [name]: next })}
      step={/premium/i.test(name) ? 0.1 : 1}
      max={100_000}
    />
  );
}

function unitOf(key: StrategyField["key"], choose: ReturnType<typeof useTextChoice>): string {
  return /strike/i.test(key) ? choose("（USD）", " (USD)") : choose("（USD / 股）", " (USD / share)");
}

type MoreStrategiesProps = PositionProps & { groups: number; onGroupsChange: (groups: number) => void };

/** All strategies, and what they ask for beside a strike and a premium. */
export function MoreStrategies({ groups, onGroupsChange, ...field }: MoreStrategiesProps) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const legNames = useLegNames();
  const { payoff, onChange: change } = field;
  const strategyOptions = optionStrategies.map((value) => ({ value, label: translate(optionStrategyLabels[value]) }));
  return (
    <Details summary={choose("合约组数与更多策略", "Contracts and more strategies")}>
      <div className="stack">
        <SelectField
          label={choose("策略", "Strategy")}
          help={legNames(payoff.strategy)}
          value={payoff.strategy}
          options={strategyOptions}
          onChange={(strategy) => change({ ...payoff, strategy })}
        />
        <InputList>
          <LabField
            label={choose("合约组数", "Contract groups")}
            whole
            value={groups}
            onChange={onGroupsChange}
            min={1}
            max={1000}
          />
          {strategyFields(payoff.strategy)
            .filter(({ key }) => !["strike", "premium", "expirationPrice"].includes(key))
            .map(({ key, label }) => (
              <PositionField key={key} {...field} name={key} label={translate(label) + unitOf(key, choose)} />
            ))}
        </InputList>
      </div>
    </Details>
  );
}

export function isGroupCount(groups: number): boolean {
  return Number.isInteger(groups) && groups >= 1 && groups <= 1000;
}
