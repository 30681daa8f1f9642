import { classifyLearningStyle, dailyMinutesFromAnswers } from "../../domain/entry/entryJourney";
import { normalizeProductName } from "../../domain/course/productNames";
import type { QuestionnaireDocument } from "../../domain/entry/questionnaireDocument";
import { Button } from "../../ui/primitives/Button";
import { DayNumeral } from "../../ui/primitives/PathNode";
import { QuestionnaireStep } from "../../ui/questionnaire/QuestionnaireStep";
import { EnglishGap } from "../../ui/text/EnglishGap";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useEntryJourney } from "./entryJourney";
import { EntryNote } from "./EntryNote";

type StepProps<Stage extends keyof QuestionnaireDocument["copy"]> = {
  copy: QuestionnaireDocument["copy"][Stage];
  direction: "forward" | "back" | undefined;
  onContinue: () => void;
};

/** Where to begin, told from the answers. */
export function EntryResult({ copy, direction, onContinue, onEdit }: StepProps<"result"> & { onEdit: () => void }) {
  const translate = useInterfaceText();
  const { style } = useLearningStart();
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-ranks"
      phoneArt="learning-hero"
      sign={style.icon}
      eyebrow={translate(copy.eyebrow)}
      title={
        <>
          <span>{translate(copy.titlePrefix)}</span>
          <EnglishGap />
          <span>{style.name}</span>
        </>
      }
      words={<p className="secondary">{style.copy}</p>}
      actions={
        <>
          <Button onClick={onContinue}>{translate(copy.continueLabel)}</Button>
          <Button variant="text" onClick={onEdit}>
            {translate(copy.editLabel)}
          </Button>
        </>
      }
    >
      <EntryNote {...copy} />
    </QuestionnaireStep>
  );
}

/** Three steps from here. */
export function EntryPath({ copy, direction, onContinue }: StepProps<"path">) {
  const translate = useInterfaceText();
  const { style, pace } = useLearningStart();
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-quiet"
      eyebrow={translate(copy.eyebrow)}
      title={translate(copy.title)}
      words={<p className="secondary">{style.focus + pace}</p>}
      actions={<Button onClick={onContinue}>{translate(copy.continueLabel)}</Button>}
    >
      <ol className="entry-path">
        {copy.items.map(({ title, body }, index) => (
          <li key={title}>
            <DayNumeral day={index + 1} begun={index === 0} />
            <div>
              <h2>{translate(title)}</h2>
              <p className="secondary">{translate(body)}</p>
            </div>
          </li>
        ))}
      </ol>
    </QuestionnaireStep>
  );
}

export function EntryReady({
  copy,
  direction,
  onContinue,
  isRunning,
  message,
}: StepProps<"ready"> & { isRunning: boolean; message: string }) {
  const translate = useInterfaceText();
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-account"
      sign="✦"
      eyebrow={translate(copy.eyebrow)}
      title={translate(copy.title)}
      words={<p className="secondary">{translate(copy.subtitle)}</p>}
      actions={
        <Button busy={isRunning} onClick={onContinue}>
          {translate(copy.continueLabel)}
        </Button>
      }
    >
      <EntryNote {...copy} />
      <p role="status">{message && translate(message)}</p>
    </QuestionnaireStep>
  );
}

/** What the answers say about the learner, in words. */
export function useLearningStart() {
  const translate = useInterfaceText();
  const { entry, content } = useEntryJourney();
  const { icon, ...texts } = content.document.styles[classifyLearningStyle(entry.answers, content)];
  const [name, copy, focus] = [texts.name, texts.copy, texts.focus].map((text) =>
    translate(normalizeProductName(text)),
  );
  const minutes = dailyMinutesFromAnswers(entry.answers, content);
  return { style: { icon, name, copy, focus }, pace: minutes ? translate(" · 你选择每次约 {0} 分钟", minutes) : "" };
}
