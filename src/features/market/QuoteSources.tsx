import type { ReferenceQuote, ReferenceQuotes } from "../../domain/market/referenceQuote";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { QuoteDetails } from "./QuoteDetails";
import { QuoteOrigin } from "./QuoteOrigin";
import { formatLocalTime, formatUsd } from "./quoteTexts";
import "./QuoteSources.css";

const maxListed = 50;

/** Whose prices these are, under which licence, and when each was fetched. */
export function QuoteSources({ quotes }: { quotes: ReferenceQuotes }) {
  const translate = useInterfaceText();
  const all = [...quotes.values()];
  return (
    <div className="quote-sources note">
      <p>
        {translate(
          "美股使用日终收盘价，期权使用日终买卖报价，加密资产使用聚合参考价；均非交易所实时报价。缺少可用报价时不估值、不接受模拟成交。页面可见时加密报价每分钟尝试刷新，美股日终目录每30分钟检查；手动刷新有短暂间隔，上游缓存可能延后。",
        )}
      </p>
      {firstOfEachProvider(all).map((quote) => (
        <p key={quote.provider}>
          <QuoteOrigin quote={quote} />
        </p>
      ))}
      {all.length > 0 && (
        // A long list keeps to its own box, which the keyboard must reach to scroll.
        <ul tabIndex={0}>
          {all.slice(0, maxListed).map((quote) => (
            <li key={quote.symbol}>
              <strong>{quote.symbol}</strong>
              {factSeparator}
              {formatUsd(quote.price)} USD
              <br />
              <QuoteDetails quote={quote} showSource />
              <br />
              {translate("采集时间：{0}（本地时间），不是报价时间。", formatLocalTime(quote.retrievedAt))}
            </li>
          ))}
        </ul>
      )}
      {all.length > maxListed && <p>{translate("此处仅列前50项；全部标的可在模拟资产目录搜索。")}</p>}
      {all.length === 0 && <p>{translate("当前暂无可用报价；有报价后会在此列出各资产的来源、日期和采集时间。")}</p>}
    </div>
  );
}

function firstOfEachProvider(quotes: readonly ReferenceQuote[]): ReferenceQuote[] {
  const known = new Map<string, ReferenceQuote>();
  for (const quote of quotes) if (!known.has(quote.provider)) known.set(quote.provider, quote);
  return [...known.values()];
}
