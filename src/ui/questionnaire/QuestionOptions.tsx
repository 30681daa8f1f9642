import type { KeyboardEvent, ReactNode } from "react";
import { ChoiceCard, ChoiceList } from "../primitives/ChoiceCard";
import { useInterfaceText } from "../text/interfaceText";

export interface QuestionOption {
  readonly label: string;
  /** In the drop before the label. */
  readonly sign: ReactNode;
  /** Before the ring. */
  readonly mark?: string | undefined;
}

type QuestionOptionsProps = {
  legend: string;
  options: readonly QuestionOption[];
  /** Several may be chosen. Otherwise a choice leads to the next question. */
  several: boolean;
  chosen: readonly number[];
  onChoose: (option: number) => void;
};

export function QuestionOptions({ legend, options, several, chosen, onChoose }: QuestionOptionsProps) {
  const translate = useInterfaceText();
  return (
    <div onKeyDown={moveFocus}>
      <ChoiceList label={legend} effect={several ? undefined : translate("选择后进入下一题")}>
        {options.map(({ label, sign, mark }, index) => (
          <ChoiceCard
            key={label}
            role={several ? "checkbox" : "radio"}
            sign={sign}
            mark={mark}
            chosen={chosen.includes(index)}
            onClick={() => onChoose(index)}
          >
            {label}
          </ChoiceCard>
        ))}
      </ChoiceList>
    </div>
  );
}

/** Arrow keys look at the options without choosing, since a choice already leads to the next question. */
function moveFocus(event: KeyboardEvent<HTMLElement>): void {
  const step = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 }[event.key];
  if (step === undefined) return;
  event.preventDefault();
  const options = [...event.currentTarget.querySelectorAll("button")];
  const current = options.findIndex((option) => option === document.activeElement);
  options.at((current + step) % options.length)?.focus();
}
