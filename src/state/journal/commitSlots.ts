import {
  cycleSnapshotKey,
  growthGuardKey,
  notebookMirrorKey,
  preferencesMirrorKey,
  studyRootsMirrorKey,
  studyTimeMirrorKey,
} from "../../domain/learner/storageKeys";
import type { CommitRecord } from "./commitRecord";
import type { JournalChange } from "./journalChange";
import type { MirroredField } from "./mirroredFields";

/** A record, and the copies that every commit of a learner document leaves beside it. */
export type CommitSlots = { readonly [Slot in keyof typeof slotKeys]?: CommitRecord | undefined };

export const slotKeys = {
  latest: (key: string): string | undefined => key,
  /** The whole document as last committed, whatever older pages did to the record since. */
  cycleSnapshot: cycleSnapshotKey,
  /** The last document with growth records, which no later one may fall behind. */
  growth: growthGuardKey,
  preferences: preferencesMirrorKey,
  notebook: notebookMirrorKey,
  studyTime: studyTimeMirrorKey,
  studyRoots: studyRootsMirrorKey,
};

export const mirrorSlots = {
  learnerPreferences: "preferences",
  learningNotebook: "notebook",
  studyTimeSessions: "studyTime",
  studyTimeArchiveRoots: "studyRoots",
} as const satisfies Record<MirroredField, keyof CommitSlots>;

export function slotsAfter(key: string, before: CommitSlots, { commits }: JournalChange): CommitSlots {
  const slots = Object.entries(slotKeys).map(([slot, keyOf]) => {
    const slotKey = keyOf(key) ?? "";
    return [slot, commits.has(slotKey) ? commits.get(slotKey) : before[slot as keyof CommitSlots]];
  });
  return Object.fromEntries(slots) as CommitSlots;
}
