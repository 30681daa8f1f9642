import { type Instrument, isPriced, isValidQuantity, quantityStep, type TradeSide } from "./instrument";
import { isQuoteLive, type ReferenceQuote } from "./referenceQuote";

/** What keeps an order from being sent: no price that may be used now, or a quantity that can't be traded. */
export type OrderObstacle = "quote" | "quantity";

/** Options are bought at the ask and sold at the bid. */
export function fillPrice(quote: ReferenceQuote, side: TradeSide): number {
  if (quote.kind !== "option-eod") return quote.price;
  return side === "buy" ? quote.ask : quote.bid;
}

export function findOrderObstacle(
  instrument: Instrument,
  quote: ReferenceQuote,
  quantity: number,
  side: TradeSide,
  now = Date.now(),
): OrderObstacle | undefined {
  if (!isQuoteLive(quote, now) || !isPriced(instrument, fillPrice(quote, side), side)) return "quote";
  // Less than a step passes as a rounding error of nothing, and would trade nothing.
  const isTradable = isValidQuantity(instrument, quantity) && quantity >= quantityStep(instrument);
  return isTradable ? undefined : "quantity";
}
