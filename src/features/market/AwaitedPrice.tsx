import { Threads } from "../../ui/primitives/Threads";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { formatUsd } from "./quoteTexts";

/** A price in dollars, threads while it is still on its way, and words when there is none. */
export function AwaitedPrice({ price, awaits }: { price: number | undefined; awaits: boolean }) {
  const translate = useInterfaceText();
  if (price !== undefined) return formatUsd(price);
  const missing = translate("待报价");
  return awaits ? <Threads like="$000.00">{missing}</Threads> : missing;
}
