import { createContext, useContext } from "react";
import type { Workspace } from "../../domain/learner/storageKeys";

export interface LearnerSession {
  readonly workspace: Workspace;
  /** False while nobody knows yet who is here. */
  readonly ready: boolean;
  /** Why that isn't known; empty while all is well. */
  readonly error: string;
  readonly retry: () => void;
  /** The learner came by a mail for a forgotten password, and chooses a new one before anything else. */
  readonly recovery: boolean;
}

export const LearnerSessionContext = createContext<LearnerSession | undefined>(undefined);

export function useLearnerSession(): LearnerSession {
  const session = useContext(LearnerSessionContext);
  if (!session) throw new Error("Missing learner session");
  return session;
}
