import type { HTMLAttributes } from "react";
import "./Facts.css";

/** A few small figures side by side, each under its label: `Metric`s. Its class arranges them. */
export function Facts({ className = "", ...list }: HTMLAttributes<HTMLDListElement>) {
  return <dl {...list} className={`facts ${className}`.trimEnd()} />;
}
