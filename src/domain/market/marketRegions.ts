import { plainSigns } from "../base/plainSigns";

/** A symbol as the outside chart provider names it. */
export interface MarketSymbol {
  readonly exchange: string;
  readonly symbol: string;
}

interface MarketRegion {
  readonly label: string;
  readonly englishLabel: string;
  readonly currency: string;
  readonly delay: string;
  readonly source: string;
  readonly description: string;
  /** The first one is shown when the region opens. */
  readonly assets: readonly [MarketAsset, ...MarketAsset[]];
}

export interface MarketAsset extends MarketSymbol {
  readonly name: string;
}

export type MarketRegionId = keyof typeof marketRegions;

/** Markets that can be looked at. Nothing is valued or traded at their prices. */
export const marketRegions = {
  us: {
    label: "美股 / ETF",
    englishLabel: "US stocks / ETFs",
    currency: "USD（美元）",
    delay: "延迟行情 · 以组件内标识为准",
    source: "美国市场",
    description: "免费组件的美国市场数据覆盖和延迟以组件内来源、行情时间及市场状态为准，不代表全美综合实时报价。",
    assets: [
      { symbol: "AAPL", exchange: "NASDAQ", name: "Apple" },
      { symbol: "MSFT", exchange: "NASDAQ", name: "Microsoft" },
      { symbol: "NVDA", exchange: "NASDAQ", name: "NVIDIA" },
      { symbol: "TSLA", exchange: "NASDAQ", name: "Tesla" },
      { symbol: "SPY", exchange: "AMEX", name: "SPDR S&P 500 ETF" },
      { symbol: "QQQ", exchange: "NASDAQ", name: "Invesco QQQ ETF" },
    ],
  },
  cn: {
    label: "A 股",
    englishLabel: "Mainland China",
    currency: "CNY（人民币）",
    delay: "日终行情（EOD）· 非盘中报价",
    source: "沪深 A 股 · SSE / SZSE",
    description:
      "TradingView 免费组件提供上海及深圳证券交易所日终股票数据，不提供本页的盘中实时报价。请核对组件内 E 标识、行情日期与市场状态。",
    assets: [
      { symbol: "600519", exchange: "SSE", name: "贵州茅台" },
      { symbol: "601318", exchange: "SSE", name: "中国平安" },
      { symbol: "000001", exchange: "SZSE", name: "平安银行" },
      { symbol: "300750", exchange: "SZSE", name: "宁德时代" },
    ],
  },
  hk: {
    label: "港股指数",
    englishLabel: "Hong Kong",
    currency: "POINT（指数点）· 非港元股价",
    delay: "日终指数（EOD）· 非盘中报价",
    source: "恒生指数 · HSI",
    description: "免费组件可展示恒生指数日终数据。这里显示指数点数，不是港股个股价格；港股个股行情暂未接入。",
    assets: [{ symbol: "HSI", exchange: "HSI", name: "恒生指数" }],
  },
} as const satisfies Record<string, MarketRegion>;

export const usExchanges = ["NASDAQ", "NYSE", "AMEX", "BATS", "CBOE"] as const;
export type UsExchange = (typeof usExchanges)[number];

/** The symbol that a learner typed, such as "nyse:dis" or "600036". Nothing for what no exchange of the market could list. */
export function parseMarketSymbol(
  typed: string,
  market: MarketRegionId,
  defaultExchange: UsExchange = "NASDAQ",
): MarketSymbol | undefined {
  const text = plainSigns(typed).toUpperCase();
  if (!/^[A-Z0-9.:-]{1,40}$/.test(text)) return undefined;
  const parts = text.split(":");
  const [prefix, symbol] = parts.length === 1 ? [undefined, text] : parts;
  if (parts.length > 2 || symbol === undefined) return undefined;
  if (market === "us") {
    const exchange = usExchanges.find((known) => known === (prefix ?? defaultExchange));
    const isListable = symbol.length <= 15 && /^[A-Z][A-Z0-9]*(?:[.-][A-Z0-9]+)*$/.test(symbol);
    return exchange && isListable ? { exchange, symbol } : undefined;
  }
  const exchange = /^[569]\d{5}$/.test(symbol) ? "SSE" : /^[0-3]\d{5}$/.test(symbol) ? "SZSE" : undefined;
  return exchange && (prefix ?? exchange) === exchange ? { exchange, symbol } : undefined;
}

/** What the region shows of a chosen symbol. One that was looked up has no name but its symbol. */
export function marketAssetOf(region: MarketRegionId, { symbol, exchange }: MarketSymbol): MarketAsset {
  const assets: readonly MarketAsset[] = marketRegions[region].assets;
  return (
    assets.find((asset) => asset.symbol === symbol && asset.exchange === exchange) ?? { symbol, exchange, name: symbol }
  );
}
