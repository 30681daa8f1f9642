import { useEffect, useEffectEvent, useState } from "react";
import { motionDurations } from "../motion/motionTimes";
import { isMotionReduced } from "../motion/reducedMotion";

/** In milliseconds. Nobody has read a new question by then, but a double click is over. */
const unreadTime = 400;

interface Current<Step> {
  readonly shown: Step;
  readonly place: number;
  readonly direction?: "forward" | "back";
}

/**
 * The step on the screen. It follows the stored one, but lets the learner see the tick of an answer first. `place` tells the
 * steps apart and grows along the way; `isAnswered` says whether a choice alone led on from the step that is left.
 */
export function useShownStep<Step>(stored: Step, place: number, isAnswered: (left: Step) => boolean) {
  const [current, setCurrent] = useState<Current<Step>>({ shown: stored, place });
  const { shown, direction } = current;
  const [isNew, setNew] = useState(false);
  const isLeaving = current.place !== place;
  const isForward = place > current.place;
  const showsTick = isForward && isAnswered(shown) && !isMotionReduced();
  const show = useEffectEvent(() => {
    setCurrent({ shown: stored, place, direction: isForward ? "forward" : "back" });
    setNew(true);
  });
  useEffect(() => {
    if (!isLeaving) return undefined;
    const timer = setTimeout(() => show(), showsTick ? motionDurations.step : 0);
    return () => clearTimeout(timer);
  }, [isLeaving, showsTick]);
  useEffect(() => {
    if (!isNew) return undefined;
    // Going back takes quick presses: it skips nothing.
    const timer = setTimeout(() => setNew(false), direction === "back" ? motionDurations.step : unreadTime);
    return () => clearTimeout(timer);
  }, [isNew, direction]);
  return {
    shown,
    direction,
    isSettled: !isLeaving,
    /** For the questionnaire's element: mouse and finger wait, keys don't. */
    moving: { "data-moving": isLeaving || isNew || undefined },
  };
}
