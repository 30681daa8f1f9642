import { useSyncExternalStore } from "react";

/** Tells that the learner's own motion preference has been applied to the page. */
export const motionPreferenceEvent = "tarnel:motion-preference";

const systemPreference = () => matchMedia("(prefers-reduced-motion: reduce)");

/** Motion is reduced when the system or the learner wants it so. */
export function isMotionReduced(): boolean {
  return systemPreference().matches || document.documentElement.dataset["motionPreference"] === "reduce";
}

export function onMotionPreferenceChange(listener: () => void): () => void {
  const system = systemPreference();
  system.addEventListener("change", listener);
  window.addEventListener(motionPreferenceEvent, listener);
  return () => {
    system.removeEventListener("change", listener);
    window.removeEventListener(motionPreferenceEvent, listener);
  };
}

export function useReducedMotion(): boolean {
  return useSyncExternalStore(onMotionPreferenceChange, isMotionReduced);
}
