import { choiceText } from "../../../domain/course/lessonAnswers";
import { ChoiceCard, ChoiceList } from "../../../ui/primitives/ChoiceCard";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import type { Verdict } from "./studyPlace";

type AnswerChoicesProps = {
  choices: readonly string[];
  selection: readonly string[];
  /** What the check found for the selection, until that changes. */
  verdict: Pick<Verdict, "isRight"> | undefined;
  onChoose: (choice: string) => void;
};

export function AnswerChoices({ choices, selection, verdict, onChoose }: AnswerChoicesProps) {
  const translate = useInterfaceText();
  const isShort = choices.length >= 4 && choices.every((choice) => choice.length <= 24);
  return (
    <ChoiceList label={translate("答案选项")} layout={isShort ? "tiles" : "list"}>
      {choices.map((choice) => {
        const isChosen = selection.includes(choice);
        return (
          <ChoiceCard
            key={choice}
            chosen={isChosen}
            {...(verdict && isChosen && { verdict: verdict.isRight ? "right" : "wrong" })}
            onClick={() => onChoose(choice)}
          >
            {translate(choiceText(choice))}
          </ChoiceCard>
        );
      })}
    </ChoiceList>
  );
}
