import { isMotionReduced } from "./reducedMotion";

/** Scrolls no further than it takes. What comes below many choices would stand behind the buttons. */
export function bringIntoView(element: Element | null | undefined): void {
  element?.scrollIntoView({ block: "nearest", behavior: isMotionReduced() ? "instant" : "smooth" });
}
