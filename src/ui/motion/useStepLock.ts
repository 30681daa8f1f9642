import { useCallback, useRef, useState } from "react";
import { motionDurations } from "./motionTimes";
import { isMotionReduced } from "./reducedMotion";
import { useMotionEnd } from "./useMotionEnd";

type StepDirection = "forward" | "back";

interface StepLock {
  /** A step is sliding in. */
  busy: boolean;
  direction: StepDirection;
  /** Takes a step, unless the one before is still sliding in. */
  run: (step: () => void, direction?: StepDirection) => void;
}

/** Keeps a second tap from skipping a step that nobody has seen yet. */
export function useStepLock(): StepLock {
  const locked = useRef(false);
  const [busy, setBusy] = useState(false);
  const [direction, setDirection] = useState<StepDirection>("forward");
  const { start } = useMotionEnd(motionDurations.step, () => {
    locked.current = false;
    setBusy(false);
  });
  const run = useCallback(
    (step: () => void, towards: StepDirection = "forward") => {
      if (locked.current) return;
      locked.current = true;
      setDirection(towards);
      setBusy(!isMotionReduced());
      try {
        step();
      } finally {
        start();
      }
    },
    [start],
  );
  return { busy, direction, run };
}
