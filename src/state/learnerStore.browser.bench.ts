import { afterAll } from "vitest";
import { longestPause, measure } from "../../tests/measure";
import { createDefaultLearnerState } from "../domain/learner/learnerDocument";
import { entriesFrom, ObjectDatabase } from "../platform/objectDatabase";
import { heavyRecord } from "./heavyRecord.testing";
import { learnerTabs } from "./learnerTabs.testing";

const heavy = heavyRecord();
const bare = new ObjectDatabase({
  name: "bare-transactions",
  version: 1,
  stores: ["commits"],
  openFailure: "",
  blockedFailure: "",
});

for (const [kind, document] of [
  ["a new record", createDefaultLearnerState(heavy.now)],
  ["a heavy record", heavy.document],
] as const) {
  const { keys, openJournal, openTab, remove } = learnerTabs();
  afterAll(remove);
  const journal = openJournal();
  await journal.commitJournalRecord(keys.state, { ...document, __writeEpoch: "now" });
  const { app } = await openTab(() => ({
    listLessons: () => heavy.lessons,
    listAllLessons: () => heavy.lessons,
    now: () => heavy.now,
  }));

  let page = 0;
  const save = async () => {
    page = 1 - page;
    if (!(await app.value.saveLessonProgress(heavy.next.id, page, {}))) throw new Error("The place wasn't saved.");
  };
  await save();
  const written = await journal.read("", ({ commits }) => entriesFrom(commits, keys.state));
  const writeBare = () =>
    bare.update(
      ["commits"],
      "",
      async () => undefined,
      (_, { commits }) => {
        for (const [key, record] of written) commits.put(record, key);
      },
    );

  measure(
    { name: `saving a place in a lesson, on ${kind}`, run: save },
    { name: "a bare transaction with the same bytes", run: writeBare },
    { atMost: 3 },
  );
  measure(
    { name: `the page's longest pause meanwhile, on ${kind}`, run: () => longestPause(save) },
    { name: "what a learner doesn't notice", run: () => 50 },
    { atMost: 1, unit: "ms of pause" },
  );
}
