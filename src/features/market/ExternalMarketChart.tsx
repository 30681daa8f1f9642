import { useState } from "react";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Tag } from "../../ui/primitives/Tag";
import { EnglishGap } from "../../ui/text/EnglishGap";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { externalChartAddress, externalChartSymbols, externalSymbolPage } from "./externalCharts";
import { ProviderChart, ProviderLink } from "./ProviderChart";
import "./ExternalMarketChart.css";

/** A chart of another provider. It only illustrates: nothing is valued or traded at its prices. */
export function ExternalMarketChart({ symbol }: { symbol: string }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const [reloads, setReloads] = useState(0);
  const listed = Object.hasOwn(externalChartSymbols, symbol) ? externalChartSymbols[symbol] : undefined;
  if (!listed)
    return (
      <Card tone="quiet" role="status">
        <p>{translate("该资产的真实行情图表暂未接入。")}</p>
      </Card>
    );

  const { exchange, pair, isCrypto } = listed;
  const page = externalSymbolPage(listed);
  return (
    <section className="stack" aria-label={translate("{0} 真实行情图表", symbol)}>
      <header className="row ends">
        <h2>{translate("真实行情 K 线")}</h2>
        <Tag>{translate("USD · 日 K 起始视图")}</Tag>
      </header>
      <p className="note">
        {isCrypto
          ? translate("TradingView 官方组件 · Bitstamp · {0}", pair)
          : translate("TradingView 官方组件 · 美国市场 · {0}:{1} · Cboe One", exchange, pair)}
        <br />
        {translate(
          isCrypto
            ? "单一交易所行情 · 官方标为实时，联网传输或缓存仍可能延后。请核对组件内行情日期、时间、延迟标识和市场状态；休市时可能显示上一交易时段。"
            : "延迟行情 · 非全美综合实时报价。请核对组件内行情日期、时间、延迟标识和市场状态；休市时可能显示上一交易时段。",
        )}
      </p>
      <ProviderChart
        key={`${symbol} ${reloads}`}
        className="external-chart"
        title={translate("{0} TradingView 真实K线行情", symbol)}
        address={externalChartAddress(listed)}
      />
      <ProviderLink className="note" to={page}>
        {pair} chart by TradingView
      </ProviderLink>
      <p className="note">
        {translate(
          isCrypto
            ? "图表来自 TradingView，与上方模拟估值参考价的来源、时间可能不同；仅用于观察，不参与模拟成交定价。这里为 Bitstamp 的美元交易对，不是上方的多平台聚合价。若图表未出现，可重新加载或"
            : "图表来自 TradingView，与上方模拟估值参考价的来源、时间可能不同；仅用于观察，不参与模拟成交定价。若图表未出现，可重新加载或",
        )}
        <EnglishGap />
        <ProviderLink to={page}>{translate("在 TradingView 查看 {0}", pair)}</ProviderLink>
        {choose("。", ".")}
      </p>
      <Button variant="secondary" onClick={() => setReloads(reloads + 1)}>
        {translate("重新加载图表")}
      </Button>
    </section>
  );
}
