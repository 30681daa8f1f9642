import { modelDollars } from "../../../domain/options/dollarTexts";
import type { SimulationResult } from "../../../domain/practice/runResults";
import type { PriceDataset } from "../../../domain/prices/priceDataset";
import { useWideWindow } from "../../../ui/device/useWideWindow";
import { DataTable } from "../../../ui/primitives/DataTable";
import { DetailsOnDemand } from "../../../ui/primitives/DetailsOnDemand";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { usePortion } from "../../../ui/primitives/usePortion";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { shownNumber } from "../result/modelNumber";
import "./SimulationDetail.css";

type SimulationDetailProps = { simulation: SimulationResult; dataset: PriceDataset | undefined };

/** What a rule paid, what it still holds, and each of its trades. */
export function SimulationDetail({ simulation, dataset }: SimulationDetailProps) {
  const translate = useInterfaceText();
  const { executions, totalFees = 0, totalSlippage = 0, benchmarkFinalValue, openQuantity } = simulation;
  return (
    <section className="simulation-detail" aria-label={translate("模拟执行与基准")}>
      <h2>{translate("执行、成本与期末持仓")}</h2>
      <MetricList>
        <Metric label={translate("买入并持有基准末值")}>
          <Kept value={benchmarkFinalValue} show={amount} />
        </Metric>
        <Metric label={translate("累计费用")}>{amount(totalFees)}</Metric>
        <Metric label={translate("累计滑点影响")}>{amount(totalSlippage)}</Metric>
        <Metric label={translate("期末未平仓份额")}>
          <Kept value={openQuantity} />
        </Metric>
      </MetricList>
      <p className="note">
        {translate(
          "策略先观察 {0} 个价格，下一观测价成交；期末持仓按最后输入价估值，不自动卖出。基准在第一个价格买入并持有，使用相同费用和滑点，期末也不卖出。收益均为本机假设。",
          simulation.warmupObservations ?? translate("若干"),
        )}
      </p>
      {executions.length === 0 ? (
        <p className="secondary">{translate("没有成交：请检查观察期与入场条件；这不代表策略没有风险。")}</p>
      ) : (
        <Executions executions={executions} dataset={dataset} />
      )}
    </section>
  );
}

const reasons = { stop: "前期价格触发止损条件", "signal-exit": "信号反转", "signal-entry": "满足入场规则" };

type ExecutionsProps = { executions: SimulationResult["executions"]; dataset: PriceDataset | undefined };

function Executions({ executions, dataset }: ExecutionsProps) {
  const translate = useInterfaceText();
  const isWide = useWideWindow();
  // A rule may trade at every second of 2,000 prices.
  const [shown, more] = usePortion(executions);
  const title = translate("逐笔执行记录 · USD；信号与成交分属前后两个观测值");
  return (
    <DetailsOnDemand summary={title} open={isWide}>
      <DataTable
        label={translate("逐笔执行记录")}
        caption={<caption className="visually-hidden">{title}</caption>}
        columns={["成交观测序号", "信号序号", "时间", "方向", "成交价", "份额", "费用", "现金余额", "原因"]}
      >
        {shown.map(({ index, signalIndex, side, reason, ...fill }) => {
          const bar = dataset?.bars[index];
          return (
            <tr key={index}>
              <th scope="row">{index + 1}</th>
              <td>{signalIndex === undefined ? index : signalIndex + 1}</td>
              <td>{bar && "time" in bar ? bar.time : translate("仅序列")}</td>
              <td>{translate(side === "buy" ? "买入" : "卖出")}</td>
              <td>{figure(fill.price)}</td>
              <td>
                <Kept value={fill.quantity} />
              </td>
              <td>
                <Kept value={fill.fee} />
              </td>
              <td>
                <Kept value={fill.cashAfter} />
              </td>
              <td>{translate(reasons[reason ?? (side === "buy" ? "signal-entry" : "signal-exit")])}</td>
            </tr>
          );
        })}
      </DataTable>
      {more}
    </DetailsOnDemand>
  );
}

/** Costs of a few basis points show only behind the cents. */
const figure = (value: number) => shownNumber(value, 4);
const amount = (value: number) => modelDollars(value, 4);

/** Earlier versions have kept less of a simulation. */
function Kept({ value, show = figure }: { value: number | undefined; show?: (value: number) => string }) {
  const translate = useInterfaceText();
  return value === undefined ? translate("旧记录未保存") : show(value);
}
