/*
 * Builds a learner document by replaying the learner operations on a default state. Two paper buys
 * come first, then a reduce carries the document through the lessons, one day apart. Each round
 * hands it on from quiz answers to study time to saved progress, and then settles growth against
 * the document as it was before that lesson.
 */
import type { Lesson } from "../course/lesson";
import { lessonSteps } from "../course/lessonFlow";
import { settleGrowth } from "./growthFields";
import { createDefaultLearnerState, type LearnerStateDocument } from "./learnerDocument";
import { completeLesson } from "./operations/completeLesson";
import { addLessonStudyMilliseconds, recordQuizAttempt, saveLessonProgress } from "./operations/lessonStudy";
import { placePaperOrder } from "./operations/paperTrading";

const day = 86_400_000;

/** What a learner leaves who studied one of these lessons a day until `now`, stopped in the last one, and bought a little. */
export function studiedDocument(lessons: readonly Lesson[], now: number): LearnerStateDocument {
  // With three lessons this is two days before `now`, so index 2 lands exactly on `now`.
  const start = now - (lessons.length - 1) * day;
  const buy = (document: LearnerStateDocument, symbol: string, quantity: number, price: number) =>
    placePaperOrder(document, "buy", symbol, quantity, price, start + day, undefined, start);
  const traded = buy(buy(createDefaultLearnerState(start), "AAPL", 2, 180.6), "BTC", 0.001, 48_420);

  return lessons.reduce((before, lesson, index) => {
    const around = { lessons, isSynced: true, now: start + index * day };
    const isLast = index === lessons.length - 1;
    // The last lesson skips its first question and is never completed below, which leaves it half
    // done.
    const answered = lesson.questions.slice(isLast ? 1 : 0).reduce((document, { id, answer }) => {
      const right = typeof answer === "string" ? [answer] : answer;
      return recordQuizAttempt(document, lesson.id, id, right, undefined, undefined, around);
    }, before);
    const matching = Object.fromEntries(lesson.matching.map((pair) => [pair.label, pair.answer]));
    const place = { pageIndex: isLast ? 1 : lessonSteps(lesson).length - 1, matching };
    const studied = addLessonStudyMilliseconds(answered, lesson.id, 540_000, around);
    const { document } = saveLessonProgress(studied, lesson.id, place, undefined, undefined, around);
    // `before` must be the document from before this lesson's answers, because growth is settled
    // from the difference between the two.
    return settleGrowth(before, isLast ? document : completeLesson(document, lesson.id, undefined, around), around.now);
  }, traded);
}
