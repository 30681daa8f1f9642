import type { ReferenceQuote } from "../../domain/market/referenceQuote";
import { OutsideLink } from "../../ui/navigation/OutsideLink";
import { factSeparator } from "../../ui/text/interfaceText";

/** Links to whose price it is, and to the licence it comes under. */
export function QuoteOrigin({ quote: { provider, sourceUrl, licenseUrl, kind } }: { quote: ReferenceQuote }) {
  return (
    <>
      <OutsideLink to={sourceUrl}>{provider}</OutsideLink>
      {factSeparator}
      <OutsideLink to={licenseUrl}>{kind === "aggregate" ? "CC BY 4.0" : "CC BY-SA 4.0"}</OutsideLink>
    </>
  );
}
