import type { HTMLAttributes, Ref } from "react";
import "./Popover.css";

type PopoverProps = HTMLAttributes<HTMLDivElement> & {
  ref?: Ref<HTMLDivElement>;
  /** On which side of its anchor it lies. */
  side?: "below" | "above";
  /** Where the arrow's tip stands, in px from the left edge. */
  arrow: number;
};

/** A raised box with an arrow. Whoever opens it places it and handles its keys. */
export function Popover({ side = "below", arrow, style, className, ...attributes }: PopoverProps) {
  return (
    <div
      role="dialog"
      {...attributes}
      className={["popover", className].filter(Boolean).join(" ")}
      data-side={side}
      style={{ ...style, "--arrow": `${arrow}px` } as React.CSSProperties}
    />
  );
}
