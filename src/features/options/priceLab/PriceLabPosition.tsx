import { dollarChange, dollars } from "../../../domain/options/dollarTexts";
import { payoffPlot } from "../../../domain/options/payoffPlot";
import { isSpread } from "../../../domain/options/priceLabInput";
import type { OptionsAnalysisResult } from "../../../domain/options/scenarioAnalysis";
import { PayoffChart } from "../../../ui/charts/PayoffChart";
import { Amount } from "../../../ui/primitives/Amount";
import { DataTable } from "../../../ui/primitives/DataTable";
import { InputList } from "../../../ui/primitives/FieldLists";
import { StageFrame } from "../../../ui/primitives/Stage";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LabField } from "../../../ui/primitives/LabField";
import { scenarioName } from "./PriceLabStage";
import type { PriceLab } from "./usePriceLab";

/** What was paid for the position, and what it brings or costs as a whole. */
export function PriceLabPosition({ lab: { input, result, change } }: { lab: PriceLab }) {
  const translate = useInterfaceText();
  const rate = { min: -25, max: 50 };
  const cost = { max: 100_000, step: 0.1 };
  return (
    <div className="stack">
      <p className="note">{translate("初始成本可手动修改，不随当前模型参数自动变化。")}</p>
      <InputList>
        <LabField
          label={translate("无风险利率（%）")}
          {...rate}
          value={input.riskFreeRatePercent ?? 0}
          onChange={(riskFreeRatePercent) => change({ riskFreeRatePercent })}
        />
        <LabField
          label={translate("股息率（%）")}
          {...rate}
          value={input.dividendYieldPercent ?? 0}
          onChange={(dividendYieldPercent) => change({ dividendYieldPercent })}
        />
        <LabField
          label={translate("合约组数")}
          whole
          min={1}
          max={100}
          value={input.quantity}
          onChange={(quantity) => change({ quantity })}
        />
        <LabField
          label={translate("每股初始成本（USD）")}
          {...cost}
          value={input.premium}
          onChange={(premium) => change({ premium })}
        />
        {isSpread(input) && (
          <LabField
            label={translate("卖出腿每股收入（USD）")}
            {...cost}
            value={input.secondPremium}
            onChange={(secondPremium) => change({ secondPremium })}
          />
        )}
        <LabField
          label={translate("整笔费用（USD）")}
          max={10_000}
          value={input.fee}
          onChange={(fee) => change({ fee })}
        />
      </InputList>
      {result && <PositionResult analysis={result.analysis} />}
    </div>
  );
}

function PositionResult({ analysis: { rows, curve, maxLoss, maxGain } }: { analysis: OptionsAnalysisResult }) {
  const translate = useInterfaceText();
  return (
    <>
      <p className="note">{translate("每腿乘数100；下表按输入成本与费用计算整笔盈亏。")}</p>
      <ProfitTable
        label={translate("成本与整笔盈亏")}
        columns={["变化后理论盈亏", "到期净盈亏"]}
        rows={rows.map((row) => ({ ...row, label: scenarioName(row.label) }))}
      />
      <PriceLabPlot curve={curve} />
      <p>
        {translate("最大损失")} {dollars(maxLoss, 6)} · {translate("最大收益")}{" "}
        {maxGain === "unlimited" ? translate("无上限") : dollars(maxGain, 6)}
      </p>
    </>
  );
}

type ProfitTableProps = {
  label: string;
  columns: readonly [before: string, atExpiry: string];
  rows: OptionsAnalysisResult["rows"];
};

/** Profit and loss of the whole position, before expiry and at expiry. */
export function ProfitTable({ label, columns, rows }: ProfitTableProps) {
  const translate = useInterfaceText();
  return (
    <DataTable label={label} columns={["情景", ...columns]}>
      {rows.map((row) => (
        <tr key={row.label}>
          <th scope="row">{translate(row.label)}</th>
          {[row.modelPnl, row.expiryPnl].map((profit, i) => (
            <td key={i}>
              <Amount trend={profit}>{dollarChange(profit, 6)}</Amount>
            </td>
          ))}
        </tr>
      ))}
    </DataTable>
  );
}

function PriceLabPlot({ curve }: { curve: OptionsAnalysisResult["curve"] }) {
  const translate = useInterfaceText();
  const points = curve.map(({ price, pnl }) => ({ price, value: pnl }));
  const plot = payoffPlot(points, { left: 18, right: 302, top: 22, bottom: 142 });
  return (
    <StageFrame tone="cloth" tall={false}>
      <PayoffChart
        label={translate("到期净盈亏曲线")}
        plot={plot}
        height={168}
        edges={[18, 302]}
        caption={translate("到期标的价格（USD） · 整笔净盈亏（USD）")}
      >
        <text x={18} y={163}>
          0
        </text>
        <text className="payoff-end" x={302} y={163}>
          {Math.round(plot.last).toLocaleString("en-US")}
        </text>
      </PayoffChart>
    </StageFrame>
  );
}
