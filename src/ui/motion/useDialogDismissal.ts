/*
 * Takes a dialog from open to closing and calls close when the exit animation ends, when its time
 * is up or when motion is reduced, whichever comes first.
 */
import { type AnimationEvent, useRef, useState } from "react";
import { motionDurations } from "./motionTimes";
import { isMotionReduced } from "./reducedMotion";
import { useMotionEnd } from "./useMotionEnd";

interface DialogDismissal {
  phase: "open" | "closing";
  dismiss: () => void;
  onAnimationEnd: (event: AnimationEvent) => void;
}

/** Lets a dialog play its exit before it closes, and closes it once, whether the exit plays or not. */
export function useDialogDismissal(close: () => void): DialogDismissal {
  const [phase, setPhase] = useState<DialogDismissal["phase"]>("open");
  // A ref, since a second click may come before the new phase is rendered.
  const dismissed = useRef(false);
  const { start, finish } = useMotionEnd(motionDurations.dialogExit + 50, close);
  return {
    phase,
    dismiss: () => {
      if (dismissed.current) return;
      dismissed.current = true;
      setPhase("closing");
      start();
      // Needs the start above, as finish does nothing without a running timer.
      if (isMotionReduced()) finish();
    },
    onAnimationEnd: ({ target, currentTarget, animationName }) => {
      if (target === currentTarget && animationName === "motion-dialog-out") finish();
    },
  };
}
