import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { WholeAmounts } from "../../ui/text/WholeAmounts";

/** A saved result's summary. It ends with the strikes, if it doesn't name them itself. */
export function SavedSummary({ strikes, children: summary }: { strikes: string | undefined; children: string }) {
  const translate = useInterfaceText();
  return (
    <>
      <WholeAmounts>{summary}</WholeAmounts>
      {strikes && `${factSeparator}${translate("行权价")} ${strikes}`}
    </>
  );
}
