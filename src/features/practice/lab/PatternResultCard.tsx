import { detectPricePattern, type PricePattern } from "../../../domain/prices/chartPatterns";
import type { PriceDataset } from "../../../domain/prices/priceDataset";
import { DataTable } from "../../../ui/primitives/DataTable";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { shownNumber } from "../result/modelNumber";
import "./PatternResultCard.css";

/** What the latest turns of the prices form, if anything, and the evidence for it. */
export function PatternResultCard({ dataset }: { dataset: PriceDataset }) {
  const translate = useInterfaceText();
  const { pattern, explanation } = detectPricePattern(dataset);
  return (
    <section className="pattern-result" aria-label={translate("形态规则结果")}>
      <h2 className="prompt">{translate(pattern?.label ?? "尚无符合规则的形态")}</h2>
      <p className="secondary">{translate(explanation)}</p>
      {pattern && <Evidence pattern={pattern} />}
    </section>
  );
}

function Evidence({ pattern }: { pattern: PricePattern }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { support, resistance, conditions, points, invalidation, volumeNote } = pattern;
  return (
    <>
      <MetricList>
        <Metric label={translate("参考低点")}>${shownNumber(support, 4)}</Metric>
        <Metric label={translate("参考高点")}>${shownNumber(resistance, 4)}</Metric>
      </MetricList>
      <ul className="secondary">
        {conditions.map((condition) => (
          <li key={condition}>{translate(condition)}</li>
        ))}
      </ul>
      <DataTable
        label={translate("形态证据点")}
        caption={<caption>{translate("形态证据点 · 输入序号从 1 开始")}</caption>}
        columns={["序号", "时间", "类型", "价格 USD"]}
      >
        {points.map(({ index, time, side, price }) => (
          <tr key={`${index} ${side}`}>
            <th scope="row">{index + 1}</th>
            <td>{time}</td>
            <td>{translate(side === "high" ? "高点" : "低点")}</td>
            <td>{shownNumber(price, 4)}</td>
          </tr>
        ))}
      </DataTable>
      <p className="note">{compose(invalidation)}</p>
      <p className="note">{translate(volumeNote)}</p>
    </>
  );
}
