import { useCallback } from "react";
import { useLocation, useSearchParams } from "react-router";

/** A parameter of the page's address. A change leaves no entry in the history, and the rest of the address as it was. */
export function useQueryParameter(name: string): [string | null, (value: string | undefined) => void] {
  const [query, setQuery] = useSearchParams();
  const { state } = useLocation();
  const change = useCallback(
    (value: string | undefined) => {
      const { [name]: _before, ...others } = Object.fromEntries(query);
      setQuery({ ...others, ...(value !== undefined && { [name]: value }) }, { replace: true, state });
    },
    [name, query, setQuery, state],
  );
  return [query.get(name), change];
}
