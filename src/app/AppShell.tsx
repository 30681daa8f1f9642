import { type MouseEvent, type ReactNode, useState } from "react";
import { type Location, type NavigationType, Outlet, useLocation, useNavigationType } from "react-router";
import { LearningSyncBanner } from "../features/account/LearningSyncBanner";
import { CourseCatalogStatusPanel } from "../features/lessons/CourseCatalogStatusPanel";
import { StudyReminder } from "../features/settings/StudyReminder";
import { useTextChoice } from "../ui/device/settingsPreferences";
import { useWebStudyReminder } from "../ui/device/studyReminders";
import { ScrollRestorer } from "../ui/navigation/ScrollRestorer";
import { NoticePlace } from "../ui/primitives/Notice";
import { AppTabs } from "./AppTabs";
import { pageAt } from "./pageAt";
import { PageFrame } from "./PageFrame";
import { StorageStatusBanner } from "./StorageStatusBanner";
import { tabs } from "./tabs";
import { TopBar } from "./TopBar";
import "./AppShell.css";

/** The frame around the pages: bars, messages, and the place where the page stands. */
export function AppShell() {
  useWebStudyReminder();
  const { pathname } = useLocation();
  const choose = useTextChoice();
  const { frame, mark = "", courseNotice } = pageAt(pathname);
  const hasBars = !frame;
  const isAlone = frame === "alone";
  return (
    <div className={`app-device ${mark} ${hasBars ? "has-bars" : ""}`}>
      <ScrollRestorer />
      <SkipLink to="main-content">{choose("跳到页面内容", "Skip to content")}</SkipLink>
      {hasBars && <SkipLink to="main-navigation">{choose("跳到主导航", "Skip to main navigation")}</SkipLink>}
      {!isAlone && <TopBar />}
      <main id="main-content" tabIndex={-1}>
        <StorageStatusBanner />
        {!isAlone && <LearningSyncBanner compact={frame === "lesson"} />}
        {hasBars && <StudyReminder />}
        {courseNotice && <CourseCatalogStatusPanel compact={courseNotice === "compact"} />}
        <RoutePanel key={pathname}>
          <Outlet />
        </RoutePanel>
        <NoticePlace />
      </main>
      {!isAlone && <AppTabs />}
    </div>
  );
}

/** A page moves in when it opens, and never again for changes of its own address. */
function RoutePanel({ children }: { children: ReactNode }) {
  const location = useLocation();
  const move = useNavigationType();
  const [motion] = useState(() => routeMotion(location, move));
  const { loading } = pageAt(location.pathname);
  return (
    <div className="route-panel" data-motion={motion}>
      <PageFrame loading={loading}>{children}</PageFrame>
    </div>
  );
}

function routeMotion({ pathname, key, state }: Location, move: `${NavigationType}`): string {
  const { frame, motion } = pageAt(pathname);
  if (frame || motion) return "none";
  if (tabs.some((tab) => pathname === `/${tab}`)) return "tab";
  // The entry that the tab's history began with was reached from nowhere.
  return state?.motion === "back" || (move === "POP" && key !== "default") ? "back" : "forward";
}

/** Leads past what the tab key would stop at. The address stays, or the way back would lead here again. */
function SkipLink({ to, children }: { to: string; children: string }) {
  const skip = (event: MouseEvent) => {
    event.preventDefault();
    document.getElementById(to)?.focus();
  };
  return (
    <a className="skip-link" href={`#${to}`} onClick={skip}>
      {children}
    </a>
  );
}
