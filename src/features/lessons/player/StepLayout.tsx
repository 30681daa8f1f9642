import type { ReactNode, Ref } from "react";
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
}

type StepLayoutProps = {
  frame: StepFrame;
  isReading?: boolean;
  eyebrow: ReactNode;
  title: string;
  /** Below the title. */
  words?: ReactNode;
  mainButton: ReactNode;
  /** Beside the words, or below them on phones. */
  children?: ReactNode;
};

/** The panel and the buttons stay in their places while the steps change. */
export function StepLayout({ frame, isReading = false, mainButton, children, ...texts }: StepLayoutProps) {
  const translate = useInterfaceText();
  const { step, direction, heading, backButton, wait } = frame;
  const { eyebrow, title, words } = texts;
  return (
    <Columns widths={isReading ? "560px 1fr" : "460px 1fr"}>
      <TallPanel art="panel-lesson" tone="cloth">
        <div key={step} className="lesson-words motion-step" data-direction={direction}>
          <p className="eyebrow row">{eyebrow}</p>
          <h1 ref={heading} className="prompt" tabIndex={-1}>
            <Clauses text={title} />
          </h1>
          {words}
        </div>
      </TallPanel>
      <>
        <div key={step} className="lesson-contents motion-step" data-direction={direction}>
          {children}
          {wait}
        </div>
        <StickyActions label={translate("本页学习操作")}>
          {mainButton}
          {backButton}
        </StickyActions>
      </>
    </Columns>
  );
}
