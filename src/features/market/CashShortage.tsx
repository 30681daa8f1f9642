import { roundToCents } from "../../domain/base/cents";
import { useAppState } from "../../state/appState";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Says while the learner still chooses that the money won't do. Stands below the button, which it mustn't move. */
export function CashShortage({ cost }: { cost: number | undefined }) {
  const translate = useInterfaceText();
  const { paperCash } = useAppState();
  if (cost === undefined || roundToCents(cost) <= paperCash) return null;
  return <p className="secondary">{translate("模拟现金不足。")}</p>;
}
