import "./ProgressTrack.css";

type ProgressTrackProps = {
  value: number;
  max: number;
  /** How far this device is ahead of what counts so far. Drawn as dense threads, neither loose nor cloth. */
  ahead?: number;
  /** For ink panels. */
  light?: boolean;
  label?: string;
  /** A meter tells how much there is of something that doesn't move on. */
  role?: "progressbar" | "meter";
  /** Said in place of the number. */
  words?: string;
};

export function ProgressTrack({
  value,
  max,
  ahead = value,
  light = false,
  label,
  role = "progressbar",
  words,
}: ProgressTrackProps) {
  const shareOf = (part: number) => `scaleX(${Math.min(1, Math.max(0, part / Math.max(1, max)))})`;
  return (
    <div
      className={light ? "progress progress-light" : "progress"}
      role={role}
      aria-label={label}
      aria-valuenow={Math.max(value, ahead)}
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuetext={words}
    >
      {ahead > value && <i style={{ transform: shareOf(ahead) }} />}
      <span style={{ transform: shareOf(value) }} />
    </div>
  );
}
