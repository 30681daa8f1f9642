import { type ReactNode, useState } from "react";
import { useAnnouncement } from "../feedback/Announcer";
import { useInterfaceText } from "../text/interfaceText";
import "./OpeningPage.css";

type OpeningPageProps = {
  /** What is being opened, or why it can't be. */
  line: string;
  isFailed?: boolean;
  /** The way out. */
  children?: ReactNode;
};

/** Goes on with the start-up screen while records are being opened: only its line changes. */
export function OpeningPage({ line, isFailed = false, children }: OpeningPageProps) {
  const translate = useInterfaceText();
  const text = useAnnouncement<HTMLParagraphElement>(1000);
  // The start-up screen waits for the same moment.
  const [animationDelay] = useState(() => `${200 - performance.now()}ms`);
  return (
    <main className="opening-page" style={{ animationDelay }}>
      {isFailed ? (
        <p role="alert">{translate(line)}</p>
      ) : (
        <p role="status" aria-live="off" ref={text}>
          {translate(line)}
        </p>
      )}
      {children}
    </main>
  );
}
