import { useEffectEvent, useLayoutEffect } from "react";
import { stoppable } from "../../platform/stoppable";
import { type StepBack, takeStepBack } from "../../platform/windowEvents";

/** Takes a step of the phone's back button. `take` may answer `false`; then the button does something else. */
export function useStepBack(step: StepBack, take: () => boolean | void): void {
  const takeNow = useEffectEvent(take);
  // What can be seen can be closed.
  useLayoutEffect(() => stoppable((signal) => takeStepBack(step, () => takeNow(), signal)), [step]);
}
