import type { ReactNode } from "react";
import "./WarningLine.css";

/** Tells above every page what has gone wrong with the learner's records. May hold the button that helps. */
export function WarningLine({ role = "status", children }: { role?: "status" | "alert"; children: ReactNode }) {
  return (
    <div className="warning-line" role={role}>
      {children}
    </div>
  );
}
