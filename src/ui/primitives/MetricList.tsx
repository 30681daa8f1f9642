import type { ReactNode } from "react";
import "./MetricList.css";

/** Labels at the left, values at the right. */
export function MetricList({ children }: { children: ReactNode }) {
  return <dl className="metric-list">{children}</dl>;
}

export function Metric({ label, children }: { label: ReactNode; children: ReactNode }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd>{children}</dd>
    </div>
  );
}

/** The results of a tool: a row of figures where there is room, else the first one large and the others as a list. */
export function ResultList({ children }: { children: ReactNode }) {
  return <dl className="metric-list result-list">{children}</dl>;
}
