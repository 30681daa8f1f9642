import type { Lesson } from "../../course/lesson";
import { lessonFingerprint } from "../../course/lessonAnswers";
import { lessonSteps, listLessonChapters, resolveResumeStep } from "../../course/lessonFlow";
import { checkLessonUnlock, snapshotCourseUnlocks } from "../../growth/learningCards";
import { allGrants } from "../../market/fundingLedger";
import type { LearnerStateDocument } from "../learnerDocument";

/** What studying takes from its surroundings. */
export interface StudySurroundings {
  /** The lessons on offer. */
  readonly lessons: readonly Lesson[];
  /** With sync, the learner's account paces lessons and holds the cards; otherwise this device does. */
  readonly isSynced: boolean;
  readonly now: number;
}

/** The one chapter that a page shows of a lesson. */
export interface ChapterContext {
  readonly chapterId: string;
  /** Fingerprint of the lesson that the page shows. */
  readonly lessonIdentity: string;
}

type ChapterAction =
  | { readonly kind: "position"; readonly pageIndex: number }
  | { readonly kind: "attempt"; readonly questionId: string }
  | { readonly kind: "complete" };

export function findLesson({ lessons }: StudySurroundings, lessonId: string | undefined): Lesson | undefined {
  return lessons.find((lesson) => lesson.id === lessonId);
}

/** Every lesson that was ever completed as far as the document knows, also before the learner started over. */
export function learnedLessonIds(document: LearnerStateDocument): ReadonlySet<string> {
  const { completedLessonIds, historicalLearningIds, growthLedger, learningCards } = document;
  return new Set([
    ...completedLessonIds,
    ...historicalLearningIds,
    ...growthLedger.baselineCompletedLessonIds,
    ...growthLedger.events.flatMap((event) => (event.source === "lesson" ? event.sourceId : [])),
    ...learningCards.completions.map((completion) => completion.lessonId),
  ]);
}

/**
 * Lessons that bring no simulated funds any more. Only what is learned for the first time does: courses may begin to pay for a
 * lesson that many have completed long ago.
 */
export function settledLessonIds(document: LearnerStateDocument): ReadonlySet<string> {
  const { paperAccount } = document;
  const granted = paperAccount ? allGrants(paperAccount).filter(({ type }) => type === "lesson") : [];
  return new Set([
    ...learnedLessonIds(document),
    ...(paperAccount?.historicalLessonIds ?? []),
    ...granted.map(({ sourceId }) => sourceId),
  ]);
}

/** Whether the learner has to wait for the lesson's day. */
export function isHeldBack(
  { learningCards, completedLessonIds }: Pick<LearnerStateDocument, "learningCards" | "completedLessonIds">,
  lesson: Lesson,
  { isSynced, now }: StudySurroundings,
): boolean {
  return !isSynced && !checkLessonUnlock(learningCards, lesson, completedLessonIds, now).allowed;
}

/** Notes which lessons of a course are open when the learner first sees it: those stay open. */
export function initializeLearningCourse(
  document: LearnerStateDocument,
  courseId: string | undefined,
  { lessons, now }: StudySurroundings,
): LearnerStateDocument {
  const { learningCards, completedLessonIds, lessonProgress } = document;
  const course = lessons.filter((lesson) => lesson.courseId === courseId);
  const cards = snapshotCourseUnlocks(learningCards, course, completedLessonIds, Object.keys(lessonProgress), now);
  return cards === learningCards ? document : { ...document, learningCards: cards };
}

/** A page that shows one chapter changes nothing outside it, except that it may leave the learner at the next one. */
export function isInsideStudiedChapter(
  document: LearnerStateDocument,
  lesson: Lesson,
  context: ChapterContext | undefined,
  action: ChapterAction,
): boolean {
  if (!context) return true;
  if (document.completedLessonIds.includes(lesson.id) || context.lessonIdentity !== lessonFingerprint(lesson))
    return false;
  const chapters = listLessonChapters(lesson);
  const chapter = chapters.find(({ id }) => id === context.chapterId);
  const step = resolveResumeStep(lesson, document.lessonProgress[lesson.id]) ?? 0;
  if (!chapter || step < chapter.startIndex || step >= chapter.endIndex) return false;
  if (action.kind === "position") return action.pageIndex >= chapter.startIndex && action.pageIndex <= chapter.endIndex;
  if (action.kind === "complete")
    return chapter === chapters.at(-1) && (!lesson.chapters || step === chapter.endIndex - 1);
  return lessonSteps(lesson)
    .slice(chapter.startIndex, chapter.endIndex)
    .some((entry) => entry.type === "question" && lesson.questions[entry.index]?.id === action.questionId);
}
