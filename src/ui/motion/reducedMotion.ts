/*
 * Joins the system's setting and the learner's own into one answer, read anew at each call, and
 * lets code outside and inside React hear when either may have changed.
 */
import { useSyncExternalStore } from "react";
import { stoppable } from "../../platform/stoppable";
import { hear } from "../../platform/windowEvents";

const systemPreference = () => matchMedia("(prefers-reduced-motion: reduce)");

/** Motion is reduced when the system or the learner wants it so. */
export function isMotionReduced(): boolean {
  return systemPreference().matches || document.documentElement.dataset["motionPreference"] === "reduce";
}

/**
 * A call doesn't mean that the answer is different, so listeners ask isMotionReduced themselves.
 */
export function onMotionPreferenceChange(listener: () => void): () => void {
  return stoppable((signal) => {
    systemPreference().addEventListener("change", listener, { signal });
    hear("tarnel:motion-preference", listener, signal);
  });
}

export function useReducedMotion(): boolean {
  return useSyncExternalStore(onMotionPreferenceChange, isMotionReduced);
}
