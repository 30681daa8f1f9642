import { errorText } from "../../domain/base/errorText";
import { type LoadedQuestionnaire, loadEntryQuestionnaire } from "../../cloud/questionnaire/questionnaireContent";
import {
  attachQuestionnaireContent,
  defaultEntryJourney,
  type EntryJourney,
  parseEntryJourney,
  pickJourneyContent,
} from "../../domain/entry/entryJourney";
import { bundledEntryContentV2, type QuestionnaireContentSnapshot } from "../../domain/entry/questionnaireDocument";
import { type Workspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { LiveValue } from "../../platform/liveValue";
import { lockNames } from "../../platform/lockNames";
import { newestLast } from "../../platform/newestLast";
import { withStorageLock } from "../../platform/storageLock";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { readEntryJourneyRaw, writeEntryJourneyRaw } from "../../state/questionnaire/guestEntry";
import { readLocalPreference, updateLocalPreference } from "../../state/questionnaire/localPreferences";

export interface EntryState {
  readonly entry: EntryJourney;
  /** The stored journey has been read, or couldn't be. */
  readonly ready: boolean;
  /** A change is being stored. */
  readonly busy: boolean;
  /** Why the last reading or change failed; empty while all is well. */
  readonly error: string;
  /** The wording to show. The first answer makes it the journey's own. */
  readonly content: QuestionnaireContentSnapshot;
  readonly contentNotice: string;
}

type Change = (journey: EntryJourney) => EntryJourney;

/** Holds the questionnaire of one workspace, in step with storage, other tabs and the learner's account. */
export class EntryStore {
  readonly #workspace: Workspace;
  readonly #getLocalWriteStamp: () => LocalWriteStamp;
  readonly #live = new LiveValue<EntryState>({
    entry: defaultEntryJourney(),
    ready: false,
    busy: false,
    error: "",
    content: bundledEntryContentV2(),
    contentNotice: "",
  });
  /** What the next write of a learner's record has to expect. */
  #revision = 0;
  readonly #loadJourney = newestLast(() => this.#readJourney());
  #publishedContent: Promise<LoadedQuestionnaire> | undefined;

  constructor(workspace: Workspace, getLocalWriteStamp: () => LocalWriteStamp) {
    this.#workspace = workspace;
    this.#getLocalWriteStamp = getLocalWriteStamp;
  }

  readonly get = () => this.#live.get();
  readonly subscribe = (listener: () => void) => this.#live.subscribe(listener);

  readonly load = async (): Promise<void> => {
    await this.#loadJourney();
    // The first question is there at once. Its published wording follows, unless it's answered by then.
    if (this.#isContentOpen()) await this.#loadContent();
  };

  /** One change at a time: a second tap on the same screen is none. */
  readonly update = async (change: Change): Promise<boolean> => {
    const { entry, content, busy } = this.get();
    if (busy) return false;
    this.#set({ busy: true });
    try {
      const next = (stored: EntryJourney) => changed(stored, change, content);
      if (this.#workspace.kind === "guest") await this.#updateGuest(entry.revision, next);
      else {
        const update = (stored: EntryJourney) => {
          if (stored.revision !== entry.revision) throw new Error("另一页面已更新此流程，请重新读取后继续。");
          return next(stored);
        };
        const stamp = this.#getLocalWriteStamp();
        const saved = await updateLocalPreference(this.#workspace, "entry", this.#revision, stamp, update);
        this.#hold(saved.aux, saved.revision);
      }
      return true;
    } catch (error) {
      this.#set({ error: errorText(error, "保存失败，请重试；本页内容已保留。") });
      return false;
    } finally {
      this.#set({ busy: false });
    }
  };

  async #updateGuest(expectedRevision: number, next: Change): Promise<void> {
    const { entry: key } = workspaceStorageKeys(this.#workspace);
    await withStorageLock(lockNames.guestEntry, async () => {
      const stored = parseEntryJourney(await readEntryJourneyRaw(key));
      if (stored.revision !== expectedRevision) {
        this.#hold(stored);
        throw new Error("另一页面已更新此流程，已载入最新进度，请确认后继续。");
      }
      const journey = next(stored);
      if (journey === stored) return;
      await writeEntryJourneyRaw(key, JSON.stringify(journey));
      this.#hold(journey);
    });
  }

  /** A slow reading never moves the learner back. */
  async #readJourney(): Promise<void> {
    try {
      const { journey, revision } = await this.#read();
      if (journey.revision >= this.get().entry.revision) this.#hold(journey, revision);
    } catch (error) {
      this.#set({ error: errorText(error, "无法读取本机引导记录。") });
    } finally {
      this.#set({ ready: true });
    }
  }

  async #read(): Promise<{ journey: EntryJourney; revision: number }> {
    const { state } = workspaceStorageKeys(this.#workspace);
    const lock = this.#workspace.kind === "guest" ? lockNames.guestEntry : lockNames.learnerState(state);
    return withStorageLock(lock, async () => {
      const { aux: journey, revision } = await readLocalPreference(this.#workspace, "entry");
      return { journey, revision };
    });
  }

  #hold(entry: EntryJourney, revision = 0): void {
    this.#revision = revision;
    const own = pickJourneyContent(entry);
    this.#set({ entry, error: "", ...(own && { content: own, contentNotice: "" }) });
  }

  #isContentOpen(): boolean {
    const { entry } = this.get();
    return entry.stage !== "done" && !pickJourneyContent(entry);
  }

  async #loadContent(): Promise<void> {
    this.#publishedContent ??= loadEntryQuestionnaire().finally(() => (this.#publishedContent = undefined));
    const { snapshot: content, notice: contentNotice } = await this.#publishedContent;
    if (this.#isContentOpen()) this.#set({ content, contentNotice });
  }

  #set(change: Partial<EntryState>): void {
    this.#live.set({ ...this.get(), ...change });
  }
}

/** The first change fixes the wording that the learner has seen. */
function changed(stored: EntryJourney, change: Change, shown: QuestionnaireContentSnapshot): EntryJourney {
  const next = change(stored);
  if (next === stored) return stored;
  const { revision, lastSeenAt } = stored;
  return parseEntryJourney(
    JSON.stringify({
      ...attachQuestionnaireContent(next, pickJourneyContent(stored) ?? shown),
      revision: revision + 1,
      lastSeenAt: Math.max(Date.now(), lastSeenAt),
    }),
  );
}
