import { useAppState } from "../../state/appState";
import { useDisplayCurrency } from "../../ui/device/displayCurrency";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Amount } from "../../ui/primitives/Amount";
import { ListRow } from "../../ui/primitives/ListRow";
import { Section } from "../../ui/primitives/Page";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { MoreLink } from "./MoreLink";
import { OrderTitle } from "./OrderTitle";
import { Quantity } from "./Quantity";

export function RecentOrders() {
  const { orders } = useAppState();
  const { format, signed } = useDisplayCurrency();
  const translate = useInterfaceText();
  const choose = useTextChoice();
  return (
    <Section
      title={choose("最近模拟订单", "Recent simulated orders")}
      right={<MoreLink to="/portfolio/orders">{translate("全部记录")}</MoreLink>}
    >
      {orders.length === 0 ? (
        <p className="secondary">{translate("完成一笔模拟操作后，订单会显示在这里。")}</p>
      ) : (
        <ul>
          {orders.slice(0, 3).map((order) => (
            <ListRow
              key={order.id}
              title={<OrderTitle order={order} />}
              detail={
                <>
                  <Quantity {...order} />
                  {factSeparator}
                  {format(order.price)}
                </>
              }
              change={
                order.side === "sell" &&
                order.realizedPnl !== undefined && (
                  <Amount trend={order.realizedPnl < 0 ? -1 : 1}>
                    {translate("已实现 {0}", signed(order.realizedPnl))}
                  </Amount>
                )
              }
            />
          ))}
        </ul>
      )}
    </Section>
  );
}
