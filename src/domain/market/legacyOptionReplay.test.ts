import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { optionUnderlyings } from "./instrument";
import { replayLegacyOptionCycle, validateLegacyOptionReplay } from "./legacyOptionReplay";

const source = {
  publisher: "publisher",
  sourceUrl: "https://data.example/options",
  licenseUrl: "https://license.example",
};
const now = Date.parse("2026-12-01T12:00:00Z");
const row = { expiry: "2026-12-11", strike: 250, side: "call", bid: 0.8, ask: 1.00005 };
const snapshot = {
  version: 1,
  provider: "publisher/options",
  currency: "USD",
  license: "CC-BY-SA-4.0",
  sourceUrl: source.sourceUrl,
  licenseUrl: source.licenseUrl,
  sourceCommit: "0123456789abcdefghijklmnopqrstuv",
  asOf: "2026-11-25",
  retrievedAt: "2026-11-30T05:22:00Z",
  historicalBefore: "2026-11-27",
  partial: true,
  updateMode: "release-snapshot",
  attribution: "Data by publisher",
  changes: "Selected contracts",
  symbols: optionUnderlyings.map((symbol) => ({
    symbol,
    hasMore: false,
    rows: symbol === "AAPL" ? [row, { ...row, strike: 300, bid: null }] : [],
  })),
};
const bought = {
  id: "1",
  contractKey: "AAPL:2026-12-11:call:250",
  side: "buy",
  quantity: 2,
  price: row.ask,
  recordedAt: "2026-12-01T10:00:00Z",
};
const sold = { ...bought, id: "2", side: "sell", quantity: 1, price: row.bid, recordedAt: "2026-12-01T11:00:00Z" };
const id = `${snapshot.asOf}:${snapshot.sourceCommit}`;
const cycle = { id, source: snapshot, multiplierAccepted: true, orders: [bought, sold] };
const withOrders = (...orders: unknown[]) => ({ version: 1, activeId: id, cycles: [{ ...cycle, orders }] });
const record = withOrders(bought, sold);

const validate = (value: unknown) => validateLegacyOptionReplay(value, now, source);

test("a sale takes its share of the cost along, halves of a cent rounded up", () => {
  const replay = validate(record);
  expect(replay).toBe(record);
  expect(replayLegacyOptionCycle(replay!.cycles[0]!)).toEqual({
    cashCents: 107_999,
    positions: [{ contract: { ...row, symbol: "AAPL", key: bought.contractKey }, quantity: 1, costCents: 10_000 }],
    marketCents: 8_000,
    equityCents: 115_999,
    unrealizedCents: -2_000,
    realizedCents: -2_001,
  });
});

test.each([
  ["a buy off the ask", withOrders({ ...bought, price: row.ask + 0.00001 })],
  ["a contract without a bid", withOrders({ ...bought, contractKey: "AAPL:2026-12-11:call:300" })],
  ["an order before the last one", withOrders(bought, { ...sold, recordedAt: "2026-12-01T09:00:00Z" })],
  ["an order from the future", withOrders({ ...bought, recordedAt: "2026-12-01T12:05:01Z" })],
  ["an id twice", withOrders(bought, { ...sold, id: "1" })],
  ["more sold than held", withOrders(bought, { ...sold, quantity: 3 })],
  ["more bought than there was cash for", withOrders({ ...bought, quantity: 12 })],
  ["an active cycle that isn't there", { ...record, activeId: "2026-11-24:none" }],
  ["a cycle twice", { ...record, cycles: [cycle, cycle] }],
  ["a cycle under another name", { ...record, activeId: "1", cycles: [{ ...cycle, id: "1" }] }],
])("%s makes the record unusable", (_, value) => expect(validate(value)).toBeNull());

test("damage of any kind makes it unusable, or makes no difference", () => {
  const property = fc.property(damaged(record), (value) => {
    expect([value, null]).toContain(validate(value));
  });
  fc.assert(property);
});
