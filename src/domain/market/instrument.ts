import { isCentsRepresentable } from "../base/cents";
import { type DayKey, isDayKey } from "../base/instants";

/** Something the paper account can hold. `option` is the contract that an option's symbol names. */
export interface Instrument {
  readonly symbol: string;
  readonly name: string;
  readonly category: "股票" | "期权" | "加密资产";
  /** US dollars. */
  readonly price: number;
  readonly changePercent: number;
  readonly option?: OptionContract;
}

export interface OptionContract {
  readonly underlying: OptionUnderlying;
  readonly expiry: DayKey;
  readonly side: "call" | "put";
  readonly strike: number;
  /** Shares a contract stands for. */
  readonly premiumMultiplier: 100;
}

export type OptionUnderlying = (typeof optionUnderlyings)[number];
export type TradeSide = "buy" | "sell";

export const optionUnderlyings = ["AAPL", "MSFT", "NVDA", "TSLA", "SPY", "QQQ"] as const;

const optionPrefix = "OPT:";
const optionPattern = /^OPT:([A-Z]+):(\d{4}-\d{2}-\d{2}):(call|put):(\d+(?:\.\d{1,3})?)$/;
const tickerPattern = /^[A-Z][A-Z0-9.-]{0,15}$/;
const cryptoSymbols: readonly string[] = ["BTC", "ETH"];

export function parseOptionSymbol(symbol: string): OptionContract | undefined {
  const [, ticker, expiry, side, strikeText] = optionPattern.exec(symbol) ?? [];
  const underlying = optionUnderlyings.find((known) => known === ticker);
  const strike = Number(strikeText);
  // The strike must be in its shortest form, so that a contract has one symbol only.
  if (!underlying || !isDayKey(expiry) || !(strike > 0 && strike <= 1_000_000) || String(strike) !== strikeText)
    return undefined;
  return { underlying, expiry, side: side === "call" ? "call" : "put", strike, premiumMultiplier: 100 };
}

export function buildOptionSymbol(
  contract: Readonly<Record<keyof OptionContract, string | number>>,
): string | undefined {
  const { underlying, expiry, side, strike, premiumMultiplier } = contract;
  const symbol = `${optionPrefix}${underlying}:${expiry}:${side}:${strike}`;
  return premiumMultiplier === 100 && parseOptionSymbol(symbol) ? symbol : undefined;
}

/** A share's ticker. Coins are known from lists alone, so their symbols are none. */
export function isStockTicker(symbol: string): boolean {
  return tickerPattern.test(symbol) && !cryptoSymbols.includes(symbol);
}

/** Every well-formed option symbol and ticker is an instrument, listed or not; whether it has a price is another matter. */
export function lookupInstrument(
  symbol: string | undefined,
  instruments: readonly Instrument[] = [],
): Instrument | undefined {
  if (!symbol) return undefined;
  const listed = instruments.find((instrument) => instrument.symbol === symbol);
  if (symbol.startsWith(optionPrefix)) {
    const option = parseOptionSymbol(symbol);
    if (!option) return undefined;
    const side = option.side === "call" ? "Call" : "Put";
    return {
      symbol,
      name: `${option.underlying} ${option.expiry} ${side} ${option.strike}`,
      category: "期权",
      price: listed?.price ?? 0,
      changePercent: listed?.changePercent ?? 0,
      option,
    };
  }
  if (listed) return listed;
  return isStockTicker(symbol) ? { symbol, name: symbol, category: "股票", price: 0, changePercent: 0 } : undefined;
}

/** The list followed by the further symbols that name an instrument, each once. */
export function mergeInstruments(instruments: readonly Instrument[], symbols: readonly string[]): Instrument[] {
  const merged = new Map(instruments.map((instrument) => [instrument.symbol, instrument]));
  for (const symbol of symbols) {
    const instrument = lookupInstrument(symbol, instruments);
    if (instrument) merged.set(symbol, instrument);
  }
  return [...merged.values()];
}

/** Units of the price in one unit of quantity. NaN, which no check below accepts, when symbol and contract disagree. */
export function instrumentMultiplier({ symbol, category, option }: Instrument): number {
  if (category !== "期权") return symbol.startsWith(optionPrefix) ? Number.NaN : 1;
  return option && buildOptionSymbol(option) === symbol ? option.premiumMultiplier : Number.NaN;
}

export function instrumentNotional(instrument: Instrument, quantity: number, price: number): number {
  return quantity * price * instrumentMultiplier(instrument);
}

export function isValidQuantity(instrument: Instrument, quantity: number): boolean {
  if (!(quantity > 0) || Number.isNaN(instrumentMultiplier(instrument))) return false;
  if (instrument.category !== "加密资产") return Number.isSafeInteger(quantity);
  const millionths = quantity * 1_000_000;
  const nearest = Math.round(millionths);
  return Number.isSafeInteger(nearest) && Math.abs(millionths - nearest) <= 0.000001;
}

/** An option may expire worthless and be sold for nothing; everything else needs a price. */
export function isPriced({ category }: Instrument, price: number, side: TradeSide): boolean {
  return price > 0 || (price === 0 && side === "sell" && category === "期权");
}

export function isTradablePrice(
  instrument: Instrument,
  quantity: number,
  price: number,
  side: TradeSide = "buy",
): boolean {
  return (
    isPriced(instrument, price, side) &&
    isValidQuantity(instrument, quantity) &&
    isCentsRepresentable(instrumentNotional(instrument, quantity, price))
  );
}

export function roundQuantity(instrument: Instrument, quantity: number): number {
  return instrument.category === "加密资产" ? Math.round(quantity * 1_000_000) / 1_000_000 : Math.round(quantity);
}

export function instrumentUnit(instrument: Instrument): string {
  return { 股票: "股", 期权: "张", 加密资产: "币" }[instrument.category];
}

export function quantityStep(instrument: Instrument): number {
  return instrument.category === "加密资产" ? 0.000001 : 1;
}

/** The first format that a page makes takes a browser longer than drawing the page, and every start reads this file. */
let quantityFormat: Intl.NumberFormat | undefined;

export function formatQuantity(quantity: number): string {
  quantityFormat ??= new Intl.NumberFormat("en-US", { maximumFractionDigits: 6 });
  return quantityFormat.format(quantity);
}
