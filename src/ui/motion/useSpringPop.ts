/*
 * Drives an element's scale by a spring in two legs, from 1 to the peak and back to 1, writing the
 * transform directly instead of rendering for each frame. Becoming inactive or a switch to reduced
 * motion breaks the pop off.
 */
import { type RefObject, useLayoutEffect, useRef } from "react";
import { animateFrames } from "./animateFrames";
import { useReducedMotion } from "./reducedMotion";
import { type SpringState, springSettled, stepSpring } from "./spring";

export const springPopSettings = { stiffness: 300, damping: 10, peak: 1.3, dots: 8 } as const;

/** Pops an element once when it becomes active. */
export function useSpringPop<Shown extends HTMLElement>(active: boolean): RefObject<Shown | null> {
  const reduced = useReducedMotion();
  const element = useRef<Shown>(null);
  useLayoutEffect(() => {
    const style = element.current?.style;
    // A pop broken off midway leaves its last scale behind.
    style?.removeProperty("transform");
    if (!style || !active || reduced) return undefined;
    const { stiffness, damping, peak } = springPopSettings;
    let state: SpringState = { x: 1, v: 0 };
    let target: number = peak;
    return animateFrames((seconds) => {
      state = stepSpring(state, target, seconds, stiffness, damping);
      const settled = springSettled(state, target);
      if (settled && target === 1) {
        style.removeProperty("transform");
        return false;
      }
      // The way back begins with the next frame, once the spring has come to rest at 1.3. Before
      // that it swings past the peak, as a damping of 10 is weak for a stiffness of 300.
      if (settled) target = 1;
      style.transform = `scale(${state.x})`;
      return true;
    });
  }, [active, reduced]);
  return element;
}
