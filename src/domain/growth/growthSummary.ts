import { addDays, type DayKey, dayNumber, shanghaiDayKey, shanghaiWeekKey } from "../base/instants";
import { type GrowthLedger, growthXpPolicy, totalGrowthXp } from "./growthLedgerFormat";

export interface StudySummary {
  readonly studyDates: DayKey[];
  readonly streakDays: number;
  readonly longestStreakDays: number;
  readonly totalStudyDays: number;
  readonly lastStudyDate: DayKey | null;
}

export interface GrowthSummary extends StudySummary {
  readonly xp: number;
  readonly todayXp: number;
  readonly remainingDailyXp: number;
  readonly level: number;
  /** Percent of the way from this level to the next. */
  readonly levelProgress: number;
  readonly levelStartXp: number;
  readonly nextLevelXp: number;
  readonly weekNewLessons: number;
  readonly weekRewardPaid: boolean;
}

export function summarizeGrowth(ledger: GrowthLedger, now = Date.now()): GrowthSummary {
  const xp = totalGrowthXp(ledger);
  const today = shanghaiDayKey(now);
  const week = shanghaiWeekKey(now);
  const todayXp = ledger.events.reduce((sum, event) => (event.dateKey === today ? sum + event.amountXp : sum), 0);
  const level = Math.floor((1 + Math.sqrt(1 + xp / 12.5)) / 2);
  const levelStartXp = 50 * level * (level - 1);
  const nextLevelXp = 50 * level * (level + 1);
  return {
    xp,
    todayXp,
    remainingDailyXp: growthXpPolicy.dailyCap - todayXp,
    level,
    levelProgress: ((xp - levelStartXp) / (nextLevelXp - levelStartXp)) * 100,
    levelStartXp,
    nextLevelXp,
    weekNewLessons: countLessonsOfWeek(ledger, week),
    weekRewardPaid: ledger.events.some((event) => event.source === "weekly" && event.sourceId === week),
    ...summarizeStudyStreak(ledger, now),
  };
}

/** The streak lives while its last day is today or yesterday; the longest one stays for good. */
export function summarizeStudyStreak(ledger: GrowthLedger, now = Date.now()): StudySummary {
  const studyDates = growthStudyDates(ledger);
  let previous = Number.NaN;
  let run = 0;
  let longestStreakDays = ledger.baselineLongestStreak;
  for (const date of studyDates) {
    const day = dayNumber(date);
    run = day === previous + 1 ? run + 1 : 1;
    longestStreakDays = Math.max(longestStreakDays, run);
    previous = day;
  }
  const lastStudyDate = studyDates.at(-1) ?? null;
  const today = shanghaiDayKey(now);
  const isAlive = lastStudyDate === today || lastStudyDate === addDays(today, -1);
  return {
    studyDates,
    streakDays: isAlive ? run : 0,
    longestStreakDays,
    totalStudyDays: studyDates.length,
    lastStudyDate,
  };
}

export function growthStudyDates(ledger: GrowthLedger): DayKey[] {
  const dates = new Set(ledger.baselineStudyDates);
  for (const event of ledger.events) if (event.learning) dates.add(event.dateKey);
  return [...dates].toSorted();
}

/** Each lesson has one event at most, so events are lessons. Lessons that the daily limits left unpaid count too. */
export function countLessonsOfWeek(ledger: GrowthLedger, week: DayKey): number {
  const nextWeek = addDays(week, 7);
  return ledger.events.filter((event) => event.source === "lesson" && event.dateKey >= week && event.dateKey < nextWeek)
    .length;
}
