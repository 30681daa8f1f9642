import { useCallback, useEffect, useRef } from "react";
import type { TouchStyle } from "../../platform/phoneBridge";
import { readFeedbackSetting } from "./feedbackSettings";
import { type FeedbackSound, countDepartures, playFeedbackSound, primeFeedbackAudio } from "./feedbackSound";
import { hasJustTouched, performHaptic } from "./touchFeedback";

/** What learners hear and feel when something has worked out, or hasn't yet. */
const feedbackCues = {
  selection: { touch: "selection" },
  correct: { sound: "correct", touch: "acknowledgement" },
  retry: { sound: "retry" },
  complete: { sound: "complete", touch: "completion" },
  reward: { sound: "reward", touch: "acknowledgement" },
  order: { sound: "order", touch: "acknowledgement" },
  tool: { touch: "acknowledgement" },
} satisfies Record<string, { sound?: FeedbackSound; touch?: TouchStyle }>;

type FeedbackCue = keyof typeof feedbackCues;

const longestWait = 5000;
const isSoundOn = () => readFeedbackSetting("sound");

/**
 * Gives `arm`, to be called in the handler of a press, which gives `fire`, to be called once when the result is known.
 * Results of another `resetKey`, or of a page that the learner has left, stay silent. Press without a sound to come:
 * `arm(false)`.
 */
export function useFeedbackTrigger(resetKey?: unknown) {
  const shown = useRef<{ resetKey: unknown }>(undefined);
  useEffect(() => {
    shown.current = { resetKey };
    return () => {
      shown.current = undefined;
    };
  }, [resetKey]);

  return useCallback((playSound = true) => {
    const armed = { shown: shown.current, departures: countDepartures(), at: performance.now() };
    const hasSound = playSound && isSoundOn();
    const hasTouch = readFeedbackSetting("haptics");
    if (hasSound) primeFeedbackAudio();
    let isUsed = false;

    return (cue: FeedbackCue): void => {
      const isStale =
        isUsed ||
        armed.shown !== shown.current ||
        armed.departures !== countDepartures() ||
        performance.now() - armed.at > longestWait;
      isUsed = true;
      if (isStale || document.hidden) return;
      const { sound, touch }: { sound?: FeedbackSound; touch?: TouchStyle } = feedbackCues[cue];
      if (sound && hasSound) void playFeedbackSound(sound, isSoundOn);
      if (touch && hasTouch && readFeedbackSetting("haptics") && !(touch === "selection" && hasJustTouched()))
        void performHaptic(touch);
    };
  }, []);
}
