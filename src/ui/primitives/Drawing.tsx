import type { ReactNode } from "react";
import "./Drawing.css";

type DrawingProps = {
  /** What the drawing tells, in words. */
  label: string;
  width: number;
  height: number;
  children: ReactNode;
};

/**
 * A drawn figure of a lesson or tool. Its parts take their look from classes: `grid`, `zero`, `curve`, `second-curve`,
 * `break-even`, `gain` and `loss`.
 */
export function Drawing({ label, width, height, children }: DrawingProps) {
  return (
    <svg className="drawing" viewBox={`0 0 ${width} ${height}`} role="img" aria-label={label}>
      {children}
    </svg>
  );
}
