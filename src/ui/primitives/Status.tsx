import type { ReactNode } from "react";
import { Icon } from "../icons/Icon";
import { BusyThreads } from "./BusyThreads";
import { VerdictMark } from "./VerdictMark";
import "./Status.css";

/** One quiet line on what is going on or has just been done. */
export function Status({ busy = false, children }: { busy?: boolean; children: ReactNode }) {
  return (
    <p className="status" role="status">
      {busy ? <BusyThreads /> : <VerdictMark verdict="right" />}
      <span>{children}</span>
    </p>
  );
}

/** Floats above the tabs for a moment. The page decides how long. */
export function Toast({ children }: { children: ReactNode }) {
  return (
    <p className="toast" role="status">
      <Icon name="check" size={20} />
      <span>{children}</span>
    </p>
  );
}
