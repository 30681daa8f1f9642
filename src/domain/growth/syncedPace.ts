import { nextLocalMidnight, shanghaiDayKey } from "../base/instants";
import type { Lesson } from "../course/lesson";
import { isDailyGatedLesson, snapshotCourseUnlocks } from "./learningCards";
import type { LearningCardsRecord } from "./learningCardsRecord";

interface SyncedLearner {
  readonly learningCards: LearningCardsRecord;
  readonly lessonProgress: Readonly<Record<string, unknown>>;
}

/** Lessons as the learner's account has them. Guests have none. */
export type AccountLessons = Readonly<Record<string, AccountLesson>>;

interface AccountLesson {
  readonly lessonId: string;
  readonly completionSource: string;
  readonly completedAt?: string | undefined;
}

/**
 * The device's record, as if lessons that were completed on others today had been completed here: the next ones wait for tomorrow,
 * too. The device first saw these courses with them done, and took all that they lead to for open. What a guest has brought along
 * has no day in the account, and nothing waits for it. For display; the account decides.
 */
export function withSyncedPace(
  { learningCards, lessonProgress }: SyncedLearner,
  heads: AccountLessons = {},
  lessons: readonly Lesson[],
  now: number,
): LearningCardsRecord {
  const recordedIds = new Set(learningCards.completions.map(({ lessonId }) => lessonId));
  const ofToday = new Map(
    Object.values(heads).flatMap(({ lessonId, completionSource, completedAt = "" }) => {
      const isOfToday = completionSource === "validated" && now < nextLocalMidnight(Date.parse(completedAt));
      return isOfToday ? [[lessonId, completedAt]] : [];
    }),
  );
  const completions = lessons.flatMap((lesson) => {
    const { id, courseId } = lesson;
    const at = ofToday.get(id);
    if (at === undefined || recordedIds.has(id) || !isDailyGatedLesson(lesson)) return [];
    return { lessonId: id, courseId, date: shanghaiDayKey(Date.parse(at)), at };
  });
  if (completions.length === 0) return learningCards;
  const courseIds = new Set(completions.map(({ courseId }) => courseId));
  const courses = Object.fromEntries(Object.entries(learningCards.courses).filter(([id]) => !courseIds.has(id)));
  const cards = { ...learningCards, courses, completions: [...learningCards.completions, ...completions] };
  const seen = lessons.filter(({ courseId }) => courseIds.has(courseId));
  return snapshotCourseUnlocks(cards, seen, [], Object.keys(lessonProgress), now);
}
