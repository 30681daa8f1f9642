/*
 * Runs fetchStockDirectory with a replaced window.fetch, so the answers are made up while the
 * worker does its real check. One sample directory is published whole, cut, padded or altered, and
 * each test expects either an equal directory or the error text that belongs to the fault.
 */
import { expect, test, vi } from "vitest";
import type { StockDirectory } from "../../domain/market/stockDirectory";
import { settings } from "../../platform/settings/builtSettings";
import { fetchStockDirectory } from "./stockDirectoryFile";

const { publisher, ...pages } = settings.stockSource;
const bar = { date: "2026-11-27", open: 2, high: 3, low: 1, close: 2, volume: 100 };
const directory: StockDirectory = {
  version: 1,
  provider: `${publisher}/stocks`,
  ...pages,
  currency: "USD",
  license: "CC-BY-SA-4.0",
  sourceCommit: "0".repeat(32),
  asOf: "2026-11-27",
  retrievedAt: "2026-11-28T02:00:00.000Z",
  attribution: publisher,
  changes: "none",
  rows: Array.from({ length: 250 }, (_, i) => ({
    symbol: `Q${i}`,
    close: 2,
    previousClose: null,
    previousDate: null,
    history: [bar],
  })),
};

/**
 * Each call gets a new Response, because a body can be read only once.
 */
function publish(body: BodyInit, status = 200): void {
  vi.spyOn(window, "fetch").mockImplementation(async () => new Response(body, { status }));
}

test("a long list of shares arrives whole and in its order", async () => {
  publish(JSON.stringify(directory));
  expect(await fetchStockDirectory()).toEqual(directory);
});

// Dropping the last nine characters takes the closing brackets away, so the JSON can't be parsed.
// The twelve million trailing spaces leave it valid JSON, so it can only be refused for its size.
test.each([
  ["an answer without prices", "", 503, "股票日终参考价格暂不可用。"],
  ["half a file", JSON.stringify(directory).slice(0, -9), 200, "股票参考价格格式异常。"],
  ["more than a file may hold", JSON.stringify(directory) + " ".repeat(12_000_000), 200, "股票参考价格格式异常。"],
  ["somebody else's file", JSON.stringify({ ...directory, currency: "EUR" }), 200, "股票参考价格来源或格式校验失败。"],
])("%s", async (_, body, status, message) => {
  publish(body, status);
  await expect(fetchStockDirectory()).rejects.toThrow(message);
});

test("the check ends with its deadline", async () => {
  publish(JSON.stringify(directory));
  const deadline = new AbortController();
  const fetched = fetchStockDirectory(deadline.signal);
  // The timer fires after the fetch has begun, and the text of this reason has to reach the
  // caller.
  setTimeout(() => deadline.abort(new Error("too late")));
  await expect(fetched).rejects.toThrow("too late");
});
