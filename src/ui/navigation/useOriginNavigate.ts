import { useCallback } from "react";
import { type NavigateOptions, type To, createPath, useLocation, useNavigate } from "react-router";
import { isPlainRecord } from "../../domain/base/schema";
import { currentHistoryIndex, saveScrollPosition, writeDeparture } from "./historyEntries";
import { toSafeInternalPath } from "./internalPath";
import { type NavigationRecord, type NavigationState, parseNavigationRecord } from "./navigationRecord";
import { useNavigationScope } from "./navigationScope";

/** Gives a `navigate` after which the new page's back control leads to where the learner is now. */
export function useOriginNavigate() {
  const navigate = useNavigate();
  const location = useLocation();
  const scope = useNavigationScope();
  return useCallback(
    /** `preserveOrigin` is for moves within a page: the way back stays as it was. */
    (to: To, options: NavigateOptions = {}, pressed?: Element | null, preserveOrigin = false) => {
      const path = toSafeInternalPath(createPath(location));
      const { navigationOrigin, navigationView }: NavigationState = location.state ?? {};
      const origin = parseNavigationRecord(navigationOrigin, scope) ?? undefined;
      const departure: NavigationRecord | undefined =
        scope === "" || path === null
          ? undefined
          : {
              version: 1,
              scope,
              key: location.key,
              path,
              ...(location.pathname === "/portfolio" &&
                navigationView === "portfolio-assets" && { view: navigationView }),
              y: Math.max(0, window.scrollY),
              index: currentHistoryIndex(),
              ...(pressed?.id && { anchor: { id: pressed.id, top: pressed.getBoundingClientRect().top } }),
            };
      if (departure) {
        saveScrollPosition(scope, location.key, departure.y);
        writeDeparture(departure);
      }
      const newOrigin = preserveOrigin ? origin : departure && { ...departure, ...(origin && { parent: origin }) };
      const state = { ...(isPlainRecord(options.state) && options.state), navigationOrigin: newOrigin };
      void navigate(to, { ...options, state });
    },
    [navigate, location, scope],
  );
}
