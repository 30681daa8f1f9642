import { useEffect, useState } from "react";
import { savedRows, saveRows } from "./historyEntries";
import { useNavigationScope } from "./navigationScope";

/**
 * How many rows of the page's long list are shown. Whoever comes back finds as many as they had asked for, and their place among
 * them. Another list, such as that of another filter, starts with the first rows again.
 */
export function useShownRows(first: number, list = ""): [number, (count: number) => void] {
  const scope = useNavigationScope();
  const [shown, setShown] = useState(() => savedRows(scope) ?? { list, count: first });
  const count = shown.list === list ? shown.count : first;
  if (shown.list !== list) setShown({ list, count });
  useEffect(() => saveRows(scope, { list, count }), [scope, list, count]);
  return [count, (next) => setShown({ list, count: next })];
}
