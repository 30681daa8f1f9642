import { Fragment, useId } from "react";
import { paperOrderLabels } from "../../../domain/market/teachingAccount/paperLabels";
import type { ServerPaperOrder } from "../../../domain/market/teachingAccount/serverPaperReply";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import { Facts } from "../../../ui/primitives/Facts";
import { Metric } from "../../../ui/primitives/MetricList";
import { Section } from "../../../ui/primitives/Page";
import { Tag } from "../../../ui/primitives/Tag";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { Change, signedUsd, usd } from "./paperAmounts";
import { type OpenedPaperAccount, type PaperControls, paperPlaces } from "./usePaperDesk";

/** What waits for the learner's word comes first, then the receipts. */
export function PaperOrders({ paper, snapshot }: { paper: PaperControls; snapshot: OpenedPaperAccount }) {
  const translate = useInterfaceText();
  const { orders, ledger, counts } = snapshot;
  const offers = orders.filter(({ state }) => state === "preview");
  const settled = orders.filter(({ state }) => state !== "preview");
  const reversed = new Set(ledger.filter((entry) => entry.reversal_of_sequence).map((entry) => entry.order_id));
  return (
    <Section title={translate("订单与确认回执")} label={translate("模拟订单记录")}>
      {orders.length === 0 && <p className="secondary">{translate("尚无服务器订单。")}</p>}
      {offers.map((order, index) => (
        <Offer key={order.id} order={order} paper={paper} isMain={index === 0 && !paper.account.pending} />
      ))}
      <div>
        {settled.map((order) => (
          <Receipt key={order.id} order={order} isReversed={reversed.has(order.id)} />
        ))}
      </div>
      <p className="note">
        {translate(
          "展示最近{0}/{1}笔。已成交以服务端回执为准，页面提示失败时先重核原请求。",
          orders.length,
          counts.orders,
        )}
      </p>
    </Section>
  );
}

interface OfferProps {
  order: ServerPaperOrder;
  paper: PaperControls;
  /** The first one has the page's main button. */
  isMain: boolean;
}

function Offer({ order, paper, isMain }: OfferProps) {
  const translate = useInterfaceText();
  const terms = useId();
  const args = { p_order_id: order.id };
  return (
    <article className="paper-notice" id={paperPlaces.order(order.id)}>
      <header className="ends">
        <h3>
          <OrderTitle order={order} />
        </h3>
        <Tag tone="amber">{translate(paperOrderLabels.preview)}</Tag>
      </header>
      <OrderFacts order={order} id={terms} />
      <div className="paper-ways">
        {/* The focus comes here past the terms, which nobody should agree to unheard. */}
        <Button
          variant={isMain ? "primary" : "secondary"}
          aria-describedby={terms}
          disabled={paper.blocked}
          data-belated-press="off"
          onClick={() => void paper.request({ kind: "confirm", args })}
        >
          {translate("确认此模拟订单")}
        </Button>
        <Button variant="text" disabled={paper.blocked} onClick={() => void paper.request({ kind: "cancel", args })}>
          {translate("取消此预览")}
        </Button>
      </div>
    </article>
  );
}

function Receipt({ order, isReversed }: { order: ServerPaperOrder; isReversed: boolean }) {
  const translate = useInterfaceText();
  const summary = (
    <span className="paper-receipt">
      <span>
        <OrderTitle order={order} />
        <small>
          {translate(paperOrderLabels[order.state])}
          {isReversed && factSeparator + translate("已冲正")}
        </small>
      </span>
      {order.state === "filled" && <b>{signedUsd(order.cash_delta_cents)}</b>}
    </span>
  );
  return (
    <Details id={paperPlaces.order(order.id)} summary={summary}>
      <div className="stack">
        <OrderFacts order={order} />
      </div>
    </Details>
  );
}

function OrderTitle({ order: { symbol, side, quantity } }: { order: ServerPaperOrder }) {
  const translate = useInterfaceText();
  return `${symbol} · ${translate(side === "buy" ? "买入{0}份" : "卖出{0}份", quantity)}`;
}

function OrderFacts({ order, id: listId }: { order: ServerPaperOrder; id?: string }) {
  const translate = useInterfaceText();
  const { id, created_at, expires_at, filled_at, realized_pnl_cents: realized } = order;
  const times = [
    translate("预览时间{0}", localTime(created_at)),
    translate("截止{0}", localTime(expires_at)),
    ...(filled_at === null ? [] : [translate("成交{0}", localTime(filled_at))]),
  ];
  return (
    <>
      <Facts className="paper-facts" id={listId}>
        <Metric label={translate("合成参考")}>{usd(order.reference_price_cents)}</Metric>
        <Metric label={translate("含滑点成交价")}>{usd(order.execution_price_cents)}</Metric>
        <Metric label={translate("费用")}>{usd(order.fee_cents)}</Metric>
        <Metric label={translate("现金变动")}>{signedUsd(order.cash_delta_cents)}</Metric>
      </Facts>
      {realized !== null && (
        <p className="ends note">
          {translate("本笔已实现盈亏（含分摊成本与费用）")}
          <strong>
            <Change cents={realized} />
          </strong>
        </p>
      )}
      <p className="note paper-times">
        {times.map((time, index) => (
          <Fragment key={time}>
            {index > 0 && factSeparator}
            <span>{time}</span>
          </Fragment>
        ))}
        <br />
        {translate("订单 {0}", id)}
      </p>
    </>
  );
}
