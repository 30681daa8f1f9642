import { defaultStressSettings, type OptionsCase, type StressSettings } from "../../../domain/options/optionsCase";
import { InputList } from "../../../ui/primitives/FieldLists";
import { NumberField } from "../../../ui/primitives/NumberField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { SaveRun } from "./SaveRun";
import { evaluateStress } from "./StressStage";
import type { ChangeCase } from "./useOptionsCase";

const fields: readonly { key: keyof StressSettings; label: string; min: number; max: number }[] = [
  { key: "priceMovePercent", label: "价格冲击 (%)", min: 0.1, max: 99 },
  { key: "elapsedDays", label: "经过天数", min: 0, max: 3650 },
  { key: "volatilityShift", label: "波动率变化（百分点）", min: -499, max: 499 },
];

type StressControlsProps = { given: OptionsCase; onChange: ChangeCase };

export function StressControls({ given, onChange }: StressControlsProps) {
  const translate = useInterfaceText();
  const settings = given.stress ?? defaultStressSettings;
  return (
    <>
      <InputList>
        {fields.map(({ key, label, min, max }) => (
          <NumberField
            key={key}
            label={translate(label)}
            value={settings[key]}
            onChange={(value) => onChange({ stress: { ...settings, [key]: value } })}
            step={1}
            min={min}
            max={max}
            aria-invalid={Number.isNaN(settings[key]) || undefined}
          />
        ))}
      </InputList>
      <p className="note">
        {translate(
          "读取纸面策略的每条腿、数量与乘数，以及“模型估值”里的价格、期限、波动率、利率和股息率。全部期权腿按欧式模型使用相同期限与波动率；股票腿只计价格变化，不计期间股息。",
        )}
      </p>
      {evaluateStress(given).test && <SaveRun tool="stress" given={given} />}
    </>
  );
}
