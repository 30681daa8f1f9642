/*
 * Tests the way of price data from typed or pasted text to a dataset, back to text, and through
 * the check of a stored copy. Text that can't be used must throw a message for the learner,
 * whereas a stored dataset that is unsound gives undefined without an error. The shared rows below
 * form the smallest valid CSV, to which cases add one faulty row.
 */
import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { parsePriceDataset, priceDatasetToText, sampleOhlcCsv, validatePriceDataset } from "./priceDataset";

const header = "time,open,high,low,close,volume";
/**
 * The comma at the end leaves the volume empty, which is read as null and not as 0.
 */
const days = ["01", "02", "03", "04", "05"].map((day) => `2026-01-${day},10,11,9,10,`);
const csv = (...rows: string[]) => [header, ...rows].join("\n");
/**
 * One message covers several faults: too few rows, unreadable numbers, repeated or impossible
 * times and prices that contradict each other.
 */
const invalid = /^需要 5–2000 行有效数据/;

// A comma can separate closes or group thousands: "98,102" is two prices, but "5,881.63" is one.
test.each([
  [" 1，2；3 4\n5 ", [1, 2, 3, 4, 5]],
  ["98,102,104,101,107", [98, 102, 104, 101, 107]],
  ["98、102、104、101、107", [98, 102, 104, 101, 107]],
  ["98,100\n99,102\n101,103", [98, 100, 99, 102, 101, 103]],
  ["5,881.63\n$5,906.94\n5,911, 995.2\t1,002", [5881.63, 5906.94, 5911, 995.2, 1002]],
])("closes may be separated in any way people type or copy them: %j", (typed, closes) => {
  // The timeframe given here is ignored, since closes have no times and are a mere sequence. The
  // final 0 is the time of import, which gives the date in 1970.
  const dataset = parsePriceDataset(typed, "close", "X", "1h", "example", 0);
  expect(dataset).toMatchObject({
    timeframe: "sequence",
    asOf: null,
    sourceLabel: "本 App 虚构教学数据",
    importedAt: "1970-01-01T00:00:00.000Z",
    bars: closes.map((close) => ({ close })),
  });
});

test("a spreadsheet's CSV is read, whatever its line ends, mark and blank lines", () => {
  // Starts with a byte order mark, which must not become part of the first column's name.
  const typed = `\uFEFFTime, Open, High, Low, Close, Volume\r\n\r\n${days.join("\r\n")}\r\n`;
  const dataset = parsePriceDataset(typed, "ohlc");
  expect(dataset).toMatchObject({ timeframe: "1d", asOf: "2026-01-05", symbol: "MANUAL" });
  expect(dataset.bars[4]).toEqual({ time: "2026-01-05", open: 10, high: 11, low: 9, close: 10, volume: null });
  // Unlike with closes, a timeframe that is given replaces the one found from the dates.
  expect(parsePriceDataset(typed, "ohlc", "X", "1h").timeframe).toBe("1h");
});

test("cells that were copied out of a spreadsheet are read, too", () => {
  // With tabs between the cells, the commas can only group thousands. The dates lack leading zeros
  // and come out as 2026-01-05.
  const rows = [5, 6, 7, 8, 9].map((day) => `2026/1/${day}\t5,881\t5,900.5\t5,800\t5,890\t`);
  const { bars } = parsePriceDataset([header.replaceAll(",", "\t"), ...rows].join("\r\n"), "ohlc");
  expect(bars[0]).toEqual({ time: "2026-01-05", open: 5881, high: 5900.5, low: 5800, close: 5890, volume: null });
});

// Where a fault sits among otherwise good data, five good values remain without it. That is enough
// for a dataset, so these cases would pass if bad entries were skipped in silence. The seventh
// field is reported in row 3 although a blank line precedes it: the header counts as row 1 and
// blank lines don't count.
test.each([
  ["four closes", "1,2,3,4", "close", invalid],
  ["a word among the closes", "1 2 3 x 5 6", "close", invalid],
  ["a close in another notation", "1 2 3 0x1F 5 6", "close", invalid],
  ["a price of a CSV in another notation", csv(...days, "2026-01-06,10,0x1F,9,10,"), "ohlc", invalid],
  ["a long text", "1".repeat(30_001), "close", "价格输入过长，最多 2000 个观测值。"],
  ["a long CSV", "1".repeat(250_001), "ohlc", "CSV 过大，最多 2000 行。"],
  ["nothing", "", "ohlc", /^CSV 表头应为/],
  ["a seventh field", csv(days[0]!, "", `${days[1]},1`), "ohlc", "CSV 第 3 行缺少时间或价格字段。"],
  ["an empty close", csv("2026-01-01,10,11,9,,5"), "ohlc", "CSV 第 2 行缺少时间或价格字段。"],
  ["a day twice", csv(...days, days[4]!), "ohlc", invalid],
  ["a day the calendar lacks", csv(...days, "2026-02-30,10,11,9,10,"), "ohlc", invalid],
  ["a time without a zone", csv(...days, "2026-02-01T10:00,10,11,9,10,"), "ohlc", invalid],
  ["a high below the close", csv(...days, "2026-01-06,10,11,9,12,"), "ohlc", invalid],
  ["a negative volume", csv(...days, "2026-01-06,10,11,9,10,-1"), "ohlc", invalid],
] as const)("%s is refused in words", (_, typed, format, message) =>
  expect(() => parsePriceDataset(typed, format)).toThrow(message),
);

// Both arguments are bad, and the message about the symbol has to win.
test("a symbol is checked before the prices", () =>
  expect(() => parsePriceDataset("", "close", "A B")).toThrow("标的名称需要 1–24 个字母、数字或 . ^ / _ -。"));

test.each(["close", "ohlc"] as const)("the text of a %s dataset reads back to the same bars", (format) => {
  // Very small, very large and long decimal closes show whether writing them as text loses digits
  // or uses a notation that the parser refuses.
  const dataset = parsePriceDataset(format === "close" ? "0.1 1e-7 3 1e8 5.123456789" : sampleOhlcCsv, format);
  expect(parsePriceDataset(priceDatasetToText(dataset), format).bars).toEqual(dataset.bars);
});

test("a stored dataset is copied clean, and refused when a field is missing", () => {
  const { bars, ...rest } = parsePriceDataset("1 2 3 4 5", "close");
  const { asOf: _, ...withoutAsOf } = rest;
  const { delayMinutes: __, ...withoutDelay } = rest;
  // The unknown member goes, and so do the times added to the bars, because closes have none.
  expect(validatePriceDataset({ ...rest, extra: 1, bars: bars.map((bar) => ({ ...bar, time: "x" })) })).toEqual({
    ...rest,
    bars,
  });
  // For these closes asOf is null, yet leaving it out is refused: null is a value, a missing field
  // is damage.
  expect(validatePriceDataset({ ...withoutAsOf, bars })).toBeUndefined();
  expect(validatePriceDataset({ ...withoutDelay, bars })).toBeUndefined();
});

test("a damaged dataset is refused or cleaned, never an error", () =>
  assert(
    property(damaged(parsePriceDataset(sampleOhlcCsv, "ohlc")), (stored) => {
      const clean = validatePriceDataset(stored);
      // Covers both outcomes, as a refused dataset is undefined and must give undefined again.
      expect(validatePriceDataset(clean)).toEqual(clean);
    }),
  ));
