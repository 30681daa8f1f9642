/*
 * Prepares stored orders for display: filtered by side and sorted by time, or summed up into
 * turnover and realized result.
 */
import { roundToCents } from "../base/cents";
import { lookupCatalogInstrument } from "./builtInAssets";
import { instrumentMultiplier, type TradeSide } from "./instrument";
import type { PaperOrder } from "./paperOrder";

/** Newest first. Orders whose time is none come last. */
export function shownOrders(orders: readonly PaperOrder[], side: TradeSide | "all"): PaperOrder[] {
  // An order without a side counts as a purchase. A time that can't be parsed becomes zero,
  // because NaN would upset the sorting. Equal times keep their given sequence.
  return orders
    .filter((order) => side === "all" || (order.side ?? "buy") === side)
    .map((order) => ({ order, time: Date.parse(order.createdAt) || 0 }))
    .toSorted((a, b) => b.time - a.time)
    .map(({ order }) => order);
}

export function orderAmount({ symbol, quantity, price }: PaperOrder): number {
  const instrument = lookupCatalogInstrument(symbol);
  return quantity * price * (instrument ? instrumentMultiplier(instrument) : 1);
}

/** In US dollars. */
export function orderTotals(orders: readonly PaperOrder[]): { turnover: number; realizedPnl: number } {
  // Rounding after every addition keeps floating-point remainders from piling up. Results count
  // for sales alone.
  return {
    turnover: orders.reduce((sum, order) => roundToCents(sum + roundToCents(orderAmount(order))), 0),
    realizedPnl: orders.reduce(
      (sum, { side, realizedPnl = 0 }) => (side === "sell" ? roundToCents(sum + realizedPnl) : sum),
      0,
    ),
  };
}
