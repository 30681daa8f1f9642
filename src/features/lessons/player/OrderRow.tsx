import type { ReactNode } from "react";
import "./OrderRow.css";

type OrderRowProps = {
  position: number;
  children: ReactNode;
  /** The two buttons that move the row. */
  actions: ReactNode;
};

/** A step of an ordering exercise; stands in an `ol`. */
export function OrderRow({ position, children, actions }: OrderRowProps) {
  return (
    <li className="order-row">
      <strong>{position}</strong>
      <span>{children}</span>
      <div>{actions}</div>
    </li>
  );
}
