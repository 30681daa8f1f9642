import type { ReactNode } from "react";
import "./StudyDays.css";

type WeekStripProps = {
  label: string;
  /** `title` says date and status in words. */
  days: readonly { name: string; title: string; studied: boolean; today: boolean }[];
};

/** The week as one band: cloth for the days with study, threads for the others. */
export function WeekStrip({ label, days }: WeekStripProps) {
  return (
    <ol className="week-strip" aria-label={label}>
      {days.map((day) => (
        <li
          key={day.name}
          title={day.title}
          data-studied={day.studied || undefined}
          aria-current={day.today ? "date" : undefined}
        >
          {day.name}
        </li>
      ))}
    </ol>
  );
}

type StudyMonthProps = {
  label: string;
  /** Monday first. */
  weekdays: readonly string[];
  /** Empty cells before the first day. */
  blanks: number;
  /** One `StudyDay` for each day. */
  children: ReactNode;
};

export function StudyMonth({ label, weekdays, blanks, children }: StudyMonthProps) {
  return (
    <div className="study-month" role="group" aria-label={label}>
      {weekdays.map((day) => (
        <span key={day} className="note" aria-hidden="true">
          {day}
        </span>
      ))}
      {blanks > 0 && <span aria-hidden="true" style={{ gridColumn: `span ${blanks}` }} />}
      {children}
    </div>
  );
}

type StudyDayProps = {
  date: string;
  day: number;
  /** 0 for Monday. Bands end with the week. */
  weekday: number;
  /** Says date and status in words. */
  label: string;
  status?: "studied" | "protected";
  today?: boolean;
  future?: boolean;
};

export function StudyDay({ date, day, weekday, label, status, today, future }: StudyDayProps) {
  return (
    <time
      className="study-day"
      dateTime={date}
      role="img"
      aria-label={label}
      aria-current={today ? "date" : undefined}
      data-status={status}
      data-future={future || undefined}
      data-edge={weekday === 0 ? "start" : weekday === 6 ? "end" : undefined}
    >
      {day}
      {status && <small>{status === "studied" ? "✓" : "◇"}</small>}
    </time>
  );
}
