import { useEffect, useState, useSyncExternalStore } from "react";
import { finishSaves, hasOpenSaves } from "../../platform/openSaves";
import { Draft, type SaveDraft } from "./draft";

/**
 * What the learner is working on in a form. It is written behind the typing, and at once when the learner leaves a field, the
 * form or the page. `open` and `save` are those of the first drawing: a page whose record changes gets a `key`.
 */
export function useDraft<Value>(open: () => Value, save: SaveDraft<Value>, rest = 500) {
  const [draft] = useState(() => new Draft(open(), save, rest));
  const state = useSyncExternalStore(draft.subscribe, draft.get);
  useEffect(() => {
    const leaving = new AbortController();
    const { signal } = leaving;
    const finish = () => void draft.finish();
    document.addEventListener("focusout", finish, { signal });
    document.addEventListener("visibilitychange", finish, { signal });
    window.addEventListener("pagehide", finish, { signal });
    const holdBack = (event: BeforeUnloadEvent) => {
      if (draft.get().record !== "saved") event.preventDefault();
      finish();
    };
    window.addEventListener("beforeunload", holdBack, { signal });
    return () => {
      leaving.abort();
      finish();
    };
  }, [draft]);
  return { ...state, change: draft.change, follow: draft.follow, finish: draft.finish };
}

/** Whether everything is in the record that earlier pages had to save. A page that starts from it waits until then. */
export function useFinishedSaves(): boolean {
  const [isFinished, setFinished] = useState(() => !hasOpenSaves());
  useEffect(() => void finishSaves().then(() => setFinished(true)), []);
  return isFinished;
}
