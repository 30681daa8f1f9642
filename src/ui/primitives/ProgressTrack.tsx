import "./ProgressTrack.css";

type ProgressTrackProps = {
  value: number;
  max: number;
  /** For ink panels. */
  light?: boolean;
  label?: string;
};

export function ProgressTrack({ value, max, light = false, label }: ProgressTrackProps) {
  const done = Math.min(1, Math.max(0, value / Math.max(1, max)));
  return (
    <div
      className={light ? "progress progress-light" : "progress"}
      role="progressbar"
      aria-label={label}
      aria-valuenow={value}
      aria-valuemin={0}
      aria-valuemax={max}
    >
      <span style={{ transform: `scaleX(${done})` }} />
    </div>
  );
}
