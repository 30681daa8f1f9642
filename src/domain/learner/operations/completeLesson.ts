import { missingPrerequisites } from "../../course/courseProgress";
import type { Lesson } from "../../course/lesson";
import { lessonSteps, resolveResumeStep } from "../../course/lessonFlow";
import { awardLessonWithWeekly, isRewardEligibleLesson } from "../../growth/growthLedger";
import { maxPaperCycles } from "../../growth/growthLedgerFormat";
import { recordLessonUnlockCompletion } from "../../growth/learningCards";
import { lessonStanding } from "../../growth/lessonStanding";
import {
  type FundingLedger,
  grantLessonFunding,
  isFundingLedgerFull,
  isPaperRewardEligible,
} from "../../market/fundingLedger";
import type { LearnerStateDocument } from "../learnerDocument";
import { paperFunds } from "./paperTrading";
import {
  type ChapterContext,
  findLesson,
  initializeLearningCourse,
  isHeldBack,
  isInsideStudiedChapter,
  settledLessonIds,
  type StudySurroundings,
} from "./studyRules";

/** Completes a lesson with all that comes with it: XP, simulated funds and the wait for the next lesson. */
export function completeLesson(
  before: LearnerStateDocument,
  lessonId: string,
  chapter: ChapterContext | undefined,
  surroundings: StudySurroundings,
): LearnerStateDocument {
  const lesson = findLesson(surroundings, lessonId);
  const document = initializeLearningCourse(before, lesson?.courseId, surroundings);
  const isDue =
    lesson !== undefined &&
    !isHeldBack(document, lesson, surroundings) &&
    isInsideStudiedChapter(document, lesson, chapter, { kind: "complete" }) &&
    isLearned(document, lesson);
  if (!isDue) return before;

  const { now } = surroundings;
  const { completedLessonIds, learningCards, growthLedger } = document;
  // Without its grant a funded lesson stays open, or the learner would have lost the grant for good.
  const paperAccount = isPaperRewardEligible(lesson) ? payLesson(document, lesson, now) : document.paperAccount;
  if (paperAccount === undefined) return before;
  const earnsXp = isRewardEligibleLesson(lesson) && !document.historicalLearningIds.includes(lessonId);
  const { [lessonId]: _finished, ...lessonProgress } = document.lessonProgress;
  return {
    ...document,
    completedLessonIds: [...completedLessonIds, lessonId],
    lessonCompletedAt: { ...document.lessonCompletedAt, [lessonId]: new Date(now).toISOString() },
    lessonProgress,
    learningCards: recordLessonUnlockCompletion(learningCards, lesson, completedLessonIds, now),
    growthLedger: earnsXp ? awardLessonWithWeekly(growthLedger, lessonId, now).ledger : growthLedger,
    ...(paperAccount && paperFunds(paperAccount)),
  };
}

function isLearned(
  { completedLessonIds, quizAttempts, lessonProgress }: LearnerStateDocument,
  lesson: Lesson,
): boolean {
  const { id } = lesson;
  const position = lessonProgress[id];
  const { isPassed, isMatched } = lessonStanding(lesson, quizAttempts[id] ?? {}, position?.matching ?? {});
  const isAtEnd = position !== undefined && resolveResumeStep(lesson, position) === lessonSteps(lesson).length - 1;
  return (
    !completedLessonIds.includes(id) &&
    missingPrerequisites(lesson, completedLessonIds).length === 0 &&
    isPassed &&
    isMatched &&
    (isAtEnd || !isRewardEligibleLesson(lesson))
  );
}

function payLesson(document: LearnerStateDocument, lesson: Lesson, now: number): FundingLedger | undefined {
  const { paperAccount, growthLedger } = document;
  if (!paperAccount) return undefined;
  if (settledLessonIds(document).has(lesson.id)) return paperAccount;
  // A full ledger can wait for a new cycle. When there is no room for one either, nobody would learn any more.
  const isFullForGood = isFundingLedgerFull(paperAccount) && growthLedger.paperCycles.length >= maxPaperCycles;
  return grantLessonFunding(paperAccount, lesson, now) ?? (isFullForGood ? paperAccount : undefined);
}
