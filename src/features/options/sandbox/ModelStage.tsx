import { errorText } from "../../../domain/base/errorText";
import { modelDollars } from "../../../domain/options/dollarTexts";
import { evaluateOptionModel, type OptionModelResult } from "../../../domain/options/optionModel";
import type { OptionsCase } from "../../../domain/options/optionsCase";
import { formatModelNumber } from "../../../domain/options/modelNumbers";
import { Facts } from "../../../ui/primitives/Facts";
import { Metric } from "../../../ui/primitives/MetricList";
import { Stage } from "../../../ui/primitives/Stage";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { shownNumber } from "../../practice/result/modelNumber";
import "./ModelStage.css";

/** What one option is worth before it expires, and what moves that. */
export function ModelStage({ given }: { given: OptionsCase }) {
  const translate = useInterfaceText();
  const { result, problem } = evaluate(given);
  const frame = {
    kicker: translate("本地模型 · 不请求行情接口"),
    tag: <Tag>Black–Scholes–Merton</Tag>,
    title: translate("期权理论估值与 Greeks"),
    art: true,
  };
  if (!result) return <Stage {...frame} problem={translate(problem)} />;
  return (
    <Stage
      {...frame}
      label={translate("模型理论价格 · 每股")}
      value={modelDollars(result.price, 4)}
      note={translate("按年化输入与剩余天数计算")}
      shows={result.price}
    >
      <Facts className="greeks" aria-label={translate("理论价格敏感度指标")}>
        {greeksOf(result).map(([name, meaning, value]) => (
          <Metric
            key={name}
            label={
              <>
                <strong>{name}</strong> <span>{translate(meaning)}</span>
              </>
            }
          >
            {value}
          </Metric>
        ))}
      </Facts>
    </Stage>
  );
}

function evaluate({ model }: OptionsCase): { result?: OptionModelResult; problem?: string } {
  try {
    return { result: evaluateOptionModel(model) };
  } catch (error) {
    return { problem: errorText(error, "当前输入无法计算，请调整模型参数。") };
  }
}

function greeksOf({
  delta,
  gamma,
  vega,
  theta,
  rho,
}: OptionModelResult): [name: string, meaning: string, value: string][] {
  return [
    ["Delta", "每 $1 标的变动", shownNumber(delta, 4)],
    ["Gamma", "Delta 每 $1 变动", formatModelNumber(gamma, 5)],
    ["Vega", "波动率每 1 个百分点", modelDollars(vega, 4)],
    ["Theta", "每日时间影响", modelDollars(theta, 4)],
    ["Rho", "利率每 1 个百分点", modelDollars(rho, 4)],
  ];
}
