import { createContext, useContext } from "react";

/**
 * Says whose pages the records of this moment describe: the learner's state key and its write epoch. Empty while nobody's
 * records are open; nothing is remembered then.
 */
export const NavigationScopeContext = createContext("");

export function useNavigationScope(): string {
  return useContext(NavigationScopeContext);
}
