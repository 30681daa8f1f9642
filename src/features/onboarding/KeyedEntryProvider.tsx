import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { stoppable } from "../../platform/stoppable";
import { useAppState } from "../../state/appState";
import { onPreferenceNews } from "../../state/questionnaire/preferenceNews";
import { EntryContext } from "./entryJourney";
import { EntryStore } from "./entryStore";

/** Gives the pages below it the questionnaire of one workspace. Another workspace begins afresh. */
export function KeyedEntryProvider({ storageKey, children }: { storageKey: string; children: ReactNode }) {
  return <EntryProvider key={storageKey}>{children}</EntryProvider>;
}

function EntryProvider({ children }: { children: ReactNode }) {
  const { workspace } = useLearnerSession();
  const { getLocalWriteStamp } = useAppState();
  const [store] = useState(() => new EntryStore(workspace, getLocalWriteStamp));
  const state = useSyncExternalStore(store.subscribe, store.get);
  useEffect(() => {
    const load = () => void store.load();
    load();
    return stoppable((signal) => onPreferenceNews(workspace, "entry", load, signal));
  }, [store, workspace]);
  const entry = useMemo(() => ({ ...state, update: store.update, retry: () => void store.load() }), [state, store]);
  return <EntryContext value={entry}>{children}</EntryContext>;
}
