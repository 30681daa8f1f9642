import { type MouseEvent, type ReactNode, useState } from "react";
import { type Location, type NavigationType, Outlet, useLocation, useNavigationType } from "react-router";
import { LearningSyncBanner } from "../features/account/LearningSyncBanner";
import { CourseCatalogStatusPanel } from "../features/lessons/CourseCatalogStatusPanel";
import { useTextChoice } from "../ui/device/settingsPreferences";
import { useWebStudyReminder } from "../ui/device/studyReminders";
import { ScrollRestorer } from "../ui/navigation/ScrollRestorer";
import { AppTabs } from "./AppTabs";
import { isAt } from "./entrance";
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
  const isLesson = pathname.startsWith("/lesson/");
  const marks = [
    "app-device",
    pathname === "/learn" && "is-learning-home",
    isLesson && "is-lesson-session",
    isAt(pathname, "/achievements") && "is-achievements",
  ];
  const hasBars = !fillsWindow(pathname);
  return (
    <div className={marks.filter(Boolean).join(" ")}>
      <ScrollRestorer />
      <a className="skip-link" href="#main-content" onClick={skipToContent}>
        {choose("跳到页面内容", "Skip to content")}
      </a>
      {hasBars && <TopBar />}
      <main id="main-content" tabIndex={-1}>
        <StorageStatusBanner />
        {hasBars && <LearningSyncBanner compact={isLesson} />}
        {/^\/(?:learn|learning|courses|lesson)(?:\/|$)/.test(pathname) && (
          <CourseCatalogStatusPanel compact={isLesson || pathname === "/learn"} />
        )}
        <RoutePanel key={pathname}>
          <Outlet />
        </RoutePanel>
      </main>
      {hasBars && <AppTabs />}
    </div>
  );
}

/** A page moves in when it opens, and never again for changes of its own address. */
function RoutePanel({ children }: { children: ReactNode }) {
  const location = useLocation();
  const move = useNavigationType();
  const [motion] = useState(() => routeMotion(location, move));
  return (
    <div className="route-panel" data-motion={motion}>
      <PageFrame>{children}</PageFrame>
    </div>
  );
}

function routeMotion({ pathname, key, state }: Location, move: `${NavigationType}`): string {
  if (fillsWindow(pathname) || /^\/(?:lesson|challenge)(?:\/|$)/.test(pathname)) return "none";
  if (tabs.some((tab) => pathname === `/${tab}`)) return "tab";
  // The entry that the tab's history began with was reached from nowhere.
  return state?.motion === "back" || (move === "POP" && key !== "default") ? "back" : "forward";
}

/** These pages stand alone, without the bars. */
function fillsWindow(path: string): boolean {
  return isAt(path, "/profile/edit") || isAt(path, "/achievements");
}

function skipToContent(event: MouseEvent): void {
  event.preventDefault();
  document.getElementById("main-content")?.focus();
}
