import { useDialogDismissal } from "../../ui/motion/useDialogDismissal";
import { Dialog } from "../../ui/primitives/Dialog";
import { IconButton } from "../../ui/primitives/IconButton";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { DailyCheckinPanel } from "./DailyCheckinPanel";
import "./DailyRewardDialog.css";

/** The daily check-in over whatever page it was asked for on. */
export function DailyRewardDialog({ onClose }: { onClose: () => void }) {
  const translate = useInterfaceText();
  const { phase, dismiss, onAnimationEnd } = useDialogDismissal(onClose);
  return (
    <Dialog title={translate("领取每日学习奖励")} data-phase={phase} onClose={dismiss} onAnimationEnd={onAnimationEnd}>
      <p className="eyebrow daily-reward-eyebrow">DAILY XP</p>
      <IconButton
        className="daily-reward-close"
        icon={{ sign: "×" }}
        label={translate("关闭每日奖励")}
        autoFocus
        onClick={dismiss}
      />
      <DailyCheckinPanel inDialog />
    </Dialog>
  );
}
