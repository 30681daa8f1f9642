import { useEffect, useState } from "react";
import type { QuestionnaireDocument } from "../../domain/entry/questionnaireDocument";
import { useReducedMotion } from "../../ui/motion/reducedMotion";
import { Button } from "../../ui/primitives/Button";
import { ProgressRing } from "./ProgressRing";
import { VerdictMark } from "../../ui/primitives/VerdictMark";
import { QuestionnaireStep } from "../../ui/questionnaire/QuestionnaireStep";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { EntryNote } from "./EntryNote";

type EntryAnalysisProps = {
  copy: QuestionnaireDocument["copy"]["analysis"];
  direction: "forward" | "back" | undefined;
  onContinue: () => void;
};

/** Takes a breath between the last answer and the result. */
export function EntryAnalysis({ copy, direction, onContinue }: EntryAnalysisProps) {
  const translate = useInterfaceText();
  const progress = useAnalysisProgress();
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-question"
      title={translate(copy.title)}
      words={<p className="secondary">{translate(copy.subtitle)}</p>}
      actions={
        <Button disabled={progress < 100} onClick={onContinue}>
          {translate(copy.continueLabel)}
        </Button>
      }
    >
      <div className="entry-analysis">
        <ProgressRing share={progress / 100} label={translate(copy.progressLabel)} />
        <ul>
          {copy.items.map((item, index) => (
            <li key={item}>
              <VerdictMark verdict={progress >= (index + 1) * 30 ? "chosen" : "open"} />
              {translate(item)}
            </li>
          ))}
        </ul>
      </div>
      <EntryNote {...copy} />
    </QuestionnaireStep>
  );
}

/** From 0 to 100, quickly at first. */
function useAnalysisProgress(): number {
  const duration = useReducedMotion() ? 150 : 2600;
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    const start = performance.now();
    const timer = setInterval(() => {
      const share = Math.min(1, (performance.now() - start) / duration);
      setProgress(Math.round((1 - (1 - share) ** 2) * 100));
      if (share === 1) clearInterval(timer);
    }, 40);
    return () => clearInterval(timer);
  }, [duration]);
  return progress;
}
