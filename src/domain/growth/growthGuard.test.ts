import { describe, expect, test } from "vitest";
import { assertGrowthLedgerContinues, chooseGrowthGuardCopy } from "./growthGuard";
import { awardLessonWithWeekly, createGrowthLedger } from "./growthLedger";
import { type GrowthLedger, totalGrowthXp } from "./growthLedgerFormat";
import { createLearningCards } from "./learningCards";

const continuityMessage = "成长奖励记录无法安全续写，请保留原始数据并使用新版重新核对。";
const start = Date.parse("2027-01-04T01:00:00Z");
const cards = createLearningCards(start);
const usedCards = {
  ...cards,
  protections: [{ requestId: "r", date: "2027-01-03", at: cards.activatedAt }],
};

const documentOf = (growthLedger: GrowthLedger, more: object = {}) => ({
  __writeEpoch: "epoch-1",
  __commitRevision: 3,
  xp: totalGrowthXp(growthLedger),
  growthLedger,
  learningCards: usedCards,
  ...more,
});
const cycle = (id: string) => ({ id, closedAt: "2027-01-04", cash: 1, positions: [], orders: [], account: {} });
const ledger: GrowthLedger = {
  ...awardLessonWithWeekly(
    createGrowthLedger({ xp: 40, completedLessonIds: ["old"], studyDates: ["2027-01-01"] }),
    "a",
    start,
  ).ledger,
  earnedAchievementIds: ["first-lesson"],
  paperCycles: [cycle("c1")],
  importHistory: [{ id: "other", xp: 1, events: [], at: "2027" }],
};
const longer = awardLessonWithWeekly(ledger, "b", start + 1).ledger;
const committed = documentOf(ledger);
const without = (name: string) => Object.fromEntries(Object.entries(committed).filter(([member]) => member !== name));

describe("the next document", () => {
  test.each<[string, object]>([
    [
      "more events, achievements and archives",
      documentOf({ ...longer, earnedAchievementIds: ["x", "first-lesson"], paperCycles: [cycle("c1"), cycle("c2")] }),
    ],
    [
      "higher baselines in a new epoch",
      documentOf(
        { ...ledger, baselineXp: 50, baselineCompletedLessonIds: ["new", "old"] },
        { __writeEpoch: "epoch-2" },
      ),
    ],
    ["a tombstone", { deleted: true }],
    ["a tombstone of an identity", { __identityDeleted: true, growthLedger: 1 }],
  ])("may hold %s", (_, next) => {
    expect(() => assertGrowthLedgerContinues(next, committed)).not.toThrow();
  });

  test.each<[string, unknown, string?]>([
    ["no ledger any more", without("growthLedger")],
    ["no cards any more", without("learningCards")],
    ["no epoch", without("__writeEpoch")],
    ["XP that the ledger doesn't hold", { ...committed, xp: 61 }],
    ["another ledger", documentOf({ ...ledger, id: "another" })],
    ["a missing event", documentOf({ ...longer, events: longer.events.slice(1) })],
    ["a changed event", documentOf({ ...ledger, events: [{ ...ledger.events[0]!, at: "2027-01-04T01:00:01.000Z" }] })],
    ["another baseline in the same epoch", documentOf({ ...ledger, baselineXp: 50 })],
    ["a lower baseline in a new epoch", documentOf({ ...ledger, baselineXp: 30 }, { __writeEpoch: "epoch-2" })],
    [
      "a lost study date in a new epoch",
      documentOf({ ...ledger, baselineStudyDates: [] }, { __writeEpoch: "epoch-2" }),
    ],
    ["a lost achievement", documentOf({ ...ledger, earnedAchievementIds: [] })],
    ["a changed archive", documentOf({ ...ledger, paperCycles: [{ ...cycle("c1"), cash: 2 }] })],
    ["a lost import", documentOf({ ...ledger, importHistory: [] })],
    ["a card given back", { ...committed, learningCards: cards }, "已确认的学习卡片使用或学习日期不能删除。"],
    [
      "a ledger that breaks its rules",
      documentOf({ ...ledger, baselineXp: 0.5 }),
      "成长账本损坏或超过容量，原文保留。",
    ],
    ["nothing", null],
  ])("may not hold %s", (_, next, message = continuityMessage) => {
    expect(() => assertGrowthLedgerContinues(next, committed)).toThrow(message);
  });

  test.each([undefined, null, { deleted: true, growthLedger: 1 }, { xp: 3 }])("begins anew after %j", (previous) => {
    expect(() => assertGrowthLedgerContinues(committed, previous)).not.toThrow();
  });
});

describe("reading", () => {
  const guard = JSON.stringify(committed);
  const newer = JSON.stringify(documentOf(longer));

  test.each<[string, string | null, string | undefined, string | null]>([
    ["no protected copy", "anything", undefined, "anything"],
    ["no stored document", null, guard, guard],
    ["a newer stored document", newer, guard, newer],
    ["an older stored document", guard, newer, newer],
    ["a stored document of another epoch", newer.replace("epoch-1", "epoch-2"), guard, guard],
    ["an unreadable stored document", "{", guard, "{"],
    ["a stored tombstone", '{"deleted":true}', guard, '{"deleted":true}'],
    ["a protected tombstone", guard, '{"deleted":true}', '{"deleted":true}'],
  ])("with %s", (_, stored, guardCopy, chosen) => {
    expect(chooseGrowthGuardCopy(stored, guardCopy)).toBe(chosen);
  });

  test.each(["{", "[]", "{}", guard.replace('"xp":60', '"xp":61')])("refuses the protected copy %s", (guardCopy) => {
    expect(() => chooseGrowthGuardCopy(guard, guardCopy)).toThrow(continuityMessage);
  });
});
