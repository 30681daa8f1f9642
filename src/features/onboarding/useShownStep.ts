import { useEffect, useState } from "react";
import { type EntryJourney, entryQuestionOrder, hasSeveralAnswers } from "../../domain/entry/entryJourney";
import { motionDurations } from "../../ui/motion/motionTimes";
import { isMotionReduced } from "../../ui/motion/reducedMotion";
import { useTimedFlag } from "../../ui/motion/useTimedFlag";

type Step = Pick<EntryJourney, "stage" | "question">;

const stages: readonly EntryJourney["stage"][] = ["quiz", "analysis", "result", "path", "ready", "done"];

/** The step on the screen. It follows the stored journey, but lets the learner see the tick of an answer first. */
export function useShownStep({ stage, question, answers }: EntryJourney) {
  const [shown, setShown] = useState<Step & { direction?: "forward" | "back" }>({ stage, question });
  const { active: isMoving, start } = useTimedFlag(motionDurations.step);
  const isLeaving = shown.stage !== stage || shown.question !== question;
  const isForward = placeOf({ stage, question }) > placeOf(shown);
  const id = shown.stage === "quiz" ? entryQuestionOrder(answers)[shown.question] : undefined;
  const showsTick = isForward && id !== undefined && !hasSeveralAnswers(id) && !isMotionReduced();
  useEffect(() => {
    if (!isLeaving) return undefined;
    const show = () => {
      setShown({ stage, question, direction: isForward ? "forward" : "back" });
      start();
    };
    const timer = setTimeout(show, showsTick ? motionDurations.step : 0);
    return () => clearTimeout(timer);
  }, [isLeaving, isForward, showsTick, stage, question, start]);
  return { ...shown, isSettled: !isLeaving && !isMoving };
}

function placeOf({ stage, question }: Step): number {
  return stages.indexOf(stage) * 100 + question;
}
