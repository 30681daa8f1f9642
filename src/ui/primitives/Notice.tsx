import { type ReactNode, useSyncExternalStore } from "react";
import { createPortal } from "react-dom";
import { LiveValue } from "../../platform/liveValue";
import { useAnnouncement } from "../feedback/Announcer";
import { Icon } from "../icons/Icon";
import { useOutlasting } from "../motion/useOutlasting";
import { BusyThreads } from "./BusyThreads";
import "./Notice.css";

const place = new LiveValue<HTMLElement | null>(null);

/** Where the notices of all pages come together. Stands in the shell. */
export function NoticePlace() {
  return <div className="notices" ref={place.set} />;
}

type NoticeProps = {
  tone: "done" | "busy" | "care" | "warning" | "failure";
  children: ReactNode;
  /** The link or button that leads on. */
  action?: ReactNode;
  label?: string | undefined;
};

/**
 * What comes while a page is open moves nothing on it: it lies as a bar over the page's foot. One at a time, failures first.
 * The page decides how long; short waits pass without a word.
 */
export function Notice({ tone, children, action, label }: NoticeProps) {
  const home = useSyncExternalStore(place.subscribe, place.get);
  const text = useAnnouncement<HTMLSpanElement>();
  const isNoticeable = useOutlasting(tone === "busy", 1000) || tone !== "busy";
  const isFailure = tone === "failure";
  if (!isNoticeable) return null;
  const bar = (
    <div className="notice" data-tone={tone} role={isFailure ? "alert" : "group"} aria-label={label} ref={tellHeight}>
      {tone === "busy" && <BusyThreads />}
      {tone === "done" && <Icon name="check" size={20} />}
      {isFailure ? (
        <span>{children}</span>
      ) : (
        <span role="status" aria-live="off" ref={text}>
          {children}
        </span>
      )}
      {action}
    </div>
  );
  return home ? createPortal(bar, home) : bar;
}

/** What the bar covers, the page has to make up for at its end. Bars that wait for their turn have no height. */
function tellHeight(bar: HTMLDivElement): () => void {
  const { style } = document.documentElement;
  const observer = new ResizeObserver(() => {
    if (bar.offsetHeight > 0) style.setProperty("--notice-height", `${bar.offsetHeight}px`);
  });
  observer.observe(bar);
  return () => {
    if (bar.offsetHeight > 0) style.removeProperty("--notice-height");
    observer.disconnect();
  };
}
