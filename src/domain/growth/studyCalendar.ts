import { addDays, dayNumber, shanghaiDayKey, shanghaiWeekKey, weekKeyOfDay, type DayKey } from "../base/instants";

interface StudyWeekDay {
  readonly dateKey: DayKey;
  readonly weekday: string;
  readonly studied: boolean;
  readonly isToday: boolean;
}

interface StudyMonthDay {
  readonly dateKey: DayKey;
  readonly status: "studied" | "protected" | "none";
  readonly isToday: boolean;
  readonly isFuture: boolean;
}

const weekdays = ["周一", "周二", "周三", "周四", "周五", "周六", "周日"];

/** The stored streak while it can still be continued: a day without study is only missed once it is over. */
export function activeStreakDays(storedStreak: number, lastStudyDate: DayKey | null, now: number): number {
  const today = shanghaiDayKey(now);
  const alive = lastStudyDate === today || lastStudyDate === addDays(today, -1);
  return alive && Number.isInteger(storedStreak) ? Math.max(0, storedStreak) : 0;
}

export function buildStudyWeek(studyDates: readonly DayKey[], now: number): StudyWeekDay[] {
  const today = shanghaiDayKey(now);
  return weekdays.map((weekday, index) => {
    const dateKey = addDays(shanghaiWeekKey(now), index);
    return { dateKey, weekday, studied: studyDates.includes(dateKey), isToday: dateKey === today };
  });
}

/** The month that an address asks for, as `YYYY-MM`, or the current one when there is nothing to show for it. */
export function calendarMonth(asked: string | null, now: number): string {
  const current = shanghaiDayKey(now).slice(0, 7);
  const shown = asked !== null && /^\d{4}-(0[1-9]|1[0-2])$/.test(asked) && asked >= "1970-01" && asked <= current;
  return shown ? asked : current;
}

export function addMonths(month: string, months: number): string {
  const date = new Date(`${month}-01T00:00:00.000Z`);
  date.setUTCMonth(date.getUTCMonth() + months);
  return date.toISOString().slice(0, 7);
}

/** The cells of a month in whole weeks from Monday on; those outside the month are empty. */
export function buildStudyMonth(
  month: string,
  stats: { readonly realStudyDates: readonly DayKey[]; readonly protectedDates: readonly DayKey[] } | null,
  now: number,
): (StudyMonthDay | undefined)[] {
  const today = shanghaiDayKey(now);
  const studied = new Set(stats?.realStudyDates);
  const covered = new Set(stats?.protectedDates);
  const firstMonday = weekKeyOfDay(`${month}-01`);
  const nextMonth = `${addMonths(month, 1)}-01`;
  const weeks = Math.ceil((dayNumber(nextMonth) - dayNumber(firstMonday)) / 7);
  return Array.from({ length: weeks * 7 }, (_, index) => {
    const dateKey = addDays(firstMonday, index);
    if (!dateKey.startsWith(month)) return undefined;
    const status = studied.has(dateKey) ? "studied" : covered.has(dateKey) ? "protected" : "none";
    return { dateKey, status, isToday: dateKey === today, isFuture: dateKey > today };
  });
}
