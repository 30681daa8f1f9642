import { type ButtonHTMLAttributes, type Ref, useId } from "react";
import { Icon } from "../icons/Icon";
import "./PathNode.css";

type PathNodeProps = ButtonHTMLAttributes<HTMLButtonElement> & {
  ref?: Ref<HTMLButtonElement>;
  status: "completed" | "current" | "locked";
  title: string;
  caption: string;
  /** The call on its flag, such as "start here". */
  flag?: string;
};

/** A stop on the learning path with its caption, which can be pressed as well, and hides while the node is expanded. */
export function PathNode({ status, title, caption, flag, ...button }: PathNodeProps) {
  const id = useId();
  return (
    <div className="path-node" data-status={status}>
      {flag && (
        <label className="path-node-flag" htmlFor={id}>
          {flag}
        </label>
      )}
      <button type="button" id={id} {...button} className="path-node-button">
        <span className="path-node-core">
          <Icon name={status === "completed" ? "check" : "book"} size={status === "completed" ? 34 : 28} />
        </span>
      </button>
      <label className="path-node-caption" htmlFor={id}>
        {/* The button's name begins with it. */}
        <strong aria-hidden="true">{title}</strong>
        <small>{caption}</small>
      </label>
    </div>
  );
}

/** A day's number: solid once the day has begun, cut from threads before. */
export function DayNumeral({ day, begun }: { day: number; begun: boolean }) {
  return (
    <span className="day-numeral" data-begun={begun || undefined}>
      {String(day).padStart(2, "0")}
    </span>
  );
}
