/*
 * Reads cash, positions and orders from a stored document and decides whether a ledger vouches for
 * them. The lists are first reduced to their sound entries. If that dropped or joined anything, or
 * the cash is faulty, the cleaned values come back without a ledger. Otherwise the stored ledger,
 * or a newly opened one, is verified against those same values.
 */
import { isCentsRepresentable, roundToCents, toCents } from "../base/cents";
import { anything, conforms, finite, optional, type PlainRecord, record, text } from "../base/schema";
import { builtInAssets, lookupCatalogInstrument } from "../market/builtInAssets";
import { createFundingLedger, type FundingLedger, initialPaperCash } from "../market/fundingLedger";
import {
  type Instrument,
  instrumentNotional,
  isTradablePrice,
  isValidQuantity,
  roundQuantity,
} from "../market/instrument";
import { verifyFundingLedger } from "../market/ledgerVerification";
import { type PaperOrder, paperOrder } from "../market/paperOrder";
import { type PaperPosition, positionOf } from "../market/paperPosition";

interface StoredPaperAccount {
  readonly paperCash: number;
  readonly positions: PaperPosition[];
  readonly orders: PaperOrder[];
  /** `null` unless a ledger vouches for everything that was stored. */
  readonly paperAccount: FundingLedger | null;
}

const amount = finite(0);
const storedPosition = record({
  symbol: text(),
  quantity: finite(),
  averagePrice: amount,
  /** Missing in old records, where the average price tells it. */
  costBasis: optional(anything),
});

/** The paper account of a stored document. One from before there were ledgers gets a ledger that opens with what it holds. */
export function readPaperAccount(
  stored: PlainRecord,
  completedLessonIds: readonly string[],
  now: number,
): StoredPaperAccount {
  const positions = normalizePaperPositions(stored.positions);
  const orders = listed(stored.orders).filter(isPaperOrder);
  const cash = amount(stored.paperCash);
  const hasCash = cash !== undefined && isCentsRepresentable(cash);
  // The starting cash only fills the field here: without sound cash no ledger is accepted.
  const paperCash = hasCash ? roundToCents(cash) : initialPaperCash;
  // Equal lengths show that nothing was left out or joined. A missing list fails, even though it
  // reads as empty.
  const isWhole = hasCash && isListOf(stored.positions, positions.length) && isListOf(stored.orders, orders.length);
  if (!isWhole) return { paperCash, positions, orders, paperAccount: null };
  // Only a missing ledger is replaced. A stored `null` goes to verification, so an account refused
  // once isn't reopened by the next restore.
  const ledger =
    stored.paperAccount === undefined
      ? createFundingLedger(paperCash, positions, orders, completedLessonIds, true, now)
      : stored.paperAccount;
  const paperAccount = verifyFundingLedger(ledger, paperCash, positions, orders, builtInAssets) ?? null;
  return { paperCash, positions, orders, paperAccount };
}

/** Positions with their costs in whole cents, one for each symbol. What can't be a position is left out. */
function normalizePaperPositions(value: unknown): PaperPosition[] {
  const bySymbol = new Map<string, Holding>();
  for (const holding of listed(value).flatMap((stored) => soundHolding(stored) ?? [])) {
    const { instrument, quantity, costCents } = holding;
    const other = bySymbol.get(instrument.symbol);
    // Quantities and cents are added: AAPL 1 and 2 at 100 give 3 for 30000 cents. If the sum isn't
    // countable, the earlier holding stays and this one is left out.
    const joined = other && { instrument, quantity: other.quantity + quantity, costCents: other.costCents + costCents };
    if (!joined) bySymbol.set(instrument.symbol, holding);
    else if (isCountable(joined)) bySymbol.set(instrument.symbol, joined);
  }
  return [...bySymbol.values()].map(({ instrument, quantity, costCents }) =>
    positionOf(instrument, roundQuantity(instrument, quantity), costCents),
  );
}

interface Holding {
  readonly instrument: Instrument;
  readonly quantity: number;
  readonly costCents: number;
}

function soundHolding(stored: unknown): Holding | undefined {
  const position = storedPosition(stored);
  const instrument = lookupCatalogInstrument(position?.symbol);
  if (!position || !instrument) return undefined;
  const { quantity, averagePrice, costBasis } = position;
  const notional = instrumentNotional(instrument, quantity, averagePrice);
  // `NaN` fails the comparison below, so a notional without a value in cents refuses the position.
  const notionalCents = toCents(notional) ?? Number.NaN;
  // A missing or faulty cost falls back on the notional. For 2 AAPL at 100 that is 20000 cents; a
  // stored 200.01 is kept as 20001, but 200.02 is two cents off and refused.
  const costCents = toCents(amount(costBasis) ?? notional) ?? Number.NaN;
  const holding = { instrument, quantity, costCents };
  return Math.abs(costCents - notionalCents) <= 1 && isCountable(holding) ? holding : undefined;
}

function isCountable({ instrument, quantity, costCents }: Holding): boolean {
  // Joined holdings pass through here as well, as two sound costs can add up to more than an
  // integer holds exactly.
  return isValidQuantity(instrument, quantity) && isCentsRepresentable(quantity) && Number.isSafeInteger(costCents);
}

/**
 * Beyond its shape, an order must name a catalog instrument and suit it: half a share of AAPL is
 * refused.
 */
function isPaperOrder(value: unknown): value is PaperOrder {
  if (!conforms(paperOrder, value)) return false;
  const { symbol, quantity, price, side } = value;
  const instrument = lookupCatalogInstrument(symbol);
  return instrument !== undefined && isTradablePrice(instrument, quantity, price, side);
}

function isListOf(value: unknown, length: number): boolean {
  return Array.isArray(value) && value.length === length;
}

function listed(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}
