import { settings } from "../../platform/settings/builtSettings";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Where all prices are invented, every page that shows some says so. */
export function SamplePricesNote() {
  const translate = useInterfaceText();
  if (!settings.hasSamplePrices) return null;
  return <p className="note">{translate("演示环境：所有价格均为合成数据，不是真实行情。")}</p>;
}
