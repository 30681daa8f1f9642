/*
 * Runs choices against a small feed and the quotes derived from it. Two underlyings have contracts
 * and the others have empty chains, which is enough to tell apart the order of the feed, the order
 * shown and the contract picked by default.
 */
import { describe, expect, test } from "vitest";
import { optionUnderlyings } from "./instrument";
import { chosenOptions, openOptionChoice } from "./optionChoice";
import type { DailyOptionsFeed } from "./optionsFeed";
import { optionQuotesFromFeed, type ReferenceQuotes } from "./referenceQuote";

const row = { expiry: "2027-01-15", strike: 250, side: "call", bid: 1.4, ask: 1.5 } as const;
/**
 * The index gives the AAPL rows strikes of 250, 251 and 252. The first lacks a bid, so it can't be
 * the default, and the last expires earliest, so sorting has to move it forward.
 */
const rows = {
  AAPL: [{ ...row, bid: null }, row, { ...row, expiry: "2026-12-11" }].map((each, index) => ({
    ...each,
    strike: 250 + index,
  })),
  MSFT: [row, { ...row, side: "put" as const }],
};
const feed: DailyOptionsFeed = {
  version: 2,
  provider: "publisher/options",
  currency: "USD",
  license: "CC-BY-SA-4.0",
  sourceUrl: "https://data.example",
  licenseUrl: "https://license.example",
  sourceCommit: "0".repeat(32),
  asOf: "2026-11-27",
  retrievedAt: "2026-11-28T01:00:00.000Z",
  latestCompletedSession: "2026-11-27",
  partial: true,
  updateMode: "scheduled-eod",
  attribution: "publisher",
  changes: "none",
  symbols: optionUnderlyings.map((symbol) => ({
    symbol,
    hasMore: false,
    rows: rows[symbol as keyof typeof rows] ?? [],
  })),
};
const optionQuotes = optionQuotesFromFeed(feed, Date.parse("2026-11-28T12:00:00Z"));
/**
 * Any quote will do here, as it is merely reshaped into one for a share.
 */
const [option] = optionQuotes.values();
/**
 * With a share quote filed under "AAPL", a link to that share does find a quote, and the test
 * below shows that it isn't passed off as an option's.
 */
const quotes: ReferenceQuotes = new Map([...optionQuotes, ["AAPL", { ...option!, kind: "daily-close" }]]);

test("the first contract with a price stands for an open choice", () => {
  const chosen = chosenOptions(feed, quotes, openOptionChoice(""));
  expect(chosen.expiries).toEqual(["2026-12-11", "2027-01-15"]);
  // The default follows the feed's order, not the sorted one: 252 is priced too and is shown
  // first, but 251 comes earlier in the feed.
  expect(chosen.symbol).toBe("OPT:AAPL:2027-01-15:call:251");
  expect(chosen.contracts.map((contract) => contract.symbol)).toEqual([
    "OPT:AAPL:2026-12-11:call:252",
    "OPT:AAPL:2027-01-15:call:250",
    "OPT:AAPL:2027-01-15:call:251",
  ]);
  expect([chosen.listed?.ask, chosen.quote?.bid]).toEqual([1.5, 1.4]);
});

describe("a link opens", () => {
  test("its contract among those of its underlying", () => {
    const contract = "OPT:MSFT:2027-01-15:put:250";
    const chosen = chosenOptions(feed, quotes, openOptionChoice(contract));
    expect(chosen.listed?.symbol).toBe(contract);
    expect(chosen.contracts).toHaveLength(2);
  });

  test.each(["AAPL", "nonsense"])("%s, which can't be traded as an option", (contract) => {
    // Both links fall back to the AAPL chain, so its three contracts are still offered although
    // none is chosen.
    const { listed, instrument, quote, contracts } = chosenOptions(feed, quotes, openOptionChoice(contract));
    expect([listed, instrument, quote, contracts.length]).toEqual([undefined, undefined, undefined, 3]);
  });
});

test("filters may leave nothing", () => {
  // The AAPL chain holds calls alone, so asking for puts empties it.
  const { contracts, symbol, quote } = chosenOptions(feed, quotes, { ...openOptionChoice(""), right: "put" });
  expect([contracts, symbol, quote]).toEqual([[], undefined, undefined]);
});
