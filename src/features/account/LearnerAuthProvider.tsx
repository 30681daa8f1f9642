import type { ReactNode } from "react";

/** Until learners can sign in, the context's own value stands. */
export function LearnerAuthProvider({ children }: { children: ReactNode }) {
  return children;
}
