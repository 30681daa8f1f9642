import type { DayKey } from "../base/instants";
import type { CryptoQuotes, PricePoint } from "./cryptoQuotes";
import { type DailyOptionsFeed, isPriced, optionRowSymbol } from "./optionsFeed";
import type { DailyBar, StockDirectory } from "./stockDirectory";
import { expiryCloseTime, latestCompletedSession } from "./tradingCalendar";

/**
 * A published price that paper trades and valuations may use until it expires: a share's close, an option's closing bid
 * and ask, or a coin's aggregate price. Never a live exchange price. `stale` prices can be used, but are shown as older.
 */
export type ReferenceQuote = OptionQuote | StockQuote | CryptoQuote;
export type ReferenceQuotes = ReadonlyMap<string, ReferenceQuote>;

interface Quote {
  readonly symbol: string;
  /** US dollars, what a holding is valued at. */
  readonly price: number;
  readonly previousPrice: number | null;
  readonly currency: "USD";
  /** The day or instant that the price is of. */
  readonly quotedAt: string;
  /** When the data was fetched, which says nothing about its age. */
  readonly retrievedAt: string;
  readonly expiresAt: number;
  readonly provider: string;
  readonly sourceUrl: string;
  readonly licenseUrl: string;
  readonly stale: boolean;
}
export interface OptionQuote extends Quote {
  readonly kind: "option-eod";
  readonly bid: number;
  readonly ask: number;
}
export interface StockQuote extends Quote {
  readonly kind: "daily-close";
  readonly candles?: readonly DailyBar[];
}
export interface CryptoQuote extends Quote {
  readonly kind: "aggregate";
  readonly observations: readonly PricePoint[];
}

const minute = 60_000;
const day = 24 * 60 * minute;

/** An option's quote ends with the contract. Rows without a usable bid and ask give none. */
export function optionQuotesFromFeed(feed: DailyOptionsFeed | null | undefined, now = Date.now()): ReferenceQuotes {
  const quotes = new Map<string, ReferenceQuote>();
  const session = latestCompletedSession(now);
  if (!feed || session === null || feed.asOf > session) return quotes;
  const windowEnd = startOf(feed.asOf) + 4 * day;
  const shared = { ...originOf(feed), kind: "option-eod", quotedAt: feed.asOf, stale: feed.asOf < session } as const;
  // Reading the New York clock is slow, and thousands of contracts share a few expiry days.
  const expiries = new Set(feed.symbols.flatMap(({ rows }) => rows.map((row) => row.expiry)));
  const closeTimes = new Map([...expiries].map((expiry) => [expiry, expiryCloseTime(expiry)]));
  for (const { symbol: underlying, rows } of feed.symbols) {
    for (const row of rows) {
      const expiresAt = Math.min(windowEnd, closeTimes.get(row.expiry)!);
      const symbol = optionRowSymbol(underlying, row);
      if (expiresAt <= now || !symbol || !isPriced(row)) continue;
      const { bid, ask } = row;
      quotes.set(symbol, { symbol, price: bid, bid, ask, previousPrice: null, expiresAt, ...shared });
    }
  }
  return quotes;
}

export function buildReferenceQuotes(
  stocks: StockDirectory | null | undefined,
  crypto: CryptoQuotes | null | undefined,
  now = Date.now(),
): ReferenceQuotes {
  const quotes = [...(stocks ? stockQuotes(stocks, now) : []), ...(crypto ? cryptoQuotes(crypto, now) : [])];
  return new Map(quotes.map((quote) => [quote.symbol, quote]));
}

/** Quotes run out while a page is open. */
export function isQuoteLive(quote: ReferenceQuote, now = Date.now()): boolean {
  return now < quote.expiresAt;
}

/** Since the last close, for coins since 24 hours ago. Options have nothing to compare with. */
export function quoteChangePercent(quote: ReferenceQuote | undefined): number | undefined {
  return quote?.previousPrice ? (quote.price / quote.previousPrice - 1) * 100 : undefined;
}

/** From then on, a directory gives no prices. */
export function stockQuotesExpireAt({ asOf }: Pick<StockDirectory, "asOf">): number {
  return startOf(asOf) + 8 * day;
}

function stockQuotes(directory: StockDirectory, now: number): StockQuote[] {
  const { asOf, rows } = directory;
  const session = latestCompletedSession(now);
  const expiresAt = stockQuotesExpireAt(directory);
  if (session === null || !isWithin(startOf(asOf), expiresAt, now)) return [];
  const shared = {
    ...originOf(directory),
    kind: "daily-close",
    quotedAt: asOf,
    expiresAt,
    stale: asOf < session,
  } as const;
  return rows.map(({ symbol, close, previousClose, history }) => ({
    symbol,
    price: close,
    previousPrice: previousClose,
    candles: history,
    ...shared,
  }));
}

function cryptoQuotes(source: CryptoQuotes, now: number): CryptoQuote[] {
  const { generatedAt, rows } = source;
  const generated = Date.parse(generatedAt);
  const expiresAt = generated + 120 * minute;
  if (!isWithin(generated, expiresAt, now)) return [];
  const stale = now - generated > 5 * minute;
  const shared = { ...originOf(source), kind: "aggregate", quotedAt: generatedAt, expiresAt, stale } as const;
  return rows.map(({ symbol, price, previousPrice, history }) => ({
    symbol,
    price,
    previousPrice,
    observations: history ?? [],
    ...shared,
  }));
}

function originOf({
  provider,
  sourceUrl,
  licenseUrl,
  retrievedAt,
}: Pick<Quote, "provider" | "sourceUrl" | "licenseUrl" | "retrievedAt">) {
  return { currency: "USD", provider, sourceUrl, licenseUrl, retrievedAt } as const;
}

function isWithin(start: number, end: number, now: number): boolean {
  return start <= now && now < end;
}

/** Quote windows are counted from midnight UTC of the trading day. */
function startOf(tradingDay: DayKey): number {
  return Date.parse(tradingDay);
}
