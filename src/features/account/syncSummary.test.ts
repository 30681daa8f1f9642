/*
 * Checks which state wins when several hold at once: each row lays its changes over a sync that
 * has succeeded and has nothing waiting.
 */
import { expect, test } from "vitest";
import { createLearningSyncRecord, type LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { syncSummary } from "./syncSummary";

const at = "2027-01-04T08:00:00.000Z";
const synced: LearningSyncRecord = { ...createLearningSyncRecord("state"), lastSuccessAt: at };
/**
 * Leaves the key out altogether, like a journal whose sync has never succeeded.
 */
const { lastSuccessAt: _never, ...unchecked } = synced;
/**
 * The count of what waits reads just the length of `pending`, so an empty object can stand for a
 * claim.
 */
const claims = { pending: [{}], settled: [] } as unknown as LearningSyncRecord["unifiedLearningXp"];
const waiting = { ...synced, unifiedLearningXp: claims };
const conflict = { kind: "conflict", message: "…", at } as const;

test.each<[state: string, sync: Partial<Parameters<typeof syncSummary>[0]>, summary: string]>([
  ["all is well", {}, ""],
  ["the cloud was never reached", { journal: unchecked }, "等待核对学习记录"],
  ["XP wait to be confirmed", { journal: waiting }, "学习记录待同步"],
  ["they are on their way", { journal: waiting, working: true }, "正在同步学习记录…"],
  ["another device has learned, too", { journal: { ...waiting, problems: { lesson: conflict } } }, "有记录需要处理"],
  ["the learner has paused it", { journal: { ...synced, paused: true }, working: true }, "有记录需要处理"],
  ["the last run failed", { problem: "学习同步暂时不可用。" }, "有记录需要处理"],
])("when %s, the account says so", (_, sync, summary) => {
  // `sync` is spread last, so a row overrides the defaults before it.
  expect(syncSummary({ journal: synced, problem: "", working: false, staleStreams: [], ...sync })).toBe(summary);
});
