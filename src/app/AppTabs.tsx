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
    <nav id="main-navigation" tabIndex={-1} className="app-tabs" aria-label={choose("主导航", "Main navigation")}>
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
