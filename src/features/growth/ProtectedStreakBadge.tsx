import type { ReactNode } from "react";
import { createPath, useLocation, useSearchParams } from "react-router";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { StudyCalendarBackLink } from "./StudyCalendarBackLink";
import { useStudyStreak } from "./useStudyStreak";

/** The learning streak, which leads to its calendar. */
export function ProtectedStreakBadge() {
  const translate = useInterfaceText();
  const { streak } = useStudyStreak();
  const spoken = streak
    ? translate("学习连胜 {0} 天", streak.streakDays) +
      (streak.protectedDays > 0 ? translate("，含{0}天保护", streak.protectedDays) : "")
    : translate("云端学习连胜尚未核对");
  return (
    <CalendarLink className="lone-link" aria-label={spoken}>
      <strong>{streak?.streakDays ?? "—"}</strong> {translate("连胜")}
      {streak !== null && streak.protectedDays > 0 && (
        <span title={translate("实际学习{0}天，保护{1}天", streak.actualStudyDays, streak.protectedDays)}>◇</span>
      )}
    </CalendarLink>
  );
}

function CalendarLink(link: { className: string; "aria-label": string; children: ReactNode }) {
  const location = useLocation();
  const [query] = useSearchParams();
  if (location.pathname === "/learning-cards" && query.get("from") === "calendar")
    return <StudyCalendarBackLink {...link} />;
  const isHere = location.pathname === "/study-calendar";
  return <OriginLink {...link} to={isHere ? createPath(location) : "/study-calendar"} />;
}
