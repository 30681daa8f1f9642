import { shanghaiDayKey } from "../base/instants";
import type { GrowthEvent } from "./growthLedgerFormat";
import { type ProtectedStreakSummary, summarizeProtectedStreak } from "./learningCards";
import type { LearningCardWallet } from "./learningCardsReply";
import { type AccountLessons, lessonTimes } from "./syncedPace";

/** What the device knows since the backend answered. */
interface Meanwhile {
  readonly passedMs: number;
  readonly events: readonly Pick<GrowthEvent, "source" | "sourceId" | "dateKey">[];
  /** Lessons as the account has them. It knows their day also when this device's clock was wrong. */
  readonly heads?: AccountLessons | undefined;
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
  { passedMs, events, heads = {} }: Meanwhile,
): ProtectedStreakSummary {
  const protections = uses
    .filter(({ kind }) => kind === "protection")
    .map(({ requestId, date, usedAt: at }) => ({ requestId, date, at }));
  const now = Date.parse(serverNow) + passedMs;
  const times = lessonTimes(heads, realStudyDates);
  const lessonDates = events
    .filter(({ source }) => source === "lesson")
    .map(({ sourceId, dateKey }) => (times.has(sourceId) ? shanghaiDayKey(times.get(sourceId)!) : dateKey));
  const since = lessonDates.filter((date) => date >= today);
  return summarizeProtectedStreak({ protections }, [...realStudyDates, ...since], now);
}
