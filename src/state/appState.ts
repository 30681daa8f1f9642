import { createContext, useContext, useMemo, useSyncExternalStore } from "react";
import type { AppState, AppStateContextValue } from "./createAppState";

export const AppStateContext = createContext<AppState | undefined>(undefined);

/**
 * The learner's record and what can be done with it. A component is drawn again only when a field changes that it has
 * read, so writes elsewhere cost it nothing. Outside of rendering, fields show what is current then.
 */
export function useAppState(): AppStateContextValue {
  const state = useContext(AppStateContext);
  if (!state) throw new Error("useAppState must be used inside AppStateProvider");
  const readCurrentView = useMemo(() => viewOf(state), [state]);
  return useSyncExternalStore(state.subscribe, readCurrentView);
}

/** For what a page reads once, such as the start of a draft. Later changes don't draw it again. */
export function useAppStateOnce(): () => AppStateContextValue {
  const state = useContext(AppStateContext);
  if (!state) throw new Error("useAppStateOnce must be used inside AppStateProvider");
  return () => state.value;
}

/** Gives the same view until a field changes that somebody read from it. */
function viewOf(state: AppState): () => AppStateContextValue {
  const readNames = new Set<PropertyKey>();
  const createView = () =>
    new Proxy(state.value, {
      get(_, name) {
        readNames.add(name);
        return Reflect.get(state.value, name);
      },
    });
  let seen = state.value;
  let view = createView();
  return () => {
    const { value } = state;
    const isOutdated = [...readNames].some((name) => Reflect.get(value, name) !== Reflect.get(seen, name));
    seen = value;
    if (isOutdated) view = createView();
    return view;
  };
}
