import { isMotionReduced } from "./reducedMotion";

/** Scrolls no further than it takes. What comes below many choices would stand behind the buttons. */
export function bringIntoView(element: Element | null | undefined): void {
  element?.scrollIntoView({ block: "nearest", behavior: isMotionReduced() ? "instant" : "smooth" });
}

/** For the answer to a press, which may come just outside the window. Whoever has scrolled on by then stays there. */
export function bringNearIntoView(answer: Element | null): void {
  if (!answer) return;
  const { top, bottom } = answer.getBoundingClientRect();
  if (bottom > -innerHeight / 2 && top < innerHeight * 1.5) bringIntoView(answer);
}
