import type { ReactNode } from "react";
import type { Workspace } from "../../domain/learner/storageKeys";

type DeletedIdentityBarrierProps = { workspace: Workspace; children: (privacyResetId: string) => ReactNode };

/** Until accounts can be deleted, everybody passes, and no space is ever rebuilt. */
export function DeletedIdentityBarrier({ children }: DeletedIdentityBarrierProps) {
  return children("");
}
