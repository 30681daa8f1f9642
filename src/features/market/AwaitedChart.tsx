import { settings } from "../../platform/settings/builtSettings";
import { ChartCard } from "../../ui/primitives/FigureCard";
import { Status } from "../../ui/primitives/Status";
import { Tag } from "../../ui/primitives/Tag";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./AwaitedChart.css";

/** What stands over the chart, also before the prices are there. */
export function useChartHeading(isCoin: boolean) {
  const translate = useInterfaceText();
  const samples = settings.hasSamplePrices ? "合成采样 · 非逐笔实时" : "真实采样 · 非逐笔实时";
  return {
    title: translate(isCoin ? "同源价格走势" : "同源日 K 线"),
    right: <Tag>{translate(isCoin ? samples : "日终 · 非实时")}</Tag>,
  };
}

/** The chart's frame while its prices or its drawing kit are on their way. */
export function AwaitedChart({ isCoin }: { isCoin: boolean }) {
  const translate = useInterfaceText();
  return (
    <ChartCard {...useChartHeading(isCoin)} facts={<span>{"\u00a0"}</span>}>
      <div className="chart-threads">
        <Status busy>{translate("正在载入同源图表…")}</Status>
      </div>
    </ChartCard>
  );
}
