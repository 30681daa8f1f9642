import type { CSSProperties, ReactNode } from "react";
import "./Drop.css";

type DropProps = {
  /** A letter, an emoji, or an image that fills the drop. */
  children: ReactNode;
  size?: number;
  tone?: "accent" | "green" | "sheet";
};

/** A drop of ink with its tip up and right: behind initials, portraits and the signs of options. */
export function Drop({ children, size = 44, tone = "accent" }: DropProps) {
  return (
    <span className={`drop drop-${tone}`} style={{ "--size": `${size}px` } as CSSProperties} aria-hidden="true">
      {children}
    </span>
  );
}
