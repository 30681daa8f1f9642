import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { normalizeOptionsPracticeJournal } from "./optionsPracticeJournal";
import { sampleRecord } from "./teachingRecords.testing";

const run = sampleRecord({ kind: "options" }).run;
const entry = {
  id: "1-a",
  createdAt: "2026-01-01",
  strategy: "long-call",
  contractSummary: "买入 Call 100",
  underlyingPrice: 0,
  expirationPrice: 110,
  quantity: 1,
  payoffPerUnit: 400,
  thesis: "上涨",
  riskBoundary: "最多亏权利金",
  marketNotes: "",
  run,
};

test("an entry keeps its other members, and its run while both show the same position", () => {
  const { run: _run, ...withoutRun } = entry;
  expect(normalizeOptionsPracticeJournal([{ ...entry, mood: "calm" }])).toEqual([{ ...entry, mood: "calm" }]);
  expect(normalizeOptionsPracticeJournal([{ ...entry, quantity: 2 }])).toEqual([{ ...withoutRun, quantity: 2 }]);
  expect(normalizeOptionsPracticeJournal([{ ...entry, strategy: "short-call" }, null])).toEqual([]);
  expect(normalizeOptionsPracticeJournal(Array(101).fill(withoutRun))).toHaveLength(100);
});

test("a damaged journal still opens", () => {
  assert(
    property(damaged([entry]), (stored) => {
      const clean = normalizeOptionsPracticeJournal(stored);
      expect(normalizeOptionsPracticeJournal(clean)).toEqual(clean);
    }),
  );
});
