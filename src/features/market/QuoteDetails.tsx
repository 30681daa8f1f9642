import type { ReferenceQuote } from "../../domain/market/referenceQuote";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { quoteKindLabel, quoteTimeLabel, quoteTimeText } from "./quoteTexts";

/** Where a price comes from and how old it is, in two lines. */
export function QuoteDetails({ quote, showSource = false }: { quote?: ReferenceQuote; showSource?: boolean }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  if (!quote) return translate("暂无可用报价 · 待估值");
  return (
    <>
      {showSource && quote.provider + factSeparator}
      {translate(quoteKindLabel(quote))}
      {quote.stale && ` · ${translate("更新较早")}`}
      <br />
      <QuoteTime quote={quote} />
      {quote.kind === "aggregate" && choose("（本地时间）", " (local time)")}
    </>
  );
}

export function QuoteTime({ quote }: { quote: ReferenceQuote }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  return (
    <>
      {translate(quoteTimeLabel(quote))}
      {choose("：", ": ")}
      <time dateTime={quote.quotedAt}>{quoteTimeText(quote)}</time>
    </>
  );
}
