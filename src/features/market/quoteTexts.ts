import { roundToCents } from "../../domain/base/cents";
import { isDayKey } from "../../domain/base/instants";
import type { Instrument } from "../../domain/market/instrument";
import type { ReferenceQuote } from "../../domain/market/referenceQuote";

const dollars = new Intl.NumberFormat("en-US", { style: "currency", currency: "USD" });
const fullTime = { dateStyle: "short", timeStyle: "medium", hourCycle: "h23" } as const;
const localTime = new Intl.DateTimeFormat("zh-CN", fullTime);
const shanghaiTime = new Intl.DateTimeFormat("zh-CN", { ...fullTime, timeZone: "Asia/Shanghai" });

/** Prices and the cash journal stay in US dollars, whatever currency the learner sees the account in. Half a cent is booked as one. */
export function formatUsd(amount: number): string {
  return dollars.format(roundToCents(amount)).replace("-", "−");
}

/** "+1.86%", "−0.40%" */
export function percentChange(percent: number): string {
  return `${percent > 0 ? "+" : percent < 0 ? "−" : ""}${Math.abs(percent).toFixed(2)}%`;
}

export function formatLocalTime(instant: string): string {
  return localTime.format(new Date(instant));
}

/** Grants are counted by the days of Shanghai, so the cash journal tells its times. */
export function formatShanghaiTime(instant: string): string {
  return shanghaiTime.format(new Date(instant));
}

type QuoteKind = Pick<ReferenceQuote, "kind">;

/** What the quote of an instrument will be, before it is there. */
export function awaitedQuote({ category, option }: Instrument): Pick<ReferenceQuote, "kind" | "quotedAt"> {
  if (category === "加密资产") return { kind: "aggregate", quotedAt: "2026-12-31T12:00:00Z" };
  return { kind: option ? "option-eod" : "daily-close", quotedAt: "2026-12-31" };
}

export function quoteKindLabel({ kind }: QuoteKind): string {
  return {
    "option-eod": "期权日终买卖价 · 非实时",
    "daily-close": "日终收盘 · 非实时",
    aggregate: "聚合参考报价 · 非交易所实时价",
  }[kind];
}

export function quoteTimeLabel({ kind }: QuoteKind): string {
  return kind === "aggregate" ? "报价文件生成时间" : "报价日期";
}

/** Closes belong to a day, prices of coins to a moment. */
export function quoteTimeText({ quotedAt }: Pick<ReferenceQuote, "quotedAt">): string {
  return isDayKey(quotedAt) ? quotedAt : formatLocalTime(quotedAt);
}
