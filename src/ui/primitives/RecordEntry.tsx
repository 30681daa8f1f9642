import type { ReactNode } from "react";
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
  return (
    <article className="record-entry">
      <header>
        <span>{tags}</span>
        <time className="meta">{date}</time>
      </header>
      <h2>{title}</h2>
      <div>{children}</div>
      {action && <footer>{action}</footer>}
    </article>
  );
}
