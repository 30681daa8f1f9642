import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import type { PaperOrder } from "../../domain/market/paperOrder";
import { useInterfaceText } from "../../ui/text/interfaceText";

export function OrderTitle({ order: { side, symbol } }: { order: PaperOrder }) {
  const translate = useInterfaceText();
  const instrument = lookupCatalogInstrument(symbol);
  return translate(side === "sell" ? "模拟卖出 {0}" : "模拟买入 {0}", instrument?.option ? instrument.name : symbol);
}
