/*
 * Checks the order history's filter, sequence and totals on four orders, among them one without
 * side or time and one with an unknown symbol.
 */
import { expect, test } from "vitest";
import { orderTotals, shownOrders } from "./orderHistory";
import type { PaperOrder } from "./paperOrder";

const option = "OPT:AAPL:2026-12-11:call:250";
/**
 * The last two share a time, so they must keep the sequence they have here.
 */
const orders: PaperOrder[] = [
  { id: "undated", symbol: "MSFT", quantity: 3, price: 10.005, createdAt: "" },
  { id: "old", side: "buy", symbol: option, quantity: 2, price: 1.25, createdAt: "2026-11-02T00:00:00.000Z" },
  { id: "new", side: "sell", symbol: "?", quantity: 1, price: 7, realizedPnl: -0.5, createdAt: "2026-11-03T00:00:00Z" },
  {
    id: "same",
    side: "sell",
    symbol: "AAPL",
    quantity: 1,
    price: 1,
    realizedPnl: 2,
    createdAt: "2026-11-03T00:00:00Z",
  },
];

test.each([
  ["all", ["new", "same", "old", "undated"]],
  ["buy", ["old", "undated"]],
  ["sell", ["new", "same"]],
] as const)("%s, newest first", (side, ids) => expect(shownOrders(orders, side).map(({ id }) => id)).toEqual(ids));

test("an option's price counts a hundred times, an unknown symbol's once, and every amount is whole cents", () => {
  // Three times 10.005 is 30.015, which rounds to 30.02.
  expect(orderTotals(orders.slice(0, 1)).turnover).toBe(30.02);
  // The option adds 2 × 1.25 × 100 = 250. The realized result is 2 less 0.5.
  expect(orderTotals(orders)).toEqual({ turnover: 30.02 + 250 + 7 + 1, realizedPnl: 1.5 });
});

test("gains and losses that cancel out leave nothing", () => {
  // Added as plain floating-point numbers, these leave a tiny remainder instead of zero.
  const sales = [0.1, 0.2, -0.3].map((realizedPnl): PaperOrder => ({ ...orders[2]!, realizedPnl }));
  expect(orderTotals(sales).realizedPnl).toBe(0);
});
