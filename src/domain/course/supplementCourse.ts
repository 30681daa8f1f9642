/*
 * Turns the supplement's written days into built-in lessons by way of the catalogue form, then
 * replaces the ids and prerequisites with ones made from the day number. A day's place in the
 * array thus decides its id.
 */
import { generalCourseNote } from "./flattenLessons";
import type { CompleteLesson } from "./lesson";
import { toCatalogLessons, type WrittenLesson } from "./writtenCourse";

/**
 * The first written lesson is day 3, so index 2 is day 5.
 */
const firstDay = 3;

/** The supplement's days as built-in lessons, which old learner records refer to. Their pages are plain text. */
export function buildSupplementLessons(days: readonly WrittenLesson[]): CompleteLesson[] {
  return toCatalogLessons(days, {}).map(({ title, dayLabel, pages, questions, steps }, index) => {
    // Also prefixes the question ids, which restart in every lesson: "q1" of day 3 becomes
    // "ai-trader-day3-q1".
    const day = firstDay + index;
    return {
      id: lessonId(day),
      courseId: "ai-trader-app-supplement",
      title,
      dayLabel,
      auditLabel: "本 App 自编教学 · 原课程正文未核验",
      auditStatus: "partial",
      sourceNote: generalCourseNote,
      requiresCompletedLessonIds: index === 0 ? [] : [lessonId(day - 1)],
      flowVersion: 1,
      pages: pages.map(({ heading, body, visualization }) => ({
        heading,
        body,
        ...(visualization && { visualization }),
      })),
      questions: questions.map((question) => ({
        ...question,
        id: `ai-trader-day${day}-${question.id}`,
        title,
        kind: "single",
      })),
      matching: [],
      steps,
    };
  });
}

function lessonId(day: number): string {
  return `ai-trader-day${day}-lesson1-app-authored`;
}
