import type { ReactNode } from "react";
import { parseEntryJourney } from "../../domain/entry/entryJourney";
import { EntryContext } from "./entryJourney";

/** Until the questionnaire is built, the stored journey is shown as it is. Tests and developers put one there. */
export function KeyedEntryProvider({ storageKey, children }: { storageKey: string; children: ReactNode }) {
  const entry = parseEntryJourney(localStorage.getItem(storageKey));
  return <EntryContext value={{ entry, ready: true }}>{children}</EntryContext>;
}
