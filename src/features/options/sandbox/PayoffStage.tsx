import { modelDollars, shortDollars } from "../../../domain/options/dollarTexts";
import type { OptionsCase } from "../../../domain/options/optionsCase";
import { paperStrategyProblem } from "../../../domain/options/paperStrategy";
import { formatModelNumber } from "../../../domain/options/modelNumbers";
import { breakevenText, maxLossAndGain, payoffPerUnitAtExpiry } from "../../../domain/options/payoff";
import { payoffCurve, payoffPlot } from "../../../domain/options/payoffPlot";
import { PayoffChart } from "../../../ui/charts/PayoffChart";
import { MissingFigure, Stage } from "../../../ui/primitives/Stage";
import { useInterfaceText } from "../../../ui/text/interfaceText";

type PayoffStageProps = { given: OptionsCase; title: string; tone?: "ink" | "cloth" };

/** What the paper strategy brings at the chosen price, and at every other one. */
export function PayoffStage({ given, title, tone = "ink" }: PayoffStageProps) {
  const translate = useInterfaceText();
  const { payoff, quantity, multiplier } = given;
  const problem = paperStrategyProblem(given);
  const frame = { tone, title, label: translate("该到期价格下净盈亏") };
  if (problem) {
    const missing = (text: string) => <MissingFigure>{translate(text)}</MissingFigure>;
    return (
      <Stage
        {...frame}
        value={missing("请修正输入")}
        facts={[
          { label: translate("盈亏平衡价"), value: missing("请核对行权价顺序") },
          { label: translate("最大损失"), value: missing("请核对腿结构") },
          { label: translate("最大收益"), value: missing("请核对腿结构") },
        ]}
        problem={translate(problem)}
      />
    );
  }

  const result = payoffPerUnitAtExpiry(payoff) * multiplier * quantity;
  const breakeven = translate(breakevenText(payoff));
  const { maxLoss, maxGain } = maxLossAndGain(payoff);
  const facts = [
    { label: translate("盈亏平衡价"), value: breakeven },
    { label: translate("最大损失"), value: modelDollars(maxLoss * quantity) },
    {
      label: translate("最大收益"),
      value: maxGain === "unlimited" ? translate("无上限") : modelDollars(maxGain * quantity),
    },
  ];
  return (
    <Stage
      {...frame}
      value={modelDollars(result)}
      unit={translate("/ 组合")}
      trend={result < 0 ? -1 : 1}
      facts={facts}
      shows={[result, ...facts.map(({ value }) => value)].join()}
    >
      <SandboxPayoffPlot given={given} result={result} />
    </Stage>
  );
}

function SandboxPayoffPlot({
  given: { payoff, quantity, multiplier },
  result,
}: {
  given: OptionsCase;
  result: number;
}) {
  const translate = useInterfaceText();
  const plot = payoffPlot(payoffCurve(payoff, quantity * multiplier), { left: 44, right: 292, top: 18, bottom: 118 });
  const { curve, x, y, first, last, lowest, highest } = plot;
  const dollarsAt = (price: number) => `$${formatModelNumber(price)}`;
  return (
    <PayoffChart
      label={translate("到期标的价格与组合净盈亏曲线")}
      plot={plot}
      height={150}
      edges={[10, 292]}
      chosen={{ price: payoff.expirationPrice, value: result }}
      caption={translate("横轴：到期标的价格（$） · 纵轴：组合净盈亏（$）")}
    >
      {[highest, lowest].map((value, i) => (
        <text key={i} className="payoff-end" x={38} y={y(value) + 3.5}>
          {shortDollars(value)}
          <title>{modelDollars(value)}</title>
        </text>
      ))}
      <text x={x(first)} y={143}>
        {dollarsAt(first)}
      </text>
      <text className="payoff-middle" x={x(last / 2)} y={143}>
        {dollarsAt(last / 2)}
      </text>
      <text className="payoff-end" x={x(last)} y={143}>
        {dollarsAt(last)}
      </text>
      {curve.map(({ price, value }, i) => (
        <circle key={i} className="payoff-point" cx={x(price)} cy={y(value)} r={2}>
          <title>{`${dollarsAt(price)} · ${modelDollars(value)} ${translate("/ 组合")}`}</title>
        </circle>
      ))}
    </PayoffChart>
  );
}
