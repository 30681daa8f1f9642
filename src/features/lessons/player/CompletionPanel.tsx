import type { ReactNode, Ref } from "react";
import { Tag } from "../../../ui/primitives/Tag";
import { WholeWords } from "../../../ui/text/WholeWords";
import { CompletionSymbol } from "./CompletionSymbol";
import "./CompletionPanel.css";

type CompletionPanelProps = {
  /** The lesson was completed this moment. */
  isFresh: boolean;
  tag: string;
  title: string;
  heading: Ref<HTMLHeadingElement>;
  children: ReactNode;
};

/** Says that a lesson is done. The way on stands below, in `.completion-actions`. */
export function CompletionPanel({ isFresh, tag, title, heading, children }: CompletionPanelProps) {
  return (
    <section className="ink-panel completion-panel" data-fresh={isFresh || undefined}>
      <CompletionSymbol fresh={isFresh} />
      <Tag tone="green">{tag}</Tag>
      <h1 ref={heading} tabIndex={-1}>
        <WholeWords>{title}</WholeWords>
      </h1>
      {children}
    </section>
  );
}
