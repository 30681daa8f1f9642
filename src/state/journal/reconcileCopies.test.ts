import { expect, test } from "vitest";
import { awardGrowthXp, createGrowthLedger } from "../../domain/growth/growthLedger";
import { totalGrowthXp } from "../../domain/growth/growthLedgerFormat";
import type { CommitRecord } from "./commitRecord";
import type { CommitSlots } from "./commitSlots";
import { reconcileCopies } from "./reconcileCopies";

const preferences = { fontScale: "large" };
const whole = {
  learnerPreferences: preferences,
  learningNotebook: {},
  studyTimeSessions: {},
  studyTimeArchiveRoots: {},
};

function commit(revision: number, document: object = {}, epoch = "now"): CommitRecord {
  return { revision, raw: JSON.stringify({ __writeEpoch: epoch, ...document, __commitRevision: revision }) };
}

function read(slots: CommitSlots, web?: string | null) {
  return JSON.parse(reconcileCopies(slots, web).raw ?? "null");
}

test.each<[string, CommitSlots, string | null | undefined, object]>([
  ["a web copy alone", {}, commit(3, whole).raw, { __commitRevision: 3 }],
  ["a journal record without a web copy", { latest: commit(1, whole) }, null, { __commitRevision: 1 }],
  ["a newer journal record", { latest: commit(4, whole) }, commit(3, whole).raw, { __commitRevision: 4 }],
  ["a web copy of the same revision", { latest: commit(4) }, commit(4, { page: "old" }).raw, { page: "old" }],
  ["a newer web copy left out", { latest: commit(4) }, undefined, { __commitRevision: 4 }],
  [
    "a record rebuilt since the web copy",
    { latest: { ...commit(1), durableOnly: true }, cycleSnapshot: commit(9, {}, "before") },
    commit(8).raw,
    { __commitRevision: 1 },
  ],
  [
    "a web copy of an earlier account cycle",
    { latest: commit(2), cycleSnapshot: commit(2) },
    commit(7, {}, "before").raw,
    { __writeEpoch: "now", __commitRevision: 2 },
  ],
  [
    "copies older than the snapshot of their cycle",
    { latest: commit(2), cycleSnapshot: commit(5) },
    commit(3).raw,
    { __commitRevision: 5 },
  ],
  ["a deleted cycle", { cycleSnapshot: commit(2, { deleted: true }) }, commit(7).raw, { deleted: true }],
])("%s", (_, slots, web, expected) => {
  expect(read(slots, web)).toMatchObject(expected);
});

test("a damaged web copy reaches the restore, which refuses it", () => {
  const slots = { latest: commit(2), cycleSnapshot: commit(2) };
  expect(reconcileCopies(slots, '{"xp":').raw).toBe('{"xp":');
  expect(reconcileCopies(slots, "[]").raw).toBe("[]");
});

test.each<[string, CommitSlots, string]>([
  ["guard copy", { growth: { ...commit(2), revision: 3 } }, "成长奖励保护记录损坏，请保留原文并恢复。"],
  ["journal revision", { latest: { ...commit(2), revision: 0.5 } }, "本机事务版本损坏，请保留记录并恢复。"],
  ["cycle snapshot", { cycleSnapshot: { revision: 1, raw: "{" } }, "账户周期快照损坏，请保留原记录并恢复。"],
  [
    "cycle snapshot without a cycle",
    { cycleSnapshot: { revision: 1, raw: '{"__commitRevision":1}' } },
    "账户周期快照缺少标识，请保留原记录并恢复。",
  ],
])("a damaged %s stops the read", (_, slots, message) => {
  expect(() => reconcileCopies(slots, null)).toThrow(message);
});

test("a document that lost growth records gives way to the guard copy", () => {
  const { ledger } = awardGrowthXp(createGrowthLedger(), "review", "session", Date.parse("2027-01-04T01:00:00Z"));
  const guard = commit(2, { xp: totalGrowthXp(ledger), growthLedger: ledger });
  const setBack = commit(3, { xp: 0, growthLedger: { ...ledger, events: [] } });
  expect(reconcileCopies({ latest: setBack, growth: guard }, null).raw).toBe(guard.raw);
});

test("fields that an earlier release dropped come back, if they belong to this cycle and aren't from later on", () => {
  const mirror = (revision: number, epoch: string) => commit(revision, { learnerPreferences: preferences }, epoch);
  const dropped = commit(5, { xp: 0 });
  expect(read({ latest: dropped, preferences: mirror(4, "now") })).toMatchObject({ learnerPreferences: preferences });
  // The snapshot was renewed by the very write that dropped the field.
  expect(read({ latest: dropped, cycleSnapshot: dropped, preferences: mirror(4, "now") })).toMatchObject({
    learnerPreferences: preferences,
  });
  expect(read({ latest: dropped, preferences: mirror(4, "before") })).not.toHaveProperty("learnerPreferences");
  expect(read({ latest: dropped, preferences: mirror(6, "now") })).not.toHaveProperty("learnerPreferences");
});

test("study time comes back with the longer time of each lesson", () => {
  const studyTime = commit(4, {
    studyTimeSessions: { session: {} },
    studyTimeMillisecondsByLesson: { longer: 900, shorter: 100, only: 5 },
  });
  const latest = commit(5, { studyTimeMillisecondsByLesson: { longer: 700, shorter: 300, damaged: -1 } });
  expect(read({ latest, studyTime })).toMatchObject({
    studyTimeSessions: { session: {} },
    studyTimeMillisecondsByLesson: { longer: 900, shorter: 300, only: 5 },
  });
});

test("what an earlier release wrote asks to be confirmed once", () => {
  const slots = { latest: commit(3, whole), cycleSnapshot: commit(2, whole) };
  const { raw, unconfirmed } = reconcileCopies(slots, null);
  expect(unconfirmed).toBe(raw);
  expect(reconcileCopies({ ...slots, cycleSnapshot: commit(3, whole) }, null).unconfirmed).toBeUndefined();
});
