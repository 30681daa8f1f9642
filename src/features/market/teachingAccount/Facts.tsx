import type { ReactNode } from "react";

/** Figures under their labels, two or four in a row. */
export function Facts({ children }: { children: ReactNode }) {
  return <dl className="paper-facts">{children}</dl>;
}

export function Fact({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd>{children}</dd>
    </div>
  );
}
