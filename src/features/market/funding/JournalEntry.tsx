import type { Lesson } from "../../../domain/course/lesson";
import type { FundingEvent, FundingEventType } from "../../../domain/market/fundingLedger";
import type { PaperOrder } from "../../../domain/market/paperOrder";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Amount } from "../../../ui/primitives/Amount";
import { ListRow } from "../../../ui/primitives/ListRow";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { OrderTitle } from "../OrderTitle";
import { formatShanghaiTime, formatUsd } from "../quoteTexts";

interface JournalEntryProps {
  event: FundingEvent;
  /** The cash after it, in cents. */
  balance: number;
  lessons: readonly Lesson[];
  /** That it settled. */
  order: PaperOrder | undefined;
}

const explanations: Record<FundingEventType, string> = {
  opening: "账户期初记录",
  buy: "订单结算",
  sell: "订单结算",
  lesson: "任务奖励已到账",
  weekly: "任务奖励已到账",
  questionnaire: "任务奖励已到账",
};

/** One change of the cash, with the way to what it was for. Stands in a `ul`. */
export function JournalEntry({ event, balance, lessons, order }: JournalEntryProps) {
  const translate = useInterfaceText();
  const translateComposed = useComposedText();
  const { type, title, createdAt, amountCents } = event;
  const source = sourceOf(event, lessons);
  return (
    <ListRow
      title={order ? <OrderTitle order={order} /> : translateComposed(title)}
      detail={<time dateTime={createdAt}>{translate("{0}（北京）", formatShanghaiTime(createdAt))}</time>}
      figure={
        <Amount trend={Math.max(0, amountCents)}>
          {amountCents > 0 && "+"}
          {formatUsd(amountCents / 100)}
        </Amount>
      }
      change={translate("结余 {0}", formatUsd(balance / 100))}
      action={
        source && (
          <OriginLink className="button button-text" to={source.to} state={source.state}>
            {translate(source.text)}
          </OriginLink>
        )
      }
    >
      {translate(
        type === "lesson" && amountCents === 0 ? "合格完成已记录，当日课程赠款额度已用完" : explanations[type],
      )}
    </ListRow>
  );
}

function sourceOf({ type, sourceId }: FundingEvent, lessons: readonly Lesson[]) {
  if (type === "opening") return undefined;
  if (type === "buy" || type === "sell") return { text: "查看订单记录", to: "/portfolio/orders" };
  if (type === "lesson" && lessons.some(({ id }) => id === sourceId))
    return { text: "查看课节", to: `/lesson/${sourceId}`, state: { review: true } };
  return { text: "查看积分与任务记录", to: "/rewards" };
}
