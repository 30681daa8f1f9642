import { type ReactNode, useLayoutEffect, useSyncExternalStore } from "react";
import { LiveValue } from "../../platform/liveValue";

const reports = new LiveValue(0);

/** What a page itself says about the state of the courses. The shell then keeps silent, so that it is said once. */
export function CatalogReport({ children }: { children: ReactNode }) {
  useLayoutEffect(() => {
    reports.set(reports.get() + 1);
    return () => reports.set(reports.get() - 1);
  }, []);
  return children;
}

export function useIsCatalogReported(): boolean {
  return useSyncExternalStore(reports.subscribe, reports.get) > 0;
}
