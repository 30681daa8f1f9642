import type { CryptoQuotes } from "../../domain/market/cryptoQuotes";
import type { DailyOptionsFeed } from "../../domain/market/optionsFeed";
import { stockQuotesExpireAt } from "../../domain/market/referenceQuote";
import type { StockDirectory } from "../../domain/market/stockDirectory";
import { isBeyondCalendar } from "../../domain/market/tradingCalendar";
import { LiveValue } from "../../platform/liveValue";
import { fetchCryptoReferenceQuotes } from "./cryptoReferenceQuotes";
import { ClockBehindError, fetchDailyOptionsFeed } from "./dailyOptionsFeed";
import { fetchStockDirectory } from "./stockDirectoryFile";

/** What the last refresh accepted. A source that failed or went back in time is missing until a later one accepts it. */
export interface MarketQuoteState {
  readonly stocks: StockDirectory | null;
  readonly crypto: CryptoQuotes | null;
  readonly options: DailyOptionsFeed | null;
  readonly loading: boolean;
  /** Whether a refresh has ended yet. Until then a missing price is on its way. */
  readonly hasAnswered: boolean;
  readonly error: string | null;
  /** Whether a forced refresh would fetch again. */
  readonly canRefresh: boolean;
  /** When this was published. */
  readonly tick: number;
}

interface Sources {
  readonly stocks: () => Promise<StockDirectory>;
  readonly crypto: () => Promise<CryptoQuotes>;
  readonly options: () => Promise<DailyOptionsFeed>;
}

type DailyFile = Pick<StockDirectory | DailyOptionsFeed, "asOf" | "retrievedAt">;

const second = 1_000;
const minute = 60 * second;
/** Between the starts of two refreshes. */
const pauses = { forced: 2 * second, unforced: minute };

export const emptyMarket: MarketQuoteState = {
  stocks: null,
  crypto: null,
  options: null,
  loading: false,
  hasAnswered: false,
  error: null,
  canRefresh: true,
  tick: 0,
};

/** The published prices, fetched once for all pages that show them. */
export class MarketQuoteStore {
  readonly #state = new LiveValue(emptyMarket);
  readonly #readStocks;
  readonly #readCrypto;
  readonly #readOptions;
  #startedAt = Number.NEGATIVE_INFINITY;
  #rest: ReturnType<typeof setTimeout> | undefined;
  #running: Promise<void> | undefined;

  constructor(sources: Sources) {
    this.#readStocks = dailyFile(sources.stocks, {
      unavailable: "股票日终报价暂不可用",
      regressed: "股票报价日期倒退，暂停使用该报价",
    });
    this.#readOptions = dailyFile(sources.options, {
      unavailable: "期权日终报价暂不可用",
      regressed: "期权报价日期倒退，暂停使用该报价",
    });
    this.#readCrypto = cryptoQuotes(sources.crypto);
  }

  readonly get = this.#state.get;
  readonly subscribe = this.#state.subscribe;

  /** Never fails: what went wrong stands in the state. */
  refresh(forced = false): Promise<void> {
    if (this.#running) return this.#running;
    const now = Date.now();
    // Without a connection, asking would only take away prices that are still good.
    const isCutOff = !forced && this.#startedAt > 0 && !navigator.onLine;
    if (isCutOff || isWithin(forced ? pauses.forced : pauses.unforced, this.#startedAt, now)) {
      this.#publish({});
      return Promise.resolve();
    }
    this.#startedAt = now;
    clearTimeout(this.#rest);
    this.#rest = setTimeout(() => this.#publish({ canRefresh: true }), pauses.forced);
    this.#publish({ loading: true, canRefresh: false });
    this.#running = this.#fetchAll(now, forced).finally(() => {
      this.#running = undefined;
    });
    return this.#running;
  }

  async #fetchAll(now: number, forced: boolean): Promise<void> {
    const outcomes = await Promise.all([
      this.#take("stocks", this.#readStocks(now, forced)),
      this.#take("crypto", this.#readCrypto()),
      this.#take("options", this.#readOptions(now, forced)),
    ]);
    const failures = outcomes.filter((failure) => failure !== undefined);
    // New ones come every trading day, so it is most likely the clock that runs ahead. After the calendar's end none come, and
    // pages say so.
    const { stocks } = this.#state.get();
    if (stocks && stockQuotesExpireAt(stocks) <= now && !isBeyondCalendar(now))
      failures.unshift("股票报价已过期，请核对这台设备的日期和时间");
    this.#publish({
      loading: false,
      hasAnswered: true,
      error: failures.length > 0 ? `${failures.join("；")}。过期或缺失的报价不用于估值和模拟成交。` : null,
    });
  }

  /** Shows a source as soon as it is here: on a slow line the large files may need minutes. Gives the sentence for a failure. */
  async #take<Name extends keyof Sources>(name: Name, file: Promise<MarketQuoteState[Name]>) {
    try {
      this.#publish({ [name]: await file });
      return undefined;
    } catch (error) {
      this.#publish({ [name]: null });
      return (error as Error).message;
    }
  }

  #publish(changes: Partial<MarketQuoteState>): void {
    this.#state.set({ ...this.#state.get(), ...changes, tick: Date.now() });
  }
}

