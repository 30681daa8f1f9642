import { createContext, useContext } from "react";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";

interface LearningSync {
  /** True for learners with an account. */
  readonly enabled: boolean;
  /** The first run of this visit has ended, or there is none. */
  readonly ready: boolean;
  readonly journal: LearningSyncRecord | null;
}

export const LearningSyncContext = createContext<LearningSync | undefined>(undefined);

export function useLearningSync(): LearningSync {
  const sync = useContext(LearningSyncContext);
  if (!sync) throw new Error("Missing learning sync provider");
  return sync;
}
