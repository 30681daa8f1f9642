/*
 * Decides whether a downloaded file is a usable directory of daily share closes, and returns it
 * unchanged or null. The schema first checks the shape and each value by itself. Only then are
 * members compared with one another: the dates with the sessions, the row count with the coverage,
 * and a row's closes with its history. Those later checks rely on the shape, for example on a
 * history that isn't empty.
 */
import { areDistinct } from "../base/distinct";
import { canonicalInstantText, type DayKey, isDayKey } from "../base/instants";
import {
  type Clean,
  conforms,
  filledText,
  flag,
  isPlainRecord,
  integer,
  list,
  nullable,
  oneOf,
  optional,
  type PlainRecord,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";
import { datasetHeader, type DatasetSource, isRetrievedInTime } from "./datasetFile";
import { isStockTicker } from "./instrument";
import { latestCompletedSession } from "./tradingCalendar";

/** The last session's closes of all supported US shares, with up to 65 daily bars each. */
export type StockDirectory = Clean<ReturnType<typeof directory>>;
export type StockRow = StockDirectory["rows"][number];
export interface DailyBar {
  readonly date: DayKey;
  readonly open: number;
  readonly high: number;
  readonly low: number;
  readonly close: number;
  readonly volume: number;
}

/**
 * `hasMore` must follow from the counts: 16,000 symbols with a maximum of 10,000 need true, while
 * exactly 10,000 need false.
 */
const coverage = where(
  record({
    mode: oneOf("latest-source-session"),
    maxSymbols: oneOf(10_000, 15_000),
    totalSymbols: integer(0),
    hasMore: flag,
  }),
  ({ maxSymbols, totalSymbols, hasMore }) => hasMore === totalSymbols > maxSymbols,
);

const price: Schema<number> = (value) => (isPrice(value) ? value : undefined);

/**
 * Built anew for each validation, so the remembered days last no longer than one file.
 */
function directory(source: DatasetSource) {
  // Twelve thousand rows share the same few days, so each is looked up in the calendar once.
  const knownDays = new Set<unknown>();
  // Only values that passed `isDayKey` enter the set, which is what makes the cast correct.
  // Refused values aren't remembered and are checked again.
  const day: Schema<DayKey> = (value) => {
    if (!knownDays.has(value) && isDayKey(value)) knownDays.add(value);
    return knownDays.has(value) ? (value as DayKey) : undefined;
  };
  const bar = (value: unknown) => (isPlainRecord(value) && isBar(value) && day(value.date) ? value : undefined);
  const row = record({
    symbol: where(text(), isStockTicker),
    close: price,
    previousClose: nullable(price),
    previousDate: nullable(day),
    history: optional(list(bar, 65, 1)),
  });
  return record({
    version: oneOf(1),
    ...datasetHeader(source, "stocks", 300),
    retrievedAt: canonicalInstantText,
    changes: filledText(500),
    coverage: optional(coverage),
    rows: list(row, 15_000, 1),
  });
}

export function validateStockDirectory(value: unknown, now: number, source: DatasetSource): StockDirectory | null {
  if (!conforms(directory(source), value)) return null;
  const { asOf, retrievedAt, rows } = value;
  // Measured at the retrieval, not at `now`: a file fetched before a session completed can't hold
  // its closes, however late it is read.
  const session = latestCompletedSession(Date.parse(retrievedAt));
  // The null check has to precede the comparison with `session`. Day keys are compared as text,
  // which matches their order in time. With 12,000 symbols and a maximum of 10,000, exactly 10,000
  // rows are expected.
  const sound =
    isRetrievedInTime(value, now) &&
    Date.parse(asOf) <= now &&
    session !== null &&
    asOf <= session &&
    (!value.coverage || rows.length === Math.min(value.coverage.totalSymbols, value.coverage.maxSymbols)) &&
    areDistinct(rows.map((row) => row.symbol)) &&
    rows.every((row) => endsOn(row, asOf));
  return sound ? value : null;
}

/** All prices and the volume of a bar. The file holds hundreds of thousands, too many to make a clean copy of each. */
function isBar(value: PlainRecord): value is PlainRecord & DailyBar {
  const { open, high, low, close, volume } = value;
  // `Number.isSafeInteger` doesn't narrow the type, hence the `Number(volume)` in the next line.
  const areNumbers = isPrice(open) && isPrice(high) && isPrice(low) && isPrice(close) && Number.isSafeInteger(volume);
  return areNumbers && high >= Math.max(open, close) && low <= Math.min(open, close) && Number(volume) >= 0;
}

function isPrice(value: unknown): value is number {
  // NaN fails both comparisons and infinity the second, so neither needs a check of its own.
  return typeof value === "number" && value > 0 && value <= 1_000_000;
}

/** A row's own closes are those of its last two bars. */
function endsOn({ close, previousClose, previousDate, history }: StockRow, asOf: DayKey): boolean {
  // The previous close and its date are either both there or both null.
  if ((previousClose === null) !== (previousDate === null)) return false;
  if (previousDate !== null && previousDate >= asOf) return false;
  if (!history) return true;
  const last = history.at(-1)!;
  // Undefined when there is only one bar; the `?? null` below then demands that the row has no
  // previous close either.
  const previous = history.at(-2);
  // Strictly rising dates rule out repeated days as well as a wrong order.
  return (
    last.date === asOf &&
    last.close === close &&
    (previous?.date ?? null) === previousDate &&
    (previous?.close ?? null) === previousClose &&
    history.every((bar, i) => i === 0 || history[i - 1]!.date < bar.date)
  );
}
