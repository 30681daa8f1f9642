import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import { orderAmount } from "../../domain/market/orderHistory";
import type { PaperOrder } from "../../domain/market/paperOrder";
import { useDisplayCurrency } from "../../ui/device/displayCurrency";
import { Amount } from "../../ui/primitives/Amount";
import { RecordEntry } from "../../ui/primitives/RecordEntry";
import { Tag } from "../../ui/primitives/Tag";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { localTime } from "../../ui/text/localTime";
import { OrderTitle } from "./OrderTitle";
import { Quantity } from "./Quantity";
import { quoteTimeText } from "./quoteTexts";
import "./OrderEntry.css";

export function OrderEntry({ order }: { order: PaperOrder }) {
  const translate = useInterfaceText();
  const { format, signed } = useDisplayCurrency();
  const { side, symbol, quantity, price, realizedPnl, createdAt, quoteEvidence } = order;
  const isSale = side === "sell";
  const time = Date.parse(createdAt);
  return (
    <RecordEntry
      tags={<Tag tone={isSale ? "amber" : "purple"}>{translate(isSale ? "卖出" : "买入")}</Tag>}
      date={Number.isNaN(time) ? translate("时间未记录") : localTime(time)}
      title={<OrderTitle order={order} />}
    >
      <dl className="order-facts">
        <div>
          <dt>{translate("数量")}</dt>
          <dd>
            <Quantity symbol={symbol} quantity={quantity} />
          </dd>
        </div>
        <div>
          <dt>{translate("模拟价格")}</dt>
          <dd>{format(price)}</dd>
        </div>
        <div>
          <dt>{translate("成交金额")}</dt>
          <dd>{format(orderAmount(order))}</dd>
        </div>
        {isSale && realizedPnl !== undefined && (
          <div>
            <dt>{translate("已实现盈亏")}</dt>
            <dd>
              <Amount trend={realizedPnl}>{signed(realizedPnl)}</Amount>
            </dd>
          </div>
        )}
      </dl>
      {lookupCatalogInstrument(symbol)?.option && (
        <p className="meta">{translate("每点权利金 ×100美元 / 张 · 非实时")}</p>
      )}
      {quoteEvidence && (
        <p className="meta">
          {translate("报价来源")} {quoteEvidence.provider} · {translate("数据日期")}{" "}
          <time dateTime={quoteEvidence.quotedAt}>{quoteTimeText(quoteEvidence)}</time> · {translate("非实时")}
        </p>
      )}
    </RecordEntry>
  );
}
