import type { ReactNode } from "react";
import "./WarningLine.css";

/** Tells above every page what has gone wrong with the learner's records. May hold the button that helps. */
export function WarningLine({ children }: { children: ReactNode }) {
  return (
    <div className="warning-line" role="status">
      {children}
    </div>
  );
}
