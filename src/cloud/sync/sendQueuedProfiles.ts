import { errorText } from "../../domain/base/errorText";
import type { GuestMigrationBatch } from "../../domain/account/migrationBatch";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { queuedProfiles } from "../../domain/sync/learningSyncWork";
import { tell } from "../../platform/windowEvents";
import { LearnerProfileConflictError, saveLearnerProfile } from "../account/learnerProfileService";
import { isLearningSpaceBlock } from "../learner/learnerGeneration";
import type { SyncRun } from "./syncRun";

type QueuedProfile = NonNullable<GuestMigrationBatch["profile"]>;

/** Brings names and avatars that guests took along into the account's profile. */
export async function sendQueuedProfiles(run: SyncRun): Promise<void> {
  const { userId } = run.workspace;
  for (const { requestId, input, expectedRevision } of queuedProfiles(await run.read())) {
    try {
      const { profile } = await saveLearnerProfile(userId, input, expectedRevision, requestId, run.signal);
      await run.write((document, record) => ({
        state: { ...document, displayName: profile.displayName, profileAvatar: profile.avatar },
        journal: withOutcome(record, requestId, { status: "accepted" }),
      }));
      tell("tarnel-profile-imported", { userId });
    } catch (error) {
      if (run.signal.aborted || isLearningSpaceBlock(error)) throw error;
      const isConflict = error instanceof LearnerProfileConflictError;
      const message = errorText(error, "资料迁入未完成，已保留待确认请求。");
      await run.writeRecord((record) =>
        withOutcome(record, requestId, { status: isConflict ? "conflict" : "queued", message }),
      );
      if (!isConflict) throw error;
    }
  }
}

function withOutcome(
  record: LearningSyncRecord,
  requestId: string,
  outcome: Pick<QueuedProfile, "status" | "message">,
): LearningSyncRecord {
  const migrations = record.migrations?.map((batch) => {
    if (batch.profile?.requestId !== requestId) return batch;
    const { message: _former, ...profile } = batch.profile;
    return { ...batch, profile: { ...profile, ...outcome } };
  });
  return { ...record, ...(migrations && { migrations }) };
}
