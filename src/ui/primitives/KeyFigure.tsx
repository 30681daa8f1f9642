import type { ReactNode } from "react";
import { figureLength } from "./figureLength";
import "./KeyFigure.css";

type KeyFigureProps = {
  label: ReactNode;
  /** At the right end of the label, such as what is under way. */
  aside?: ReactNode;
  value: ReactNode;
  /** A word after the value, such as what it is counted in. */
  unit?: ReactNode;
  /** Price 46/56, account value 42/52, the result of a tool 34/44. */
  size?: "price" | "account" | "result";
  /** What stands directly under it: change, date and source. */
  children?: ReactNode;
};

/** The one large figure of a page. */
export function KeyFigure({ label, aside, value, unit, size = "result", children }: KeyFigureProps) {
  return (
    <div className={`key-figure key-figure-${size}`}>
      {/* The blank keeps label and value apart when they are read out. */}
      <span>{label}</span> {aside}
      <strong style={figureLength(value)}>
        {value}
        {unit && <small> {unit}</small>}
      </strong>
      {children && <div className="note">{children}</div>}
    </div>
  );
}
