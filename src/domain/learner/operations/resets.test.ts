import { describe, expect, test } from "vitest";
import { assertGrowthLedgerContinues } from "../../growth/growthGuard";
import { settleGrowth } from "../growthFields";
import { heavyLearnerDocument } from "../heavyLearnerDocument.testing";
import { createDefaultLearnerState, type LearnerStateDocument } from "../learnerDocument";
import { restoreLearnerState } from "../restoreLearnerDocument";
import { completeLesson } from "./completeLesson";
import { claimDailyReward } from "./growthAwards";
import { resetPaperTrainingCycle } from "./paperTrading";
import { resetDemoData, restoreDemoBackup, withProtectedGrowth } from "./resets";

const { document: studied, lessons, next, now } = heavyLearnerDocument(0.01);
const surroundings = { lessons, isSynced: false, now };
const checkedIn = { ...claimDailyReward(studied, now).document, displayName: "小林", onboardingComplete: true };
const document = settleGrowth(studied, checkedIn, now);
const later = settleGrowth(document, completeLesson(document, next.id, undefined, surroundings), now);

/** What the next visit reads after a reset, provided that the commit's guard lets it pass. */
function committed(before: LearnerStateDocument, after: LearnerStateDocument, guardCopy = stored(before)) {
  const raw = stored(settleGrowth(before, after, now), "new epoch");
  assertGrowthLedgerContinues(JSON.parse(raw), JSON.parse(guardCopy));
  return restoreLearnerState(raw, { lessons, hasCourseBackend: false, now });
}

function stored(state: LearnerStateDocument, epoch = "old epoch"): string {
  return JSON.stringify({ ...state, __writeEpoch: epoch });
}

describe("a reset", () => {
  test("starts over with what was earned", () => {
    const { state, storageStatus } = committed(later, resetDemoData(later, now));
    expect(storageStatus).toBe("ready");
    const { xp, learningCards, dailyRewardClaims, onboardingComplete } = later;
    const fresh = {
      displayName: "Strivane 学习者",
      completedLessonIds: [],
      quizAttempts: {},
      paperCash: 1200,
      orders: [],
    };
    expect(state).toMatchObject({ xp, learningCards, dailyRewardClaims, onboardingComplete, ...fresh });
    expect(state.growthLedger.paperCycles.map(({ id }) => id)).toEqual([document.paperAccount!.cycleId]);
  });

  test("is refused when no more cycles can be kept", () => {
    const full = Array.from({ length: 20 }).reduce<LearnerStateDocument>(
      (before) => resetPaperTrainingCycle(before, now),
      createDefaultLearnerState(now),
    );
    expect(resetDemoData(full, now)).toBe(full);
  });

  test("opens a new paper account after a refused one, in which nothing learned pays again", () => {
    const { state, storageStatus } = committed(document, resetDemoData({ ...later, paperAccount: null }, now));
    expect(storageStatus).toBe("ready");
    expect(state.growthLedger.paperCycles).toEqual([]);
    expect(state.paperAccount).toMatchObject({ questionnaireHistorical: true });
    expect(state.paperAccount!.historicalLessonIds).toEqual(
      expect.arrayContaining([...later.completedLessonIds, document.growthLedger.events[1]!.sourceId]),
    );
  });
});

describe("restoring a backup", () => {
  test("keeps what was earned since", () => {
    const { state, storageStatus } = committed(later, restoreDemoBackup(later, document, false, now));
    expect(storageStatus).toBe("ready");
    expect(state.xp).toBe(later.xp);
    expect(state.completedLessonIds).toEqual(document.completedLessonIds);
    expect(state.learningCards).toEqual(later.learningCards);
    // The lesson can be completed again tomorrow, and pays nothing.
    const again = completeLesson(state, next.id, undefined, { ...surroundings, now: now + 86_400_000 });
    expect(again.completedLessonIds).toContain(next.id);
    expect(again).toMatchObject({ paperCash: state.paperCash, growthLedger: state.growthLedger });
  });

  test("changes nothing when the two contradict each other", () => {
    const [claim] = document.dailyRewardClaims;
    const other = { ...document, dailyRewardClaims: [{ ...claim!, day: 2 }] };
    expect(restoreDemoBackup(document, other, false, now)).toBe(document);
  });

  test("knows of a questionnaire that was answered on this device", () => {
    const backup = createDefaultLearnerState(now);
    expect(restoreDemoBackup(createDefaultLearnerState(now), backup, true, now).paperAccount).toMatchObject({
      questionnaireHistorical: true,
      questionnaireBaselineChecked: true,
    });
  });
});

describe("after a whole record was refused", () => {
  const guardCopy = stored(later);
  const { state: refused } = restoreLearnerState("{", { lessons, hasCourseBackend: false, now });

  test("reset and backup go on with the XP, cards and check-ins of the last commit", () => {
    const current = withProtectedGrowth(refused, guardCopy);
    for (const after of [resetDemoData(current, now), restoreDemoBackup(current, document, false, now)]) {
      const { state, storageStatus } = committed(current, after, guardCopy);
      expect(storageStatus).toBe("ready");
      expect(state.xp).toBe(later.xp);
      expect(state.dailyRewardClaims).toEqual(later.dailyRewardClaims);
    }
  });

  test("a copy that is damaged, or tells of the same history, changes nothing", () => {
    for (const copy of [undefined, "{", JSON.stringify({ ...later, growthLedger: {} })])
      expect(withProtectedGrowth(refused, copy)).toBe(refused);
    expect(withProtectedGrowth(document, guardCopy)).toBe(document);
  });
});
