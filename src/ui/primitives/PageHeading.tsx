import type { ReactNode, Ref } from "react";
import { useInterfaceText } from "../text/interfaceText";
import { WholeDates } from "../text/WholeDates";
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

export function PageHeading({ title, eyebrow, subtitle, back, right, titleRef }: PageHeadingProps) {
  const translate = useInterfaceText();
  return (
    <header className="page-heading">
      {back}
      <div>
        {eyebrow && <p className="eyebrow">{eyebrow}</p>}
        <h1 ref={titleRef} tabIndex={titleRef ? -1 : undefined}>
          <WholeDates text={translate(title)} />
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
