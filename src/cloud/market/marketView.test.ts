import { beforeEach, expect, test, vi } from "vitest";
import type { CryptoQuotes } from "../../domain/market/cryptoQuotes";
import type { DailyOptionsFeed } from "../../domain/market/optionsFeed";
import type { StockDirectory } from "../../domain/market/stockDirectory";
import { emptyMarket, type MarketQuoteState } from "./marketQuoteStore";
import { currentMarketView } from "./marketView";

const origin = { provider: "p", sourceUrl: "s", licenseUrl: "l", retrievedAt: "2026-11-28T02:00:00.000Z" };
const expiring = { expiry: "2026-12-04", strike: 200, side: "call", bid: 1, ask: 2 } as const;
const state: MarketQuoteState = {
  ...emptyMarket,
  stocks: {
    ...origin,
    asOf: "2026-11-27",
    rows: [{ symbol: "SPY", close: 600, previousClose: 590 }],
  } as StockDirectory,
  options: {
    ...origin,
    asOf: "2026-11-27",
    symbols: [{ symbol: "AAPL", rows: [expiring, { ...expiring, strike: 300, bid: null }] }],
  } as unknown as DailyOptionsFeed,
  crypto: {
    ...origin,
    generatedAt: "2026-11-28T12:00:00Z",
    rows: [{ symbol: "BTC", price: 48_000, previousPrice: null }],
  } as unknown as CryptoQuotes,
};
const call = "OPT:AAPL:2026-12-04:call:200";

beforeEach(() => {
  vi.useFakeTimers({ toFake: ["Date"] });
  return () => vi.useRealTimers();
});

function viewAt(time: string, shown = state) {
  vi.setSystemTime(Date.parse(time));
  return currentMarketView(shown);
}

test("quotes leave the page at their hour, symbols stay", () => {
  const shown = (time: string) => [...viewAt(time).quotes.keys()];
  expect(shown("2026-11-28T13:59:59Z")).toEqual(["SPY", call, "BTC"]);
  expect(shown("2026-11-28T14:00:00Z")).toEqual(["SPY", call]);
  expect(shown("2026-12-01T00:00:00Z")).toEqual(["SPY"]);
  expect(shown("2026-12-05T00:00:00Z")).toEqual([]);
  expect(shown("2026-11-28T13:59:59Z")).toEqual(["SPY", call, "BTC"]);
  expect(viewAt("2026-12-05T00:00:00Z").symbols).toEqual(["SPY", call, "OPT:AAPL:2026-12-04:call:300"]);
});

test("shares count as older data as soon as the next session is over", () => {
  expect(viewAt("2026-11-30T21:59:30Z").quotes.get("SPY")).toMatchObject({ stale: false });
  expect(viewAt("2026-11-30T22:00:31Z").quotes.get("SPY")).toMatchObject({ stale: true });
});

test("everybody gets the same map until something changes", () => {
  const { quotes } = viewAt("2026-11-28T12:00:00Z");
  expect(viewAt("2026-11-28T12:00:30Z", { ...state, loading: true, tick: 1 }).quotes).toBe(quotes);
  const crypto = { ...state.crypto!, rows: [{ symbol: "BTC", price: 49_000, previousPrice: null }] } as const;
  expect(viewAt("2026-11-28T12:00:31Z", { ...state, crypto }).quotes.get("BTC")).toMatchObject({ price: 49_000 });
});
