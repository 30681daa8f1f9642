import { sameCanonicalJson } from "../base/canonicalJson";
import { entryOf } from "../base/textMap";
import type { Lesson } from "../course/lesson";
import type { QuizAttempt, QuizAttempts, SavedLessonPosition } from "../course/lessonAnswers";
import { findStepByIdentity, lessonSteps, savedIdentityAt } from "../course/lessonFlow";
import { canBePaid, type FundingLedger } from "../market/fundingLedger";
import type { LearningHead } from "./learningHead";

/** The parts of a learner document that tell what was learned in which lesson. */
export interface LearningDocument {
  readonly completedLessonIds: readonly string[];
  readonly lessonCompletedAt: Readonly<Record<string, string>>;
  readonly lessonProgress: Readonly<Record<string, SavedLessonPosition>>;
  readonly quizAttempts: Readonly<QuizAttempts>;
  readonly studyTimeMillisecondsByLesson: Readonly<Record<string, number>>;
  /** Only of completed lessons. */
  readonly lessonFeedback: Readonly<Record<string, string>>;
  /** Lessons known to be learned elsewhere; completing them here pays nothing. */
  readonly historicalLearningIds: readonly string[];
  readonly paperAccount: FundingLedger | null;
}

/** What a document holds about one lesson. */
export interface LessonLearning {
  readonly completed: boolean;
  readonly completedAt?: string | undefined;
  readonly progress?: SavedLessonPosition | undefined;
  readonly attempts?: Readonly<Record<string, QuizAttempt[]>> | undefined;
  readonly studyMilliseconds: number;
}

export function lessonLearningSummary(
  document: LearningDocument,
  lessonId: string,
  completed = document.completedLessonIds.includes(lessonId),
): LessonLearning {
  return {
    completed,
    completedAt: entryOf(document.lessonCompletedAt, lessonId),
    progress: entryOf(document.lessonProgress, lessonId),
    attempts: entryOf(document.quizAttempts, lessonId),
    studyMilliseconds: entryOf(document.studyTimeMillisecondsByLesson, lessonId) ?? 0,
  };
}

/** Whether taking over the head would lose nothing that was learned on this device. */
export function isHeadSameAsLocal(
  { completed, progress, attempts }: LessonLearning,
  { progress: head, attempts: headAttempts, updatedAt: headTime }: LearningHead,
): boolean {
  if (attempts && !holdsAttempts(headAttempts, attempts)) return false;
  if (head.completed) return true;
  if (completed) return false;
  if (!progress) return true;
  const { pageIndex, matching, answers = {}, updatedAt } = progress;
  const { pageIndex: headIndex, matching: headMatching, answers: headAnswers } = head;
  const isNewer = Date.parse(updatedAt ?? "") > Date.parse(headTime);
  // Whoever has gone on since, be it only within the step, has replaced what was only chosen here.
  return (
    (headIndex >= pageIndex && !isNewer) ||
    sameCanonicalJson(
      { pageIndex, matching, answers },
      { pageIndex: headIndex, matching: headMatching, answers: headAnswers },
    )
  );
}

/** The head's attempts. Where they are the same as this device's, those stay: they also know the version of each question. */
export function attemptsFromHead(
  local: LessonLearning["attempts"],
  { attempts }: LearningHead,
): LessonLearning["attempts"] {
  if (Object.keys(attempts).length === 0) return undefined;
  return local && areSameAttempts(local, attempts) ? local : attempts;
}

type Attempts = NonNullable<LessonLearning["attempts"]>;

function areSameAttempts(some: Attempts, others: Attempts): boolean {
  const questionIds = Object.keys(some);
  return (
    questionIds.length === Object.keys(others).length &&
    questionIds.every((id) => {
      const ofQuestion = entryOf(others, id) ?? [];
      return some[id]!.length === ofQuestion.length && some[id]!.every((one, index) => isSame(one, ofQuestion[index]!));
    })
  );
}

/** The account sorts by time what backups bring, and devices don't. */
function holdsAttempts(held: Attempts, wanted: Attempts): boolean {
  return Object.entries(wanted).every(([id, attempts]) => {
    const all = entryOf(held, id) ?? [];
    return attempts.every((attempt) => all.some((one) => isSame(attempt, one)));
  });
}

/** However the account came to know of it: a backup brings the same answers to each device. */
function isSame({ answer, correct, attemptedAt }: QuizAttempt, other: QuizAttempt): boolean {
  const isSameTime = attemptedAt === other.attemptedAt || Date.parse(attemptedAt) === Date.parse(other.attemptedAt);
  return isSameTime && correct === other.correct && sameCanonicalJson(answer, other.answer);
}

/** Keeps lessons that were learned elsewhere from paying XP or simulated funds here. */
export function markHistoricalLearning<D extends LearningDocument>(document: D, lessonIds: readonly string[]): D {
  const { historicalLearningIds, paperAccount } = document;
  const learned = missingFrom(historicalLearningIds, lessonIds);
  const paid = paperAccount?.events.flatMap((event) => (event.type === "lesson" ? event.sourceId : [])) ?? [];
  const unpaid = paperAccount
    ? missingFrom([...paperAccount.historicalLessonIds, ...paid], lessonIds.filter(canBePaid))
    : [];
  if (learned.length === 0 && unpaid.length === 0) return document;
  return {
    ...document,
    historicalLearningIds: [...historicalLearningIds, ...learned],
    paperAccount: paperAccount && {
      ...paperAccount,
      historicalLessonIds: [...paperAccount.historicalLessonIds, ...unpaid],
    },
  };
}

function missingFrom(known: readonly string[], ids: readonly string[]): string[] {
  const seen = new Set(known);
  return [...new Set(ids)].filter((id) => !seen.has(id));
}

/**
 * Where to go on in a new version of a lesson: at the first question before the old place, since its answers may have
 * changed.
 */
export function freshProgressForVersion(
  lesson: Lesson,
  identity: string | undefined,
  updatedAt: string | undefined,
): SavedLessonPosition {
  const place = identity === undefined ? undefined : findStepByIdentity(lesson, identity);
  const firstTask = lessonSteps(lesson).findIndex((step) => step.type !== "page");
  const pageIndex = Math.min(place ?? 0, firstTask < 0 ? Number.POSITIVE_INFINITY : firstTask);
  return { ...positionAt(lesson, pageIndex), matching: {}, ...(updatedAt !== undefined && { updatedAt }) };
}

export function progressFromHead(lesson: Lesson, { progress, updatedAt }: LearningHead): SavedLessonPosition {
  const { pageIndex, answers, matching } = progress;
  return {
    ...positionAt(lesson, pageIndex),
    ...(Object.keys(answers).length > 0 && { answers }),
    matching,
    updatedAt,
  };
}

/** How a document names a step, so that the place is found again after the lesson changes. */
function positionAt(
  lesson: Lesson,
  pageIndex: number,
): Pick<SavedLessonPosition, "pageIndex" | "stepIdentity" | "flowVersion"> {
  const stepIdentity = savedIdentityAt(lesson, pageIndex);
  const { flowVersion } = lesson;
  return {
    pageIndex,
    ...(stepIdentity !== undefined && { stepIdentity }),
    ...(flowVersion !== undefined && { flowVersion }),
  };
}
