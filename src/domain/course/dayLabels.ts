import type { Lesson } from "./lesson";

/** The number of the course's day, as the label of a lesson has it. */
export function dayIn(dayLabel: string): string | undefined {
  return /第\s*(\d+)\s*天/.exec(dayLabel)?.[1];
}

export function lessonsOfOutlineDay(lessons: readonly Lesson[], day: number): Lesson[] {
  return lessons.filter(({ dayLabel }) => Number(/第( ?)(\d+)\1天/.exec(dayLabel)?.[2]) === day);
}

/** The lessons in the order in which their labels count them: by day, then by lesson. */
export function sortByDayLabel(lessons: readonly Lesson[]): Lesson[] {
  const day = ({ dayLabel }: Lesson) => Number(/第 (\d+) 天/.exec(dayLabel)?.[1] ?? 0);
  const number = ({ dayLabel }: Lesson) => Number(/第 (\d+) 课/.exec(dayLabel)?.[1] ?? 0);
  return lessons.toSorted((a, b) => day(a) - day(b) || number(a) - number(b));
}
