import type { ReactNode } from "react";
import "./ProgressRing.css";

/** The share that is done, from 0 to 1, as cloth on a ring of three loose threads. */
export function ProgressRing({ share, label, children }: { share: number; label: string; children?: ReactNode }) {
  const percent = Math.round(Math.min(1, Math.max(0, share)) * 100);
  return (
    <div
      className="progress-ring"
      role="progressbar"
      aria-label={label}
      aria-valuenow={percent}
      aria-valuemin={0}
      aria-valuemax={100}
    >
      <svg viewBox="0 0 112 112" fill="none" aria-hidden="true">
        {[55, 50.5, 46].map((radius) => (
          <circle key={radius} cx="56" cy="56" r={radius} className="progress-ring-thread" />
        ))}
        {percent > 0 && (
          <circle
            cx="56"
            cy="56"
            r="50.5"
            pathLength="100"
            strokeDasharray={`${percent} 100`}
            className="progress-ring-done"
          />
        )}
      </svg>
      <strong>{children ?? `${percent}%`}</strong>
    </div>
  );
}
