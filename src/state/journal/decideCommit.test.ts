/*
 * Runs decideCommit on slots built by hand, without a database, and checks the change it gives
 * back or the message it throws. The helpers fill in whatever a case doesn't care about, so a case
 * names only the request and slots that matter to it.
 */
import { expect, test } from "vitest";
import type { PlainRecord } from "../../domain/base/schema";
import { createGrowthLedger } from "../../domain/growth/growthLedger";
import { guestWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import type { CommitRecord } from "./commitRecord";
import type { CommitSlots } from "./commitSlots";
import { type CommitRequest, decideCommit } from "./decideCommit";

const { state: key } = workspaceStorageKeys(guestWorkspace);
const growthLedger = createGrowthLedger();
/**
 * Has a write epoch, a growth ledger and two of the four mirrored fields. The notebook and the
 * archive roots are left out, so the first test expects no copies of those.
 */
const document = {
  __writeEpoch: "now",
  xp: 0,
  growthLedger,
  learnerPreferences: { fontScale: "large" },
  studyTimeSessions: {},
  studyTimeMillisecondsByLesson: { lesson: 5 },
};

/**
 * The revision stands both beside the text and in it, because a guard copy is refused as damaged
 * when the two differ.
 */
function commit(revision: number, record: object = document): CommitRecord {
  return { revision, raw: JSON.stringify({ ...record, __commitRevision: revision }) };
}

/**
 * By default nothing is stored yet. No case passes updateSync, so the sync parts of the context
 * stay undefined.
 */
function decide(request: Partial<CommitRequest>, slots: CommitSlots = {}, owner: CommitSlots = {}) {
  const context = { slots, owner, learning: undefined, claimCopy: undefined };
  return decideCommit({ key, record: document, ...request }, context);
}

test("a commit writes the document and every copy of it with one revision", () => {
  const { commits } = decide({});
  const whole = commit(1);
  expect(Object.fromEntries(commits)).toEqual({
    [`${key}:commit-stamp-v1`]: { revision: 1, raw: expect.any(String) },
    [key]: whole,
    [`${key}:cycle-snapshot-v1`]: whole,
    [`${key}:growth-ledger-v1`]: whole,
    [`${key}:learner-preferences-v1`]: {
      revision: 1,
      raw: '{"__writeEpoch":"now","learnerPreferences":{"fontScale":"large"}}',
    },
    [`${key}:study-time-v1`]: {
      revision: 1,
      raw: '{"__writeEpoch":"now","studyTimeSessions":{},"studyTimeMillisecondsByLesson":{"lesson":5}}',
    },
  });
});

test("a deletion takes the copies of the document's fields with it, and stays as the snapshot of its cycle", () => {
  const tombstone = { __writeEpoch: "now", deleted: true };
  // The highest revision found is 4, so the tombstone gets 5. The loop below asks `has` as well as
  // `get`: a key mapped to undefined is a deletion, while a key left out of the map would keep its
  // old copy.
  const { commits } = decide({ record: tombstone }, { latest: commit(4), growth: commit(4) });
  expect(commits.get(`${key}:cycle-snapshot-v1`)).toEqual(commit(5, tombstone));
  for (const copy of ["growth-ledger", "learner-preferences", "learning-notebook", "study-time", "study-time-roots"])
    expect([copy, commits.has(`${key}:${copy}-v1`), commits.get(`${key}:${copy}-v1`)]).toEqual([copy, true, undefined]);
});

// The expected number is one above the highest seen anywhere: 7 inside the incoming record gives
// 8, and a guard at 9 beside a record at 2 gives 10.
test.each<[string, CommitSlots, PlainRecord, number]>([
  ["the first commit", {}, document, 1],
  ["a document from elsewhere", {}, { ...document, __commitRevision: 7 }, 8],
  ["a snapshot ahead of the record", { latest: commit(2), cycleSnapshot: commit(6) }, document, 7],
  ["a guard copy ahead of the record", { latest: commit(2), growth: commit(9) }, document, 10],
])("%s gets a revision above all that were seen", (_, found, record, revision) => {
  expect(decide({ record }, found).commits.get(key)).toMatchObject({ revision });
});

test("a rebuilt record stays the only copy that counts", () => {
  // Only the record under the main key carries the flag on. The copies beside it are written
  // without one.
  const latest = { ...commit(1), durableOnly: true } as const;
  expect(decide({}, { latest }).commits.get(key)).toEqual({ ...commit(2), durableOnly: true });
});

const deleted = commit(3, { __writeEpoch: "now", deleted: true });
/**
 * The text says nothing of a deletion, so the refusal has to come from the flag on the record.
 */
const goneLearner = { ...commit(3, {}), identityDeleted: true } as const;
// Each case breaks one rule. The damaged guard says 4 while its text says 3, and one more than the
// largest safe integer is no longer a valid revision.
test.each<[string, Partial<CommitRequest>, CommitSlots, string]>([
  ["a deleted learner", {}, { latest: goneLearner }, "此身份已经注销，旧页面不能重新写入本机记录。"],
  ["a commit of another tab", { expectedRevision: 2 }, { latest: commit(3) }, "另一页面已提交更新，请重新核对后重试。"],
  [
    "a record where none was expected",
    { expectedRevision: 0 },
    { latest: commit(3) },
    "另一页面已提交更新，请重新核对后重试。",
  ],
  ["a deleted cycle", {}, { latest: deleted }, "已注销账号的本机周期不能重新写入。"],
  ["a deleted cycle's snapshot", {}, { cycleSnapshot: deleted }, "已注销账号的本机周期不能重新写入。"],
  ["a damaged guard copy", {}, { growth: { ...commit(3), revision: 4 } }, "成长奖励保护记录损坏，请保留原文并恢复。"],
  [
    "growth that the document lacks",
    { record: { __writeEpoch: "now" } },
    { growth: commit(3) },
    "成长奖励记录无法安全续写，请保留原始数据并使用新版重新核对。",
  ],
  ["the last revision", {}, { latest: commit(Number.MAX_SAFE_INTEGER) }, "本机提交版本超出范围。"],
])("%s refuses the commit", (_, request, found, message) => {
  expect(() => decide(request, found)).toThrow(message);
});

test("a record beside a deleted learner can't be written", () => {
  // Nothing is stored under the entry's own key, so only the check of the owner can refuse here.
  expect(() => decide({ key: "tarnel-learner-entry-v1:a:b" }, {}, { latest: goneLearner })).toThrow("此身份已经注销");
});
