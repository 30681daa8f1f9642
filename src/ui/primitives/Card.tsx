import type { ReactNode } from "react";
import "./Card.css";

type CardProps = {
  children: ReactNode;
  /** Outline holds contents, quiet a side remark, notice what must be read. Never a card in a card. */
  tone?: "outline" | "quiet" | "notice";
  className?: string;
  role?: string;
  /** For links that lead to it. */
  id?: string | undefined;
};

export function Card({ children, tone = "outline", className = "", role, id }: CardProps) {
  return (
    <section className={`card card-${tone} ${className}`.trimEnd()} role={role} id={id}>
      {children}
    </section>
  );
}
