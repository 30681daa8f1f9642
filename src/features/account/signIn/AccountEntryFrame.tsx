import type { ReactNode } from "react";
import "./AccountEntryFrame.css";

type AccountEntryFrameProps = { back?: ReactNode; children: ReactNode };

/** The page of those whose records aren't open: ink with Lumo, and one column beside or below it. */
export function AccountEntryFrame({ back, children }: AccountEntryFrameProps) {
  return (
    <div className="account-entry">
      <div className="account-entry-back">{back}</div>
      <div className="account-entry-panel">
        <img src="/strivane/logos/k-loom-wordmark-onink.svg" alt="Strivana" />
      </div>
      <div className="account-entry-column">{children}</div>
    </div>
  );
}
