import type { ReactNode } from "react";
import "./Field.css";

/** Text and select fields as compact rows, for four or more numbers. */
export function InputList({ children }: { children: ReactNode }) {
  return <div className="input-list">{children}</div>;
}

/** Select fields that match terms with their explanations. */
export function MatchList({ children }: { children: ReactNode }) {
  return <div className="match-list">{children}</div>;
}
