import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { CloudProfileEditor } from "./CloudProfileEditor";
import { ProfileDocumentCard } from "./ProfileDocumentCard";

export function ProfileSettings() {
  const { workspace } = useLearnerSession();
  return (
    workspace.kind === "learner" && (
      <div key={workspace.userId}>
        <CloudProfileEditor workspace={workspace} />
        <ProfileDocumentCard workspace={workspace} />
      </div>
    )
  );
}
