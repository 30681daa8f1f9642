import { type ReactNode } from "react";
import { Tag } from "../../ui/primitives/Tag";
import { useExplanation } from "../../ui/primitives/useExplanation";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./ToolHead.css";

type ToolHeadProps = {
  title: string;
  /** What sets the tool apart, in a word. */
  tag: string;
  /** Paragraphs on what it does, folded away. */
  children: ReactNode;
};

/** Title of a tool inside its page. */
export function ToolHead({ title, tag, children }: ToolHeadProps) {
  const translate = useInterfaceText();
  const { button, place } = useExplanation(translate("关于此工具"));
  return (
    <header className="tool-head">
      <h2>{translate(title)}</h2>
      <Tag tone="green">{translate(tag)}</Tag>
      {button}
      <div {...place} className="note">
        {children}
      </div>
    </header>
  );
}
