import { beforeEach, expect, test, vi } from "vitest";
import type { CryptoQuotes } from "../../domain/market/cryptoQuotes";
import type { DailyOptionsFeed } from "../../domain/market/optionsFeed";
import type { StockDirectory } from "../../domain/market/stockDirectory";
import { lastKnownYear } from "../../domain/market/tradingCalendar";
import { ClockBehindError } from "./dailyOptionsFeed";
import { MarketQuoteStore } from "./marketQuoteStore";

const closing = "。过期或缺失的报价不用于估值和模拟成交。";

/** What the sources publish; an error is what fetching them fails with. */
let published: { stocks: unknown; crypto: unknown; options: unknown };
let requests: string[];
let store: MarketQuoteStore;

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse("2026-11-28T12:00:00Z") });
  const file = { asOf: "2026-11-27", retrievedAt: "2026-11-28T02:00:00.000Z" };
  published = { stocks: file, crypto: { generatedAt: "2026-11-28T11:59:00Z" }, options: file };
  requests = [];
  const source = (name: keyof typeof published) => async () => {
    requests.push(name);
    if (published[name] instanceof Error) throw published[name];
    return published[name];
  };
  store = new MarketQuoteStore({
    stocks: source("stocks") as () => Promise<StockDirectory>,
    crypto: source("crypto") as () => Promise<CryptoQuotes>,
    options: source("options") as () => Promise<DailyOptionsFeed>,
  });
  vi.stubGlobal("navigator", { onLine: true });
  return () => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  };
});

/** Refreshes after a pause, and tells what was asked for. */
async function refreshAfter(seconds: number, forced = false): Promise<string> {
  requests = [];
  vi.advanceTimersByTime(seconds * 1000);
  await store.refresh(forced);
  return requests.join(" ");
}

test("pages that open together share their requests, and the daily files serve for half an hour", async () => {
  await Promise.all([store.refresh(), store.refresh(), store.refresh(true)]);
  expect(requests).toEqual(["stocks", "crypto", "options"]);
  expect(store.get()).toMatchObject({ ...published, loading: false, error: null });

  expect(await refreshAfter(59)).toBe("");
  expect(store.get().tick).toBe(Date.now());
  expect(await refreshAfter(1)).toBe("crypto");
  expect(await refreshAfter(29 * 60)).toBe("stocks crypto options");
});

test("prices outlast a lost connection, unless the learner asks for new ones", async () => {
  vi.stubGlobal("navigator", { onLine: false });
  expect(await refreshAfter(0)).toBe("stocks crypto options");
  const { stocks } = published;
  published.stocks = published.crypto = published.options = new Error("offline");
  expect(await refreshAfter(40 * 60)).toBe("");
  expect(store.get()).toMatchObject({ stocks, error: null });
  expect(await refreshAfter(61, true)).toBe("stocks crypto options");
  expect(store.get()).toMatchObject({ stocks: null });
});

test("a large file on a slow line holds up no other price", async () => {
  const file = published.stocks;
  published.stocks = new Promise((resolve) => setTimeout(() => resolve(file), 90_000));
  const refreshing = store.refresh();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(store.get()).toMatchObject({ stocks: null, crypto: published.crypto, loading: true });
  await vi.advanceTimersByTimeAsync(30_000);
  await refreshing;
  expect(store.get()).toMatchObject({ stocks: file, loading: false });
});

test("a file that doesn't come is asked for less and less often, and at once when the learner wants it", async () => {
  const file = published.stocks;
  published.stocks = new Error("timeout");
  await store.refresh();
  let tries = 0;
  for (let minutes = 0; minutes < 50; minutes += 1) if ((await refreshAfter(61)).includes("stocks")) tries += 1;
  expect(tries).toBe(5);
  published.stocks = file;
  expect(await refreshAfter(61)).toBe("crypto");
  expect(await refreshAfter(61, true)).toBe("stocks crypto options");
  expect(store.get()).toMatchObject({ stocks: file, error: null });
});

test("after a moment without a network, prices are back with the next minute", async () => {
  const file = published.stocks;
  published.stocks = new Promise((_, reject) => setTimeout(reject, 12_000));
  const refreshing = store.refresh();
  await vi.advanceTimersByTimeAsync(12_000);
  await refreshing;
  published.stocks = file;
  await refreshAfter(48);
  expect(store.get()).toMatchObject({ stocks: file, error: null });
});

test("a learner who asks for news gets new files, every two seconds at most", async () => {
  await store.refresh();
  expect(store.get().canRefresh).toBe(false);
  expect(await refreshAfter(1.9, true)).toBe("");
  expect(await refreshAfter(0.1, true)).toBe("stocks crypto options");
  vi.advanceTimersByTime(2000);
  expect(store.get().canRefresh).toBe(true);
});

test("a clock that was set back doesn't end the refreshes", async () => {
  await store.refresh();
  vi.setSystemTime(Date.parse("2026-11-20T12:00:00Z"));
  expect(await refreshAfter(0)).toBe("stocks crypto options");
});

test("a source that fails is hidden and named until it answers again", async () => {
  published.crypto = new Error("503");
  await store.refresh();
  expect(store.get()).toMatchObject({
    crypto: null,
    stocks: published.stocks,
    error: `加密资产聚合报价暂不可用${closing}`,
  });

  published = { ...published, stocks: new Error("timeout"), options: new Error("timeout") };
  await refreshAfter(1800);
  expect(store.get().error).toBe(`股票日终报价暂不可用；加密资产聚合报价暂不可用；期权日终报价暂不可用${closing}`);

  published.stocks = { asOf: "2026-11-27", retrievedAt: "2026-11-28T12:00:00.000Z" };
  await refreshAfter(60);
  expect(store.get().stocks).toBe(published.stocks);
});

test("a clock that is behind, for which no price exists yet, is named as long as it is", async () => {
  published.options = new ClockBehindError();
  const hint = `期权日终报价暂不可用；这台设备的时间比报价还早，请校准日期和时间${closing}`;
  await store.refresh();
  expect(store.get().error).toBe(hint);
  expect(await refreshAfter(60)).toBe("crypto options");
  expect(await refreshAfter(60)).toBe("crypto");
  expect(store.get().error).toBe(hint);
});

test("a clock that runs so far ahead that no price counts is named until it is right again", async () => {
  vi.setSystemTime(Date.parse("2026-12-28T12:00:00Z"));
  await store.refresh();
  expect(store.get().error).toBe(`股票报价已过期，请核对这台设备的日期和时间${closing}`);
  vi.setSystemTime(Date.parse("2026-11-28T12:00:00Z"));
  await store.refresh();
  expect(store.get().error).toBeNull();
});

test("after the trading calendar's last year, no clock is blamed for old prices", async () => {
  vi.setSystemTime(Date.parse(`${Number(lastKnownYear) + 1}-02-01T12:00:00Z`));
  await store.refresh();
  expect(store.get().error).toBeNull();
});

test.each([
  ["stocks", { asOf: "2026-11-25", retrievedAt: "2026-11-28T12:20:00.000Z" }, "股票报价日期倒退，暂停使用该报价"],
  ["options", { asOf: "2026-11-27", retrievedAt: "2026-11-28T01:00:00.000Z" }, "期权报价日期倒退，暂停使用该报价"],
  ["crypto", { generatedAt: "2026-11-28T11:58:59Z" }, "加密资产报价时间倒退，暂停使用该报价"],
] as const)("%s that go back in time are refused", async (source, older, error) => {
  await store.refresh();
  published = { ...published, [source]: older };
  await refreshAfter(1800);
  expect(store.get()).toMatchObject({ [source]: null, error: error + closing });
});
