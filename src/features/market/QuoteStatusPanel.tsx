import type { MarketQuotes } from "../../cloud/market/useMarketQuotes";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { IconButton } from "../../ui/primitives/IconButton";
import { StandingNotice } from "../../ui/primitives/StandingNotice";
import { Tag } from "../../ui/primitives/Tag";
import { useExplanation } from "../../ui/primitives/useExplanation";
import { useComposedText } from "../../ui/text/composedText";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { CalendarEndNote } from "./CalendarEndNote";
import { QuoteSources } from "./QuoteSources";
import { SamplePricesNote } from "./SamplePricesNote";

/** How fresh the prices of a page are, with everything about their sources behind the question mark. */
export function QuoteStatusPanel({ feed }: { feed: MarketQuotes }) {
  const translate = useInterfaceText();
  const translateComposed = useComposedText();
  const choose = useTextChoice();
  const { button, place } = useExplanation(translate("行情说明"));
  return (
    <section className="stack quote-status" aria-label={translate("估值行情状态")}>
      <div className="ends">
        <span className="row">
          <strong className="secondary">{translate("公开参考报价 · USD")}</strong>
          <Tag>{translate("非实时")}</Tag>
        </span>
        <span className="row">
          <IconButton
            label={translate("刷新报价")}
            title={translate(feed.loading ? "正在刷新报价" : "刷新报价")}
            icon={{ sign: "↻" }}
            aria-busy={feed.loading}
            disabled={feed.loading || !feed.canRefresh}
            onClick={feed.refresh}
          />
          {button}
        </span>
      </div>
      <SamplePricesNote />
      <CalendarEndNote />
      <StandingNotice
        tone="failure"
        text={(feed.error ?? "").split("；").map(translateComposed).join(choose("；", "; "))}
      />
      <div {...place}>{!place.hidden && <QuoteSources quotes={feed.quotes} />}</div>
    </section>
  );
}
