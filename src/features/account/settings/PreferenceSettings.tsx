/*
 * Shows preference sync for learner workspaces alone, remounted per user so no question or outcome
 * carries over.
 */
import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { PreferenceSyncPanel } from "./PreferenceSyncPanel";

export function PreferenceSettings() {
  const { workspace } = useLearnerSession();
  return workspace.kind === "learner" && <PreferenceSyncPanel key={workspace.userId} workspace={workspace} />;
}
