import { streamOf } from "./learningHead";
import type { LearningSyncRecord } from "./learningSyncRecord";

/** Whether there is anything to send that the last run hasn't tried. */
export function hasLearningSyncWork(record: LearningSyncRecord): boolean {
  return waits(record, (problem) => problem !== undefined);
}

/** Whether there is anything to send, once more or for the first time. Conflicts wait for the learner. */
export function hasUnsentLearning(record: LearningSyncRecord): boolean {
  return waits(record, (problem) => problem === "conflict");
}

/** Names all that waits, whatever stands in its way. Study time has time itself: it would be news every minute. */
export function learningSyncWork({ pending, preferences, unifiedLearningXp, ...record }: LearningSyncRecord): string {
  return [
    ...pending.flatMap(({ id, kind }) => (kind === "study" ? [] : id)),
    ...queuedProfiles(record).map(({ requestId }) => requestId),
    ...(preferences?.pending ?? []).map(({ id }) => id),
    ...(unifiedLearningXp?.pending ?? []).map(({ eventId }) => eventId),
  ].join();
}

/** Names and avatars that guests brought along and that the account's profile hasn't taken yet. */
export function queuedProfiles({ migrations = [] }: Pick<LearningSyncRecord, "migrations">) {
  return migrations.flatMap(({ profile }) => (profile?.status === "queued" ? [profile] : []));
}

function waits(record: LearningSyncRecord, isHeldBackBy: (problem: string | undefined) => boolean): boolean {
  const { pending, problems, preferences, unifiedLearningXp } = record;
  return (
    pending.some((event) => !isHeldBackBy(problems[streamOf(event)]?.kind)) ||
    queuedProfiles(record).some(({ message }) => !isHeldBackBy(message === undefined ? undefined : "network")) ||
    (preferences?.pending ?? []).some(({ kind }) => !isHeldBackBy(preferences?.problems[kind]?.kind)) ||
    (unifiedLearningXp?.pending ?? []).length > 0
  );
}
