import { type ReactNode, type Ref, useId } from "react";
import { Columns, StickyActions } from "../../../ui/primitives/Page";
import { TallPanel } from "../../../ui/primitives/Panel";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Clauses } from "./Clauses";

/** What every step of a lesson gets. */
export interface StepFrame {
  /** Tells the steps apart, so that each moves in. */
  readonly step: number;
  readonly direction: "forward" | "back";
  readonly heading: Ref<HTMLHeadingElement>;
  readonly backButton: ReactNode;
  /** What the learner has to wait for; nothing most of the time. */
  readonly wait: ReactNode;
  /** The main button has been pressed, and leads on once everything is saved. */
  readonly isLeaving?: boolean;
}

type StepLayoutProps = {
  frame: StepFrame;
  eyebrow: ReactNode;
  title: string;
  /** Below the title. */
  words?: ReactNode;
  mainButton: ReactNode;
  /** Beside the words, or below them on phones. Without any, the words are the picture. */
  children?: ReactNode;
};

/** The buttons stay in their place while the steps change, whatever their length. */
export function StepLayout({ frame, eyebrow, title, words, mainButton, children }: StepLayoutProps) {
  const translate = useInterfaceText();
  const eyebrowId = useId();
  const { step, direction, heading, backButton, wait } = frame;
  const text = (
    <div key={step} className="lesson-words motion-step" data-direction={direction}>
      <p className="eyebrow row" id={eyebrowId}>
        {eyebrow}
      </p>
      {/* The focus comes here past the line above, which tells how to answer. */}
      <h1 ref={heading} className="prompt" tabIndex={-1} aria-describedby={eyebrowId}>
        <Clauses text={title} />
      </h1>
      {words}
      {!children && wait}
    </div>
  );
  return (
    <>
      {children ? (
        <Columns widths="460px 1fr">
          <TallPanel art="panel-lesson" tone="cloth">
            {text}
          </TallPanel>
          <div key={step} className="lesson-contents motion-step" data-direction={direction}>
            {children}
            {wait}
          </div>
        </Columns>
      ) : (
        <div className="lesson-reading">
          <TallPanel art="panel-lesson-wide" tone="cloth">
            {text}
          </TallPanel>
        </div>
      )}
      <StickyActions label={translate("本页学习操作")}>
        {mainButton}
        {backButton}
      </StickyActions>
    </>
  );
}
