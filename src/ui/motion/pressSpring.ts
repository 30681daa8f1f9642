/*
 * Shrinks pressed buttons to 0.94 of their size and springs them back on release. Listeners on the
 * root start a hold for a pointer or key, which sets a frame loop going that writes --press-scale;
 * a release aims the same spring at 1, and its arrival there clears the marks. Two maps carry the
 * state: who holds which element, and which elements have a spring. A click that lands beside a
 * sunken button is handed on to it.
 */
import { animateFrames } from "./animateFrames";
import { canMove, closestElement, disabledElements, stopUselessMotion } from "./movingElements";
import { isMotionReduced } from "./reducedMotion";
import { type SpringState, springSettled, stepSpring } from "./spring";

/** What sinks and shows a ripple when it is pressed. */
export const pressTargets = "button, a.button, .published-course-open";
export const pressRefusals = `${disabledElements}, [data-press-spring="off"]`;

const pressedScale = 0.94;

interface Press {
  state: SpringState;
  cancel: () => void;
}

/** Lets buttons sink while a pointer or key holds them, and spring back when it lets go. */
export function installPressSpring(root: Document | HTMLElement = document): void {
  // An entry outlives its frame loop while a button rests sunken, so that the release finds the
  // state to start from.
  const presses = new Map<HTMLElement, Press>();
  const holds = new Map<number | "keyboard", HTMLElement>();
  /** What the last press began on, and its room before it sank. */
  let pressed: { readonly element: HTMLElement; readonly place: DOMRect } | undefined;

  const hold = (holder: number | "keyboard", target: EventTarget | null) => {
    pressed = undefined;
    const element = closestElement(target, pressTargets);
    if (!element || element.matches(pressRefusals) || isMotionReduced()) return;
    pressed = { element, place: element.getBoundingClientRect() };
    // Must come before the new entry is set, as it deletes whatever this holder had. An earlier
    // release may have been missed.
    letGo(holder);
    holds.set(holder, element);
    element.dataset["pressing"] = "true";
    spring(element, pressedScale);
  };

  const letGo = (holder: number | "keyboard") => {
    const element = holds.get(holder);
    holds.delete(holder);
    // With two fingers on one button, lifting the first leaves it sunk.
    if (!element || [...holds.values()].includes(element)) return;
    delete element.dataset["pressing"];
    spring(element, 1);
  };

  const spring = (element: HTMLElement, target: number) => {
    // A release halfway down goes on from the scale and speed reached, instead of jumping to 1.
    const before = presses.get(element);
    before?.cancel();
    const press: Press = {
      state: before?.state ?? { x: 1, v: 0 },
      cancel: animateFrames((seconds) => {
        press.state = stepSpring(press.state, target, seconds, 260, 12);
        const settled = springSettled(press.state, target);
        // Arrival at 1 clears up; arrival at 0.94 just ends the loop below and leaves the scale in
        // place until the release.
        if (!canMove(element) || isMotionReduced() || (settled && target === 1)) {
          stop(element);
          return false;
        }
        element.style.setProperty("--press-scale", String(settled ? target : press.state.x));
        return !settled;
      }),
    };
    presses.set(element, press);
    element.classList.add("is-springing");
    element.dataset["springing"] = "true";
  };

  const stop = (element: HTMLElement) => {
    presses.get(element)?.cancel();
    presses.delete(element);
    // Otherwise the later pointerup would set the element springing again.
    for (const [holder, held] of holds) if (held === element) holds.delete(holder);
    element.classList.remove("is-springing");
    element.style.removeProperty("--press-scale");
    delete element.dataset["pressing"];
    delete element.dataset["springing"];
  };

  /** A press on the edge of a button ends beside it, as the button has sunk in between. It counts all the same. */
  const countOnEdge = (event: MouseEvent) => {
    if (!pressed) return;
    const { element, place } = pressed;
    pressed = undefined;
    const { target, clientX: x, clientY: y } = event;
    // Only an ancestor is of interest: the browser sends the click there when press and release
    // hit different elements.
    if (target === element || !(target as Node).contains(element)) return;
    // A button 200 px wide that starts at 100 shrinks to 188 and, scaled about its centre, starts
    // at 106. A press at 102 now ends outside it, yet within the place kept.
    if (x < place.left || x > place.right || y < place.top || y > place.bottom) return;
    event.preventDefault();
    event.stopImmediatePropagation();
    element.dispatchEvent(new MouseEvent("click", event));
  };

  const isPressKey = (event: KeyboardEvent) => event.key === " " || event.key === "Enter";
  const listener = { capture: true };
  root.addEventListener(
    "pointerdown",
    (event) => {
      const { button, pointerId, target } = event as PointerEvent;
      if (button === 0) hold(pointerId, target);
    },
    listener,
  );
  root.addEventListener(
    "keydown",
    (event) => {
      const { repeat, target } = event as KeyboardEvent;
      if (isPressKey(event as KeyboardEvent) && !repeat) hold("keyboard", target);
    },
    listener,
  );
  root.addEventListener("click", (event) => countOnEdge(event as MouseEvent), listener);
  // On the window, as a pointer may be released outside the root.
  window.addEventListener("pointerup", ({ pointerId }) => letGo(pointerId), listener);
  window.addEventListener("pointercancel", ({ pointerId }) => letGo(pointerId), listener);
  window.addEventListener("keyup", (event) => isPressKey(event) && letGo("keyboard"), listener);
  stopUselessMotion(root, presses, stop);
}
