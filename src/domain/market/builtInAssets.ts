import { type Instrument, lookupInstrument } from "./instrument";

/** The instruments that exist without any market data. Their prices are samples: nothing is valued or traded at them. */
export const builtInAssets: readonly Instrument[] = [
  { symbol: "AAPL", name: "Apple Inc.", category: "股票", price: 184.32, changePercent: 1.86 },
  { symbol: "MSFT", name: "Microsoft", category: "股票", price: 421.08, changePercent: 0.74 },
  { symbol: "NVDA", name: "NVIDIA", category: "股票", price: 138.25, changePercent: -0.62 },
  { symbol: "BTC", name: "Bitcoin", category: "加密资产", price: 68420, changePercent: 2.15 },
  { symbol: "ETH", name: "Ethereum", category: "加密资产", price: 2638.5, changePercent: -1.04 },
];

export function lookupCatalogInstrument(symbol: string | undefined): Instrument | undefined {
  return lookupInstrument(symbol, builtInAssets);
}
