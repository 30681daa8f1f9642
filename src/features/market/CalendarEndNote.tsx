import { isBeyondCalendar, lastKnownYear } from "../../domain/market/tradingCalendar";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Said beside the prices: no refresh brings any for a day that the calendar doesn't know. */
export function CalendarEndNote() {
  const translate = useInterfaceText();
  if (!isBeyondCalendar()) return null;
  return (
    <p className="secondary">
      {translate(
        "现在没有股票和期权报价：这一版的美股交易日历到 {0} 年底为止。请更新应用，并核对设备日期。现金和持仓会保留。",
        lastKnownYear,
      )}
    </p>
  );
}
