/*
 * Checks that settling a write recomputes the derived fields from the growth ledger, keeps
 * achievements once reached, and still lets a learner save when the ledger is full.
 */
import { expect, test } from "vitest";
import { awardGrowthXp } from "../growth/growthLedger";
import { jsonBytes } from "../base/utf8";
import { settleGrowth } from "./growthFields";
import { createDefaultLearnerState } from "./learnerDocument";

const now = Date.parse("2027-03-01T02:00:00Z");
const document = createDefaultLearnerState(now);

test("only the ledger says what was earned, and reached achievements stay", () => {
  const { ledger } = awardGrowthXp(document.growthLedger, "lesson", "calls", now);
  // The false total of 9999 has to give way to the 20 XP of the ledger's single award.
  const learned = { ...document, xp: 9999, growthLedger: ledger, completedLessonIds: ["calls"] };
  const settled = settleGrowth(document, learned, now);
  expect(settled).toMatchObject({ xp: 20, streakDays: 1, lastStudyDate: "2027-03-01", studyDates: ["2027-03-01"] });
  expect(settled.growthLedger.earnedAchievementIds).toEqual(["first-lesson"]);
  // This later state has no completed lesson, so the achievement survives only because the ids of
  // the state before are merged in.
  const cleared = settleGrowth(settled, { ...document, growthLedger: ledger }, now);
  expect(cleared.growthLedger.earnedAchievementIds).toEqual(["first-lesson"]);
  expect(settleGrowth(document, document, now)).toBe(document);
});

test("an achievement that a full ledger has no room for keeps nobody from saving", () => {
  const cycle = { id: "full", closedAt: "2027-01-04T00:00:00Z", cash: 0, positions: [], orders: [], account: {} };
  const filledWith = (text: string) => ({ ...document.growthLedger, paperCycles: [{ ...cycle, orders: [text] }] });
  // Each "x" adds one byte of JSON, which brings the ledger to exactly 8,000,000 bytes. Any added
  // achievement id makes it overfull, so the ledger comes back as the same object without the id.
  const growthLedger = filledWith("x".repeat(8_000_000 - jsonBytes(filledWith(""))));
  const learned = { ...document, completedLessonIds: ["calls"], growthLedger };
  expect(settleGrowth(document, learned, now).growthLedger).toBe(growthLedger);
});
