import { errorText } from "../../domain/base/errorText";
import type { UnifiedXpClaim, UnifiedXpQueue } from "../../domain/growth/xpClaimFormat";
import { attachXpClaimTask, settleXpClaim } from "../../domain/growth/xpClaims";
import { UnifiedXpClaimError } from "../../domain/sync/learningReplies";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { tell } from "../../platform/windowEvents";
import { assertNoOpenDataAction } from "../learner/dataActions";
import { isLearningSpaceBlock } from "../learner/learnerGeneration";
import type { SyncRun } from "./syncRun";
import { claimUnifiedLessonXp, requestUnifiedXpClaim } from "./xpClaimService";

const maxSteps = 2000;

/** Collects the XP for lessons that the server has confirmed, oldest first. Gives whether all that could be settled is. */
export async function confirmXpClaims(run: SyncRun): Promise<boolean> {
  for (let step = 0; step < maxSteps; step += 1) {
    const record = await run.read();
    const claim = record.unifiedLearningXp?.pending[0];
    if (!claim || record.paused) return true;
    try {
      await takeStep(run, claim, record);
    } catch (error) {
      if (run.signal.aborted || isLearningSpaceBlock(error)) throw error;
      if (claim.task && error instanceof UnifiedXpClaimError && error.kind === "expired") {
        await writeQueue(run, claim, (queue) => settleXpClaim(queue, claim, "expired"));
      } else {
        const problem = errorText(error, "服务器学习积分尚未确认，原请求保留。").slice(0, 2000);
        await run.writeRecord((current) => withProblem(current, problem));
        return false;
      }
    }
  }
  return true;
}

/** First the server names the task that a claim is for, then it pays. */
async function takeStep(
  run: SyncRun,
  claim: UnifiedXpClaim,
  { cloudGeneration = 0 }: LearningSyncRecord,
): Promise<void> {
  const { ownerId, generation } = claim;
  if (ownerId !== run.workspace.userId || generation !== cloudGeneration) throw new UnifiedXpClaimError("identity");
  await assertNoOpenDataAction(run.workspace);
  if (!claim.task) {
    const { task, reason } = await requestUnifiedXpClaim(claim, run.signal);
    const outcome = reason === "expired" ? reason : "ineligible";
    await writeQueue(run, claim, (queue) =>
      task ? attachXpClaimTask(queue, claim, task) : settleXpClaim(queue, claim, outcome),
    );
    return;
  }
  const receipt = await claimUnifiedLessonXp(claim, run.signal);
  await writeQueue(run, claim, (queue) => settleXpClaim(queue, claim, "claimed", receipt));
  tell("tarnel-learning-xp-confirmed", { ownerId, generation });
}

function writeQueue(
  run: SyncRun,
  { generation }: UnifiedXpClaim,
  change: (queue: UnifiedXpQueue) => UnifiedXpQueue,
): Promise<void> {
  return run.writeRecord((record) => {
    const { unifiedLearningXp: queue, cloudGeneration = 0 } = record;
    if (!queue || cloudGeneration !== generation) throw new Error("The learning space changed under its XP claims.");
    return { ...record, unifiedLearningXp: change(queue) };
  });
}

function withProblem(record: LearningSyncRecord, problem: string): LearningSyncRecord {
  const { unifiedLearningXp: queue } = record;
  return queue && queue.problem !== problem ? { ...record, unifiedLearningXp: { ...queue, problem } } : record;
}
