import { roundToCents } from "../base/cents";
import { lookupCatalogInstrument } from "./builtInAssets";
import { type Instrument, instrumentNotional } from "./instrument";
import type { PaperPosition } from "./paperPosition";
import type { ReferenceQuote, ReferenceQuotes } from "./referenceQuote";

/** A position with what is known about it. Without a usable quote it has no value, in US dollars, that could be told. */
export interface Holding {
  readonly position: PaperPosition;
  /** At the quote's price. Nothing for a symbol that names none. */
  readonly instrument: Instrument | undefined;
  readonly quote: ReferenceQuote | undefined;
  readonly marketValue?: number;
  readonly unrealizedPnl?: number;
}

export function holdingOf(position: PaperPosition, quotes: ReferenceQuotes): Holding {
  const quote = quotes.get(position.symbol);
  const instrument = lookupCatalogInstrument(position.symbol);
  if (!quote || !instrument) return { position, instrument, quote };
  const marketValue = roundToCents(instrumentNotional(instrument, position.quantity, quote.price));
  const unrealizedPnl = marketValue - position.costBasis;
  return { position, instrument: { ...instrument, price: quote.price }, quote, marketValue, unrealizedPnl };
}
