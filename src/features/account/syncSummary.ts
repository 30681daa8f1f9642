import type { LearningSyncStatus } from "../../cloud/sync/learningSync";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";

/** Events of lessons, and answers to questionnaires. */
export function countWaiting({ pending, preferences }: LearningSyncRecord): number {
  return pending.length + (preferences?.pending.length ?? 0);
}

/** What waits on this device: learning, answers to questionnaires, and claims of XP. */
export function countUnsynced(journal: LearningSyncRecord): number {
  return countWaiting(journal) + (journal.unifiedLearningXp?.pending.length ?? 0);
}

/** The learner has to look after something: it won't be solved by waiting. */
export const syncNeedsCare = "有记录需要处理";

/** How the account's page sums up the sync. Empty when there is nothing to say. */
export function syncSummary({ journal, problem, working }: Omit<LearningSyncStatus, "ready">): string {
  if (problem || (journal && needsCare(journal))) return syncNeedsCare;
  if (working) return "正在同步学习记录…";
  if (journal && countUnsynced(journal) > 0) return "学习记录待同步";
  return journal?.lastSuccessAt === undefined ? "等待核对学习记录" : "";
}

function needsCare({ paused, problems, preferences, unifiedLearningXp }: LearningSyncRecord): boolean {
  const known = { ...problems, ...preferences?.problems };
  return paused || Object.keys(known).length > 0 || unifiedLearningXp?.problem !== undefined;
}
