import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import { orderAmount } from "../../domain/market/orderHistory";
import type { PaperOrder } from "../../domain/market/paperOrder";
import { useDisplayCurrency } from "../../ui/device/displayCurrency";
import { Amount } from "../../ui/primitives/Amount";
import { Facts } from "../../ui/primitives/Facts";
import { Metric } from "../../ui/primitives/MetricList";
import { RecordEntry } from "../../ui/primitives/RecordEntry";
import { Tag } from "../../ui/primitives/Tag";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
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
      <Facts className="order-facts">
        <Metric label={translate("数量")}>
          <Quantity symbol={symbol} quantity={quantity} />
        </Metric>
        <Metric label={translate("模拟价格")}>{format(price)}</Metric>
        <Metric label={translate("成交金额")}>{format(orderAmount(order))}</Metric>
        {isSale && realizedPnl !== undefined && (
          <Metric label={translate("已实现盈亏")}>
            <Amount trend={realizedPnl}>{signed(realizedPnl)}</Amount>
          </Metric>
        )}
      </Facts>
      {lookupCatalogInstrument(symbol)?.option && (
        <p className="meta">{translate("每点权利金 ×100美元 / 张 · 非实时")}</p>
      )}
      {quoteEvidence && (
        <p className="meta">
          {translate("报价来源")} {quoteEvidence.provider}
          {factSeparator}
          {translate("数据日期")} <time dateTime={quoteEvidence.quotedAt}>{quoteTimeText(quoteEvidence)}</time>
          {factSeparator}
          {translate("非实时")}
        </p>
      )}
    </RecordEntry>
  );
}
