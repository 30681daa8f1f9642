import type { Workspace } from "../../domain/learner/storageKeys";
import { deliverFile } from "../../platform/files";
import { deliverPrivateExport, privacyResetStamp } from "../account/privateExport";

/** Gives the learner a file with practice records. Nothing happens once `isCurrent` says that they are no longer theirs. */
export async function deliverPracticeFile(
  workspace: Workspace,
  file: { name: string; text: string },
  isCurrent: () => boolean,
  translate: (text: string) => string,
): Promise<void> {
  const title = translate("教学练习结果");
  if (workspace.kind === "guest") {
    await deliverFile({ name: file.name, content: file.text }, { title });
    return;
  }
  const stamp = await privacyResetStamp(workspace);
  if (isCurrent()) await deliverPrivateExport(file.name, file.text, title, workspace, stamp, undefined, translate);
}
