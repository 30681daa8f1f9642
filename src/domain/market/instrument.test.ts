/*
 * Pins down which symbols name an instrument, and at which quantities and prices it can be traded.
 * One share, one option and one coin serve as samples for most of the tests. The coin comes from
 * the catalogue, because a lookup without a list knows no coins.
 */
import { describe, expect, test } from "vitest";
import { builtInAssets, lookupCatalogInstrument } from "./builtInAssets";
import {
  buildOptionSymbol,
  formatQuantity,
  type Instrument,
  instrumentNotional,
  isTradablePrice,
  isValidQuantity,
  lookupInstrument,
  mergeInstruments,
  parseOptionSymbol,
  roundQuantity,
} from "./instrument";

const stock = lookupInstrument("SPY")!;
const option = lookupInstrument("OPT:AAPL:2026-12-11:call:250")!;
const coin = lookupCatalogInstrument("ETH")!;
/**
 * The symbol still says 250 while the contract says 251. The multiplier is then NaN, so no
 * quantity of it is valid.
 */
const misnamedOption: Instrument = { ...option, option: { ...option.option!, strike: 251 } };

// The strikes include both ends of the range, 0.001 and 1,000,000. Getting the same text back
// shows that nothing is rounded on the way.
describe("an option contract has one symbol", () => {
  test.each(["OPT:AAPL:2026-12-11:call:250", "OPT:QQQ:2027-01-15:put:0.001", "OPT:SPY:2027-01-15:put:1000000"])(
    "%s reads and writes back",
    (symbol) => expect(buildOptionSymbol(parseOptionSymbol(symbol)!)).toBe(symbol),
  );

  // A padded 0250 and 250.50 fit the pattern, but read as numbers they are written 250 and 250.5.
  // They are refused because one contract would otherwise have several symbols.
  test.each([
    ["four decimals", "OPT:AAPL:2026-12-11:put:0.0005"],
    ["a padded strike", "OPT:AAPL:2026-12-11:put:0250"],
    ["trailing zeros", "OPT:AAPL:2026-12-11:put:250.50"],
    ["a strike of nothing", "OPT:AAPL:2026-12-11:put:0"],
    ["a strike beyond the bound", "OPT:AAPL:2026-12-11:call:1000000.5"],
    ["a foreign underlying", "OPT:IBM:2026-12-11:call:100"],
    ["small letters", "OPT:aapl:2026-12-11:call:100"],
    ["a date that the calendar lacks", "OPT:AAPL:2026-02-30:call:100"],
    ["something behind it", "OPT:AAPL:2026-12-11:call:100\n"],
  ])("%s is none", (_, symbol) => {
    expect(parseOptionSymbol(symbol)).toBeUndefined();
    // Even a list that carries the symbol can't make it an instrument, since an option's symbol is
    // parsed before a listed entry could be returned.
    expect(lookupInstrument(symbol, [{ ...option, symbol }])).toBeUndefined();
  });

  test("a contract of another size has no symbol", () =>
    expect(buildOptionSymbol({ ...option.option!, premiumMultiplier: 10 })).toBeUndefined());
});

// BRK.B has no listed name, so its ticker stands in for one. The long symbol has 17 characters,
// one more than a ticker may have.
test.each([
  ["BRK.B", "BRK.B 股票"],
  ["AAPL", "Apple Inc. 股票"],
  ["BTC", "Bitcoin 加密资产"],
  ["OPT:QQQ:2027-01-15:put:500.5", "QQQ 2027-01-15 Put 500.5 期权"],
  ["brk", undefined],
  ["ABCDEFGHIJKLMNOPQ", undefined],
  ["", undefined],
])("%s is the instrument %s", (symbol, found) => {
  const instrument = lookupCatalogInstrument(symbol);
  expect(instrument && `${instrument.name} ${instrument.category}`).toBe(found);
});

test("coins exist only where a list carries them", () => expect(lookupInstrument("BTC")).toBeUndefined());

// AAPL is already listed and keeps its place, because setting an existing key of a Map doesn't
// move it. The second SPY changes nothing for the same reason.
test("merging keeps the list's entries and order, and names no symbol twice", () => {
  const merged = mergeInstruments(builtInAssets, ["SPY", "AAPL", "nonsense", option.symbol, "SPY"]);
  expect(merged).toEqual([...builtInAssets, stock, option]);
});

// Coins are counted in millionths with a leeway of 0.000001 of one. Half a millionth lies 0.5 from
// the nearest whole count and is refused.
test.each([
  ["whole shares", stock, 3, true],
  ["parts of a share", stock, 1.5, false],
  ["nothing", stock, 0, false],
  ["endless shares", stock, Number.POSITIVE_INFINITY, false],
  ["a millionth of a coin", coin, 0.000001, true],
  ["half a millionth of a coin", coin, 0.0000005, false],
  ["contracts", option, 2, true],
  ["contracts that their symbol doesn't name", misnamedOption, 2, false],
])("%s as a quantity", (_, instrument, quantity, valid) => expect(isValidQuantity(instrument, quantity)).toBe(valid));

// The last price would make 10,000,000,000,000,000 cents, above the largest integer that a number
// holds safely, about 9,007,000,000,000,000.
test.each([
  ["an option sold for nothing", option, 0, "sell", true],
  ["an option bought for nothing", option, 0, "buy", false],
  ["a share sold for nothing", stock, 0, "sell", false],
  ["a price below zero", option, -1, "sell", false],
  ["no price", stock, Number.NaN, "buy", false],
  ["more cents than can be counted", stock, 100_000_000_000_000, "buy", false],
] as const)("%s", (_, instrument, price, side, tradable) =>
  expect(isTradablePrice(instrument, 1, price, side)).toBe(tradable),
);

// Two contracts at 1.25 are 2 × 1.25 × 100 = 250. In floating point 0.1 + 0.2 is slightly above
// 0.3, and rounding to millionths removes the excess.
test("contracts stand for a hundred shares, and coins are counted in millionths", () => {
  expect(instrumentNotional(option, 2, 1.25)).toBe(250);
  expect(roundQuantity(coin, 0.1 + 0.2)).toBe(0.3);
  expect(formatQuantity(1234.5)).toBe("1,234.5");
});
