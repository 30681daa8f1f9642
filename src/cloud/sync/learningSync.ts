import { createContext, useContext } from "react";
import type { ConflictView } from "../../domain/entry/preferenceQueue";
import type { PreferenceKind } from "../../domain/entry/preferenceValue";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import type { StaleStreamView } from "../../domain/sync/staleStreams";
import type { LocalWriteStamp } from "../../state/localWriteStamp";

/** What a learner saw when deciding, and the account cycle in which that was. */
export type Confirmed<View> = View & { readonly stamp: LocalWriteStamp };

/** How the learner's records on this device and in the cloud stand to each other. */
export interface LearningSyncStatus {
  /** The first run of this visit has ended, or the learner didn't want to wait for it. */
  readonly ready: boolean;
  readonly working: boolean;
  /** The sync record as last read; null before that, and for guests. */
  readonly journal: LearningSyncRecord | null;
  /** Why the last run or operation failed; empty while all is well. */
  readonly problem: string;
  /** Waiting records of lesson versions that are no longer offered. */
  readonly staleStreams: readonly string[];
}

export interface LearningSyncContextValue extends LearningSyncStatus {
  /** True for learners with an account. */
  readonly enabled: boolean;
  /** Ends with the run, which may have begun before. */
  readonly sync: () => Promise<void>;
  /** Takes the cloud's record of a lesson in place of this device's. Like all that follow: tells whether it is done. */
  readonly acceptCloud: (stream: string) => Promise<boolean>;
  readonly resume: () => Promise<boolean>;
  readonly clearArchives: (ids: readonly string[]) => Promise<boolean>;
  readonly clearPreferenceArchives: (ids: readonly string[]) => Promise<boolean>;
  readonly clearPreferenceTransfers: (ids: readonly string[]) => Promise<boolean>;
  /** Throws the sentence for the learner. */
  readonly resolvePreference: (
    kind: PreferenceKind,
    choice: "cloud" | "local",
    expectation: Confirmed<ConflictView>,
  ) => Promise<void>;
  /** Stops the events of an old lesson version. Throws the sentence for the learner. */
  readonly retireStream: (stream: string, confirmation: Confirmed<StaleStreamView>) => Promise<void>;
}

export const LearningSyncContext = createContext<LearningSyncContextValue | undefined>(undefined);

export function useLearningSync(): LearningSyncContextValue {
  const sync = useContext(LearningSyncContext);
  if (!sync) throw new Error("Missing learning sync provider");
  return sync;
}
