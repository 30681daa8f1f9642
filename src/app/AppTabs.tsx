import { useEffect } from "react";
import { useLocation } from "react-router";
import { useTextChoice } from "../ui/device/settingsPreferences";
import { Icon } from "../ui/icons/Icon";
import { OriginLink } from "../ui/navigation/OriginLink";
import type { TabId } from "./routePage";
import { tabForPath, tabs } from "./tabs";
import "./AppTabs.css";

/** The five areas: along the lower edge on phones, in a rail at the left on the desktop. */
export function AppTabs() {
  const { pathname, search } = useLocation();
  const choose = useTextChoice();
  useEffect(markLeftFields, []);
  const activeTab = tabForPath(pathname, search);
  const place = pathname === `/${activeTab}` ? "page" : "location";
  const labels: Record<TabId, string> = {
    learn: choose("学习", "Learn"),
    tools: choose("工具", "Tools"),
    portfolio: choose("组合", "Portfolio"),
    leaderboard: choose("排行", "Ranks"),
    profile: choose("我的", "Profile"),
  };
  return (
    <nav
      id="main-navigation"
      tabIndex={-1}
      className="app-tabs"
      aria-label={choose("主导航", "Main navigation")}
      data-belated-press="off"
    >
      {tabs.map((tab) => {
        const isActive = tab === activeTab;
        return (
          <OriginLink key={tab} to={`/${tab}`} className={isActive ? "active" : ""} aria-current={isActive && place}>
            <Icon name={tab} />
            {labels[tab]}
          </OriginLink>
        );
      })}
    </nav>
  );
}

/**
 * Marks a field for a moment once a press takes the focus from it. The tabs, which make room for it in low windows, stay away that
 * long: what was pressed after typing would move, or lie under them, before the press is over. Whoever goes on by keys has them back
 * at once, so that the browser brings the next control into view above them.
 */
function markLeftFields(): () => void {
  const mark = () => {
    const field = document.activeElement;
    if (!(field instanceof HTMLElement)) return;
    field.dataset["wasLeft"] = "";
    setTimeout(() => delete field.dataset["wasLeft"], 300);
  };
  document.addEventListener("mousedown", mark, { capture: true });
  return () => document.removeEventListener("mousedown", mark, { capture: true });
}
