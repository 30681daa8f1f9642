import { type ReactNode, useId } from "react";
import { Heading } from "./Heading";
import "./RecordEntry.css";

type RecordEntryProps = {
  tags: ReactNode;
  date: ReactNode;
  title: ReactNode;
  /** The summary. */
  children: ReactNode;
  /** A quiet button, or a word on why there is none. */
  action?: ReactNode;
};

/** Something the learner did and can open again. */
export function RecordEntry({ tags, date, title, children, action }: RecordEntryProps) {
  const id = useId();
  return (
    <article className="record-entry">
      <header>
        <span>{tags}</span>
        <time className="meta" id={`${id}-date`}>
          {date}
        </time>
      </header>
      <Heading id={`${id}-title`}>{title}</Heading>
      <div>{children}</div>
      {/* Every entry of a list has the same buttons: whoever tabs to them hears whose they are. */}
      {action && (
        <footer role="group" aria-labelledby={`${id}-title ${id}-date`}>
          {action}
        </footer>
      )}
    </article>
  );
}
