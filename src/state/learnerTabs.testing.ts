import { onTestFinished } from "vitest";
import { newUuid } from "../domain/base/ids";
import type { Lesson } from "../domain/course/lesson";
import { workspaceStorageKeys } from "../domain/learner/storageKeys";
import { buildLearningEventDrafts } from "../domain/sync/learningEvent";
import { now, publishedLesson } from "../domain/sync/learningSync.testing";
import { createAppState } from "./createAppState";
import { type DocumentStorage, journalStorage } from "./documentStorage";
import { CommitJournal } from "./journal/commitJournal";
import { LearnerStore, type StoreSurroundings } from "./learnerStore";
import { phoneMirror } from "./phoneMirror/phoneMirror";

export const lessons: readonly Lesson[] = [publishedLesson(), publishedLesson(1, "day-2")];
export const [lesson] = lessons;

/** The tabs of a learner whom no other test knows. Each has a store of its own, on one journal. */
export function learnerTabs(isSynced = false) {
  const name = `tabs-${newUuid()}`;
  const keys = workspaceStorageKeys({ kind: "learner", projectUrl: "https://learn.example", userId: newUuid() });
  const journals: CommitJournal[] = [];

  function openJournal(): CommitJournal {
    const journal = new CommitJournal(name);
    journals.push(journal);
    return journal;
  }

  /** `change` replaces parts of the tab's surroundings. */
  async function openTab(change: (storage: DocumentStorage) => Partial<StoreSurroundings> = () => ({})) {
    const journal = openJournal();
    const storage = journalStorage(journal, phoneMirror, keys.state, isSynced);
    const store = new LearnerStore({
      stateKey: keys.state,
      questionnaireKey: keys.questionnaire,
      storage,
      project: "https://learn.example",
      source: "courses",
      listAllLessons: () => lessons,
      listLessons: () => lessons,
      hasCourseBackend: true,
      now: () => now,
      newId: newUuid,
      buildLearningEventDrafts,
      ...change(storage),
    });
    await store.load();
    return { store, journal, app: createAppState(store) };
  }

  /** As a browser does that runs out of room: databases go, and local storage stays. */
  async function clearJournal() {
    await Promise.all(journals.map((journal) => journal.close()));
    indexedDB.deleteDatabase(name);
  }

  async function remove() {
    await clearJournal();
    for (const key of Object.keys(localStorage)) if (key.includes(keys.state)) localStorage.removeItem(key);
  }
  return { keys, openJournal, openTab, clearJournal, remove };
}

/** The same for one test. */
export function testTabs(isSynced = false) {
  const tabs = learnerTabs(isSynced);
  onTestFinished(tabs.remove);
  return tabs;
}
