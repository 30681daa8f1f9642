import { type ReactNode, useState } from "react";
import { useLocation } from "react-router";
import { Notice } from "./Notice";

type StandingNoticeProps = {
  /** Empty while all is well. */
  text: string;
  /** A failure is said at once, a warning when the learner rests. */
  tone: "care" | "warning" | "failure";
  /** The links and buttons that help, the most useful first. */
  action?: ReactNode;
  label?: string;
};

/**
 * What lasts: it lies over the page that it comes to, and stands in its place on the next one from the first paint. There its
 * place stays when all is well again, so that nothing moves under a finger.
 */
export function StandingNotice({ text, tone, action, label }: StandingNoticeProps) {
  const { pathname } = useLocation();
  const [page, setPage] = useState({ pathname, text });
  if (page.pathname !== pathname) setPage({ pathname, text });
  else if (page.text && text && page.text !== text) setPage({ pathname, text });
  if (!page.text)
    return (
      text && (
        <Notice tone={tone} action={action} label={label}>
          {text}
        </Notice>
      )
    );
  return (
    <div
      className="standing-notice"
      data-tone={tone}
      role={tone === "failure" ? "alert" : "group"}
      aria-label={label}
      inert={!text}
    >
      <span role={tone === "failure" ? undefined : "status"}>{page.text}</span>
      {action}
    </div>
  );
}
