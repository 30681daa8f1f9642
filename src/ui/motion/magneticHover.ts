import { animateFrames } from "./animateFrames";
import { canMove, stopUselessMotion } from "./movingElements";
import { isMotionReduced } from "./reducedMotion";
import { type SpringState, springSettled, stepSpring } from "./spring";

export const magneticHoverSettings = { stiffness: 150, damping: 15, radius: 120, strength: 0.35 } as const;

interface Offset {
  x: number;
  y: number;
}

interface Pull {
  x: SpringState;
  y: SpringState;
  target: Offset;
  /** Set while frames are under way. */
  cancel?: (() => void) | undefined;
}

const home: Offset = { x: 0, y: 0 };

/** How far an element leans toward a pointer near it. */
export function magneticOffset(
  pointerX: number,
  pointerY: number,
  box: { left: number; top: number; width: number; height: number },
  radius: number = magneticHoverSettings.radius,
  strength: number = magneticHoverSettings.strength,
): Offset {
  const x = pointerX - (box.left + box.width / 2);
  const y = pointerY - (box.top + box.height / 2);
  return Math.hypot(x, y) > radius ? home : { x: x * strength, y: y * strength };
}

let installed = false;

/** Lets elements marked with `data-magnetic="true"` lean toward the mouse. */
export function installMagneticHover(root: Document | HTMLElement = document): void {
  if (installed) return;
  installed = true;
  const pulls = new Map<HTMLElement, Pull>();

  const pull = (element: HTMLElement, target: Offset) => {
    const current = pulls.get(element) ?? { x: { x: 0, v: 0 }, y: { x: 0, v: 0 }, target };
    current.target = target;
    current.cancel ??= animateFrames((seconds) => step(element, current, seconds));
    pulls.set(element, current);
    element.classList.add("is-magnetic");
  };

  const step = (element: HTMLElement, current: Pull, seconds: number): boolean => {
    const { stiffness, damping } = magneticHoverSettings;
    const { target } = current;
    current.x = stepSpring(current.x, target.x, seconds, stiffness, damping);
    current.y = stepSpring(current.y, target.y, seconds, stiffness, damping);
    const settled = springSettled(current.x, target.x) && springSettled(current.y, target.y);
    if (!canMove(element) || isHoverOff() || (settled && target.x === 0 && target.y === 0)) {
      release(element);
      return false;
    }
    element.style.setProperty("--magnet-x", `${current.x.x}px`);
    element.style.setProperty("--magnet-y", `${current.y.x}px`);
    if (settled) current.cancel = undefined;
    return !settled;
  };

  const release = (element: HTMLElement) => {
    pulls.get(element)?.cancel?.();
    pulls.delete(element);
    element.classList.remove("is-magnetic");
    element.style.removeProperty("--magnet-x");
    element.style.removeProperty("--magnet-y");
  };

  const follow = ({ pointerType, clientX, clientY }: PointerEvent) => {
    if (pointerType !== "mouse") return;
    const off = isHoverOff();
    for (const element of root.querySelectorAll<HTMLElement>('[data-magnetic="true"]')) {
      const current = pulls.get(element);
      const { left, top, width, height } = element.getBoundingClientRect();
      const resting = { left: left - (current?.x.x ?? 0), top: top - (current?.y.x ?? 0), width, height };
      const target = magneticOffset(clientX, clientY, resting);
      if (off || !canMove(element)) release(element);
      else if (current || target.x !== 0 || target.y !== 0) pull(element, target);
    }
  };

  root.addEventListener("pointermove", (event) => follow(event as PointerEvent), { capture: true });
  root.addEventListener("pointerout", (event) => {
    if (!(event as PointerEvent).relatedTarget) for (const element of pulls.keys()) pull(element, home);
  });
  stopUselessMotion(root, pulls, release);
}

function isHoverOff(): boolean {
  return isMotionReduced() || !matchMedia("(hover: hover) and (pointer: fine)").matches;
}
