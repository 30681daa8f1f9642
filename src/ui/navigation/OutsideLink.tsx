import type { ReactNode } from "react";

/** Leads out of the application, in a tab of its own, without telling where from. */
export function OutsideLink({ to, children }: { to: string; children: ReactNode }) {
  return (
    <a href={to} target="_blank" rel="noreferrer">
      {children}
    </a>
  );
}
