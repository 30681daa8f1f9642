import type { ReactNode } from "react";
import { useAnnouncement } from "../feedback/Announcer";
import { BusyThreads } from "./BusyThreads";
import { VerdictMark } from "./VerdictMark";
import "./Status.css";

/** One quiet line on what is going on or has just been done. Short waits pass without a word. */
export function Status({ busy = false, children }: { busy?: boolean; children: ReactNode }) {
  const text = useAnnouncement<HTMLSpanElement>(busy ? 1000 : undefined);
  return (
    <p className="status" role="status" aria-live="off">
      {busy ? <BusyThreads /> : <VerdictMark verdict="right" />}
      <span ref={text}>{children}</span>
    </p>
  );
}
