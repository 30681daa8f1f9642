import { jsonBytes } from "./utf8";

/** The leading entries whose JSON texts together stay within the budget. Lists that grow with use keep the newest in front. */
export function withinJsonBudget<T>(entries: readonly T[], maxBytes: number): T[] {
  let bytes = 0;
  const firstOver = entries.findIndex((entry) => (bytes += jsonBytes(entry)) > maxBytes);
  return firstOver < 0 ? [...entries] : entries.slice(0, firstOver);
}
