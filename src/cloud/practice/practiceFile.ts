import type { Workspace } from "../../domain/learner/storageKeys";
import { deliverFile, type TextFile } from "../../platform/files";
import { deliverPrivateExport, privacyResetStamp } from "../account/privateExport";

/** Gives the learner a file with practice records. Nothing happens once `isCurrent` says that they are no longer theirs. */
export async function deliverPracticeFile(
  workspace: Workspace,
  file: TextFile,
  isCurrent: () => boolean,
  translate: (text: string) => string,
): Promise<void> {
  const title = translate("教学练习结果");
  if (workspace.kind === "guest") {
    await deliverFile(file, { title });
    return;
  }
  const stamp = await privacyResetStamp(workspace);
  if (isCurrent()) await deliverPrivateExport(file.name, file.text, title, workspace, stamp, undefined, translate);
}
