import type { ReactNode } from "react";
import "./OpeningPage.css";

/** Stands in for the whole application while records are being opened. */
export function OpeningPage({ children }: { children: ReactNode }) {
  return <main className="opening-page">{children}</main>;
}
