import { expect, test } from "vitest";
import { blankPracticeDraft } from "../../practice/practiceCase";
import { guestResultScope } from "../../practice/resultScope";
import { sampleRecord } from "../../practice/teachingRecords.testing";
import { defaultScenarioInput } from "../../practice/toolDraft";
import { createDefaultLearnerState } from "../learnerDocument";
import {
  addLocalActivity,
  addOptionsPracticeRecord,
  removeLocalActivity,
  removeOptionsPracticeRecord,
  setToolWorkspace,
} from "./practiceRecords";

const now = Date.parse("2027-03-01T02:00:00Z");
const document = createDefaultLearnerState(now);

test("saved results stand newest first, as many as there is room for", () => {
  const { run } = sampleRecord();
  const activity = { kind: "scenario", title: "情景", summary: "情景", run } as const;
  const { document: full, id } = Array.from({ length: 100 }).reduce<ReturnType<typeof addLocalActivity>>(
    ({ document: before }, _, index) => addLocalActivity(before, activity, now + index),
    { document },
  );
  expect(full.localActivities).toHaveLength(100);
  expect(full.localActivities[0]).toEqual({ ...activity, id, createdAt: new Date(now + 99).toISOString() });

  const early = addLocalActivity(full, activity, now - 1);
  expect(early).toEqual({ document: full });
  for (const change of [{ title: " " }, { kind: "options" } as const])
    expect(addLocalActivity(document, { ...activity, ...change }, now)).toEqual({ document });

  const removed = removeLocalActivity(full, id!);
  expect(removed.localActivities).toHaveLength(99);
  expect(removeLocalActivity(removed, id!)).toBe(removed);
});

test("the options journal keeps positions with reasons", () => {
  const record = {
    strategy: "long-call",
    contractSummary: "买入 Call 100",
    underlyingPrice: 100,
    expirationPrice: 110,
    quantity: 1,
    payoffPerUnit: 400,
    thesis: ` ${"涨".repeat(1300)}`,
    riskBoundary: "最多亏权利金",
    marketNotes: "",
  } as const;
  const { document: kept, id } = addOptionsPracticeRecord(document, record, now);
  expect(kept.optionsPracticeJournal).toEqual([
    { ...record, thesis: "涨".repeat(1200), id, createdAt: new Date(now).toISOString() },
  ]);
  expect(addOptionsPracticeRecord(document, { ...record, riskBoundary: " " }, now)).toEqual({ document });
  expect(addOptionsPracticeRecord(document, { ...record, quantity: 0 }, now)).toEqual({ document });
  expect(removeOptionsPracticeRecord(kept, id!).optionsPracticeJournal).toEqual([]);
});

test("a tool draft that the next visit couldn't read isn't saved over the last one", () => {
  const draft = blankPracticeDraft(guestResultScope);
  const { document: saved } = setToolWorkspace(document, { scenario: defaultScenarioInput, practiceDraft: draft });
  expect(saved.toolWorkspace).toEqual({ scenario: defaultScenarioInput, practiceDraft: draft });

  const refused = { document: saved, accepted: false };
  const typed = { ...draft, input: { ...draft.input, amplitude: "9".repeat(65) } };
  expect(setToolWorkspace(saved, { practiceDraft: typed })).toEqual(refused);
  expect(setToolWorkspace(saved, { scenario: { ...defaultScenarioInput, threshold: 1e13 } })).toEqual(refused);

  const moved = setToolWorkspace(saved, ({ scenario }) => ({ patterns: scenario, scenario: undefined }));
  expect(moved.document.toolWorkspace).toEqual({ patterns: defaultScenarioInput, practiceDraft: draft });
  expect(moved.document.toolWorkspace.practiceDraft).toBe(saved.toolWorkspace.practiceDraft);
  for (const change of [{}, () => undefined, { scenario: saved.toolWorkspace.scenario }]) {
    const unchanged = setToolWorkspace(saved, change);
    expect(unchanged.document).toBe(saved);
    expect(unchanged.accepted).toBe(true);
  }
});
