import { positionFingerprint } from "../../domain/course/lessonAnswers";
import type { DailyRewardClaim } from "../../domain/growth/dailyCheckIn";
import type { GrowthResult, ReviewAnswer, ScenarioReflection } from "../../domain/growth/growthExperiences";
import type { ReviewSession } from "../../domain/growth/growthLedgerFormat";
import type { LearningCardUse } from "../../domain/growth/learningCardsReply";
import type { LessonRating } from "../../domain/learner/learnerDocument";
import { completeLesson } from "../../domain/learner/operations/completeLesson";
import {
  claimDailyReward,
  completeGrowthReview,
  completeGrowthScenario,
  startGrowthReview,
} from "../../domain/learner/operations/growthAwards";
import {
  mirrorLearningCardUse,
  useLearningAcceleration as accelerate,
  useLearningProtection as protect,
} from "../../domain/learner/operations/learningCardUse";
import {
  addFeedbackRating,
  addLessonStudyMilliseconds,
  recordQuizAttempt,
  saveLessonProgress,
} from "../../domain/learner/operations/lessonStudy";
import {
  type ChapterContext,
  initializeLearningCourse,
  type StudySurroundings,
} from "../../domain/learner/operations/studyRules";
import { askForLastingStorage } from "../../platform/lastingStorage";
import type { LearnerStore } from "../learnerStore";
import type { LocalWriteStamp } from "../localWriteStamp";
import { isLiveSelectionCopy } from "../selectionCopies/selectionCopies";
import { parseSelectionCopy } from "../selectionCopies/selectionCopy";
import { writeStep } from "./writeStep";

/** A copy of a learner's choices that is taken back into its lesson. */
export interface SelectionCopyGuard {
  /** Fingerprint of the saved position that the learner compared the copy with. */
  readonly recordVersion: string;
  /** Fingerprint of the lesson. */
  readonly identity: string;
  readonly key: string;
  readonly raw: string;
}

/** The learner shouldn't wait longer to hear that a place isn't saved. */
const placeDeadline = 15_000;

