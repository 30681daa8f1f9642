/*
 * Appends a short-lived span to the pressed element and animates it from a dot at the point of
 * contact to a faded circle. Running animations are kept in a set until they end, so that an
 * interruption, such as the window losing focus, can cancel them; ending and cancelling both take
 * the span away.
 */
import { closestElement, onMotionInterrupted } from "./movingElements";
import { pressRefusals, pressTargets } from "./pressSpring";
import { isMotionReduced } from "./reducedMotion";

/** Spreads a ripple from the point of contact over what is pressed. */
export function installTouchRipple(root: Document | HTMLElement = document): void {
  const running = new Set<Animation>();

  const spread = ({ button, target, clientX, clientY }: PointerEvent) => {
    const element = closestElement(target, `${pressTargets}, .tool-card, .choice-card`);
    if (button !== 0 || !element || element.matches(`.path-node-button, ${pressRefusals}`) || isMotionReduced()) return;

    // The press spring may have scaled the box on the screen; the ripple lies in the layout's.
    const box = element.getBoundingClientRect();
    const { offsetWidth: size, offsetHeight: height } = element;
    const ripple = document.createElement("span");
    ripple.className = "touch-ripple";
    ripple.ariaHidden = "true";
    ripple.style.width = ripple.style.height = `${size}px`;
    // For a button 200 px wide and sunk to 188, a press 47 px from its left edge gives a quarter,
    // or 50 in the layout; minus half the ripple that is -50, which centres it on the press.
    ripple.style.left = `${((clientX - box.left) / box.width) * size - size / 2}px`;
    ripple.style.top = `${((clientY - box.top) / box.height) * height - size / 2}px`;
    element.append(ripple);

    const animation = ripple.animate(
      [
        { transform: "scale(0)", opacity: 0.28 },
        { transform: "scale(2.4)", opacity: 0 },
      ],
      { duration: 450, easing: "ease-out" },
    );
    running.add(animation);
    const remove = () => {
      running.delete(animation);
      ripple.remove();
    };
    // A cancelled animation rejects its promise, so remove stands for both outcomes.
    animation.finished.then(remove, remove);
  };

  root.addEventListener("pointerdown", (event) => spread(event as PointerEvent), { capture: true });
  onMotionInterrupted(() => running.forEach((animation) => animation.cancel()));
}
