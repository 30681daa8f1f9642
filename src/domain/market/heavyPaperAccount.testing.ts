/*
 * Builds a large paper account by playing it through day by day. Grants and trades all pass
 * through `book`, which moves the cash and records the event together, while positions and orders
 * come from the same trade result. Cash, ledger, positions and orders therefore agree at the end.
 * Ids are random, so two runs differ in them.
 */
import { addDays, dayNumber, shanghaiDayStart } from "../base/instants";
import { builtInAssets, lookupCatalogInstrument } from "./builtInAssets";
import { createFundingLedger, type FundingEvent } from "./fundingLedger";
import type { TradeSide } from "./instrument";
import type { PaperOrder } from "./paperOrder";
import { type PaperPosition, trade } from "./paperPosition";

const symbols = ["SPY", "OPT:AAPL:2036-12-12:call:250", ...builtInAssets.map((asset) => asset.symbol)];

/** The paper account of a learner who finishes five lessons a day and trades every other day, for as many days as it takes. */
export function heavyPaperAccount(eventCount: number) {
  const firstDay = "2027-01-04";
  const ledger = createFundingLedger(1200, [], [], [], false, shanghaiDayStart(firstDay));
  const held = new Map<string, PaperPosition>();
  const orders: PaperOrder[] = [];
  // The same amount as the 1200 passed to the ledger, in cents. Both must change together.
  let cashCents = 120_000;

  const book = (event: Pick<FundingEvent, "type" | "sourceId" | "amountCents" | "createdAt">) => {
    cashCents += event.amountCents;
    const key = `${ledger.cycleId}:${event.type}:${event.sourceId}`;
    ledger.events.push({ id: crypto.randomUUID(), key, ...event, title: event.sourceId, ruleVersion: 1 });
  };

  // The count is looked at once a day, and a day can add seven events, so the ledger may end up to
  // six above `eventCount`.
  for (let day = firstDay; ledger.events.length < eventCount; day = addDays(day, 1)) {
    const createdAt = new Date(shanghaiDayStart(day)).toISOString();
    for (let place = 1; place <= 5; place += 1) {
      const sourceId = `options-education-28-options-education-${day}-lesson-${place}`;
      book({ type: "lesson", sourceId, amountCents: 2_000, createdAt });
    }
    if (dayNumber(day) % 7 === 4) book({ type: "weekly", sourceId: day, amountCents: 5_000, createdAt });
    if (dayNumber(day) % 2 === 0) continue;

    const symbol = symbols[orders.length % symbols.length]!;
    // Every third order sells, but only a symbol that is held; otherwise it buys.
    const side: TradeSide = orders.length % 3 === 2 && held.has(symbol) ? "sell" : "buy";
    const price = 1 + (orders.length % 70) / 100;
    const traded = trade(cashCents, held.get(symbol), lookupCatalogInstrument(symbol)!, 1, price, side)!;
    if (traded.position) held.set(symbol, traded.position);
    else held.delete(symbol);
    const quoteEvidence = {
      provider: "publisher/stocks",
      sourceUrl: "https://data.example/stocks",
      quotedAt: createdAt,
      retrievedAt: createdAt,
    };
    const { realizedPnl } = traded;
    const order = { id: crypto.randomUUID(), side, symbol, quantity: 1, price, realizedPnl, createdAt, quoteEvidence };
    // Orders stand newest first, while events are appended oldest first. The order's id becomes
    // the event's `sourceId`, which links the two.
    orders.unshift(order);
    book({ type: side, sourceId: order.id, amountCents: traded.cashChangeCents, createdAt });
  }
  return { ledger, cash: cashCents / 100, positions: [...held.values()], orders };
}
