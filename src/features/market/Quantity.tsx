import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import { formatQuantity, instrumentUnit } from "../../domain/market/instrument";
import { useTextChoice } from "../../ui/device/settingsPreferences";

const englishUnits: Record<string, string> = { 股: "share", 张: "contract", 币: "coin", 单位: "unit" };

/** "3 股": how much of an instrument, in its own unit. */
export function Quantity({ symbol, quantity }: { symbol: string; quantity: number }) {
  return `${formatQuantity(quantity)} ${useUnit(symbol, quantity)}`;
}

/** What an instrument is counted in. English tells one from many. */
export function useUnit(symbol: string, quantity: number): string {
  const choose = useTextChoice();
  const instrument = lookupCatalogInstrument(symbol);
  const unit = instrument ? instrumentUnit(instrument) : "单位";
  return choose(unit, `${englishUnits[unit]}${quantity === 1 ? "" : "s"}`);
}
