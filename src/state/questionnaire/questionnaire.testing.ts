/*
 * Prepares stored state for tests through the application's own writers: a learner's document goes
 * through the journal, a guest's journey is written as raw JSON text.
 */
import { newUuid } from "../../domain/base/ids";
import { parsedRecord } from "../../domain/base/parsedRecord";
import type { EntryJourney } from "../../domain/entry/entryJourney";
import { createDefaultLearnerState } from "../../domain/learner/learnerDocument";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { commitJournal } from "../journal/commitJournal";
import { writeStampOf } from "../localWriteStamp";
import { entryJourneyKey, writeEntryJourneyRaw } from "./guestEntry";

export const project = "https://learners.example";

/** A learner whom no other test knows, with a record in the application's own journal. */
export async function newLearner() {
  const workspace: LearnerWorkspace = { kind: "learner", projectUrl: project, userId: newUuid() };
  const keys = workspaceStorageKeys(workspace);
  // A fresh write epoch is laid over the default state, so two learners never share one.
  const document = { ...createDefaultLearnerState(), __writeEpoch: newUuid() };
  const raw = await commitJournal.commitJournalRecord(keys.state, document);
  // The stamp comes from the text that the commit returned, not from the document handed in.
  return { workspace, keys, stamp: writeStampOf(parsedRecord(raw)!) };
}

export const setGuestJourney = (journey: EntryJourney) =>
  writeEntryJourneyRaw(entryJourneyKey, JSON.stringify(journey));
