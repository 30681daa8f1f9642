import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { CloudProfileEditor } from "./CloudProfileEditor";

export function ProfileSettings() {
  const { workspace } = useLearnerSession();
  return workspace.kind === "learner" && <CloudProfileEditor key={workspace.userId} workspace={workspace} />;
}
