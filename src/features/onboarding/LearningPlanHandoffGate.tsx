import type { ReactNode } from "react";

/** Until a plan can be taken into an account, the gate stands open. */
export function LearningPlanHandoffGate({ children }: { children: ReactNode }) {
  return children;
}
