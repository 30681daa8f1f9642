import { afterAll } from "vitest";
import { longestPause, measure } from "../../tests/measure";
import { learningHeadOf } from "../domain/sync/learningSync.testing";
import { streamOf } from "../domain/sync/learningHead";
import { heavyLearnerDocument } from "../domain/learner/heavyLearnerDocument.testing";
import { createDefaultLearnerState } from "../domain/learner/learnerDocument";
import { entriesFrom, ObjectDatabase } from "../platform/objectDatabase";
import { heavyRecord } from "./heavyRecord.testing";
import { learnerTabs, lesson } from "./learnerTabs.testing";

const heavy = heavyRecord();
const years = heavyLearnerDocument();
const bare = new ObjectDatabase({
  name: "bare-transactions",
  version: 1,
  stores: ["commits"],
  openFailure: "",
  blockedFailure: "",
});

for (const [kind, { document, lessons, next, now }] of [
  ["a new record", { ...heavy, document: createDefaultLearnerState(heavy.now) }],
  ["a heavy record", heavy],
  ["a record of five years", years],
] as const) {
  const { keys, openJournal, openTab, remove } = learnerTabs();
  afterAll(remove);
  const journal = openJournal();
  await journal.commitJournalRecord(keys.state, { ...document, __writeEpoch: "now" });
  let page = 0;
  const visit = async () => {
    const { app } = await openTab(() => ({
      listLessons: () => lessons,
      listAllLessons: () => lessons,
      now: () => now,
    }));
    return async () => {
      page = 1 - page;
      if (!(await app.value.saveLessonProgress(next.id, page, {}))) throw new Error("The place wasn't saved.");
    };
  };
  const save = await visit();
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
  // It turns all of the record into text.
  measure(
    { name: `the same for the first save of a visit, on ${kind}`, run: async () => longestPause(await visit()) },
    { name: "what still feels like at once", run: () => 100 },
    { atMost: 1, unit: "ms of pause" },
  );
}

const synced = learnerTabs(true);
afterAll(synced.remove);
const { app: learner } = await synced.openTab();
const answers = Object.fromEntries(
  ["q1", "q2", "q3", "q4", "q5"].map((id) => [id, ["最多亏掉买入时付的权利金，股价跌得再多也一样"]]),
);
const attempts = Object.fromEntries(
  Object.entries(answers).map(([id, answer]) => [
    id,
    Array.from({ length: 4 }, () => ({ answer, correct: true, attemptedAt: "2027-01-04T08:00:00.000Z" })),
  ]),
);
const heads = Array.from({ length: 1000 }, (_, index) =>
  learningHeadOf({ lessonId: `old-${index}`, progress: { ...learningHeadOf().progress, answers }, attempts }),
);
await learner.value.runLearningTransaction(undefined, (state, record) => ({
  state,
  journal: { ...record, heads: Object.fromEntries(heads.map((head) => [streamOf(head), head])) },
}));
let place = 0;

measure(
  {
    name: "the page's longest pause while saving a place, with 1,000 synced lessons",
    run: () =>
      longestPause(async () => {
        place = 1 - place;
        if (!(await learner.value.saveLessonProgress(lesson!.id, place, {})))
          throw new Error("The place wasn't saved.");
      }),
  },
  { name: "a frame", run: () => 16 },
  { atMost: 1, unit: "ms of pause" },
);
