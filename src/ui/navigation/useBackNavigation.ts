import type { MouseEvent } from "react";
import { useMemo } from "react";
import { useLocation, useNavigate } from "react-router";
import { backLabelFor } from "./backLabel";
import { isPreviousHistoryEntry } from "./historyEntries";
import { toSafeInternalPath } from "./internalPath";
import { type NavigationState, parseNavigationRecord } from "./navigationRecord";
import { useNavigationScope } from "./navigationScope";
import { opensElsewhere } from "./OriginLink";

/** The way back: to where the page was opened from, or to a fixed place when nobody knows. */
export function useBackNavigation(fallback: string, fallbackLabel?: string) {
  const navigate = useNavigate();
  const scope = useNavigationScope();
  const state: NavigationState | null = useLocation().state;
  const origin = useMemo(() => parseNavigationRecord(state?.navigationOrigin, scope), [state, scope]);
  const path = origin?.path ?? toSafeInternalPath(fallback) ?? "/learn";

  const go = () => {
    if (origin && isPreviousHistoryEntry(origin)) return void navigate(-1);
    // The page comes back with its own way back, so that several steps in a row work after a reload too.
    const { parent, view } = origin ?? {};
    const restored = {
      motion: "back",
      ...(origin && { navigationRestore: origin }),
      ...(parent && { navigationOrigin: parent }),
      ...(view && { navigationView: view }),
    } satisfies NavigationState;
    return void navigate(path, { replace: true, state: restored });
  };
  const onClick = (event: MouseEvent) => {
    if (opensElsewhere(event)) return;
    event.preventDefault();
    go();
  };
  return { go, onClick, path, origin, hasSource: origin !== null, label: backLabelFor(path, fallbackLabel) };
}
