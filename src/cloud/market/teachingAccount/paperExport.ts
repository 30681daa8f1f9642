import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { checkPaperExport } from "../../../domain/market/teachingAccount/paperExportReply";
import { readPendingPaperIntent } from "./paperIntents";
import { callPaperRpc } from "./paperService";

/** All that the backend holds of the account, with the requests that wait on this device. */
export async function exportServerPaperAccount(workspace: LearnerWorkspace, signal?: AbortSignal): Promise<object> {
  const reply = await callPaperRpc(workspace, "export_tarnel_paper_account", {}, signal);
  return {
    ...checkPaperExport(reply, workspace.userId),
    localPendingIntent: await readPendingPaperIntent(workspace),
    localPendingReview: await readPendingPaperIntent(workspace, "review"),
  };
}
