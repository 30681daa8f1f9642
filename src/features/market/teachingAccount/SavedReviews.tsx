import type { PaperReview } from "../../../domain/market/teachingAccount/paperLearningReply";
import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { percentChange } from "../quoteTexts";
import { usd, WithAmounts } from "./paperAmounts";

interface SavedReviewsProps {
  reviews: readonly PaperReview[];
  /** None can be edited now. */
  isFixed: boolean;
  onEdit: (review: PaperReview) => void;
}

export function SavedReviews({ reviews, isFixed, onEdit }: SavedReviewsProps) {
  const translate = useInterfaceText();
  return reviews.map((review) => {
    const { id, revision, updated_at, note, order_id, context } = review;
    const { quote_step, equity_cents, contributed_cents, performance_index: index } = context.valuation;
    const figures = translate(
      "净值{0} · 累计资金{1} · 资金流调整收益率{2}",
      usd(equity_cents),
      usd(contributed_cents),
      index === null ? translate("待估值") : percentChange((index - 1) * 100),
    );
    return (
      <article className="paper-review" key={id}>
        <header className="ends">
          <strong>{translate("复盘修订{0} · 情景{1}", revision, quote_step + 1)}</strong>
          <time className="meta" dateTime={updated_at}>
            {localTime(updated_at)}
          </time>
        </header>
        <p lang="zh-CN">{note}</p>
        <p className="note">
          <WithAmounts>{figures}</WithAmounts>
          {order_id && ` · ${translate("订单{0}", order_id.slice(0, 8))}`}
        </p>
        <Button variant="quiet" disabled={isFixed} onClick={() => onEdit(review)}>
          {translate("编辑这条复盘")}
        </Button>
      </article>
    );
  });
}
