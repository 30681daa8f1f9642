import { type ReactNode, useEffect, useRef } from "react";
import { Drop } from "../primitives/Drop";
import { Columns, StickyActions } from "../primitives/Page";
import { TallPanel } from "../primitives/Panel";
import { WholeWords } from "../text/WholeWords";
import "./QuestionnaireStep.css";

type QuestionnaireStepProps = {
  /** Where it comes from. */
  direction: "forward" | "back" | undefined;
  art: string;
  /** Makes an ink panel of the words on phones, too. */
  phoneArt?: string | undefined;
  /** An emoji or a plain sign before the words. */
  sign?: string;
  eyebrow?: string;
  title: ReactNode;
  /** Below the title. */
  words?: ReactNode;
  /** Primary first. */
  actions?: ReactNode;
  /** The words stay in view beside what is longer than the window. */
  isLong?: boolean;
  children?: ReactNode;
};

/** The words of a step, and beside or below them what can be done. */
export function QuestionnaireStep({
  direction,
  art,
  phoneArt,
  actions,
  isLong = false,
  children,
  ...texts
}: QuestionnaireStepProps) {
  const { sign, eyebrow, title, words } = texts;
  const heading = useRef<HTMLHeadingElement>(null);
  useEffect(() => {
    heading.current?.focus({ preventScroll: true });
    window.scrollTo(0, 0);
  }, []);
  return (
    <Columns {...(isLong ? { widths: "400px 1fr", sticky: "first" } : { widths: "460px 1fr" })}>
      <TallPanel art={art} {...(phoneArt !== undefined && { phoneArt })}>
        <div className="questionnaire-words motion-step" data-direction={direction}>
          {sign && <Drop size={56}>{sign}</Drop>}
          {eyebrow && <p className="eyebrow">{eyebrow}</p>}
          <h1
            ref={heading}
            tabIndex={-1}
            data-clauses={(typeof title === "string" && title.includes("，")) || undefined}
          >
            {typeof title === "string" ? <WholeWords>{title}</WholeWords> : title}
          </h1>
          {words}
        </div>
      </TallPanel>
      <>
        <div className="questionnaire-contents motion-step" data-direction={direction}>
          {children}
        </div>
        {actions && <StickyActions>{actions}</StickyActions>}
      </>
    </Columns>
  );
}
