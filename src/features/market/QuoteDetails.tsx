import type { Instrument } from "../../domain/market/instrument";
import type { ReferenceQuote } from "../../domain/market/referenceQuote";
import { hasExpired } from "../../domain/market/tradingCalendar";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Threads } from "../../ui/primitives/Threads";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { awaitedQuote, quoteKindLabel, quoteTimeLabel, quoteTimeText } from "./quoteTexts";

type QuoteDetailsProps = {
  quote: ReferenceQuote | undefined;
  showSource?: boolean;
  /** What the quote is of. */
  instrument?: Instrument | undefined;
  /** Without a quote: whether it is still on its way. */
  isAwaited?: boolean;
};

/** Where a price comes from and how old it is, in two lines. */
export function QuoteDetails({ quote, showSource = false, instrument, isAwaited = false }: QuoteDetailsProps) {
  const translate = useInterfaceText();
  const time = useQuoteTime();
  if (!quote && isAwaited && instrument) {
    const awaited = awaitedQuote(instrument);
    return (
      <>
        <Threads like={translate(quoteKindLabel(awaited))}>{translate("暂无可用报价 · 待估值")}</Threads>
        <br />
        <Threads like={time(awaited, true).join("")} />
      </>
    );
  }
  // The second line keeps its place.
  if (!quote)
    return (
      <>
        {translate("暂无可用报价 · 待估值")}
        <br />
        {instrument?.option && hasExpired(instrument.option.expiry) ? translate("合约已到期") : "\u00a0"}
      </>
    );
  return (
    <>
      {showSource && quote.provider + factSeparator}
      {translate(quoteKindLabel(quote))}
      {quote.stale && factSeparator + translate("更新较早")}
      <br />
      <QuoteTime quote={quote} isLong />
    </>
  );
}

/** When the price was made. Times of coins are told in the learner's own time, which `isLong` says in full. */
export function QuoteTime({ quote, isLong = false }: { quote: ReferenceQuote; isLong?: boolean }) {
  const [label, time, zone] = useQuoteTime()(quote, isLong);
  return (
    <>
      {label}
      <time dateTime={quote.quotedAt}>{time}</time>
      {zone}
    </>
  );
}

/** Gives the label, the time and its zone. */
export function useQuoteTime() {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  return (quote: Pick<ReferenceQuote, "kind" | "quotedAt">, isLong: boolean) => {
    const zone = isLong ? choose("（本地时间）", " (local time)") : choose("（本地）", " (local)");
    return [
      translate(quoteTimeLabel(quote)) + choose("：", ": "),
      quoteTimeText(quote),
      quote.kind === "aggregate" ? zone : "",
    ] as const;
  };
}
