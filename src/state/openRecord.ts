import { parsedRecord } from "../domain/base/parsedRecord";
import { createDefaultLearnerState, type LearnerStateDocument } from "../domain/learner/learnerDocument";
import { settleQuestionnaireBaseline } from "../domain/learner/operations/paperTrading";
import {
  restoreLearnerState,
  type RestoreResult,
  type RestoreSurroundings,
} from "../domain/learner/restoreLearnerDocument";
import { devicePreferences } from "../platform/phone";
import type { CheckedRecord, StoredDocument } from "./checkedRecord";

interface OpenedRecord {
  readonly stored: StoredDocument;
  /** Why today's form of the document couldn't be written. */
  readonly failure?: unknown;
}

/**
 * A visit's first reading, under the document's lock. It leaves the document in today's form and with an account cycle.
 * `lastRevision`: as of the last visit.
 */
export async function openRecord(
  record: CheckedRecord,
  questionnaireKey: string,
  newId: () => string,
  lastRevision: number | undefined,
): Promise<OpenedRecord> {
  const found = await record.read();
  const state = await withQuestionnaireBaseline(found.state, questionnaireKey);
  const stored = { ...found, state };
  if (stored.storageStatus !== "ready") return { stored };
  const epoch = stored.epoch ?? newId();
  // Browsers that run out of room clear long records away. The new one mustn't pass for older than what is left beside it.
  const lostRevision = found.raw === null ? lastRevision : undefined;
  try {
    return { stored: await record.bringUpToDate(stored, epoch, lostRevision) };
  } catch (failure) {
    const other = await record.read(true);
    const isNewer = other.raw !== found.raw && other.storageStatus === "ready";
    return isNewer ? { stored: other } : { stored: { ...stored, epoch }, failure };
  }
}

/** What local storage has of the document, for when nothing else can be read. */
export function loadStoredState(stateKey: string, surroundings: RestoreSurroundings): RestoreResult {
  try {
    return restoreLearnerState(localStorage.getItem(stateKey), surroundings);
  } catch {
    const state = { ...createDefaultLearnerState(surroundings.now), paperAccount: null };
    return { state, storageStatus: "restore-error" };
  }
}

/** Learners who answered the questionnaire before there were paper accounts aren't paid for it any more. */
async function withQuestionnaireBaseline(
  state: LearnerStateDocument,
  questionnaireKey: string,
): Promise<LearnerStateDocument> {
  const { paperAccount } = state;
  if (!paperAccount || paperAccount.questionnaireBaselineChecked) return state;
  const wasAnswered = await devicePreferences()
    .get(questionnaireKey)
    // What can't be read may have been answered.
    .then((raw) => raw !== null && (parsedRecord(raw)?.at ?? "end") === "end")
    .catch(() => true);
  return { ...state, paperAccount: settleQuestionnaireBaseline(paperAccount, wasAnswered) };
}
