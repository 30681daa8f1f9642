import {
  cycleSnapshotKey,
  growthGuardKey,
  notebookMirrorKey,
  preferencesMirrorKey,
  studyRootsMirrorKey,
  studyTimeMirrorKey,
} from "../../domain/learner/storageKeys";
import type { CommitRecord } from "./commitRecord";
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
