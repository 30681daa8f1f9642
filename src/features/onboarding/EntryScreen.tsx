import { useLearnerSession } from "../../cloud/session/learnerSession";
import { cleanQuestionnaireCopy, normalizeProductName } from "../../domain/course/productNames";
import { type EntryJourney, entryQuestionOrder, hasSeveralAnswers } from "../../domain/entry/entryJourney";
import { entryStepAt, entryStepPlace, previousEntryStep } from "../../domain/entry/entrySteps";
import { useStepBack } from "../../ui/device/useStepBack";
import { BackButton } from "../../ui/navigation/BackButton";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { LanguageSwitch } from "../../ui/primitives/LanguageSwitch";
import { OpeningPage } from "../../ui/primitives/OpeningPage";
import { Page } from "../../ui/primitives/Page";
import { ProgressTrack } from "../../ui/primitives/ProgressTrack";
import { useShownStep } from "../../ui/questionnaire/useShownStep";
import { useStepHistory } from "../../ui/questionnaire/useStepHistory";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { EntryAnalysis } from "./EntryAnalysis";
import { EntryBrandMark } from "./EntryBrandMark";
import { useEntryJourney } from "./entryJourney";
import { EntryPath, EntryReady, EntryResult } from "./EntryPlan";
import { EntryQuestion } from "./EntryQuestion";
import { useEntryCompletion } from "./useEntryCompletion";
import "./EntryScreen.css";

/** Ten or eleven short questions, and the plan that follows from them. */
export function EntryScreen() {
  const { ready } = useEntryJourney();
  return ready ? <Questionnaire /> : <OpeningPage line="正在恢复你的学习计划…" />;
}

function Questionnaire() {
  const translate = useInterfaceText();
  const isGuest = useLearnerSession().workspace.kind === "guest";
  const { entry, update, busy, error, retry, content, contentNotice } = useEntryJourney();
  const order = entryQuestionOrder(entry.answers);
  const { shown, direction, isSettled, moving } = useShownStep(
    entry,
    entryStepPlace(entry),
    (left) => left.stage === "quiz" && !hasSeveralAnswers(order[left.question]!),
  );
  const { stage, question } = shown;
  const completion = useEntryCompletion();

  const go = (step: Partial<EntryJourney>) => {
    completion.clearMessage();
    if (isSettled && !completion.isRunning) void update((journey) => ({ ...journey, ...step }));
  };
  const goBack = () => {
    const previous = previousEntryStep(entry);
    if (previous) go(previous);
    return previous !== undefined;
  };
  useStepBack("tarnel:request-entry-back", goBack);
  const history = useStepHistory(entryStepPlace(entry), isSettled && !busy && !completion.isRunning, (place) => {
    const step = entryStepAt(entry, place);
    if (step) go(step);
  });

  const document = cleanQuestionnaireCopy(content.document);
  const { copy } = document;
  const isAsking = stage === "quiz";
  const id = order[question]!;
  const steps = {
    quiz: (
      <EntryQuestion
        key={id}
        id={id}
        document={document}
        caption={translate(isGuest ? copy.guestCaption : copy.learnerCaption)}
        wayOut={
          question === 0 &&
          isGuest && (
            <Button to="/account" variant="text">
              {translate("已有账号？邮箱登录")}
            </Button>
          )
        }
        direction={direction}
        isSettled={isSettled}
      />
    ),
    analysis: <EntryAnalysis copy={copy.analysis} direction={direction} onContinue={() => go({ stage: "result" })} />,
    result: (
      <EntryResult
        copy={copy.result}
        direction={direction}
        onContinue={() => go({ stage: "path" })}
        onEdit={() => go({ stage: "quiz" })}
      />
    ),
    path: <EntryPath copy={copy.path} direction={direction} onContinue={() => go({ stage: "ready" })} />,
    ready: (
      <EntryReady
        copy={copy.ready}
        direction={direction}
        {...completion}
        onContinue={() => {
          // A step back is being stored.
          if (busy) return;
          history.end();
          completion.onContinue();
        }}
      />
    ),
    done: undefined,
  };
  return (
    <main className="entry questionnaire" {...moving}>
      <Page width="lesson">
        <header className="entry-header">
          <span>
            {stage !== "analysis" && previousEntryStep({ ...entry, stage, question }) ? (
              <BackButton aria-label={translate(isAsking ? "返回上一题" : "返回上一步")} onClick={goBack} />
            ) : (
              <LanguageSwitch />
            )}
          </span>
          <EntryBrandMark />
          <strong className={isAsking ? "secondary" : "note"}>
            {isAsking ? `${question + 1} / ${order.length}` : translate(copy.journeyLabel)}
          </strong>
        </header>
        {isAsking && <ProgressTrack value={question} max={order.length} label={translate("问卷进度")} />}
        {error && (
          <Alert>
            {translate(error)}{" "}
            <Button variant="text" busy={busy} onClick={retry}>
              {translate("重新读取")}
            </Button>
          </Alert>
        )}
        {steps[stage]}
        {contentNotice && (
          <p className="note" role="status">
            {translate(normalizeProductName(contentNotice))}
          </p>
        )}
      </Page>
    </main>
  );
}
