/*
 * Compares the value with the last one seen and plays a short web animation on the element when
 * they differ.
 */
import { type RefObject, useEffect, useRef } from "react";
import { motionDurations, motionEasing } from "./motionTimes";
import { isMotionReduced } from "./reducedMotion";

/** Lights an element up for a moment when the value it shows has changed. */
export function useChangePulse<Shown extends Element>(value: unknown): RefObject<Shown | null> {
  const element = useRef<Shown>(null);
  const seen = useRef(value);
  useEffect(() => {
    const shown = element.current;
    if (Object.is(seen.current, value)) return undefined;
    // Noted even when no pulse plays, so that the change isn't made up for later.
    seen.current = value;
    if (!shown || isMotionReduced()) return undefined;
    const pulse = shown.animate(
      shown instanceof SVGElement ? { opacity: [0.55, 1] } : { backgroundColor: ["var(--accent-weak)", "transparent"] },
      { duration: motionDurations.pulse, easing: motionEasing.enter },
    );
    // Runs before the next value's effect and on unmounting, so pulses don't pile up.
    return () => pulse.cancel();
  }, [value]);
  return element;
}
