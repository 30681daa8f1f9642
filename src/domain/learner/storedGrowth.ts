/*
 * Gives a restored document its growth ledger. A stored one is validated and must add up to the XP
 * shown. Without one, a ledger is opened from the stored XP, streak and study dates and from what
 * `learned` holds, which must be cleaned beforehand because it is counted here without another
 * check.
 */
import { isDayKey } from "../base/instants";
import { integer, type PlainRecord } from "../base/schema";
import { buildAchievements, countCorrectAnswers, isAchievementEarned } from "../growth/achievements";
import { createGrowthLedger } from "../growth/growthLedger";
import { type GrowthLedger, totalGrowthXp, validateGrowthLedger } from "../growth/growthLedgerFormat";
import type { LearnerStateDocument } from "./learnerDocument";

type LearnedSoFar = Pick<
  LearnerStateDocument,
  "completedLessonIds" | "quizAttempts" | "dailyRewardClaims" | "localActivities"
>;

const count = integer(0);

/** The growth ledger of a stored document, with the XP that the document shows. Throws when the two don't agree. */
export function readGrowthLedger(stored: PlainRecord, learned: LearnedSoFar): GrowthLedger {
  // `null` isn't missing: it goes on to validation, so a damaged ledger isn't replaced by a new
  // one.
  if (stored.growthLedger === undefined) return openGrowthLedger(stored, learned);
  const ledger = validateGrowthLedger(stored.growthLedger);
  if (stored.xp !== totalGrowthXp(ledger)) throw new Error("The document shows other XP than its growth ledger.");
  return ledger;
}

/** Documents from before there were ledgers begin one with what they show. */
function openGrowthLedger(stored: PlainRecord, learned: LearnedSoFar): GrowthLedger {
  // Missing XP counts as 0, while a value such as 0.5 throws. A faulty streak is forgiven and
  // becomes 0.
  const { xp: shownXp = 0, studyDates, lastStudyDate } = stored;
  const xp = count(shownXp);
  if (xp === undefined) throw new Error("The document's XP is no count.");
  const streakDays = count(stored.streakDays) ?? 0;
  const achievements = buildAchievements({
    completedLessonCount: learned.completedLessonIds.length,
    correctAnswerCount: countCorrectAnswers(learned.quizAttempts),
    activeStreakDays: streakDays,
    dailyCheckInCount: learned.dailyRewardClaims.length,
    localPracticeCount: learned.localActivities.length,
  });
  // The achievements come after the spread, so they win over whatever the new ledger holds. One
  // lesson and a streak of 4 give `first-lesson` and `streak-three`.
  return {
    ...createGrowthLedger({
      xp,
      completedLessonIds: learned.completedLessonIds,
      studyDates: (Array.isArray(studyDates) ? studyDates : [lastStudyDate]).filter(isDayKey),
      streakDays,
    }),
    earnedAchievementIds: achievements.filter(isAchievementEarned).map(({ id }) => id),
  };
}
