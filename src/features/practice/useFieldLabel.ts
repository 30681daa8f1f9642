import { useTextChoice } from "../../ui/device/settingsPreferences";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Names what goes into a calculation, with its unit, in the form as beside the result. */
export function useFieldLabel() {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  return ({ label, unit }: { label: string; unit: string }) => {
    const shown = translate(unit);
    return translate(label) + choose(shown, shown && ` ${shown.replace("（", "(").replace("）", ")")}`);
  };
}
