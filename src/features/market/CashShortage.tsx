import { roundToCents } from "../../domain/base/cents";
import type { Instrument } from "../../domain/market/instrument";
import { useAppState } from "../../state/appState";
import { useAnnouncement } from "../../ui/feedback/Announcer";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./CashShortage.css";

type CashShortageProps = {
  instrument: Instrument | undefined;
  cost: number | undefined;
};

/** Says while the learner still chooses that the money won't do. Stands below the button, which it mustn't move. */
export function CashShortage({ instrument, cost }: CashShortageProps) {
  const translate = useInterfaceText();
  const { paperCash } = useAppState();
  // After the amount.
  const text = useAnnouncement<HTMLParagraphElement>(600);
  if (cost === undefined || roundToCents(cost) <= paperCash) return null;
  return (
    <p className="cash-shortage" ref={text}>
      {/* Many a contract costs more than the whole account, and a list of names doesn't show which don't. */}
      {translate(instrument?.option ? "模拟现金不足。行权价更高的 Call 和更低的 Put 更便宜。" : "模拟现金不足。")}
    </p>
  );
}
