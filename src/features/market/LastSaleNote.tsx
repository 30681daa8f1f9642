import type { Instrument } from "../../domain/market/instrument";
import { expiryCloseTime, hasExpired } from "../../domain/market/tradingCalendar";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useInterfaceLocale } from "../../ui/text/localTime";

/** Nobody settles an option that the learner still holds at its expiry, so whoever buys one has to know the last moment to sell it. */
export function LastSaleNote({ instrument }: { instrument: Instrument | undefined }) {
  const translate = useInterfaceText();
  const time = new Intl.DateTimeFormat(useInterfaceLocale(), { dateStyle: "long", timeStyle: "short" });
  const expiry = instrument?.option?.expiry;
  if (expiry === undefined || hasExpired(expiry)) return null;
  return (
    <p className="note">
      {translate(
        "期权须在到期前卖出，最晚 {0}。之后它不再有报价，账户总资产会一直待估值。",
        time.format(expiryCloseTime(expiry)),
      )}
    </p>
  );
}
