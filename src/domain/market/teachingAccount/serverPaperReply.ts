import { areDistinct } from "../../base/distinct";
import { uuid } from "../../base/ids";
import { datedInstantText } from "../../base/instants";
import {
  anything,
  type Clean,
  type CleanRecord,
  conforms,
  finite,
  integer,
  list,
  nullable,
  oneOf,
  optional,
  record,
  type Schema,
  text,
  where,
} from "../../base/schema";

/**
 * The teaching account in simulated dollars that the learner backend keeps, apart from the paper account on this device.
 * Amounts are cents. The lists hold the most recent rows, `counts` says how many there are.
 */
export interface ServerPaperAccountSnapshot {
  schemaVersion: 1;
  ownerId: string;
  /** Null until the learner opens one. */
  account: ServerPaperAccount | null;
  positions: ServerPaperPosition[];
  orders: ServerPaperOrder[];
  ledger: ServerPaperLedgerEntry[];
  /** Oldest first. */
  valuations: ServerPaperValuation[];
  quotes: SyntheticQuote[];
  counts: Clean<typeof counts>;
  statistics: Clean<typeof statistics>;
}
export type ServerPaperAccount = Clean<typeof account>;
export type ServerPaperPosition = Clean<typeof position>;
export type ServerPaperOrder = Clean<typeof order>;
export type ServerPaperLedgerEntry = Clean<typeof ledgerEntry>;
export type ServerPaperValuation = Clean<typeof valuation>;
export type SyntheticQuote = Clean<typeof quote>;

/** What the page shows of the account. Figures that need a missing quote or valuation are null. */
export interface ServerPaperView {
  rows: (ServerPaperPosition & { valueCents: number | null; pnlCents: number | null })[];
  equityCents: number | null;
  pnlCents: number | null;
  /** The time-weighted return, which money put in doesn't change. */
  twrPercent: number | null;
  feesCents: number;
  realizedCents: number;
}

export const serverPaperSymbols = ["AAPL", "MSFT", "NVDA", "SPY"] as const;

export const serverPaperSymbol = oneOf(...serverPaperSymbols);
/** Which of the three teaching scenarios set the prices. */
export const scenarioStep = integer(0, 2);
export const performanceIndex = nullable(finite(0));

const count = integer(0);
const positive = integer(1);

const account = record({
  id: uuid,
  owner_id: text(),
  /** Rises with every change. Scenario requests and corrections name the one that they are for. */
  revision: positive,
  cash_cents: count,
  contributed_cents: count,
  quote_step: scenarioStep,
  quote_at: datedInstantText,
  opened_at: datedInstantText,
});

const position = record({ owner_id: text(), symbol: serverPaperSymbol, quantity: positive, cost_cents: count });

const order = where(
  record({
    id: uuid,
    request_id: uuid,
    owner_id: text(),
    sequence: positive,
    side: oneOf("buy", "sell"),
    symbol: serverPaperSymbol,
    quantity: integer(1, 1000),
    state: oneOf("preview", "filled", "expired", "rejected", "canceled"),
    account_revision: positive,
    quote_step: scenarioStep,
    quote_at: datedInstantText,
    created_at: datedInstantText,
    expires_at: datedInstantText,
    filled_at: nullable(datedInstantText),
    reference_price_cents: count,
    execution_price_cents: count,
    notional_cents: count,
    fee_cents: integer(25),
    cash_delta_cents: integer(),
    realized_pnl_cents: nullable(integer()),
    reason: nullable(text()),
  }),
  ({ side, quantity, execution_price_cents, notional_cents, fee_cents, cash_delta_cents }) =>
    notional_cents === execution_price_cents * quantity &&
    cash_delta_cents === (side === "buy" ? -notional_cents : notional_cents) - fee_cents,
);

const ledgerEntry = record({
  owner_id: text(),
  sequence: positive,
  unique_key: text(),
  kind: oneOf("opening", "grant", "trade", "fee"),
  amount_cents: integer(),
  external_flow_cents: integer(),
  balance_cents: count,
  created_at: datedInstantText,
  source: text(),
  order_id: nullable(uuid),
  /** The entry that a teaching correction takes back. */
  reversal_of_sequence: optional(anything),
});

const valuation = where(
  record({
    owner_id: text(),
    sequence: positive,
    revision: positive,
    cash_cents: count,
    positions_cents: count,
    equity_cents: count,
    contributed_cents: count,
    external_flow_cents: integer(),
    performance_index: performanceIndex,
    valued_at: datedInstantText,
    reason: text(),
    quote_step: scenarioStep,
  }),
  ({ cash_cents, positions_cents, equity_cents }) => equity_cents === cash_cents + positions_cents,
);

