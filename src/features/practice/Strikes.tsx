import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";

/** Ends a result's summary with the strikes that it doesn't name. */
export function Strikes({ strikes }: { strikes: string | undefined }) {
  const translate = useInterfaceText();
  return strikes && `${factSeparator}${translate("行权价")} ${strikes}`;
}
