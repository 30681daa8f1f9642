import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import type { PaperOrder } from "../../domain/market/paperOrder";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { WholeDates } from "../../ui/text/WholeDates";

export function OrderTitle({ order: { side, symbol } }: { order: PaperOrder }) {
  const translate = useInterfaceText();
  const instrument = lookupCatalogInstrument(symbol);
  const asset = instrument?.option ? instrument.name : symbol;
  return <WholeDates text={translate(side === "sell" ? "模拟卖出 {0}" : "模拟买入 {0}", asset)} />;
}
