import { sameCanonicalJson } from "../../base/canonicalJson";
import { entryOf, withEntry } from "../../base/textMap";
import type { Lesson, LessonQuestion } from "../../course/lesson";
import {
  attemptsPerQuestion,
  isCorrectAnswer,
  isValidAnswer,
  lessonFingerprint,
  positionFingerprint,
  type QuizAttempt,
  questionFingerprint,
  type SavedLessonPosition,
} from "../../course/lessonAnswers";
import { savedIdentityAt, stepIdentityAt } from "../../course/lessonFlow";
import { type LearnerStateDocument, type LessonRating, lessonRatings } from "../learnerDocument";
import { maxStudyMilliseconds } from "../studyTime";
import {
  type ChapterContext,
  findLesson,
  isHeldBack,
  isInsideStudiedChapter,
  type StudySurroundings,
} from "./studyRules";

/** Where a page shows the learner, with the choices made there. Its step identity says which step the page means. */
export type LessonPlace = Omit<SavedLessonPosition, "updatedAt">;

/** A copy of a learner's choices from which a place is taken back. */
export interface SelectionCopySource {
  /** Fingerprint of the position that the learner compared the copy with. */
  readonly recordVersion: string;
  /** Fingerprint of the lesson that the copy was made of. */
  readonly identity: string;
  readonly payload: LessonPlace;
}

export interface SavedPlace {
  readonly document: LearnerStateDocument;
  /** Also true when the place was saved before. */
  readonly saved: boolean;
}

export function saveLessonProgress(
  document: LearnerStateDocument,
  lessonId: string,
  place: LessonPlace,
  copy: SelectionCopySource | undefined,
  chapter: ChapterContext | undefined,
  surroundings: StudySurroundings,
): SavedPlace {
  const refused = { document, saved: false };
  const lesson = findLesson(surroundings, lessonId);
  const { pageIndex, flowVersion, answers = {}, matching } = place;
  if (!lesson || document.completedLessonIds.includes(lessonId) || !Number.isSafeInteger(pageIndex) || pageIndex < 0)
    return refused;
  const stepIdentity = stepIdentityAt(lesson, pageIndex);
  const isAllowed =
    stepIdentity !== undefined &&
    (place.stepIdentity ?? stepIdentity) === stepIdentity &&
    !isHeldBack(document, lesson, surroundings) &&
    isInsideStudiedChapter(document, lesson, chapter, { kind: "position", pageIndex });
  const previous = document.lessonProgress[lessonId];
  if (!isAllowed || (copy && !isRestorable(copy, place, lesson, previous))) return refused;

  const savedIdentity = savedIdentityAt(lesson, pageIndex);
  const position = {
    pageIndex,
    ...(savedIdentity !== undefined && { stepIdentity: savedIdentity }),
    ...(flowVersion !== undefined && { flowVersion }),
    ...(Object.keys(answers).length > 0 && { answers }),
    matching,
  };
  if (previous && sameCanonicalJson({ ...previous, updatedAt: undefined }, position)) return { document, saved: true };
  const updatedAt = new Date(surroundings.now).toISOString();
  const lessonProgress = { ...document.lessonProgress, [lessonId]: { ...position, updatedAt } };
  return { document: { ...document, lessonProgress }, saved: true };
}

/** Keeps a checked answer, also of a completed lesson. Nothing happens when the question isn't the one that was answered. */
export function recordQuizAttempt(
  document: LearnerStateDocument,
  lessonId: string,
  questionId: string,
  answer: readonly string[],
  questionVersion: string | undefined,
  chapter: ChapterContext | undefined,
  surroundings: StudySurroundings,
): LearnerStateDocument {
  const lesson = findLesson(surroundings, lessonId);
  const question = lesson?.questions.find(({ id }) => id === questionId);
  if (!lesson || !question || !isValidAnswer(question, answer)) return document;
  const currentVersion = questionFingerprint(question);
  const isAllowed =
    (questionVersion ?? currentVersion) === currentVersion &&
    !isHeldBack(document, lesson, surroundings) &&
    isInsideStudiedChapter(document, lesson, chapter, { kind: "attempt", questionId });
  if (!isAllowed) return document;
  const attempt: QuizAttempt = {
    answer: [...answer],
    correct: isCorrectAnswer(question, answer),
    attemptedAt: new Date(surroundings.now).toISOString(),
    questionVersion: currentVersion,
  };
  const ofLesson = document.quizAttempts[lessonId] ?? {};
  const attempts = [...(entryOf(ofLesson, questionId) ?? []), attempt].slice(-attemptsPerQuestion);
  const quizAttempts = { ...document.quizAttempts, [lessonId]: withEntry(ofLesson, questionId, attempts) };
  return { ...document, quizAttempts };
}

export function addLessonStudyMilliseconds(
  document: LearnerStateDocument,
  lessonId: string,
  milliseconds: number,
  surroundings: StudySurroundings,
): LearnerStateDocument {
  const totals = document.studyTimeMillisecondsByLesson;
  const before = totals[lessonId] ?? 0;
  const total = Math.min(maxStudyMilliseconds, before + milliseconds);
  const isCounted = findLesson(surroundings, lessonId) && Number.isSafeInteger(milliseconds) && total > before;
  if (!isCounted) return document;
  return { ...document, studyTimeMillisecondsByLesson: { ...totals, [lessonId]: total } };
}

/** The first rating of a completed lesson stays. */
export function addFeedbackRating(
  document: LearnerStateDocument,
  lessonId: string,
  rating: LessonRating,
): LearnerStateDocument {
  const { completedLessonIds, lessonFeedback } = document;
  const isNew = completedLessonIds.includes(lessonId) && !Object.hasOwn(lessonFeedback, lessonId);
  if (!isNew || !lessonRatings.includes(rating)) return document;
  return { ...document, lessonFeedback: { ...lessonFeedback, [lessonId]: rating } };
}

/** The copy must hold exactly this place, and neither the lesson nor the saved position may have changed meanwhile. */
function isRestorable(
  copy: SelectionCopySource,
  place: LessonPlace,
  lesson: Lesson,
  previous: SavedLessonPosition | undefined,
): boolean {
  const { answers = {}, matching } = place;
  const labels = new Set(lesson.matching.map((pair) => pair.label));
  const offered = new Set(["", ...lesson.matching.map((pair) => pair.answer)]);
  return (
    copy.recordVersion === positionFingerprint(previous) &&
    copy.identity === lessonFingerprint(lesson) &&
    sameCanonicalJson(copy.payload, place) &&
    Object.entries(answers).every(([id, selection]) =>
      isPossibleSelection(
        lesson.questions.find((question) => question.id === id),
        selection,
      ),
    ) &&
    Object.entries(matching).every(([label, answer]) => labels.has(label) && offered.has(answer))
  );
}

function isPossibleSelection(question: LessonQuestion | undefined, selection: readonly string[]): boolean {
  if (!question || !selection.every((choice) => question.choices.includes(choice))) return false;
  if (question.kind === "multi") return true;
  return question.kind === "ordering" ? selection.length === question.choices.length : selection.length <= 1;
}
