import type { LessonQuestion } from "../../../domain/course/lesson";
import { choiceText } from "../../../domain/course/lessonAnswers";
import { ChoiceCard, ChoiceList } from "../../../ui/primitives/ChoiceCard";
import { useInterfaceText } from "../../../ui/text/interfaceText";

type AnswerChoicesProps = {
  question: LessonQuestion;
  selection: readonly string[];
  /** Each choice then tells whether it was right: of several, some may be. */
  isChecked: boolean;
  onChoose: (choice: string) => void;
};

export function AnswerChoices({ question, selection, isChecked, onChoose }: AnswerChoicesProps) {
  const { choices, answer } = question;
  const translate = useInterfaceText();
  const isShort = choices.length >= 4 && choices.every((choice) => choice.length <= 24);
  return (
    <ChoiceList label={translate("答案选项")} layout={isShort ? "tiles" : "list"}>
      {choices.map((choice) => {
        const isChosen = selection.includes(choice);
        const isRight = [answer].flat().includes(choice);
        return (
          <ChoiceCard
            key={choice}
            chosen={isChosen}
            {...(isChecked && isChosen && { verdict: isRight ? "right" : "wrong" })}
            aria-description={isChecked && isChosen && !isRight ? translate("这一项不对") : undefined}
            onClick={() => onChoose(choice)}
          >
            {translate(choiceText(choice))}
          </ChoiceCard>
        );
      })}
    </ChoiceList>
  );
}
