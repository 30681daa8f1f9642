import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { onReturn } from "../../platform/learnerReturn";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { stoppable } from "../../platform/stoppable";
import { hear } from "../../platform/windowEvents";
import { useAppState } from "../../state/appState";
import { commitJournal } from "../../state/journal/commitJournal";
import { EntryContext } from "./entryJourney";
import { EntryStore } from "./entryStore";

type EntryProviderProps = { storageKey: string; children: ReactNode };

/** Gives the pages below it the questionnaire of one workspace. Another workspace begins afresh. */
export function KeyedEntryProvider({ storageKey, children }: EntryProviderProps) {
  return (
    <EntryProvider key={storageKey} storageKey={storageKey}>
      {children}
    </EntryProvider>
  );
}

function EntryProvider({ storageKey, children }: EntryProviderProps) {
  const { workspace } = useLearnerSession();
  const { getLocalWriteStamp } = useAppState();
  const [store] = useState(() => new EntryStore(workspace, getLocalWriteStamp));
  const state = useSyncExternalStore(store.subscribe, store.get);
  useEffect(() => {
    const load = () => void store.load();
    const { state: scope } = workspaceStorageKeys(workspace);
    load();
    return stoppable((signal) => {
      onChangeElsewhere(storageKey, load, signal);
      onReturn(load, signal);
      hear("tarnel-preferences-updated", (change) => change.scope === scope && load(), signal);
      signal.addEventListener("abort", commitJournal.subscribeJournalKey(storageKey, load));
    });
  }, [store, storageKey, workspace]);
  const entry = useMemo(() => ({ ...state, update: store.update, retry: () => void store.load() }), [state, store]);
  return <EntryContext value={entry}>{children}</EntryContext>;
}
