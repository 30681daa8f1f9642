import { nextLocalMidnight, shanghaiDayKey } from "../base/instants";
import { entryOf } from "../base/textMap";
import type { Lesson } from "../course/lesson";
import { isDailyGatedLesson, snapshotCourseUnlocks } from "./learningCards";
import type { LearningCardsRecord } from "./learningCardsRecord";

interface SyncedLearner {
  readonly learningCards: LearningCardsRecord;
  readonly lessonCompletedAt: Readonly<Record<string, string>>;
  readonly lessonProgress: Readonly<Record<string, unknown>>;
}

/**
 * The device's record, as if lessons that were completed on others today had been completed here: the next ones wait for tomorrow,
 * too. The device first saw these courses with them done, and took all that they lead to for open. For display; the account
 * decides.
 */
export function withSyncedPace(
  { learningCards, lessonCompletedAt, lessonProgress }: SyncedLearner,
  lessons: readonly Lesson[],
  now: number,
): LearningCardsRecord {
  const recordedIds = new Set(learningCards.completions.map(({ lessonId }) => lessonId));
  const completions = lessons.flatMap((lesson) => {
    const { id, courseId } = lesson;
    const at = entryOf(lessonCompletedAt, id);
    const isOfToday = at !== undefined && now < nextLocalMidnight(Date.parse(at));
    if (!isOfToday || recordedIds.has(id) || !isDailyGatedLesson(lesson)) return [];
    return { lessonId: id, courseId, date: shanghaiDayKey(Date.parse(at)), at };
  });
  if (completions.length === 0) return learningCards;
  const courseIds = new Set(completions.map(({ courseId }) => courseId));
  const courses = Object.fromEntries(Object.entries(learningCards.courses).filter(([id]) => !courseIds.has(id)));
  const cards = { ...learningCards, courses, completions: [...learningCards.completions, ...completions] };
  const seen = lessons.filter(({ courseId }) => courseIds.has(courseId));
  return snapshotCourseUnlocks(cards, seen, [], Object.keys(lessonProgress), now);
}
