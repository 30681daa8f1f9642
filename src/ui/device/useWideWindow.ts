import { useSyncExternalStore } from "react";

/** Where the style sheets begin to set pages in columns. */
const query = "(min-width: 960px)";

/** For what a page leaves out or closes on phones; looks alone belong into its style sheet. */
export function useWideWindow(): boolean {
  return useSyncExternalStore(subscribe, () => matchMedia(query).matches);
}

function subscribe(listener: () => void): () => void {
  const media = matchMedia(query);
  media.addEventListener("change", listener);
  return () => media.removeEventListener("change", listener);
}
