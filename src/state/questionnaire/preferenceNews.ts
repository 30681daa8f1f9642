/*
 * Ties one callback to four sources of change, all ended by the same abort signal. The callback
 * gets no data, so it has to read the preference again itself.
 */
import type { PreferenceKind } from "../../domain/entry/preferenceValue";
import { type Workspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { onReturn } from "../../platform/learnerReturn";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { hear } from "../../platform/windowEvents";
import { commitJournal } from "../journal/commitJournal";
import { preferenceStorageKey } from "./localPreferences";

/** Calls back whenever a questionnaire may have changed: in this tab, in another one, or on another device. */
export function onPreferenceNews(
  workspace: Workspace,
  kind: PreferenceKind,
  react: () => void,
  signal: AbortSignal,
): void {
  const { state } = workspaceStorageKeys(workspace);
  const key = preferenceStorageKey(workspace, kind);
  onChangeElsewhere(key, react, signal);
  onReturn(react, signal);
  // The event carries a state key and no kind, so news of another kind calls back too.
  hear("tarnel-preferences-updated", ({ scope }) => scope === state && react(), signal);
  // Subscribes at once; what the call returns is kept as the abort listener.
  signal.addEventListener("abort", commitJournal.subscribeJournalKey(key, react));
}
