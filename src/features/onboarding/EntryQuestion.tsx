import { type ReactNode, useRef, useState } from "react";
import { normalizeProductName } from "../../domain/course/productNames";
import { hasSeveralAnswers, isEntryAnswerValid } from "../../domain/entry/entryJourney";
import type { EntryQuestionId } from "../../domain/entry/entryQuestion";
import { answerEntryQuestion, noteEntryAnswer } from "../../domain/entry/entrySteps";
import type { QuestionnaireDocument } from "../../domain/entry/questionnaireDocument";
import { useFeedbackTrigger } from "../../ui/feedback/useFeedbackTrigger";
import { Button } from "../../ui/primitives/Button";
import { QuestionnaireStep } from "../../ui/questionnaire/QuestionnaireStep";
import { QuestionOptions } from "../../ui/questionnaire/QuestionOptions";
import { useTicks } from "../../ui/questionnaire/useTicks";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useEntryJourney } from "./entryJourney";

type EntryQuestionProps = {
  id: EntryQuestionId;
  document: QuestionnaireDocument;
  caption: string;
  /** For whoever doesn't need the questionnaire. */
  wayOut: ReactNode;
  direction: "forward" | "back" | undefined;
  isSettled: boolean;
};

export function EntryQuestion({ id, document, caption, wayOut, direction, isSettled }: EntryQuestionProps) {
  const translate = useInterfaceText();
  const { entry, update, busy } = useEntryJourney();
  const armFeedback = useFeedbackTrigger();
  /** The learner sees a choice at once, while it is being stored. */
  const [chosen = [entry.answers[id] ?? []].flat(), setChosen] = useState<readonly number[]>();
  const saving = useRef<Promise<unknown>>(Promise.resolve());
  const isAnswered = useRef(false);
  const { copy, questions } = document;
  const { title, subtitle, legend, options } = questions[id];
  const multi = hasSeveralAnswers(id);

  const store = async (option: readonly number[], change: typeof noteEntryAnswer) => {
    const answer = multi ? option : option[0];
    const confirm = armFeedback(false);
    const isStored = await update((journey) => change(journey, id, answer));
    if (isStored) confirm("selection");
    setChosen((current) => (isStored && current !== option ? current : undefined));
    if (!isStored) isAnswered.current = false;
  };
  const tick = useTicks(`entry ${id}`, (ticked) => {
    setChosen(ticked);
    // One after the other, so that quick taps all count.
    saving.current = saving.current.then(() => store(ticked, noteEntryAnswer));
    return saving.current;
  });
  const choose = (option: number) => {
    if (!isSettled) return;
    if (multi) void tick(chosen.includes(option) ? chosen.filter((one) => one !== option) : [...chosen, option]);
    else if (!busy) {
      setChosen([option]);
      void store([option], answerEntryQuestion);
    }
  };
  const goOn = () => {
    if (!isSettled || isAnswered.current) return;
    isAnswered.current = true;
    saving.current = saving.current.then(() => store(chosen, answerEntryQuestion));
  };

  const show = (text: string) => translate(normalizeProductName(text));
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-question"
      eyebrow={translate(copy.quizEyebrow)}
      title={show(title)}
      words={<p className="secondary">{show(subtitle)}</p>}
      actions={
        multi ? (
          <Button disabled={!isEntryAnswerValid({ [id]: chosen }, id)} onClick={goOn}>
            {translate(copy.continueLabel)}
          </Button>
        ) : (
          wayOut
        )
      }
    >
      <QuestionOptions
        legend={show(legend)}
        options={options.map(({ icon, label }) => ({ sign: icon, label: show(label) }))}
        several={multi}
        chosen={chosen}
        onChoose={choose}
      />
      <p className="note">{caption}</p>
    </QuestionnaireStep>
  );
}