const quote = record({
  symbol: serverPaperSymbol,
  priceCents: positive,
  source: oneOf("synthetic-v1"),
  step: scenarioStep,
  at: datedInstantText,
});

const counts = record({ orders: count, ledger: count, valuations: count });
const statistics = record({ feesCents: count, realizedCents: integer() });

/** Gives the reply itself, or throws the sentence that the learner reads. No damaged part is dropped or mended. */
export function validateServerPaperAccount(reply: unknown, ownerId: string): ServerPaperAccountSnapshot {
  const isOwned = (row: { owner_id: string }) => row.owner_id === ownerId;
  const ownRows = where(list(record({ owner_id: text() }), 20_000), (rows) => rows.every(isOwned));
  expectReply(reply, { schemaVersion: oneOf(1), ownerId: ownedBy(ownerId) }, "模拟账户响应归属或版本无效。");
  expectReply(reply, { account: nullable(where(account, isOwned)) }, "模拟账户余额或修订无效。");
  expectReply(
    reply,
    { positions: ownRows, orders: ownRows, ledger: ownRows, valuations: ownRows },
    "模拟记录归属或数量无效。",
  );
  expectReply(reply, { positions: onePerSymbol(position) }, "模拟持仓无效。");
  expectReply(reply, { orders: list(order) }, "模拟订单回执无效。");
  expectReply(reply, { ledger: list(ledgerEntry) }, "模拟流水无效。");
  expectReply(reply, { valuations: list(valuation) }, "模拟估值无效。");
  expectReply(reply, { quotes: onePerSymbol(quote) }, "教学合成报价无效。");
  const { orders, ledger, valuations, positions, quotes } = reply;
  const coverRows = where(
    counts,
    (all) => all.orders >= orders.length && all.ledger >= ledger.length && all.valuations >= valuations.length,
  );
  expectReply(reply, { counts: coverRows }, "模拟记录分页计数无效。");
  expectReply(reply, { statistics }, "模拟账户汇总无效。");
  if (!reply.account && [positions, orders, ledger, valuations, quotes].some((rows) => rows.length > 0))
    throw new Error("未开户响应包含了账户数据。");
  return reply;
}

export function isServerPaperOrder(value: unknown): value is ServerPaperOrder {
  return conforms(order, value);
}

export function deriveServerPaperView(snapshot: ServerPaperAccountSnapshot): ServerPaperView | null {
  const { account: open, positions, quotes, valuations, statistics: totals } = snapshot;
  if (!open) return null;
  const rows = positions.map((held) => {
    const price = quotes.find(({ symbol }) => symbol === held.symbol)?.priceCents;
    const valueCents = price === undefined ? null : price * held.quantity;
    return { ...held, valueCents, pnlCents: valueCents === null ? null : valueCents - held.cost_cents };
  });
  const equityCents = rows.reduce<number | null>(
    (sum, { valueCents }) => (sum === null || valueCents === null ? null : sum + valueCents),
    open.cash_cents,
  );
  const growth = valuations.at(-1)?.performance_index ?? null;
  return {
    rows,
    equityCents,
    pnlCents: equityCents === null ? null : equityCents - open.contributed_cents,
    twrPercent: equityCents === null || growth === null ? null : (growth - 1) * 100,
    feesCents: totals.feesCents,
    realizedCents: totals.realizedCents,
  };
}

/** Whether the account can't have the money or the shares for an order. What slippage and fees add, the server knows. */
export function lacksMeansFor(
  { account: open, positions, quotes }: ServerPaperAccountSnapshot,
  { symbol, side, quantity }: Pick<ServerPaperOrder, "symbol" | "side" | "quantity">,
): boolean {
  const isSame = (row: { symbol: string }) => row.symbol === symbol;
  if (side === "sell") return quantity > (positions.find(isSame)?.quantity ?? 0);
  return quantity * (quotes.find(isSame)?.priceCents ?? 0) >= (open?.cash_cents ?? 0);
}

export function ownedBy(ownerId: string): Schema<string> {
  return where(uuid, (id) => id === ownerId);
}

/** Refuses a reply whose members break their rules with the sentence that tells the learner which part is wrong. */
export function expectReply<const F extends Readonly<Record<string, Schema<unknown>>>>(
  reply: unknown,
  fields: F,
  message: string,
): asserts reply is CleanRecord<F> {
  if (!conforms(record(fields), reply)) throw new Error(message);
}

function onePerSymbol<T extends { symbol: string }>(row: Schema<T>): Schema<T[]> {
  return where(list(row, serverPaperSymbols.length), (rows) => areDistinct(rows.map(({ symbol }) => symbol)));
}
