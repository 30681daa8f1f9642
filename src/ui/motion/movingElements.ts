import { onMotionPreferenceChange } from "./reducedMotion";

export const disabledElements = ':disabled, [aria-disabled="true"]';

/** Elements in motion with what is known of each. */
type MovingElements = ReadonlyMap<HTMLElement, unknown>;

/** Browser extensions send events to the document itself, which has nothing above it. */
export function closestElement(target: EventTarget | null, selector: string): HTMLElement | null {
  return target instanceof Element ? target.closest<HTMLElement>(selector) : null;
}

export function canMove(element: HTMLElement): boolean {
  return element.isConnected && !element.matches(disabledElements);
}

/** Stops elements that leave the page or can't be used any more, even while they rest between two frames. */
export function stopUselessMotion(root: Node, moving: MovingElements, stop: (element: HTMLElement) => void): void {
  const stopUseless = () => [...moving.keys()].filter((element) => !canMove(element)).forEach(stop);
  new MutationObserver(stopUseless).observe(root, {
    childList: true,
    subtree: true,
    attributeFilter: ["disabled", "aria-disabled"],
  });
  onMotionInterrupted(() => [...moving.keys()].forEach(stop));
}

/** Nobody looks at the window any more, or motion may have to be reduced. */
export function onMotionInterrupted(listener: () => void): void {
  window.addEventListener("blur", listener);
  document.addEventListener("visibilitychange", () => document.hidden && listener());
  onMotionPreferenceChange(listener);
}
