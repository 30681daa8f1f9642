import type { GrowthEvent } from "./growthLedgerFormat";
import { type ProtectedStreakSummary, summarizeProtectedStreak } from "./learningCards";
import type { LearningCardWallet } from "./learningCardsReply";

/** What the device knows since the backend answered. */
interface Meanwhile {
  readonly passedMs: number;
  readonly events: readonly Pick<GrowthEvent, "source" | "dateKey">[];
}

/**
 * The streak of a signed-in learner, from the days and protections that the backend confirmed, and from the lessons on this
 * device since then: without a network, a streak goes on or ends all the same. A day with a review alone is none for the account.
 */
export function walletStreakSummary(
  {
    uses,
    realStudyDates,
    serverNow,
    today,
  }: Pick<LearningCardWallet, "uses" | "realStudyDates" | "serverNow" | "today">,
  { passedMs, events }: Meanwhile,
): ProtectedStreakSummary {
  const protections = uses
    .filter(({ kind }) => kind === "protection")
    .map(({ requestId, date, usedAt: at }) => ({ requestId, date, at }));
  const now = Date.parse(serverNow) + passedMs;
  const since = events.filter(({ source, dateKey }) => source === "lesson" && dateKey >= today);
  const lessonDates = since.map(({ dateKey }) => dateKey);
  return summarizeProtectedStreak({ protections }, [...realStudyDates, ...lessonDates], now);
}
