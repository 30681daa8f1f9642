import { type DayKey, shanghaiDayKey } from "../base/instants";
import { type ProtectedStreakSummary, summarizeProtectedStreak } from "./learningCards";
import type { LearningCardWallet } from "./learningCardsReply";

/** What the device knows since the backend answered. */
interface Meanwhile {
  readonly passedMs: number;
  readonly studyDates: readonly DayKey[];
}

/**
 * The streak of a signed-in learner, from the days and protections that the backend confirmed. Once the day of its answer is
 * over, this device's days since then count too: without a network, a streak goes on or ends all the same.
 */
export function walletStreakSummary(
  {
    uses,
    realStudyDates,
    serverNow,
    today,
  }: Pick<LearningCardWallet, "uses" | "realStudyDates" | "serverNow" | "today">,
  { passedMs, studyDates }: Meanwhile,
): ProtectedStreakSummary {
  const protections = uses
    .filter(({ kind }) => kind === "protection")
    .map(({ requestId, date, usedAt: at }) => ({ requestId, date, at }));
  const now = Date.parse(serverNow) + passedMs;
  const isOver = shanghaiDayKey(now) > today;
  const since = isOver ? studyDates.filter((date) => date >= today) : [];
  return summarizeProtectedStreak({ protections }, [...realStudyDates, ...since], now);
}
