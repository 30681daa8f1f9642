import { useRef, useState } from "react";
import { useLearningSync } from "../../cloud/sync/learningSync";
import { maxPendingPreferences } from "../../domain/entry/preferenceQueueRecord";
import {
  type ChallengeQuiz,
  botQuestionnaireSteps,
  challengeStepOrder,
  challengeStepPlace,
  initialChallengeState,
  previousChallengeStep,
} from "../../domain/services/botChallenge";
import { useFeedbackTrigger } from "../../ui/feedback/useFeedbackTrigger";
import { BackButton } from "../../ui/navigation/BackButton";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { Notice } from "../../ui/primitives/Notice";
import { Page } from "../../ui/primitives/Page";
import { ProgressTrack } from "../../ui/primitives/ProgressTrack";
import { Status } from "../../ui/primitives/Status";
import { useShownStep } from "../../ui/questionnaire/useShownStep";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { ChallengeStart, ChallengeStep } from "./ChallengeStep";
import type { ChallengeWalk } from "./challengeWalk";
import { type ChallengeQuizRecord, useChallengeQuiz } from "./useChallengeQuiz";
import "./ChallengePage.css";

/** Some twenty short steps to a bot that suits the learner. Nothing runs and nothing is traded. */
export function ChallengePage() {
  const translate = useInterfaceText();
  const quiz = useChallengeQuiz();
  if (quiz.ready) return <Challenge quiz={quiz} />;
  return (
    <Page>
      <Status busy>{translate("正在恢复问卷…")}</Status>
    </Page>
  );
}

function Challenge({ quiz }: { quiz: ChallengeQuizRecord }) {
  const translate = useInterfaceText();
  const { at } = quiz.state;
  const { shown, direction, isSettled, moving } = useShownStep(at, challengeStepPlace(at), hasOneAnswer);
  const walk = useWalk(quiz, shown, isSettled);
  const order = challengeStepOrder(quiz.answers);
  const hasAnswers = Object.keys(quiz.answers).length > 0;
  /** What a new start took away. */
  const [earlier, setEarlier] = useState<ChallengeQuiz>();
  const restart = () => {
    if (hasAnswers) setEarlier({ ...quiz.state, answers: quiz.answers });
    void walk.go(initialChallengeState);
  };
  return (
    <div className="challenge questionnaire" {...moving}>
      <Page width="lesson">
        <header className="ends">
          {shown === "start" ? (
            <BackControl to="/discover">了解 Strivana</BackControl>
          ) : (
            <BackButton onClick={() => walk.go(previousChallengeStep)}>返回上一页</BackButton>
          )}
          <Button variant="text" onClick={restart}>
            {translate("重新开始")}
          </Button>
        </header>
        {shown !== "start" && (
          <ProgressTrack value={order.indexOf(shown) + 1} max={order.length} label={translate("问卷进度")} />
        )}
        {quiz.error && <ChallengeProblem error={quiz.error} onRetry={quiz.retry} />}
        {earlier && !hasAnswers && shown === "start" && (
          <Notice
            tone="done"
            action={
              <Button variant="text" onClick={() => walk.go(() => earlier)}>
                {translate("恢复之前的回答")}
              </Button>
            }
          >
            {translate("问卷已重新开始。")}
          </Notice>
        )}
        {shown === "start" ? (
          <ChallengeStart key={shown} walk={walk} direction={direction} />
        ) : (
          <ChallengeStep key={shown} id={shown} walk={walk} direction={direction} />
        )}
      </Page>
    </div>
  );
}

function hasOneAnswer(left: ChallengeQuiz["at"]): boolean {
  if (left === "start") return true;
  const { options, multi } = botQuestionnaireSteps[left];
  return options !== undefined && !multi;
}

/** Each press changes the step that the learner saw, or nothing. */
function useWalk({ answers, setState }: ChallengeQuizRecord, shown: ChallengeQuiz["at"], isSettled: boolean) {
  const armFeedback = useFeedbackTrigger();
  const isLeaving = useRef(false);
  const change = (next: (quiz: ChallengeQuiz) => ChallengeQuiz) =>
    setState((stored) => {
      if (stored.at !== shown) throw new Error("问卷进度已变化，请确认当前题目后继续。");
      return next(stored);
    });
  return {
    answers,
    async note(next) {
      if (!isSettled || isLeaving.current) return;
      const confirm = armFeedback(false);
      if (await change((quiz) => ({ ...quiz, answers: next(quiz.answers) }))) confirm("selection");
    },
    async go(next) {
      if (!isSettled || isLeaving.current) return;
      isLeaving.current = true;
      await change(next);
      isLeaving.current = false;
    },
  } satisfies ChallengeWalk;
}

function ChallengeProblem({ error, onRetry }: { error: string; onRetry: () => void }) {
  const translate = useInterfaceText();
  const { journal } = useLearningSync();
  const isFull = journal?.preferences?.pending.length === maxPendingPreferences;
  return (
    <Alert>
      {translate(error)}{" "}
      <Button variant="text" onClick={onRetry}>
        {translate("重新读取问卷")}
      </Button>
      {isFull && (
        <Button variant="text" to="/account/settings/preferences">
          {translate("查看待同步的偏好")}
        </Button>
      )}
    </Alert>
  );
}
