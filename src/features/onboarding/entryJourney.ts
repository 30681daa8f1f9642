import { createContext, useContext } from "react";
import type { EntryJourney } from "../../domain/entry/entryJourney";

interface Entry {
  readonly entry: EntryJourney;
  /** The stored journey has been read. */
  readonly ready: boolean;
}

export const EntryContext = createContext<Entry | undefined>(undefined);

export function useEntryJourney(): Entry {
  const entry = useContext(EntryContext);
  if (!entry) throw new Error("Missing EntryProvider");
  return entry;
}
