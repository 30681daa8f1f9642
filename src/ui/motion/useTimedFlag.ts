/*
 * Raises a flag and lowers it again after the given time, counted from the latest start.
 */
import { useCallback, useState } from "react";
import { isMotionReduced } from "./reducedMotion";
import { useMotionEnd } from "./useMotionEnd";

interface TimedFlag {
  active: boolean;
  start: () => void;
}

/** Marks something fresh for a moment. Reduced motion does without it. */
export function useTimedFlag(duration: number): TimedFlag {
  const [active, setActive] = useState(false);
  const { start: startTimer } = useMotionEnd(duration, () => setActive(false));
  const start = useCallback(() => {
    setActive(!isMotionReduced());
    // Replaces a timer still running, so an earlier start can't lower the flag too soon.
    startTimer();
  }, [startTimer]);
  return { active, start };
}
