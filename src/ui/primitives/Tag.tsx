import type { ReactNode } from "react";
import "./Tag.css";

type TagProps = {
  children: ReactNode;
  /** Neutral states a fact, green is safe or done, amber asks for care, purple names a kind. */
  tone?: "neutral" | "green" | "amber" | "purple";
};

export function Tag({ children, tone = "neutral" }: TagProps) {
  return <span className={`tag tag-${tone}`}>{children}</span>;
}
