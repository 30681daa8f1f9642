import type { ReactNode, Ref } from "react";
import { Icon } from "../icons/Icon";
import "./VerdictMark.css";

type VerdictMarkProps = {
  verdict: "open" | "chosen" | "right" | "wrong" | "care" | "alert";
  ref?: Ref<HTMLSpanElement>;
  /** Drawn over the mark, such as sparks. */
  children?: ReactNode;
};

/** The disc that tells how things stand: a ring while open, a tick, a cross or an exclamation mark. */
export function VerdictMark({ verdict, ref, children }: VerdictMarkProps) {
  return (
    <span className={`verdict-mark verdict-mark-${verdict}`} ref={ref} aria-hidden="true">
      {(verdict === "chosen" || verdict === "right") && <Icon name="check" size={17} />}
      {verdict === "wrong" && <Icon name="plus" size={17} strokeWidth={2.8} />}
      {(verdict === "care" || verdict === "alert") && "!"}
      {children}
    </span>
  );
}
