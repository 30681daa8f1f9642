import { CompletionSparks } from "../../../ui/motion/CompletionSparks";
import { useSpringPop } from "../../../ui/motion/useSpringPop";

const rays = [0, 45, 90, 135, 180, 225, 270, 315];

/** The sun over a finished lesson. It rises once, when the lesson has just been completed. */
export function CompletionSymbol({ fresh }: { fresh: boolean }) {
  const sun = useSpringPop<HTMLDivElement>(fresh);
  return (
    <div className="completion-symbol" ref={sun} aria-hidden="true">
      <svg viewBox="-70 -70 140 140" width={140} fill="none" strokeLinecap="round">
        {rays.map((angle) => (
          <path key={angle} d="M0-57v-9" transform={`rotate(${angle})`} />
        ))}
        <circle r="49.5" />
        <circle r="42" />
        <path className="completion-tick" d="M-13 3-4 12 14-8" strokeLinejoin="round" />
      </svg>
      {fresh && <CompletionSparks />}
    </div>
  );
}
