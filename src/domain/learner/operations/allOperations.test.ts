import { expect, test } from "vitest";
import { defaultLearnerPreferences } from "../../entry/displayPreferences";
import { sampleRecord } from "../../practice/teachingRecords.testing";
import { defaultScenarioInput } from "../../practice/toolDraft";
import { settleGrowth } from "../growthFields";
import { heavyLearnerDocument } from "../heavyLearnerDocument.testing";
import type { LearnerStateDocument } from "../learnerDocument";
import { restoreLearnerState } from "../restoreLearnerDocument";
import { completeLesson } from "./completeLesson";
import { claimDailyReward, startGrowthReview } from "./growthAwards";
import { useLearningAcceleration } from "./learningCardUse";
import { addFeedbackRating, addLessonStudyMilliseconds, recordQuizAttempt, saveLessonProgress } from "./lessonStudy";
import { completeQuestionnaire, placePaperOrder, resetPaperTrainingCycle } from "./paperTrading";
import { addLocalActivity, addOptionsPracticeRecord, setToolWorkspace } from "./practiceRecords";
import { setLearnerProfile } from "./profile";

test("the next visit reads a document exactly as each operation left it", () => {
  const { document, lessons, next, now } = heavyLearnerDocument(0.01);
  const following = { ...next, id: "following", requiresCompletedLessonIds: [next.id] };
  const surroundings = { lessons: [...lessons, following], isSynced: false, now };
  const question = next.questions[0]!;
  const at = new Date(now).toISOString();
  const evidence = { provider: "市场", sourceUrl: "https://data.example/", quotedAt: at, retrievedAt: at };
  const { run } = sampleRecord();
  const position = {
    strategy: "collar",
    contractSummary: "",
    underlyingPrice: 1,
    expirationPrice: 1,
    quantity: 1,
  } as const;
  const notes = { payoffPerUnit: 0, thesis: "平", riskBoundary: "小", marketNotes: "" };

  const operations: Record<string, (before: LearnerStateDocument) => LearnerStateDocument> = {
    answer: (before) => recordQuizAttempt(before, next.id, question.id, ["行权价"], undefined, undefined, surroundings),
    study: (before) => addLessonStudyMilliseconds(before, next.id, 500, surroundings),
    complete: (before) => completeLesson(before, next.id, undefined, surroundings),
    rate: (before) => addFeedbackRating(before, next.id, "neutral"),
    accelerate: (before) => useLearningAcceleration(before, following.id, "request", surroundings).document,
    move: (before) => {
      const place = { pageIndex: 2, flowVersion: 3, matching: { 看涨: "" }, answers: { [question.id]: ["行权价"] } };
      return saveLessonProgress(before, following.id, place, undefined, undefined, surroundings).document;
    },
    review: (before) => startGrowthReview(before, next.id, surroundings).document,
    checkIn: (before) => claimDailyReward(before, now).document,
    answerQuestionnaire: (before) => completeQuestionnaire(before, false, now),
    buyCoins: (before) => placePaperOrder(before, "buy", "BTC", 0.000123, 68_420.77, now + 1, evidence, now),
    buyOptions: (before) =>
      placePaperOrder(before, "buy", "OPT:SPY:2036-12-19:put:400", 3, 0.07, now + 1, undefined, now),
    sellCoins: (before) => placePaperOrder(before, "sell", "BTC", 0.0001, 70_000, now + 1, evidence, now),
    closeCycle: (before) => resetPaperTrainingCycle(before, now),
    rename: (before) =>
      setLearnerProfile(before, {
        displayName: `${"长".repeat(31)} 名字`,
        profileAvatar: "brain",
        profilePortrait: { kind: "lumo", pose: "think" },
        preferences: { ...defaultLearnerPreferences, motion: "reduce" },
      }),
    keepResult: (before) =>
      addLocalActivity(before, { kind: run.kind, title: "情景", summary: "情景", run }, now).document,
    keepPosition: (before) => addOptionsPracticeRecord(before, { ...position, ...notes }, now).document,
    typeInTool: (before) => setToolWorkspace(before, { simulator: defaultScenarioInput }).document,
  };
  let current = document;
  for (const [name, operation] of Object.entries(operations)) {
    const after = operation(current);
    expect(after, name).not.toBe(current);
    current = settleGrowth(current, after, now);
    const raw = JSON.stringify(current);
    const restored = restoreLearnerState(raw, { lessons: surroundings.lessons, hasCourseBackend: false, now });
    expect(restored, name).toEqual({ state: current, storageStatus: "ready" });
  }
});
