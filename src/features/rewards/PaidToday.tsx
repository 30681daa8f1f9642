import { isLedgerFull, ledgerFullText, payableToday } from "../../domain/growth/growthLedger";
import { useAppState } from "../../state/appState";
import { useGrowthClock } from "../../ui/device/useGrowthClock";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** The exercises' titles name XP, which only the first of a day brings. */
export function PaidToday({ exercise }: { exercise: "review" | "scenario" }) {
  const translate = useInterfaceText();
  const { growthLedger } = useAppState();
  const isPaid = payableToday(growthLedger, exercise, useGrowthClock()) === 0;
  const isFull = isLedgerFull(growthLedger);
  if (!isPaid && !isFull) return null;
  return <p className="note">{translate(isFull ? ledgerFullText : "这里今天的 XP 已领完，再做一次不会增加。")}</p>;
}
