import type { ReactNode } from "react";
import { useInterfaceText } from "../text/interfaceText";
import { figureLength } from "./figureLength";
import "./StatCard.css";

/** One figure under a rule of ink. */
export function StatCard({ label, value }: { label: string; value: ReactNode }) {
  const translate = useInterfaceText();
  return (
    <div className="stat">
      <strong style={figureLength(value)}>{value}</strong>
      <span>{translate(label)}</span>
    </div>
  );
}

export function StatRow({ children }: { children: ReactNode }) {
  return <div className="stat-row">{children}</div>;
}
