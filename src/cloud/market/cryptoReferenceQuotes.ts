import {
  type CryptoHistory,
  cryptoHistorySeries,
  type CryptoQuotes,
  isKnownCryptoMetadata,
  parseCryptoQuotes,
  validateCryptoHistory,
} from "../../domain/market/cryptoQuotes";
import { besidePage } from "../../platform/besidePage";
import { settings } from "../../platform/settings/builtSettings";
import { fetchPublishedJson } from "./fetchPublished";

const hour = 3_600_000;
const quoteDocument = {
  largest: 1_000_000,
  unavailable: "加密资产参考价暂不可用，请稍后重试。",
  tooLarge: "加密资产参考价格式异常。",
};
const historyDocument = {
  largest: 600_000,
  unavailable: "加密资产历史参考数据暂不可用。",
  tooLarge: "加密资产历史参考数据过大。",
};

let termsCheckedAt = Number.NEGATIVE_INFINITY;
let knownHistory: { history: CryptoHistory; expiresAt: number } | undefined;
let historyRequest: Promise<CryptoHistory> | undefined;

/** The live quotes with the closes of the last 90 days, or with the live price alone when only those are missing. */
export async function fetchCryptoReferenceQuotes(): Promise<CryptoQuotes> {
  const quotes = await fetchCryptoQuotes();
  const history = await fetchCryptoHistory().catch(() => undefined);
  const rows = quotes.rows.map((row) => {
    const points = history?.rows.find(({ symbol }) => symbol === row.symbol)?.points;
    return { ...row, history: cryptoHistorySeries(points, quotes.generatedAt, row.price) };
  });
  return { ...quotes, rows };
}

export async function fetchCryptoQuotes(): Promise<CryptoQuotes> {
  await checkTerms();
  const document = { ...quoteDocument, address: settings.cryptoQuotesAddress };
  const quotes = parseCryptoQuotes(await fetchPublishedJson(document), Date.now(), settings.cryptoSource);
  if (!quotes) throw new Error("加密资产参考价来源时间或格式校验失败。");
  return quotes;
}

/** Once an hour, whether the provider still offers its data under the licence that pages show with it. */
async function checkTerms(): Promise<void> {
  const age = Date.now() - termsCheckedAt;
  if (age >= 0 && age < hour) return;
  termsCheckedAt = Number.NEGATIVE_INFINITY;
  const document = { ...quoteDocument, address: settings.cryptoMetadataAddress };
  if (!isKnownCryptoMetadata(await fetchPublishedJson(document)))
    throw new Error("数据许可或格式已变化，暂停加密资产参考价。");
  termsCheckedAt = Date.now();
}

/** All callers share one request and what it brought, for six hours. */
export async function fetchCryptoHistory(): Promise<CryptoHistory> {
  if (knownHistory && knownHistory.expiresAt > Date.now()) return knownHistory.history;
  historyRequest ??= requestHistory().finally(() => {
    historyRequest = undefined;
  });
  return historyRequest;
}

async function requestHistory(): Promise<CryptoHistory> {
  const address = besidePage("/market-data/crypto-history.json");
  const document = await fetchPublishedJson({ ...historyDocument, address });
  const history = validateCryptoHistory(document, Date.now(), settings.cryptoSource);
  if (!history) throw new Error("加密资产历史来源或格式校验失败。");
  knownHistory = { history, expiresAt: Date.now() + 6 * hour };
  return history;
}
