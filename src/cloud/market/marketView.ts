import { optionContractSymbols } from "../../domain/market/optionsFeed";
import { buildReferenceQuotes, optionQuotesFromFeed, type ReferenceQuotes } from "../../domain/market/referenceQuote";
import type { MarketQuoteState } from "./marketQuoteStore";

export interface MarketView {
  /** Only quotes that may be used now. */
  readonly quotes: ReferenceQuotes;
  /** Everything that the published data names, with or without such a quote. */
  readonly symbols: readonly string[];
}

/** Prices turn into older data within this time, even when nothing new comes in. */
const maxAge = 60_000;

let latest: { state: MarketQuoteState; view: MarketView; from: number; until: number } | undefined;

/**
 * The state as pages show it at this moment. The whole market has twelve thousand quotes, so they are put together once for
 * all pages, and again only with new data, when one runs out, or a minute later.
 */
export function currentMarketView(state: MarketQuoteState): MarketView {
  const now = Date.now();
  const { stocks, crypto, options } = state;
  const hasSameFiles = latest?.state.stocks === stocks && latest.state.options === options;
  if (latest && hasSameFiles && latest.state.crypto === crypto && now >= latest.from && now < latest.until)
    return latest.view;
  const quotes: ReferenceQuotes = new Map([
    ...buildReferenceQuotes(stocks, crypto, now),
    ...optionQuotesFromFeed(options, now),
  ]);
  const symbols =
    latest && hasSameFiles
      ? latest.view.symbols
      : [...(stocks?.rows ?? []).map((row) => row.symbol), ...optionContractSymbols(options)];
  let until = now + maxAge;
  for (const { expiresAt } of quotes.values()) until = Math.min(until, expiresAt);
  latest = { state, view: { quotes, symbols }, from: now, until };
  return latest.view;
}
