import { toCents } from "../base/cents";
import { type Clean, finite, record, text } from "../base/schema";
import {
  type Instrument,
  instrumentMultiplier,
  instrumentNotional,
  isTradablePrice,
  roundQuantity,
  type TradeSide,
} from "./instrument";

/** What the paper account holds of one symbol, in US dollars. The cost is whole cents, the average price isn't rounded. */
export type PaperPosition = Clean<typeof paperPosition>;

export const paperPosition = record({
  symbol: text(1, 240),
  quantity: finite(),
  averagePrice: finite(0),
  costBasis: finite(0),
});

/** What a trade does to the cash and to the position, which is gone after a full sale. */
export interface Trade {
  readonly cashChangeCents: number;
  readonly position: PaperPosition | undefined;
  /** Sales only: proceeds minus the cost that left the position, in dollars. */
  readonly realizedPnl?: number;
}

/** Trades at once and in full, without fees, credit or short sales, or not at all. */
export function trade(
  cashCents: number,
  held: PaperPosition | undefined,
  instrument: Instrument,
  quantity: number,
  price: number,
  side: TradeSide,
): Trade | undefined {
  if (!isTradablePrice(instrument, quantity, price, side)) return undefined;
  const amountCents = toCents(instrumentNotional(instrument, quantity, price));
  const heldCents = toCents(held?.costBasis ?? 0);
  if (amountCents === undefined || heldCents === undefined) return undefined;

  if (side === "buy") {
    const total = roundQuantity(instrument, (held?.quantity ?? 0) + quantity);
    const costCents = heldCents + amountCents;
    const affordable = amountCents > 0 && amountCents <= cashCents;
    if (!affordable || !Number.isSafeInteger(costCents) || !isTradablePrice(instrument, total, price)) return undefined;
    return { cashChangeCents: -amountCents, position: positionOf(instrument, total, costCents) };
  }

  if (!held || quantity > held.quantity) return undefined;
  const left = roundQuantity(instrument, held.quantity - quantity);
  // Asking what is left, not whether the quantities are equal, closes a position sold but for a floating-point error.
  const soldCents = left === 0 ? heldCents : toCents((held.costBasis * quantity) / held.quantity);
  if (soldCents === undefined || soldCents > heldCents || !Number.isSafeInteger(amountCents - soldCents))
    return undefined;
  return {
    cashChangeCents: amountCents,
    position: left === 0 ? undefined : positionOf(instrument, left, heldCents - soldCents),
    realizedPnl: (amountCents - soldCents) / 100,
  };
}

export function positionOf(instrument: Instrument, quantity: number, costCents: number): PaperPosition {
  const costBasis = costCents / 100;
  const averagePrice = costBasis / quantity / instrumentMultiplier(instrument);
  return { symbol: instrument.symbol, quantity, averagePrice, costBasis };
}
