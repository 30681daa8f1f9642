import { useCallback, useEffect, useLayoutEffect, useRef } from "react";
import { isMotionReduced, onMotionPreferenceChange } from "./reducedMotion";

interface MotionEnd {
  start: () => void;
  /** Ends what has been started, once. */
  finish: () => void;
}

/** Ends a motion after its time, at once when motion is to be reduced, and not at all when the component is gone. */
export function useMotionEnd(duration: number, onEnd: () => void): MotionEnd {
  const latest = useRef(onEnd);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    latest.current = onEnd;
  });

  const cancel = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = undefined;
  }, []);
  const finish = useCallback(() => {
    if (timer.current === undefined) return;
    cancel();
    latest.current();
  }, [cancel]);
  const start = useCallback(() => {
    cancel();
    timer.current = setTimeout(finish, isMotionReduced() ? 0 : duration);
  }, [cancel, finish, duration]);

  useEffect(() => onMotionPreferenceChange(() => isMotionReduced() && finish()), [finish]);
  useEffect(() => cancel, [cancel]);
  return { start, finish };
}
