import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { isShownEntry } from "./historyEntries";
import { useNavigationScope } from "./navigationScope";

/** Some browsers refuse a page that replaces its address more than a hundred times in half a minute. */
const rest = 400;

/**
 * The parameters of the page's address, for filters and searches. A change counts at once and reaches the address when typing
 * rests. Links and the ways back and forward bring theirs.
 */
export function useTypedQuery(): [URLSearchParams, (changes: Readonly<Record<string, string>>) => void] {
  const { search, hash, state, key } = useLocation();
  const scope = useNavigationScope();
  const navigate = useNavigate();
  const address = useMemo(() => new URLSearchParams(search).toString(), [search]);
  const [query, setQuery] = useState(address);
  const sent = useRef<readonly string[]>([]);

  // The address follows behind the typing: what this page has sent there tells it nothing new.
  useEffect(() => {
    const own = sent.current.indexOf(address);
    sent.current = own < 0 ? [] : sent.current.slice(own + 1);
    if (own < 0) setQuery(address);
  }, [address]);

  const send = useEffectEvent(() => {
    if (sent.current.at(-1) === query || !isShownEntry(scope, key)) return;
    sent.current = [...sent.current, query];
    void navigate({ search: query, hash }, { replace: true, state, preventScrollReset: true });
  });
  useEffect(() => {
    if (query === address) return undefined;
    const leaving = new AbortController();
    const timer = setTimeout(() => send(), rest);
    // A link that is pressed now must find the way back to what was typed. On touch screens, the focus moves too late for that.
    for (const event of ["pointerdown", "focusout"])
      document.addEventListener(event, () => send(), { signal: leaving.signal });
    return () => {
      clearTimeout(timer);
      leaving.abort();
    };
  }, [query, address]);

  /** An empty text takes the parameter out. */
  const change = useCallback((changes: Readonly<Record<string, string>>) => {
    setQuery((before) => {
      const next = new URLSearchParams(before);
      for (const [name, value] of Object.entries(changes)) {
        next.delete(name);
        if (value !== "") next.set(name, value);
      }
      return next.toString();
    });
  }, []);
  return [useMemo(() => new URLSearchParams(query), [query]), change];
}
