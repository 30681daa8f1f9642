/*
 * Checks what normalizeToolWorkspace keeps, drops or moves into a recovery text. The constants
 * build one workspace that passes every check, and the tests spread it and spoil a single part, so
 * a difference in the outcome comes from that part. The last test feeds in arbitrarily damaged
 * versions instead.
 */
import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { createOptionsCase } from "../options/optionsCase";
import type { CourseToolContext } from "./courseTools";
import { blankPracticeDraft } from "./practiceCase";
import { parsePriceDataset } from "../prices/priceDataset";
import { guestResultScope } from "./resultScope";
import { sampleRecord } from "./teachingRecords.testing";
import { normalizeToolWorkspace, type ToolWorkspace } from "./toolWorkspace";

const { run } = sampleRecord();
// Narrows the type of the run, so that its input can be spread as a price tool's input below.
if (run.kind !== "scenario") throw new Error("The sample is a scenario.");
/**
 * Made from the run's own input, so draft and result agree on every compared field until a test
 * changes one.
 */
const scenario = { ...run.input, run, savedId: "a1" };
const source = { lessonId: "l1", title: "期权", heading: "权利金", excerpt: "买方付权利金。" };
/**
 * The citation has to name a lesson among the sources, here l1, for the answer to be kept.
 */
const result = {
  kind: "coach",
  answer: "价钱",
  evidence: "supported",
  citations: ["l1"],
  model: "m",
  generatedAt: "2026-01-01",
};
const task = {
  version: 1,
  id: "t1",
  kind: "coach",
  status: "succeeded",
  createdAt: "2026-01-01",
  updatedAt: "2026-01-01",
  result,
};
const answered = { task, question: "什么是权利金？", sources: [source] };
const course = { lessonId: "l1", courseId: "c1", title: "期权", contentVersion: "managed:1" };
const context: CourseToolContext = {
  schemaVersion: 1,
  toolId: "scenario",
  scope: guestResultScope,
  course,
  goal: "核对情景",
  reflection: "",
};
/**
 * The cast is needed because the plain literals above have wider types, such as string for a kind.
 */
const workspace = {
  courseToolContext: context,
  scenario,
  mentor: { query: "权利金", topic: "risk" },
  options: createOptionsCase(),
  sharedDataset: parsePriceDataset("1,2,3,4,5", "close"),
  practiceDraft: blankPracticeDraft(guestResultScope),
  practiceLibrary: { schemaVersion: 1, scope: guestResultScope, records: [sampleRecord()], deletedCaseIds: [] },
  serviceHistory: [answered],
} as unknown as ToolWorkspace;

test("a sound workspace stays as it is", () => {
  // The unknown member is dropped, and no recovery text appears, since nothing of the learner's
  // was lost.
  expect(normalizeToolWorkspace({ ...workspace, other: 1 })).toEqual(workspace);
  expect(normalizeToolWorkspace([])).toEqual({});
});

test("a draft loses a result that it wouldn't give any more", () => {
  const { run: _run, ...draft } = scenario;
  const read = (stored: object) => normalizeToolWorkspace({ scenario: stored }).scenario;
  // Only the run goes; the changed threshold and the savedId stay.
  expect(read({ ...scenario, threshold: 3 })).toEqual({ ...draft, threshold: 3 });
  // An empty symbol differs from the run's missing one, which costs the result, and is then
  // removed itself.
  expect(read({ ...scenario, symbol: "" })).toEqual(draft);
  // The comparison is strict, so a missing fee doesn't match the one the run recorded.
  expect(read({ ...scenario, feeBps: undefined })).not.toHaveProperty("run");
  // The fields all agree here, but a scenario's run can't be the result of the patterns tool.
  expect(normalizeToolWorkspace({ patterns: scenario }).patterns).toEqual(draft);
  // A strategy that isn't known breaks the input itself, so the whole draft goes, not just its
  // run.
  expect(read({ ...scenario, strategy: "other" })).toBeUndefined();
});

test("teaching notes that break their rules move into a recovery text", () => {
  const broken = { ...context, goal: "" };
  const first = normalizeToolWorkspace({ ...workspace, courseToolContext: broken });
  expect(first.courseToolContext).toBeUndefined();
  expect(JSON.parse(first.teachingRecoveryRaw!)).toEqual({ previous: null, courseToolContext: broken });
  // A second pass finds no broken context any more and must leave the text alone, not wrap it in
  // another one.
  expect(normalizeToolWorkspace(first)).toEqual(first);

  const draft = { ...workspace.practiceDraft, caseId: "x" };
  // The earlier text is kept under previous, and the library is null because none was stored.
  const second = normalizeToolWorkspace({ practiceDraft: draft, practiceRecoveryRaw: "earlier" });
  expect(JSON.parse(second.practiceRecoveryRaw!)).toEqual({
    previous: "earlier",
    practiceDraft: draft,
    practiceLibrary: null,
  });
});

test("only finished answers to a known question are kept, twenty and 600,000 bytes at most", () => {
  const history = (items: unknown[]) => normalizeToolWorkspace({ serviceHistory: items }).serviceHistory;
  // The answer cites l1, which is no longer among the sources.
  const unsent = { ...answered, sources: [{ ...source, lessonId: "l2" }] };
  const running = { ...answered, task: { ...task, status: "running" } };
  expect(history([unsent, running, answered, null])).toEqual([answered]);
  expect(history(Array.from({ length: 25 }, () => answered))).toHaveLength(20);
  // Each character takes 3 bytes in UTF-8, so a text has 3,000 bytes and the two lists of twenty
  // about 120,000. Four pictures come to a little over 480,000 bytes; a fifth would pass 600,000.
  const texts = Array(20).fill("长".repeat(1000));
  const reading = { kind: "vision", observations: texts, uncertainties: texts, model: "m", generatedAt: "2026-01-01" };
  const picture = { task: { ...task, kind: "vision", result: reading }, sources: [] };
  expect(history(Array.from({ length: 6 }, () => picture))).toHaveLength(4);
});

test("whatever is stored, the workspace opens and stays as it was cleaned", () => {
  assert(
    property(damaged(workspace), (stored) => {
      const clean = normalizeToolWorkspace(stored);
      // Compares a second cleaning with the first, as the right outcome for arbitrary damage can't
      // be written down beforehand.
      expect(normalizeToolWorkspace(clean)).toEqual(clean);
    }),
  );
});
