import { useEffect, useRef } from "react";

/** Takes the focus to every step after the first, and the window to its beginning. */
export function useStepHeading(step: unknown) {
  const heading = useRef<HTMLHeadingElement>(null);
  const shown = useRef(step);
  useEffect(() => {
    if (shown.current === step) return;
    shown.current = step;
    heading.current?.focus({ preventScroll: true });
    heading.current?.scrollIntoView({ block: "nearest" });
  }, [step]);
  return heading;
}
