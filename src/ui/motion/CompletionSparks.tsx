import { springPopSettings } from "./useSpringPop";

/** Sparks around the mark of a right answer. */
export function CompletionSparks() {
  const { dots } = springPopSettings;
  return (
    <span className="completion-sparks" aria-hidden="true">
      {Array.from({ length: dots }, (_, index) => (
        <i key={index} style={{ rotate: `${(index * 360) / dots}deg` }} />
      ))}
    </span>
  );
}
