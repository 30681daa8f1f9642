import type { Instrument } from "../../domain/market/instrument";
import { quoteChangePercent, type ReferenceQuote } from "../../domain/market/referenceQuote";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Amount } from "../../ui/primitives/Amount";
import { ListRow } from "../../ui/primitives/ListRow";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { QuoteTime } from "./QuoteDetails";
import { formatUsd, signOf } from "./quoteTexts";

interface AssetRowProps {
  asset: Instrument;
  quote: ReferenceQuote | undefined;
  /** Where the asset's page leads back to when it doesn't know where it was opened from. */
  backTo?: string;
}

const priceKinds = { "option-eod": "期权日终买价", "daily-close": "日终收盘", aggregate: "聚合报价" };

/** An instrument with its price; leads to its page. Stands in a `ul`. */
export function AssetRow({ asset, quote, backTo = "/assets" }: AssetRowProps) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const { symbol, name, category, option } = asset;
  const change = quoteChangePercent(quote);
  return (
    <ListRow
      id={`asset-row-${symbol}`}
      to={`/asset/${encodeURIComponent(symbol)}`}
      state={{ backTo }}
      avatar={symbol[0]}
      title={option?.underlying ?? symbol}
      detail={
        <>
          {name} · <span className="unbroken">{translate(category)}</span>
          {quote && (
            <>
              <br />
              {translate(priceKinds[quote.kind])}
              {quote.stale && ` · ${translate("更新较早")}`}
              <br />
              <QuoteTime quote={quote} />
              {quote.kind === "aggregate" && choose("（本地）", " (local)")}
            </>
          )}
        </>
      }
      figure={quote ? formatUsd(quote.price) : translate("待报价")}
      change={
        change === undefined ? (
          translate("涨跌幅暂无")
        ) : (
          <Amount trend={change < 0 ? -1 : 1}>{`${signOf(change)}${Math.abs(change).toFixed(2)}%`}</Amount>
        )
      }
    />
  );
}
