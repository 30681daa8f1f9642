import type { ReactNode } from "react";
import { OriginLink } from "../../ui/navigation/OriginLink";

/** The way from a few entries to all of them. */
export function MoreLink({ to, children }: { to: string; children: ReactNode }) {
  return (
    <OriginLink to={to}>
      {children} <span aria-hidden="true">→</span>
    </OriginLink>
  );
}
