/*
 * Carries out one paper order against the funding ledger and the held positions, and works out
 * what the account is worth. An order passes three gates in turn: its quote evidence, the trade
 * itself and the ledger entry. Failing one gives undefined, and the positions are copied rather
 * than edited, so the caller's list stays as it was. Cash is read from the ledger's balance, so a
 * trade changes it through the event it appends. Valuation adds up cents and turns them into
 * dollars at the end.
 */
import { isCentsRepresentable, toCents } from "../base/cents";
import { newRecordId } from "../base/ids";
import { type Clean, finite, oneOf, optional, record, text, where } from "../base/schema";
import {
  appendFundingEvent,
  fundingBalanceCents,
  fundingGrantsCents,
  type FundingLedger,
  openingCapitalCents,
} from "./fundingLedger";
import { type Instrument, instrumentNotional, isTradablePrice, type TradeSide } from "./instrument";
import { type PaperPosition, trade } from "./paperPosition";
import { evidenceForOrder, type QuoteEvidence, validateQuoteEvidence } from "./quoteEvidence";

/** One executed order. Old records may lack the side, which then means a buy. */
export type PaperOrder = Clean<typeof paperOrder>;

export const paperOrder = record({
  id: text(),
  side: optional(oneOf("buy", "sell")),
  symbol: text(),
  quantity: finite(),
  price: finite(),
  realizedPnl: optional(where(finite(), isCentsRepresentable)),
  createdAt: text(),
  quoteEvidence: optional(validateQuoteEvidence),
});

export interface ExecutedOrder {
  readonly account: FundingLedger;
  readonly positions: PaperPosition[];
  readonly order: PaperOrder;
  /**
   * Dollars, read from the balance of `account` after the order, so it agrees with that ledger.
   */
  readonly paperCash: number;
}

/** The account's figures in dollars. Those that depend on a missing price or ledger are missing too. */
export interface PaperValuation {
  readonly marketValue: number | undefined;
  readonly accountValue: number | undefined;
  readonly unrealizedPnl: number | undefined;
  readonly grants: number | undefined;
  readonly netFunding: number | undefined;
  /**
   * Account value minus net funding: 1,050 dollars on 1,000 funded give 50, whether or not the
   * gain was realized.
   */
  readonly investmentPnl: number | undefined;
}

export function applyPaperOrder(
  ledger: FundingLedger,
  positions: readonly PaperPosition[],
  instrument: Instrument,
  quantity: number,
  price: number,
  side: TradeSide,
  now = Date.now(),
  evidence?: QuoteEvidence,
): ExecutedOrder | undefined {
  const { symbol } = instrument;
  const quoteEvidence = evidence && evidenceForOrder(evidence, now);
  // An order without evidence goes on, but evidence that was given and doesn't hold at `now`
  // refuses it.
  if (evidence && !quoteEvidence) return undefined;

  // For a symbol that isn't held, `place` is -1 and `positions[-1]` is undefined, which `trade`
  // takes as no holding.
  const place = positions.findIndex((position) => position.symbol === symbol);
  const executed = trade(fundingBalanceCents(ledger), positions[place], instrument, quantity, price, side);
  if (!executed) return undefined;

  const id = newRecordId();
  const title = `${side === "buy" ? "模拟买入" : "模拟卖出"} ${symbol}`;
  const account = appendFundingEvent(ledger, side, id, title, executed.cashChangeCents, now);
  if (!account) return undefined;
  // A new symbol is spliced in at the end, where there is nothing to remove. A held one is
  // replaced where it stands, or just removed after a full sale.
  return {
    account,
    positions: positions.toSpliced(
      place < 0 ? positions.length : place,
      1,
      ...(executed.position ? [executed.position] : []),
    ),
    order: {
      id,
      side,
      symbol,
      quantity,
      price,
      ...(executed.realizedPnl !== undefined && { realizedPnl: executed.realizedPnl }),
      createdAt: account.events.at(-1)!.createdAt,
      ...(quoteEvidence && { quoteEvidence }),
    },
    paperCash: fundingBalanceCents(account) / 100,
  };
}

/** `priced` holds the instruments that have a live quote, at that quote's price. */
export function valuePaperAccount(
  cash: number,
  positions: readonly PaperPosition[],
  ledger: FundingLedger | null | undefined,
  priced: readonly Instrument[],
): PaperValuation {
  const instruments = new Map(priced.map((instrument) => [instrument.symbol, instrument]));
  // NaN stands for an unknown amount: every sum it enters is unknown as well.
  const costCents = sum(positions.map((position) => toCents(position.costBasis)));
  // One position without a usable price makes the whole market value unknown, not merely smaller.
  const marketCents = sum(positions.map((position) => marketValueCents(position, instruments.get(position.symbol))));
  const accountCents = sum([toCents(cash), marketCents]);
  const grantCents = ledger ? fundingGrantsCents(ledger) : Number.NaN;
  const fundedCents = openingCapitalCents + grantCents;
  return {
    marketValue: dollars(marketCents),
    accountValue: dollars(accountCents),
    unrealizedPnl: dollars(marketCents - costCents),
    grants: dollars(grantCents),
    netFunding: dollars(fundedCents),
    investmentPnl: dollars(accountCents - fundedCents),
  };
}

/** A position is worth what selling it now would bring. */
function marketValueCents({ quantity }: PaperPosition, instrument: Instrument | undefined): number | undefined {
  if (!instrument || !isTradablePrice(instrument, quantity, instrument.price, "sell")) return undefined;
  return toCents(instrumentNotional(instrument, quantity, instrument.price));
}

function sum(cents: readonly (number | undefined)[]): number {
  // An empty list adds up to 0, so an account without positions has a known market value.
  return cents.reduce<number>((total, amount) => total + (amount ?? Number.NaN), 0);
}

function dollars(cents: number): number | undefined {
  // Turns away NaN as well as totals too large to be exact; 12345 becomes 123.45.
  return Number.isSafeInteger(cents) ? cents / 100 : undefined;
}
