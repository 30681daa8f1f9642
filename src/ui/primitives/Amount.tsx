import type { ReactNode } from "react";
import "./Amount.css";

type AmountProps = {
  /** The figure as text, with its currency sign, and a minus or plus where it is a loss or a change. */
  children: ReactNode;
  /** The number behind it. Colour only repeats what the sign says. */
  trend?: number;
};

export function Amount({ children, trend = 0 }: AmountProps) {
  return <span className={trend > 0 ? "amount gain" : trend < 0 ? "amount loss" : "amount"}>{children}</span>;
}
