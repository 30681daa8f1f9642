import type { LearnerWorkspace } from "../../domain/learner/storageKeys";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { guardLearnerCloudWrite } from "../learner/guardLearnerCloudWrite";
import { LearnerDataUnavailableError } from "../learner/learnerData";

/** Comes before each save of a profile that the learner has asked for. */
export async function guardProfileSave(workspace: LearnerWorkspace, stamp: LocalWriteStamp): Promise<void> {
  try {
    await guardLearnerCloudWrite(workspace, stamp);
  } catch (error) {
    if (!(error instanceof LearnerDataUnavailableError)) throw error;
    throw new Error("个人资料未确认，请检查连接后重试，当前修改已保留。", { cause: error });
  }
}