export const marketQuoteStore = new MarketQuoteStore({
  stocks: fetchStockDirectory,
  crypto: fetchCryptoReferenceQuotes,
  options: fetchDailyOptionsFeed,
});

/** A large file that changes once a day: what came last serves for half an hour, unless the learner asks for news. */
function dailyFile<File extends DailyFile>(fetchFile: () => Promise<File>, texts: Record<string, string>) {
  let latest: { file: File; fetchedAt: number } | undefined;
  let failures = { count: 0, lastAt: 0, last: new Error(texts.unavailable) };
  return async (now: number, forced: boolean): Promise<File> => {
    if (latest && !forced && isWithin(30 * minute, latest.fetchedAt, now)) return latest.file;
    // What a bad line can't bring would only use it up when it was asked for every minute. The half lets the next round in.
    const pause = Math.min(30, 2 ** (failures.count - 1) - 0.5) * minute;
    if (failures.count > 0 && !forced && isWithin(pause, failures.lastAt, now)) throw failures.last;
    const file = await orFail(fetchFile(), texts.unavailable).catch((last: Error) => {
      failures = { count: failures.count + 1, lastAt: Date.now(), last };
      throw last;
    });
    failures = { ...failures, count: 0, lastAt: 0 };
    if (isFeedDateRegression(latest?.file, file)) throw new Error(texts.regressed);
    latest = { file, fetchedAt: now };
    return file;
  };
}

function cryptoQuotes(fetchQuotes: () => Promise<CryptoQuotes>) {
  let latest = Number.NEGATIVE_INFINITY;
  return async (): Promise<CryptoQuotes> => {
    const quotes = await orFail(fetchQuotes(), "加密资产聚合报价暂不可用");
    const generated = Date.parse(quotes.generatedAt);
    if (generated < latest) throw new Error("加密资产报价时间倒退，暂停使用该报价");
    latest = generated;
    return quotes;
  };
}

export function isFeedDateRegression(known: DailyFile | undefined, file: DailyFile): boolean {
  if (!known) return false;
  if (file.asOf !== known.asOf) return file.asOf < known.asOf;
  return Date.parse(file.retrievedAt) < Date.parse(known.retrievedAt);
}

/** Learners read one sentence for each source, whatever went wrong with it, and what they can do about it. */
function orFail<T>(fetched: Promise<T>, message: string | undefined): Promise<T> {
  return fetched.catch((error: unknown) => {
    throw new Error(error instanceof ClockBehindError ? `${message}；${error.message}` : message);
  });
}

/** A clock that was set back ends every pause. */
function isWithin(pause: number, since: number, now: number): boolean {
  return now >= since && now - since < pause;
}
