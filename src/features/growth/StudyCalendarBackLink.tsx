import type { ReactNode } from "react";
import { Link } from "react-router";
import { BackControl } from "../../ui/navigation/BackControl";
import { pathOnly } from "../../ui/navigation/navigationRecord";
import { useBackNavigation } from "../../ui/navigation/useBackNavigation";

type StudyCalendarBackLinkProps = {
  /** Looks like a page's back control. */
  back?: boolean;
  children: ReactNode;
  className?: string;
  "aria-label"?: string;
};

const calendar = "/study-calendar";

/** Leads back to the study calendar. From a page that was opened elsewhere, that place becomes the calendar's own way back. */
export function StudyCalendarBackLink({ back = false, ...link }: StudyCalendarBackLinkProps) {
  const { origin, path, onClick } = useBackNavigation(calendar);
  const way =
    origin && pathOnly(origin.path) !== calendar
      ? { to: calendar, replace: true, state: { motion: "back", navigationOrigin: origin } }
      : { to: path, onClick, state: { motion: "back" } };
  return back ? <BackControl fixedDestination {...link} {...way} /> : <Link {...link} {...way} />;
}
