import { type ProtectedStreakSummary, summarizeProtectedStreak } from "./learningCards";
import type { LearningCardWallet } from "./learningCardsReply";

/** The streak of a signed-in learner, from the days and protections that the backend confirmed. */
export function walletStreakSummary({ uses, realStudyDates, serverNow }: LearningCardWallet): ProtectedStreakSummary {
  const protections = uses
    .filter(({ kind }) => kind === "protection")
    .map(({ requestId, date, usedAt: at }) => ({ requestId, date, at }));
  return summarizeProtectedStreak({ protections }, realStudyDates, Date.parse(serverNow));
}
