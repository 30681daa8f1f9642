import { newRecordId } from "../base/ids";
import { isDayKey, isInstantText, timeText } from "../base/instants";
import {
  type Clean,
  either,
  finite,
  list,
  matching,
  nullable,
  oneOf,
  optional,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";
import { typedNumber } from "../base/typedNumber";

/** The price history behind a practice tool: bare closes in order, or bars with their times. Always US dollars. */
export type PriceDataset = Clean<typeof closeDataset> | Clean<typeof ohlcDataset>;
export type OhlcBar = Clean<typeof ohlcBar>;
export type PriceTimeframe = Clean<typeof priceTimeframe>;

export const priceTimeframe = oneOf("sequence", "1m", "5m", "1h", "1d", "1w");
export const priceSymbol = matching(/^[A-Za-z0-9.^/_-]{1,24}$/);
export const priceValue = finite(0.00000001, 1_000_000_000);

const barTime = where(
  matching(/^\d{4}-\d{2}-\d{2}(T\d{2}:\d{2}(:\d{2}(\.\d+)?)?(Z|[+-]\d{2}:\d{2}))?$/),
  (time) => isInstantText(time) && isDayKey(time.slice(0, 10)),
);
const storedOhlcBar = where(
  record({
    time: barTime,
    open: priceValue,
    high: priceValue,
    low: priceValue,
    close: priceValue,
    volume: optional(nullable(finite(0, 1e15))),
  }),
  ({ open, high, low, close }) => high >= Math.max(open, close) && low <= Math.min(open, close),
);
const ohlcBar = (value: unknown) => {
  const bar = storedOhlcBar(value);
  return bar && { ...bar, volume: bar.volume ?? null };
};

const closeDataset = datasetOf("close", record({ close: priceValue }), oneOf(null));
const ohlcDataset = where(
  datasetOf("ohlc", ohlcBar, barTime),
  ({ bars, asOf }) =>
    bars.every((bar, i) => i === 0 || Date.parse(bars[i - 1]!.time) < Date.parse(bar.time)) &&
    bars.at(-1)!.time === asOf,
);

export const validatePriceDataset: Schema<PriceDataset> = either(closeDataset, ohlcDataset);

const csvHeader = "time,open,high,low,close,volume";

/** Twenty-four made-up days that climb in waves, so that the pattern rules find a channel in them. */
export const sampleOhlcCsv = [
  csvHeader,
  ...Array.from({ length: 24 }, (_, t) => {
    const open = 100 + 0.22 * t + 2.5 * Math.sin((t * Math.PI) / 3);
    const close = t % 4 < 2 ? open + 0.6 : open - 0.6;
    const prices = [open, open + 1, open - 1, close].map((price) => price.toFixed(2));
    return [`2026-01-${String(t + 1).padStart(2, "0")}`, ...prices, 1000 + 10 * t].join(",");
  }),
].join("\n");

/** Characters of a list of closes, as typed or pasted. */
export const longestPriceList = 30_000;

const textLimits = {
  close: { length: longestPriceList, refusal: "价格输入过长，最多 2000 个观测值。" },
  ohlc: { length: 250_000, refusal: "CSV 过大，最多 2000 行。" },
};

/** Why a text has no place in the record. It is refused whole: cut short, its last price would be another one. */
export function refuseLongPriceText(typed: string, format: PriceDataset["format"]): string | undefined {
  const { length, refusal } = textLimits[format];
  return typed.length > length ? refusal : undefined;
}

/** Reads what a learner typed or pasted. An error's message is the sentence the learner sees. */
export function parsePriceDataset(
  typed: string,
  format: PriceDataset["format"],
  symbol = "MANUAL",
  timeframe: PriceTimeframe = "sequence",
  source: PriceDataset["source"] = "manual",
  now = Date.now(),
): PriceDataset {
  if (priceSymbol(symbol) === undefined) throw new Error("标的名称需要 1–24 个字母、数字或 . ^ / _ -。");
  const refusal = refuseLongPriceText(typed, format);
  if (refusal) throw new Error(refusal);
  const bars = format === "ohlc" ? parseOhlcBars(typed) : parseCloseBars(typed);
  const dataset = validatePriceDataset({
    version: 1,
    id: newRecordId(),
    format,
    symbol,
    currency: "USD",
    timeframe: format === "close" ? "sequence" : timeframe === "sequence" ? "1d" : timeframe,
    source,
    sourceLabel: source === "example" ? "本 App 虚构教学数据" : "手动输入 · 未连接行情",
    importedAt: new Date(now).toISOString(),
    asOf: bars.at(-1)?.time ?? null,
    delayMinutes: null,
    bars,
  });
  if (!dataset) {
    throw new Error(
      "需要 5–2000 行有效数据；价格须为正数且不超过 10 亿，K 线时间严格递增，最高／最低价须包含开收盘价，成交量不能为负。",
    );
  }
  return dataset;
}

/** "5,881.63" between blanks, as copied from a table: one price, not a five and another one. */
const priceInThousands = /^\$?\d{1,2},\d{3}(\.\d+)?,?$/;

/** The numbers of a typed price list. A piece that isn't a number comes out as NaN, for the range checks to refuse. */
export function splitPrices(typed: string): number[] {
  const cells = typed.split(/\s+/);
  // Where a comma parts prices, as in "101,102", it does so everywhere: "98,100" beside that are two.
  const isTable = cells.every((cell) => priceInThousands.test(cell) || !/,./.test(cell));
  return (isTable ? cells.map((cell) => cell.replace(/,(?=\d)/, "")).join(" ") : typed)
    .split(/[\s,，、;；]+/)
    .filter((piece) => piece !== "")
    .map(typedNumber);
}

/** The editable text of a dataset; parsing it again gives the same bars. */
export function priceDatasetToText(dataset: PriceDataset): string {
  if (dataset.format === "close") return dataset.bars.map((bar) => bar.close).join(",");
  const rows = dataset.bars.map((bar) => [bar.time, bar.open, bar.high, bar.low, bar.close, bar.volume].join(","));
  return [csvHeader, ...rows].join("\n");
}

function datasetOf<const F extends string, Bar, AsOf>(format: F, bar: Schema<Bar>, asOf: Schema<AsOf>) {
  return record({
    version: oneOf(1),
    id: text(1, 100),
    format: oneOf(format),
    symbol: priceSymbol,
    currency: oneOf("USD"),
    timeframe: priceTimeframe,
    source: oneOf("manual", "example", "service"),
    sourceLabel: text(1, 160),
    importedAt: timeText,
    asOf,
    delayMinutes: nullable(finite(0, 10_080)),
    bars: list(bar, 2000, 5),
  });
}

function parseCloseBars(typed: string): { time?: string; close: number }[] {
  return splitPrices(typed).map((close) => ({ close }));
}

/** Spreadsheets write 2026/1/5. */
const spreadsheetDay = /^(\d{4})\/(\d{1,2})\/(\d{1,2})$/;
const pad = (part: string) => part.padStart(2, "0");

function parseOhlcBars(typed: string): OhlcBar[] {
  // Trimming also takes the byte order mark and the carriage returns that spreadsheets write.
  const lines = typed.split("\n").filter((line) => line.trim() !== "");
  // Copied out of a spreadsheet instead of its CSV, cells stand between tabs.
  const separator = lines[0]?.includes("\t") ? "\t" : ",";
  const [header, ...rows] = lines.map((line) => line.split(separator).map((field) => field.trim()));
  if (header?.join(",").toLowerCase() !== csvHeader) {
    throw new Error("CSV 表头应为 time,open,high,low,close,volume；日期使用 YYYY-MM-DD 或带时区的 ISO 时间。");
  }
  return rows.map((fields, i) => {
    const [time = "", open, high, low, close, volume] = fields;
    if (fields.length !== 6 || fields.slice(0, 5).includes("")) {
      throw new Error(`CSV 第 ${i + 2} 行缺少时间或价格字段。`);
    }
    return {
      time: time.replace(spreadsheetDay, (_, year, month, day) => [year, pad(month), pad(day)].join("-")),
      open: typedNumber(open!),
      high: typedNumber(high!),
      low: typedNumber(low!),
      close: typedNumber(close!),
      volume: volume ? typedNumber(volume) : null,
    };
  });
}
