import type { ReactNode, Ref } from "react";
import { widthInEm } from "../../domain/base/wordBreak";
import { useInterfaceText } from "../text/interfaceText";
import { WholeDates } from "../text/WholeDates";
import { WholeWords } from "../text/WholeWords";
import "./PageHeading.css";

type PageHeadingProps = {
  title: string;
  eyebrow?: string;
  subtitle?: string;
  /** The page's back control, left of the title. */
  back?: ReactNode;
  right?: ReactNode;
  /** For a page whose steps take the focus to their title. */
  titleRef?: Ref<HTMLHeadingElement>;
};

/** In em: what fits into one line of any phone, and needs no look at its words. */
const shortTitle = 10;

export function PageHeading({ title, eyebrow, subtitle, back, right, titleRef }: PageHeadingProps) {
  const translate = useInterfaceText();
  return (
    <header className="page-heading">
      {back}
      <div>
        {eyebrow && <p className="eyebrow">{eyebrow}</p>}
        <h1 ref={titleRef} tabIndex={titleRef ? -1 : undefined}>
          <Title>{translate(title)}</Title>
        </h1>
        {subtitle && (
          <p className="secondary">
            <WholeDates text={translate(subtitle)} />
          </p>
        )}
      </div>
      {right && <div className="page-heading-right">{right}</div>}
    </header>
  );
}

function Title({ children: text }: { children: string }) {
  const hasDate = /\d{4}-\d\d-\d\d/.test(text);
  return hasDate || widthInEm(text) <= shortTitle ? <WholeDates text={text} /> : <WholeWords>{text}</WholeWords>;
}
