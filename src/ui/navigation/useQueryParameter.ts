import { useCallback } from "react";
import { type Location, useLocation, useSearchParams } from "react-router";
import { isShownEntry } from "./historyEntries";
import { useNavigationScope } from "./navigationScope";

/** What addresses have become since they were drawn. Changes that follow each other at once would take each other back. */
const changed = new WeakMap<Location, Record<string, string>>();

/** A parameter of the page's address. A change leaves no entry in the history, and the rest of the address as it was. */
export function useQueryParameter(name: string): [string | null, (value: string | undefined) => void] {
  const [query, setQuery] = useSearchParams();
  const location = useLocation();
  const scope = useNavigationScope();
  const change = useCallback(
    (value: string | undefined) => {
      if (!isShownEntry(scope, location.key)) return;
      const { [name]: _before, ...others } = changed.get(location) ?? Object.fromEntries(query);
      const next = { ...others, ...(value !== undefined && { [name]: value }) };
      changed.set(location, next);
      setQuery(next, { replace: true, state: location.state });
    },
    [name, query, setQuery, location, scope],
  );
  return [query.get(name), change];
}
