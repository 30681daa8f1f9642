import { indentedJson } from "../../domain/base/readJson";
import type { LearnerWorkspace } from "../../domain/learner/storageKeys";
import { deliverPrivateExport, privacyResetStamp } from "./privateExport";

/** Gives the learner what `read` finds, unless their space was rebuilt meanwhile. `signal` stops it before the file is made. */
export async function deliverAccountFile(
  workspace: LearnerWorkspace,
  file: { readonly name: string; readonly title: string; readonly read: () => Promise<object | null> },
  signal: AbortSignal,
  translate: (text: string) => string,
): Promise<void> {
  const stamp = await privacyResetStamp(workspace);
  const text = indentedJson(await file.read());
  signal.throwIfAborted();
  await deliverPrivateExport(file.name, text, translate(file.title), workspace, stamp, signal, translate);
}
