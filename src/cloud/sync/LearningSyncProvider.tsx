import type { ReactNode } from "react";
import type { Workspace } from "../../domain/learner/storageKeys";
import { LearningSyncContext } from "./learningSync";

type LearningSyncProviderProps = { workspace: Workspace; storageKey: string; children: ReactNode };

/** Until records are synced, nothing is to wait for. */
export function LearningSyncProvider({ workspace, children }: LearningSyncProviderProps) {
  return (
    <LearningSyncContext value={{ enabled: workspace.kind === "learner", ready: true, journal: null }}>
      {children}
    </LearningSyncContext>
  );
}
