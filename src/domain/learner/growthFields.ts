import { isAchievementEarned, learnerAchievements } from "../growth/achievements";
import { type GrowthLedger, isOverfull, totalGrowthXp } from "../growth/growthLedgerFormat";
import { summarizeStudyStreak } from "../growth/growthSummary";
import type { LearnerStateDocument } from "./learnerDocument";

/** The fields of a learner document that follow from its growth ledger. */
export function growthFields(growthLedger: GrowthLedger, now: number) {
  const { studyDates, streakDays, lastStudyDate } = summarizeStudyStreak(growthLedger, now);
  return { xp: totalGrowthXp(growthLedger), growthLedger, streakDays, lastStudyDate, studyDates };
}

/** What every write ends with: achievements reached by it are kept for good, and nobody but the ledger says what was earned. */
export function settleGrowth(
  before: LearnerStateDocument,
  after: LearnerStateDocument,
  now = Date.now(),
): LearnerStateDocument {
  if (after === before) return after;
  const reached = learnerAchievements(after, now).filter(isAchievementEarned);
  const earnedAchievementIds = new Set([
    ...(before.growthLedger.earnedAchievementIds ?? []),
    ...(after.growthLedger.earnedAchievementIds ?? []),
    ...reached.map(({ id }) => id),
  ]);
  // A ledger that stays the same object needn't be checked and written as text again.
  const isSettled = after.growthLedger.earnedAchievementIds?.length === earnedAchievementIds.size;
  const settled = isSettled
    ? after.growthLedger
    : { ...after.growthLedger, earnedAchievementIds: [...earnedAchievementIds] };
  // Nothing could be saved with a ledger that is longer than allowed.
  const ledger = !isSettled && isOverfull(settled) ? after.growthLedger : settled;
  return { ...after, ...growthFields(ledger, now) };
}
