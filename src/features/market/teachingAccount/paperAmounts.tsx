import { Amount } from "../../../ui/primitives/Amount";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { formatUsd } from "../quoteTexts";

export function usd(cents: number): string {
  return formatUsd(cents / 100);
}

/** A change says its direction. */
export function signedUsd(cents: number): string {
  return `${cents > 0 ? "+" : ""}${usd(cents)}`;
}

/** Missing while a quote or valuation is. */
export function Change({ cents }: { cents: number | null }) {
  const translate = useInterfaceText();
  return cents === null ? translate("待估值") : <Amount trend={cents}>{signedUsd(cents)}</Amount>;
}

/** A sentence with amounts in it. No line ends between a sign and its figure. */
export function WithAmounts({ children }: { children: string }) {
  const parts = children.split(/([+−]?\$[\d,]+\.\d\d|[+−][\d.]+%)/);
  // oxlint-disable-next-line react/no-array-index-key -- the parts are nothing but their places
  return parts.map((part, index) => (index % 2 === 0 ? part : <Amount key={index}>{part}</Amount>));
}
