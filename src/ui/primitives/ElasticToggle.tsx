import { type ReactNode, useLayoutEffect, useRef } from "react";
import { animateFrames } from "../motion/animateFrames";
import { isMotionReduced } from "../motion/reducedMotion";
import { type SpringState, stepSpring } from "../motion/spring";
import "./Switch.css";
import "./ElasticToggle.css";

interface ElasticToggleProps {
  checked: boolean;
  onChange: (checked: boolean) => void;
  children: ReactNode;
}

/** A switch whose thumb swings over and settles, so that the hand sees what sound and touch would tell it. */
export function ElasticToggle({ checked, onChange, children }: ElasticToggleProps) {
  const input = useRef<HTMLInputElement>(null);
  const thumb = useRef<SpringState>({ x: Number(checked), v: 0 });
  useLayoutEffect(() => {
    const { style } = input.current!;
    const target = Number(checked);
    const rest = () => {
      thumb.current = { x: target, v: 0 };
      style.removeProperty("--elastic-position");
      style.removeProperty("--elastic-stretch");
    };
    if (isMotionReduced() || hasSettled(thumb.current, target)) {
      rest();
      return undefined;
    }
    const show = ({ x, v }: SpringState) => {
      style.setProperty("--elastic-position", String(x));
      style.setProperty("--elastic-stretch", String(1 + 0.35 * Math.min(Math.abs(v) / 4, 1)));
    };
    // Before the first frame the thumb would already stand where the new state has it.
    show(thumb.current);
    return animateFrames((seconds) => {
      thumb.current = stepSpring(thumb.current, target, seconds, 200, 14, 1, 0.064);
      const isMoving = !isMotionReduced() && !hasSettled(thumb.current, target);
      if (isMoving) show(thumb.current);
      else rest();
      return isMoving;
    });
  }, [checked]);
  return (
    <label className="switch elastic-toggle">
      <span>{children}</span>
      <input
        ref={input}
        type="checkbox"
        role="switch"
        checked={checked}
        onChange={(event) => onChange(event.currentTarget.checked)}
      />
    </label>
  );
}

/** Stricter than for other springs: the thumb is small, and its last push would show. */
function hasSettled({ x, v }: SpringState, target: number): boolean {
  return Math.abs(x - target) < 0.001 && Math.abs(v) < 0.01;
}
