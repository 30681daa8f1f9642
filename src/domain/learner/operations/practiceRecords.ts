import { normalizeOptionsPracticeJournal, type OptionsPracticeRecord } from "../../practice/optionsPracticeJournal";
import { type NewLocalActivity, normalizeLocalActivities } from "../../practice/localActivities";
import { changeToolWorkspace, type ToolWorkspace } from "../../practice/toolWorkspace";
import type { LearnerStateDocument } from "../learnerDocument";

export interface KeptRecord {
  readonly document: LearnerStateDocument;
  /** Absent when the record can't be kept. */
  readonly id?: string;
}

const maxNoteLength = 1200;

/** Keeps a result in front of the others; the oldest ones go when there is no room. */
export function addLocalActivity(
  document: LearnerStateDocument,
  activity: NewLocalActivity,
  now = Date.now(),
): KeptRecord {
  const [kept] = normalizeLocalActivities([{ ...activity, ...newRecordMembers(now, 8) }]);
  if (!kept || (activity.run && !kept.run)) return { document };
  const localActivities = normalizeLocalActivities([kept, ...document.localActivities]);
  // With the clock set back, a full list has no room for what counts as old.
  if (localActivities.every((entry) => entry.id !== kept.id)) return { document };
  return { document: { ...document, localActivities }, id: kept.id };
}

export function removeLocalActivity(document: LearnerStateDocument, id: string): LearnerStateDocument {
  const localActivities = document.localActivities.filter((activity) => activity.id !== id);
  return localActivities.length === document.localActivities.length ? document : { ...document, localActivities };
}

/** Keeps a position with the learner's reasons. One without a thesis or a limit to the risk isn't thought through. */
export function addOptionsPracticeRecord(
  document: LearnerStateDocument,
  record: Omit<OptionsPracticeRecord, "id" | "createdAt">,
  now = Date.now(),
): KeptRecord {
  const [kept] = normalizeOptionsPracticeJournal([
    {
      ...record,
      thesis: cutNote(record.thesis),
      riskBoundary: cutNote(record.riskBoundary),
      marketNotes: cutNote(record.marketNotes),
      ...newRecordMembers(now, 6),
    },
  ]);
  if (!kept?.thesis || !kept.riskBoundary || (record.run && !kept.run)) return { document };
  const optionsPracticeJournal = normalizeOptionsPracticeJournal([kept, ...document.optionsPracticeJournal]);
  return { document: { ...document, optionsPracticeJournal }, id: kept.id };
}

export function removeOptionsPracticeRecord(document: LearnerStateDocument, id: string): LearnerStateDocument {
  const optionsPracticeJournal = document.optionsPracticeJournal.filter((entry) => entry.id !== id);
  if (optionsPracticeJournal.length === document.optionsPracticeJournal.length) return document;
  return { ...document, optionsPracticeJournal };
}

/** A patch, or what makes one of the stored workspace. Making none means that there is nothing to write. */
export type ToolWorkspaceChange =
  | Partial<ToolWorkspace>
  | ((workspace: ToolWorkspace) => Partial<ToolWorkspace> | undefined);

/** Takes over a change only if the next restore will accept it whole. A draft that it would drop is better refused now. */
export function setToolWorkspace(
  document: LearnerStateDocument,
  change: ToolWorkspaceChange,
): { readonly document: LearnerStateDocument; readonly accepted: boolean } {
  const before = document.toolWorkspace;
  const patch = typeof change === "function" ? (change(before) ?? {}) : change;
  const toolWorkspace = changeToolWorkspace(before, patch);
  if (!toolWorkspace) return { document, accepted: false };
  return { document: toolWorkspace === before ? document : { ...document, toolWorkspace }, accepted: true };
}

function newRecordMembers(now: number, randomLength: number) {
  const random = Math.random()
    .toString(36)
    .slice(2, 2 + randomLength);
  return { id: `${now}-${random}`, createdAt: new Date(now).toISOString() };
}

function cutNote(note: string): string {
  return note.trim().slice(0, maxNoteLength);
}
