/*
 * Defines the two option price files and decides whether an unknown value is one of them. The
 * schema settles the shape first, and the rules that compare fields run afterwards because they
 * rely on it. Both validators return the value itself or null. The remaining functions order
 * contracts, name them by symbol and tell whether they can trade, for the feed as well as for code
 * that works with its rows.
 */
import { plainHttpsAddress } from "../base/addresses";
import { areDistinct } from "../base/distinct";
import { dayKey } from "../base/instants";
import { type Clean, conforms, finite, flag, list, nullable, oneOf, record, text, where } from "../base/schema";
import { datasetHeader, type DatasetSource, isRetrievedInTime } from "./datasetFile";
import { buildOptionSymbol, optionUnderlyings } from "./instrument";
import { latestCompletedSession } from "./tradingCalendar";

/** The day's closing bids and asks, published every session. */
export type DailyOptionsFeed = Clean<ReturnType<typeof dailyFeed>>;
/** The same as one file of a release, which stored option replays carry inside them. */
export type OptionsEodSnapshot = Clean<ReturnType<typeof snapshot>>;

/**
 * Null stands for no quote, which differs from a quote of zero.
 */
const quoted = nullable(finite(0, 1_000_000));
const strike = where(finite(0, 1_000_000), (price) => price > 0);
const row = record({ expiry: dayKey, strike, side: oneOf("call", "put"), bid: quoted, ask: quoted });
/**
 * The same day, strike and side may appear once per underlying. Lookups by contract depend on
 * that.
 */
const contracts = where(list(row, 400), (rows) =>
  areDistinct(rows.map(({ expiry, strike: price, side }) => `${expiry} ${price} ${side}`)),
);
const symbolBlock = record({ symbol: oneOf(...optionUnderlyings), hasMore: flag, rows: contracts });
/**
 * The exact length together with distinct symbols means that every underlying is present once, if
 * need be with no rows.
 */
const symbolBlocks = where(list(symbolBlock, optionUnderlyings.length, optionUnderlyings.length), (blocks) =>
  areDistinct(blocks.map((block) => block.symbol)),
);

const snapshot = (source: DatasetSource) =>
  record({
    version: oneOf(1),
    ...datasetHeader(source, "options", 300),
    historicalBefore: dayKey,
    partial: oneOf(true),
    updateMode: oneOf("release-snapshot"),
    changes: text(1, 500),
    symbols: symbolBlocks,
  });

const dailyFeed = (source: DatasetSource) =>
  record({
    version: oneOf(2),
    ...datasetHeader(source, "options", 500),
    latestCompletedSession: dayKey,
    partial: oneOf(true),
    updateMode: oneOf("scheduled-eod"),
    changes: text(1, 1_000),
    symbols: symbolBlocks,
  });

export function validateOptionsEodSnapshot(
  value: unknown,
  now: number,
  source: DatasetSource,
): OptionsEodSnapshot | null {
  if (!conforms(snapshot(source), value)) return null;
  // Days are compared as text, which works because year, month and day come in that order. The
  // session is worked out from the time of the fetch, not from now, so an old file stays valid.
  const sound =
    value.asOf < value.historicalBefore &&
    Date.parse(value.asOf) <= now &&
    isRetrievedInTime(value, now) &&
    value.historicalBefore === latestCompletedSession(Date.parse(value.retrievedAt)) &&
    allRows(value).every(({ expiry }) => expiry >= value.asOf);
  return sound ? value : null;
}

export function validateDailyOptionsFeed(value: unknown, now: number, source: DatasetSource): DailyOptionsFeed | null {
  if (!conforms(dailyFeed(source), value)) return null;
  // Unlike in a snapshot, the prices may be from the named session itself. A strike must survive
  // rounding to three decimals: 250.125 does, 250.1234 doesn't.
  const sound =
    value.asOf <= value.latestCompletedSession &&
    isRetrievedInTime(value, now) &&
    value.latestCompletedSession === latestCompletedSession(Date.parse(value.retrievedAt)) &&
    allRows(value).every(({ expiry, strike: price }) => expiry >= value.asOf && Number(price.toFixed(3)) === price);
  return sound ? value : null;
}

/** The address to fetch the feed from, or the empty text when none is configured that could be used. */
export function dailyOptionsFeedUrl(configured: string | undefined): string {
  return plainHttpsAddress(configured ?? "") ?? "";
}

export function optionContractSymbols(feed: DailyOptionsFeed | null | undefined): string[] {
  // A row for which no symbol can be built drops out, since an empty list flattens to nothing.
  return (feed?.symbols ?? []).flatMap(({ symbol, rows }) =>
    rows.toSorted(byContract).flatMap((contract) => optionRowSymbol(symbol, contract) ?? []),
  );
}

type OptionRow = Clean<typeof row>;

/** Publishers may begin with the contract to offer. Whoever looks for another finds it by its day and strike. */
export function byContract(one: OptionRow, other: OptionRow): number {
  // Expiry decides first, then strike, then side, where "call" sorts before "put".
  return one.expiry.localeCompare(other.expiry) || one.strike - other.strike || one.side.localeCompare(other.side);
}

export function optionRowSymbol(underlying: string, { expiry, side, strike: price }: OptionRow): string | undefined {
  return buildOptionSymbol({ underlying, expiry, side, strike: price, premiumMultiplier: 100 });
}

/** Whether the day closed with a bid and an ask that go together. Without both, nothing trades. */
export function isPriced<Row extends Pick<OptionRow, "bid" | "ask">>(
  listed: Row | undefined,
): listed is Row & { readonly bid: number; readonly ask: number } {
  // An ask of zero counts as none, but a bid of zero is a price: 0 and 0.05 pass, while a bid of
  // 1.6 against an ask of 1.5 doesn't.
  return !!listed?.ask && listed.bid !== null && listed.bid <= listed.ask;
}

function allRows(feed: { symbols: readonly { rows: readonly OptionRow[] }[] }): OptionRow[] {
  return feed.symbols.flatMap((block) => block.rows);
}
