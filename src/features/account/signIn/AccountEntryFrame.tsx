import type { ReactNode } from "react";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { LanguageSwitch } from "../../../ui/primitives/LanguageSwitch";
import "./AccountEntryFrame.css";

type AccountEntryFrameProps = { back?: ReactNode; children: ReactNode };

/** The page of those whose records aren't open: ink with Lumo, and one column beside or below it. */
export function AccountEntryFrame({ back, children }: AccountEntryFrameProps) {
  const choose = useTextChoice();
  return (
    <div className="account-entry">
      <div className="account-entry-top">
        <span>{back}</span>
        <LanguageSwitch />
      </div>
      <div className="account-entry-panel">
        <img src="/strivane/logos/k-loom-wordmark-onink.svg" alt="Strivana" />
      </div>
      <section className="account-entry-column" aria-label={choose("Strivana 账号", "Strivana account")}>
        {children}
      </section>
    </div>
  );
}
