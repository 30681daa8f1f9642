import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import { formatQuantity, instrumentUnit } from "../../domain/market/instrument";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** "3 股": how much of an instrument, in its own unit. */
export function Quantity({ symbol, quantity }: { symbol: string; quantity: number }) {
  const translate = useInterfaceText();
  const instrument = lookupCatalogInstrument(symbol);
  return `${formatQuantity(quantity)} ${translate(instrument ? instrumentUnit(instrument) : "单位")}`;
}
