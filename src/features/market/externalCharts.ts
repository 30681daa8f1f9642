import type { MarketSymbol } from "../../domain/market/marketRegions";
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

export function externalSymbolPage({ exchange, pair }: Pick<ExternalSymbol, "exchange" | "pair">): string {
  return new URL(`symbols/${exchange}-${pair}/`, settings.chartProviderPage).href;
}

/** Candles of a year, light in both themes like the plate that they lie on. */
export function externalChartAddress({ exchange, pair }: ExternalSymbol): string {
  return widgetAddress("zh_CN", {
    symbols: [[`${exchange}:${pair}|12M`]],
    colorTheme: "light",
    autosize: true,
    fontSize: "10",
    noTimeScale: false,
    valuesTracking: "3",
    chartType: "candlesticks",
    dateRanges: ["1w|60", "1m|1D", "6m|120", "12m|1D", "60m|1W"],
  });
}

/** The course of a day, in the look and language of the page around it. */
export function marketChartAddress({ exchange, symbol }: MarketSymbol, theme: "light" | "dark", isEnglish: boolean) {
  return widgetAddress(isEnglish ? "en" : "zh_CN", {
    symbols: [[`${exchange}:${symbol}|1D`]],
    colorTheme: theme,
    valuesTracking: "1",
    chartType: "area",
  });
}

/** The provider's page with one chart, made to stand in a frame. It reads what it shows from its own fragment. */
function widgetAddress(locale: string, chart: object): string {
  const { host, hostname, pathname } = window.location;
  const widget = {
    ...chart,
    chartOnly: false,
    width: "100%",
    height: "100%",
    showVolume: true,
    showMA: false,
    hideDateRanges: false,
    hideMarketStatus: false,
    hideSymbolLogo: false,
    scalePosition: "right",
    scaleMode: "Normal",
    fontFamily: "system-ui, sans-serif",
    changeMode: "price-and-percent",
    utm_source: hostname,
    utm_medium: "widget_new",
    utm_campaign: "symbol-overview",
    "page-uri": host + pathname,
  };
  const page = `${settings.chartWidgetOrigin}/embed-widget/symbol-overview/?locale=${locale}`;
  return `${page}#${encodeURIComponent(JSON.stringify(widget))}`;
}
