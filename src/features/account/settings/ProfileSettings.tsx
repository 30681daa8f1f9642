/*
 * Places the profile editor above the document card and gives both the same workspace, since both
 * save the same profile.
 */
import { type LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { CloudProfileEditor } from "./CloudProfileEditor";
import { ProfileDocumentCard } from "./ProfileDocumentCard";

export function ProfileSettings({ workspace }: { workspace: LearnerWorkspace }) {
  return (
    <div>
      <CloudProfileEditor workspace={workspace} />
      <ProfileDocumentCard workspace={workspace} />
    </div>
  );
}
