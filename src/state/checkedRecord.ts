import { sameCanonicalJson } from "../domain/base/canonicalJson";
import { type DayKey, shanghaiDayKey } from "../domain/base/instants";
import { parsedRecord } from "../domain/base/parsedRecord";
import { writeEnvelopeOf } from "../domain/base/writeEnvelope";
import type { Lesson } from "../domain/course/lesson";
import { type LearnerStateDocument, readWriteEpoch } from "../domain/learner/learnerDocument";
import {
  restoreLearnerState,
  type RestoreResult,
  type RestoreSurroundings,
} from "../domain/learner/restoreLearnerDocument";
import type { DocumentStorage } from "./documentStorage";
import { commitRevisionOf } from "./journal/commitRecord";
import type { SyncUpdater } from "./journal/syncRecordUpdate";

/** A stored text, and the document that it stands for. */
export interface StoredDocument extends RestoreResult {
  readonly raw: string | null;
  readonly epoch: string | null;
  /** What the next commit expects to find; without it, the commit goes over whatever is there. */
  readonly expectedRevision: number | undefined;
  /** The phone's own store failed, and the web storage of its app stood in. */
  readonly isFallback: boolean;
  /** What the check of the text depended on. */
  readonly lessons: readonly Lesson[];
  readonly day: DayKey;
}

interface CommitOptions {
  readonly updateSync?: SyncUpdater | undefined;
  /** Set for documents from outside, which the next visit may read differently. */
  readonly mustBeChecked?: boolean;
  /** The new revision is above it. */
  readonly lastRevision?: number | undefined;
}

/** Reads and commits the document of one workspace. A text that was checked costs nothing more on the same day. */
export class CheckedRecord {
  readonly #storage: DocumentStorage;
  readonly #surroundings: () => RestoreSurroundings;
  #last: StoredDocument | undefined;

  constructor(storage: DocumentStorage, surroundings: () => RestoreSurroundings) {
    this.#storage = storage;
    this.#surroundings = surroundings;
  }

  /** `confirmSnapshot`: see `CommitJournal.readJournalRecord`. */
  async read(confirmSnapshot = false): Promise<StoredDocument> {
    const confirm = (raw: string) => this.#inTodaysForm(raw);
    const { raw, revision, isFallback = false } = await this.#storage.read(confirmSnapshot ? confirm : undefined);
    this.#last = { ...this.#check(raw), expectedRevision: revision, isFallback };
    return this.#last;
  }

  /** What was read or committed last, unless something speaks against its still being what is stored. */
  presumed(): StoredDocument | undefined {
    const last = this.#last;
    if (last?.storageStatus !== "ready" || last.raw === null || !this.#isChecked(last)) return undefined;
    return this.#storage.mayHold(last.raw) ? last : undefined;
  }

  async commit(
    before: StoredDocument,
    state: LearnerStateDocument,
    epoch: string,
    // The text may come from a copy that is ahead of the journal. What follows it has to be ahead of both.
    { updateSync, mustBeChecked = false, lastRevision = commitRevisionOf(before.raw) }: CommitOptions = {},
  ): Promise<StoredDocument> {
    const record = { ...state, __writeEpoch: epoch, __commitRevision: lastRevision };
    const {
      raw,
      revision,
      isFallback = false,
    } = await this.#storage.commit(record, before.expectedRevision, updateSync);
    this.#last = {
      ...before,
      state,
      storageStatus: "ready",
      raw,
      epoch,
      expectedRevision: revision,
      isFallback,
      ...(mustBeChecked && { day: "" }),
    };
    return this.#last;
  }

  /** Writes a stored document in today's form. Most of the time it has it already. */
  async bringUpToDate(stored: StoredDocument, epoch: string, lastRevision?: number): Promise<StoredDocument> {
    const { state, raw, expectedRevision, isFallback } = stored;
    const current = { ...state, __writeEpoch: epoch, __commitRevision: expectedRevision };
    const isCurrent = !isFallback && raw !== null && sameCanonicalJson(parsedRecord(raw), current);
    return isCurrent ? stored : this.commit(stored, state, epoch, { lastRevision });
  }

  /** Stands for a record that can't be read, so that a reset can go over it. */
  unreadable(state: LearnerStateDocument): StoredDocument {
    return { ...this.#check(null), state, storageStatus: "restore-error" };
  }

  #check(raw: string | null): StoredDocument {
    const last = this.#last;
    if (last?.raw === raw && this.#isChecked(last)) return last;
    const surroundings = this.#surroundings();
    const { state, storageStatus } = restoreLearnerState(raw, surroundings);
    return {
      state: last ? withKnownParts(state, last.state) : state,
      storageStatus,
      raw,
      epoch: readWriteEpoch(raw) ?? null,
      expectedRevision: undefined,
      isFallback: false,
      lessons: surroundings.lessons,
      day: shanghaiDayKey(surroundings.now),
    };
  }

  #isChecked({ lessons, day }: StoredDocument): boolean {
    const surroundings = this.#surroundings();
    return lessons === surroundings.lessons && day === shanghaiDayKey(surroundings.now);
  }

  /** For the snapshot of an account cycle that a page of an earlier release went on with. Nothing for a damaged text. */
  #inTodaysForm(raw: string): string | undefined {
    const record = parsedRecord(raw);
    const { epoch, isTombstone } = writeEnvelopeOf(record ?? {});
    if (epoch === undefined || isTombstone) return epoch === undefined ? undefined : raw;
    const { state, storageStatus } = this.#check(raw);
    if (storageStatus !== "ready") return undefined;
    return JSON.stringify({ ...state, __writeEpoch: epoch, __commitRevision: commitRevisionOf(raw) });
  }
}

/** Pages that show only parts of a document needn't be drawn again for those that stayed the same. */
function withKnownParts(document: LearnerStateDocument, known: LearnerStateDocument): LearnerStateDocument {
  const names = Object.keys(document) as (keyof LearnerStateDocument)[];
  const parts = names.map((name) => [
    name,
    sameCanonicalJson(document[name], known[name]) ? known[name] : document[name],
  ]);
  return Object.fromEntries(parts);
}
