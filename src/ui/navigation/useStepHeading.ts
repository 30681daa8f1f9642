import { useEffect, useRef } from "react";

/** Takes the focus to every step after the first, and the window to its beginning. */
export function useStepHeading<Shown extends HTMLElement = HTMLHeadingElement>(step: unknown) {
  const heading = useRef<Shown>(null);
  const shown = useRef(step);
  useEffect(() => {
    if (shown.current === step) return;
    shown.current = step;
    heading.current?.focus({ preventScroll: true });
    heading.current?.scrollIntoView({ block: "nearest" });
  }, [step]);
  return heading;
}
