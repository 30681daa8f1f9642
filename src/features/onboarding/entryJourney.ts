import { createContext, useContext } from "react";
import type { EntryState, EntryStore } from "./entryStore";

/** Where this workspace stands in the questionnaire, and what can be done about it. */
export interface Entry extends EntryState {
  /** Stores a change of the journey. Says no when it wasn't stored; `error` tells why. */
  readonly update: EntryStore["update"];
  /** Reads the stored journey again. */
  readonly retry: () => void;
}

export const EntryContext = createContext<Entry | undefined>(undefined);

export function useEntryJourney(): Entry {
  const entry = useContext(EntryContext);
  if (!entry) throw new Error("Missing EntryProvider");
  return entry;
}
