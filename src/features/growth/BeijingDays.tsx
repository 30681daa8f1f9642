import { useInterfaceText } from "../../ui/text/interfaceText";

/** Elsewhere, an evening's learning may stand under the next date, as if the day itself had been missed. */
export function BeijingDays({ now }: { now: number }) {
  const translate = useInterfaceText();
  if (new Date(now).getTimezoneOffset() === -480) return null;
  return <p className="note">{translate("学习日按北京时间计算，可能和你当地的日期不同。")}</p>;
}
