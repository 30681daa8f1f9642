import { beforeEach, expect, test, vi } from "vitest";
import { settings } from "../../platform/settings/builtSettings";

const now = Date.parse("2026-11-28T12:00:00Z");
const dayEnd = Date.parse("2026-11-27T23:59:59Z") / 1000;
const metadata = { api: "coin-spectrum", version: "v1", schema_version: 4, license: "CC BY 4.0" };
const quotes = { generated_at: "2026-11-28T11:59:00Z", assets: { BTC: [48_000, 47_000], ETH: [3000, null] } };
const history = {
  version: 1,
  provider: "CoinSpectrum",
  license: "CC-BY-4.0",
  ...settings.cryptoSource,
  retrievedAt: "2026-11-28T01:00:00.000Z",
  attribution: "CoinSpectrum",
  changes: "none",
  rows: ["BTC", "ETH"].map((symbol) => ({ symbol, points: [{ time: dayEnd, value: 40_000 }] })),
};

let published: Record<"metadata" | "quotes" | "history", unknown>;
let requests: string[];
/** A page that has just been opened. */
let source: typeof import("./cryptoReferenceQuotes");

beforeEach(async () => {
  vi.useFakeTimers({ now, toFake: ["Date"] });
  vi.resetModules();
  source = await import("./cryptoReferenceQuotes");
  const { settings: used } = await import("../../platform/settings/builtSettings");
  Object.assign(used, { cryptoQuotesAddress: "quotes", cryptoMetadataAddress: "metadata" });
  published = { metadata, quotes, history };
  requests = [];
  vi.stubGlobal("fetch", async (address: string) => {
    const name = address.includes("history") ? "history" : (address as "metadata" | "quotes");
    requests.push(name);
    return Response.json(published[name], { status: published[name] === undefined ? 503 : 200 });
  });
  return () => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  };
});

async function fetchAt(minutes: number): Promise<string> {
  requests = [];
  vi.setSystemTime(now + minutes * 60_000);
  await source.fetchCryptoReferenceQuotes();
  return requests.join(" ");
}

test("live prices come every time, their terms once an hour, their history every six hours", async () => {
  expect(await fetchAt(0)).toBe("metadata quotes history");
  expect(await fetchAt(59)).toBe("quotes");
  expect(await fetchAt(60)).toBe("metadata quotes");
  expect(await fetchAt(360)).toBe("metadata quotes history");
  expect(await fetchAt(-1)).toBe("metadata quotes");
});

test("two who ask for the history at once share the request", async () => {
  await Promise.all([source.fetchCryptoHistory(), source.fetchCryptoHistory()]);
  expect(requests).toEqual(["history"]);
});

test("without its history a coin still has its price", async () => {
  published.history = undefined;
  const { rows } = await source.fetchCryptoReferenceQuotes();
  expect(rows[0]).toMatchObject({ price: 48_000, history: [{ value: 48_000 }] });
});

test("without a provider nobody is asked", async () => {
  const { settings: used } = await import("../../platform/settings/builtSettings");
  Object.assign(used, { cryptoMetadataAddress: "" });
  await expect(source.fetchCryptoReferenceQuotes()).rejects.toThrow("加密资产参考价暂不可用，请稍后重试。");
  expect(requests).toEqual([]);
});

test("prices stop when the provider changes their terms, until they are as before", async () => {
  published.metadata = { ...metadata, license: "CC BY-NC 4.0" };
  await expect(source.fetchCryptoReferenceQuotes()).rejects.toThrow("数据许可或格式已变化，暂停加密资产参考价。");
  expect(requests).toEqual(["metadata"]);
  published.metadata = metadata;
  expect(await fetchAt(0)).toBe("metadata quotes history");
});
