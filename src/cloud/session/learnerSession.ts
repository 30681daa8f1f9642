import { createContext, useContext } from "react";
import type { Workspace } from "../../domain/learner/storageKeys";
import type { SessionState } from "./sessionKeeper";

export interface LearnerSession extends SessionState {
  readonly workspace: Workspace;
  readonly retry: () => void;
  /** The learner has a new password. For another learner than the one who is here it does nothing. */
  readonly finishRecovery: (userId?: string) => void;
}

export const LearnerSessionContext = createContext<LearnerSession | undefined>(undefined);

export function useLearnerSession(): LearnerSession {
  const session = useContext(LearnerSessionContext);
  if (!session) throw new Error("Missing learner session");
  return session;
}
