/*
 * Turns untrusted provider data into typed quotes and histories, or null when a rule is broken.
 * Schemas check the shape first; the exported functions then compare times with `now`, which the
 * schemas don't know. Live quotes are rebuilt into rows of the module's own form, while a valid
 * history is handed back unchanged. `cryptoHistorySeries` finally joins a history's points with a
 * live price for one coin.
 */
import { canonicalInstantText, isInstantText } from "../base/instants";
import {
  type Clean,
  conforms,
  filledText,
  finite,
  integer,
  list,
  matching,
  nullable,
  oneOf,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";

/** The provider's pages that its quotes and files must name. */
export interface CryptoSource {
  readonly sourceUrl: string;
  readonly licenseUrl: string;
}

export type CryptoSymbol = (typeof cryptoSymbols)[number];

export interface CryptoQuotes extends CryptoSource {
  /** As the provider wrote it. */
  readonly generatedAt: string;
  readonly retrievedAt: string;
  readonly provider: typeof provider;
  readonly license: typeof license;
  readonly rows: readonly CryptoQuoteRow[];
}

export interface CryptoQuoteRow {
  readonly symbol: CryptoSymbol;
  readonly price: number;
  /** The price 24 hours before, not the last day's close. */
  readonly previousPrice: number | null;
  /**
   * Not set by `parseCryptoQuotes`; a history comes from a file of its own.
   */
  readonly history?: readonly PricePoint[];
}

export type PricePoint = Clean<typeof point>;
export type CryptoHistory = Clean<ReturnType<typeof historyFile>>;

const provider = "CoinSpectrum";
const license = "CC-BY-4.0";
const cryptoSymbols = ["BTC", "ETH"] as const;

const daySeconds = 86_400;
/**
 * The predicate shuts out zero, which the range alone would let through.
 */
const price = where(finite(0, 1_000_000), (dollars) => dollars > 0);
const point = record({ time: integer(), value: price });

const timePattern = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}(?:\.\d{1,3})?Z$/;
/**
 * The comparison catches times that parse but name another moment: 2026-11-17T24:00:00Z is read as
 * midnight of the 18th, so its ISO text starts differently. The first 19 characters end at the
 * seconds, which leaves the fraction free to vary in length.
 */
const generationTime = where(
  matching(timePattern),
  (time) => isInstantText(time) && new Date(time).toISOString().startsWith(time.slice(0, 19)),
);
/**
 * Exactly two entries are needed. The current price may not be null, but the previous one may:
 * [3000, null] passes and [null, 1] doesn't.
 */
const pricePair: Schema<readonly [price: number, previousPrice: number | null]> = (value) => {
  const prices = list(nullable(price), 2, 2)(value);
  return prices && prices[0] !== null ? [prices[0]!, prices[1]!] : undefined;
};
const quotesDocument = record({ generated_at: generationTime, assets: record({ BTC: pricePair, ETH: pricePair }) });
const metadataDocument = record({
  api: oneOf("coin-spectrum"),
  version: oneOf("v1"),
  schema_version: oneOf(4),
  license: oneOf("CC BY 4.0"),
});

/**
 * Each time must be the last second of a UTC day and later than the one before, which rules out
 * duplicates as well. At least one point is required, and `validateCryptoHistory` relies on that
 * when it takes the last.
 */
const dayEnds = where(list(point, 100, 1), (points) =>
  points.every(({ time }, i) => time % daySeconds === daySeconds - 1 && (i === 0 || points[i - 1]!.time < time)),
);
/**
 * Built for each source because the two page addresses must match exactly. Two rows with different
 * symbols, out of two possible ones, mean that both coins are present.
 */
const historyFile = (source: CryptoSource) =>
  record({
    version: oneOf(1),
    provider: oneOf(provider),
    license: oneOf(license),
    sourceUrl: oneOf(source.sourceUrl),
    licenseUrl: oneOf(source.licenseUrl),
    retrievedAt: canonicalInstantText,
    attribution: where(text(0, 300), (attribution) => attribution.includes(provider)),
    changes: filledText(500),
    rows: where(
      list(record({ symbol: oneOf(...cryptoSymbols), points: dayEnds }), 2, 2),
      ([first, second]) => first!.symbol !== second!.symbol,
    ),
  });

/** The provider's compact quotes as the quote store keeps them. */
export function parseCryptoQuotes(value: unknown, now: number, source: CryptoSource): CryptoQuotes | null {
  const quotes = quotesDocument(value);
  // Written as a negation so that a time that doesn't parse is refused too: comparisons with NaN
  // are false.
  if (!quotes || !(Date.parse(quotes.generated_at) <= now)) return null;
  return {
    generatedAt: quotes.generated_at,
    retrievedAt: new Date(now).toISOString(),
    rows: cryptoSymbols.map((symbol) => {
      const [current, previousPrice] = quotes.assets[symbol];
      return { symbol, price: current, previousPrice };
    }),
    provider,
    sourceUrl: source.sourceUrl,
    license,
    licenseUrl: source.licenseUrl,
  };
}

/** Whether the provider still offers its data in the form and under the licence that the quotes are shown with. */
export function isKnownCryptoMetadata(value: unknown): boolean {
  return conforms(metadataDocument, value);
}

export function validateCryptoHistory(value: unknown, now: number, source: CryptoSource): CryptoHistory | null {
  if (!conforms(historyFile(source), value)) return null;
  // A file can't hold closes from after its own retrieval, nor from after `now`. The points
  // ascend, so checking the last one covers the rest.
  const latest = Math.min(now, Date.parse(value.retrievedAt)) / 1000;
  return value.rows.every(({ points }) => points.at(-1)!.time <= latest) ? value : null;
}

/** The closes of the 90 days before a quote, in the order of the file, and the quote itself as the newest point. */
export function cryptoHistorySeries(
  points: readonly PricePoint[] | undefined,
  generatedAt: string,
  livePrice: number,
): PricePoint[] {
  const generated = Math.floor(Date.parse(generatedAt) / 1000);
  if (Number.isNaN(generated) || price(livePrice) === undefined) return [];
  // The upper bound is strict: a point at the quote's own second would otherwise stand beside the
  // live one with the same time.
  const recent = (points ?? []).filter(({ time }) => time >= generated - 90 * daySeconds && time < generated);
  return [...recent, { time: generated, value: livePrice }];
}
