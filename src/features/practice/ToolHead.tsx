import { type ReactNode, useId, useState } from "react";
import { IconButton } from "../../ui/primitives/IconButton";
import { Tag } from "../../ui/primitives/Tag";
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
  const notes = useId();
  const [isOpen, setOpen] = useState(false);
  return (
    <header className="tool-head">
      <h2>{translate(title)}</h2>
      <Tag tone="green">{translate(tag)}</Tag>
      <IconButton
        label={translate("关于此工具")}
        icon={{ sign: "?" }}
        aria-expanded={isOpen}
        aria-controls={notes}
        onClick={() => setOpen(!isOpen)}
      />
      <div id={notes} className="note" hidden={!isOpen}>
        {children}
      </div>
    </header>
  );
}