/** What pages do with lessons, cards and growth. */
export function learningOperations(store: LearnerStore) {
  const surroundings = (): StudySurroundings => ({
    lessons: store.surroundings.listLessons(),
    isSynced: store.isSynced,
    now: store.surroundings.now(),
  });

  return {
    initializeLearningCourse: (courseId: string): Promise<boolean> =>
      store.write((document) => initializeLearningCourse(document, courseId, surroundings()), { whenUnchanged: true }),

    addLessonStudyMilliseconds: async (
      lessonId: string,
      milliseconds: number,
      stamp?: LocalWriteStamp,
    ): Promise<void> => {
      await store.write((document) => addLessonStudyMilliseconds(document, lessonId, milliseconds, surroundings()), {
        stamp,
        lessonChange: store.lessonSyncEventFor(lessonId, { kind: "study" }),
      });
    },

    saveLessonFeedback: (lessonId: string, rating: LessonRating, stamp?: LocalWriteStamp): Promise<boolean> =>
      store.write((document) => addFeedbackRating(document, lessonId, rating), { stamp }),

    /**
     * Also true when the place was saved before. `expected`: the step that the page means, or the stamp it took. `seen`:
     * fingerprint of the place that has to be there still.
     */
    saveLessonProgress: async (
      lessonId: string,
      pageIndex: number,
      matching: Record<string, string>,
      flowVersion?: number,
      answers: Record<string, string[]> = {},
      expected?: string | LocalWriteStamp,
      copy?: SelectionCopyGuard,
      chapter?: ChapterContext,
      seen?: string,
    ): Promise<boolean> => {
      const [stepIdentity, stamp] = typeof expected === "string" ? [expected] : [undefined, expected];
      const place = {
        pageIndex,
        ...(stepIdentity !== undefined && { stepIdentity }),
        ...(flowVersion !== undefined && { flowVersion }),
        answers,
        matching,
      };
      const step = await writeStep(
        store,
        (document) => {
          const source = copy && liveSelectionCopy(store, lessonId, copy);
          const isOvertaken = seen !== undefined && positionFingerprint(document.lessonProgress[lessonId]) !== seen;
          if (isOvertaken || (copy && !source)) return { document, saved: false };
          return saveLessonProgress(document, lessonId, place, source, chapter, surroundings());
        },
        {
          stamp,
          lessonChange: store.lessonSyncEventFor(lessonId, { kind: "position" }),
          signal: AbortSignal.timeout(placeDeadline),
          whenUnchanged: true,
        },
      );
      return step?.saved ?? false;
    },

    /** `expected`: fingerprint of the question that the page shows, or the stamp it took. */
    recordQuizAttempt: (
      lessonId: string,
      questionId: string,
      answer: readonly string[],
      expected?: string | LocalWriteStamp,
      chapter?: ChapterContext,
    ): Promise<boolean> => {
      const [version, stamp] = typeof expected === "string" ? [expected] : [undefined, expected];
      return store.write(
        (document) => recordQuizAttempt(document, lessonId, questionId, answer, version, chapter, surroundings()),
        {
          stamp,
          lessonChange: store.lessonSyncEventFor(lessonId, { kind: "attempt", questionId, answer: [...answer] }),
        },
      );
    },

    completeLesson: async (lessonId: string, stamp?: LocalWriteStamp, chapter?: ChapterContext): Promise<boolean> => {
      const isCompleted = await store.write((document) => completeLesson(document, lessonId, chapter, surroundings()), {
        stamp,
        lessonChange: store.lessonSyncEventFor(lessonId, { kind: "complete" }),
      });
      // From now on there is something to lose.
      if (isCompleted) void askForLastingStorage();
      return isCompleted;
    },

    useLearningAcceleration: async (lessonId: string, requestId: string): Promise<CardAnswer> => {
      const use = await writeStep(store, (document) => accelerate(document, lessonId, requestId, surroundings()), {
        whenUnchanged: true,
      });
      return cardAnswer(use, "解锁未能保存，未确认扣卡。请沿用当前操作重试。");
    },

    useLearningProtection: async (requestId: string): Promise<CardAnswer> => {
      const use = await writeStep(store, (document) => protect(document, requestId, surroundings()), {
        whenUnchanged: true,
      });
      return cardAnswer(use, "保护记录未能保存，请沿用当前操作重试。");
    },

    /** Notes a card use that the learner's account confirmed. */
    mirrorLearningCardUse: async (use: LearningCardUse): Promise<boolean> =>
      store.isSynced &&
      store.write((document) => mirrorLearningCardUse(document, use, surroundings()), { whenUnchanged: true }),

    startGrowthReview: async (lessonId: string): Promise<ReviewSession | null> => {
      const started = await writeStep(store, (document) => startGrowthReview(document, lessonId, surroundings()));
      return started?.session ?? null;
    },

    completeGrowthReview: async (sessionId: string, answers: readonly ReviewAnswer[]): Promise<GrowthResult> => {
      const step = await writeStep(
        store,
        (document) => completeGrowthReview(document, sessionId, answers, surroundings()),
        { whenUnchanged: true },
      );
      return step?.result ?? { saved: false, awardedXp: 0, reason: "invalid-review" };
    },

    completeGrowthScenario: async (reflection: ScenarioReflection): Promise<GrowthResult> => {
      const step = await writeStep(
        store,
        (document) => completeGrowthScenario(document, reflection, surroundings().now),
        { whenUnchanged: true },
      );
      return step?.result ?? { saved: false, awardedXp: 0, reason: "invalid-scenario" };
    },

    claimDailyReward: async (): Promise<DailyRewardClaim | null> => {
      const step = await writeStep(store, (document) => claimDailyReward(document, surroundings().now));
      return step?.claim ?? null;
    },
  };
}

interface CardAnswer {
  readonly ok: boolean;
  readonly reason: string;
}

function cardAnswer(use: CardAnswer | undefined, unsaved: string): CardAnswer {
  return use ? { ok: use.ok, reason: use.reason } : { ok: false, reason: unsaved };
}

function liveSelectionCopy(
  store: LearnerStore,
  lesson: string,
  { recordVersion, identity, key, raw }: SelectionCopyGuard,
) {
  const { scope } = store;
  const copy = scope && isLiveSelectionCopy({ ...scope, lesson }, key, raw) ? parseSelectionCopy(raw) : undefined;
  return copy?.identity === identity ? { recordVersion, identity, payload: copy.payload } : undefined;
}
