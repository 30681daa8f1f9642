import type { ReactNode, Ref, RefCallback } from "react";
import { useAnnouncement } from "../feedback/Announcer";
import { BusyThreads } from "./BusyThreads";
import { VerdictMark } from "./VerdictMark";
import "./Feedback.css";

type FeedbackProps = {
  /** `care` for what is no mistake, but has a catch; `waiting` until somebody else has confirmed it. */
  verdict: "right" | "wrong" | "care" | "waiting";
  children: ReactNode;
  /** The disc, for the motion of a right answer. */
  markRef?: Ref<HTMLSpanElement>;
  sparks?: ReactNode;
};

/** What the lesson says to an answer. */
export function Feedback({ verdict, children, markRef, sparks }: FeedbackProps) {
  const text = useAnnouncement<HTMLParagraphElement>();
  return (
    <div className={`speech speech-${verdict}`} role="status" aria-live="off">
      {verdict === "waiting" ? (
        <BusyThreads />
      ) : (
        <VerdictMark verdict={verdict} ref={markRef}>
          {sparks}
        </VerdictMark>
      )}
      <p ref={text}>{children}</p>
    </div>
  );
}

type AlertProps = {
  /** The page says it when the learner's fingers rest. */
  silent?: boolean;
  ref?: RefCallback<HTMLElement>;
  children: ReactNode;
};

/** Something went wrong; the text says what to do, and may hold the button or link that does it. */
export function Alert({ silent = false, ref, children }: AlertProps) {
  return (
    <div className="speech speech-alert" role="alert" aria-live={silent ? "off" : undefined} ref={ref}>
      <VerdictMark verdict="alert" />
      <div>{children}</div>
    </div>
  );
}
