import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { workspaceStorageKeys } from "../../domain/learner/storageKeys";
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
    const hearTab = ({ key }: StorageEvent) => {
      // Without a key, everything was cleared.
      if (key === null || key === storageKey) load();
    };
    const { state: scope } = workspaceStorageKeys(workspace);
    const hearSync = (event: Event) => {
      if (event instanceof CustomEvent && event.detail?.scope === scope) load();
    };
    load();
    window.addEventListener("storage", hearTab);
    window.addEventListener("focus", load);
    window.addEventListener("tarnel-preferences-updated", hearSync);
    const endCommits = commitJournal.subscribeJournalKey(storageKey, load);
    return () => {
      window.removeEventListener("storage", hearTab);
      window.removeEventListener("focus", load);
      window.removeEventListener("tarnel-preferences-updated", hearSync);
      endCommits();
    };
  }, [store, storageKey, workspace]);
  const entry = useMemo(() => ({ ...state, update: store.update, retry: () => void store.load() }), [state, store]);
  return <EntryContext value={entry}>{children}</EntryContext>;
}
