import { settings } from "../../platform/settings/builtSettings";

/** An instrument as the outside chart provider knows it. */
interface ExternalSymbol {
  readonly exchange: string;
  readonly pair: string;
  readonly isCrypto: boolean;
}

export const externalChartSymbols: Readonly<Record<string, ExternalSymbol>> = {
  AAPL: { exchange: "NASDAQ", pair: "AAPL", isCrypto: false },
  MSFT: { exchange: "NASDAQ", pair: "MSFT", isCrypto: false },
  NVDA: { exchange: "NASDAQ", pair: "NVDA", isCrypto: false },
  BTC: { exchange: "BITSTAMP", pair: "BTCUSD", isCrypto: true },
  ETH: { exchange: "BITSTAMP", pair: "ETHUSD", isCrypto: true },
};

export function externalSymbolPage({ exchange, pair }: ExternalSymbol): string {
  return new URL(`symbols/${exchange}-${pair}/`, settings.chartProviderPage).href;
}

/** The provider's page with one chart, made to stand in a frame. It reads what it shows from its own fragment. */
export function externalChartAddress({ exchange, pair }: ExternalSymbol): string {
  const { host, hostname, pathname } = window.location;
  const widget = {
    symbols: [[`${exchange}:${pair}|12M`]],
    chartOnly: false,
    width: "100%",
    height: "100%",
    colorTheme: "light",
    autosize: true,
    showVolume: true,
    showMA: false,
    hideDateRanges: false,
    hideMarketStatus: false,
    hideSymbolLogo: false,
    scalePosition: "right",
    scaleMode: "Normal",
    fontFamily: "system-ui, sans-serif",
    fontSize: "10",
    noTimeScale: false,
    valuesTracking: "3",
    changeMode: "price-and-percent",
    chartType: "candlesticks",
    dateRanges: ["1w|60", "1m|1D", "6m|120", "12m|1D", "60m|1W"],
    utm_source: hostname,
    utm_medium: "widget_new",
    utm_campaign: "symbol-overview",
    "page-uri": host + pathname,
  };
  const page = `${settings.chartWidgetOrigin}/embed-widget/symbol-overview/?locale=zh_CN`;
  return `${page}#${encodeURIComponent(JSON.stringify(widget))}`;
}
