import { optionContractSymbols } from "../../domain/market/optionsFeed";
import { buildReferenceQuotes, optionQuotesFromFeed, type ReferenceQuotes } from "../../domain/market/referenceQuote";
import { latestCompletedSession } from "../../domain/market/tradingCalendar";
import type { MarketQuoteState } from "./marketQuoteStore";

export interface MarketView {
  /** Only quotes that may be used now. */
  readonly quotes: ReferenceQuotes;
  /** Everything that the published data names, with or without such a quote. */
  readonly symbols: readonly string[];
}

/** A view serves everybody who asks in this time, unless one of its quotes runs out. */
interface Span {
  readonly from: number;
  readonly until: number;
}
type DailyPart = MarketView & Span & Pick<MarketQuoteState, "stocks" | "options"> & { readonly session: string | null };

const minute = 60_000;

let latest: (MarketView & Span & Pick<MarketQuoteState, "crypto"> & { readonly daily: DailyPart }) | undefined;
let latestDaily: DailyPart | undefined;

/**
 * The state as pages show it at this moment. The whole market has twelve thousand quotes, so they are put together once for
 * all pages, and those that change once a day stay when only the coins move.
 */
export function currentMarketView(state: MarketQuoteState): MarketView {
  const now = Date.now();
  const { stocks, options, crypto } = state;
  const isKnown = latest?.crypto === crypto && latest.daily.stocks === stocks && latest.daily.options === options;
  if (latest && isKnown && isWithin(latest, now)) return latest;
  const daily = dailyPart(state, now);
  const coins = buildReferenceQuotes(null, crypto, now);
  const quotes = merged(daily.quotes, coins);
  const until = Math.min(daily.until, firstExpiry(coins), now + minute);
  latest = { quotes, symbols: daily.symbols, crypto, daily, from: now, until };
  return latest;
}

/** Shares and options. Their quotes turn into older data when the next session's prices should be there. */
function dailyPart({ stocks, options }: MarketQuoteState, now: number): DailyPart {
  const session = latestCompletedSession(now);
  const hasSameFiles = latestDaily?.stocks === stocks && latestDaily.options === options;
  if (latestDaily && hasSameFiles && latestDaily.session === session && isWithin(latestDaily, now)) return latestDaily;
  const quotes = merged(buildReferenceQuotes(stocks, null, now), optionQuotesFromFeed(options, now));
  const symbols =
    latestDaily && hasSameFiles
      ? latestDaily.symbols
      : [...(stocks?.rows ?? []).map((row) => row.symbol), ...optionContractSymbols(options)];
  latestDaily = { quotes, symbols, stocks, options, session, from: now, until: firstExpiry(quotes) };
  return latestDaily;
}

/** Copying the larger map as it is takes a fraction of the time that its entries take one by one. */
function merged(many: ReferenceQuotes, few: ReferenceQuotes): ReferenceQuotes {
  const quotes = new Map(many);
  for (const [symbol, quote] of few) quotes.set(symbol, quote);
  return quotes;
}

function firstExpiry(quotes: ReferenceQuotes): number {
  let first = Number.POSITIVE_INFINITY;
  for (const { expiresAt } of quotes.values()) first = Math.min(first, expiresAt);
  return first;
}

function isWithin({ from, until }: Span, now: number): boolean {
  return from <= now && now < until;
}
