import { type DayKey, nextLocalMidnight, shanghaiDayKey } from "../base/instants";
import type { Lesson } from "../course/lesson";
import { isDailyGatedLesson, snapshotCourseUnlocks } from "./learningCards";
import type { LearningCardsRecord } from "./learningCardsRecord";

interface SyncedLearner {
  readonly learningCards: LearningCardsRecord;
  readonly lessonProgress: Readonly<Record<string, unknown>>;
  /** The days on which the account counts a lesson, once it has told them. */
  readonly accountDays?: readonly DayKey[] | undefined;
}

/** Lessons as the learner's account has them. Guests have none. */
export type AccountLessons = Readonly<Record<string, AccountLesson>>;

interface AccountLesson {
  readonly lessonId: string;
  readonly completionSource: string;
  /** When the account heard of it. */
  readonly completedAt?: string | undefined;
  readonly attempts: Readonly<Record<string, readonly { readonly attemptedAt: string; readonly correct: boolean }[]>>;
}

/**
 * The device's record, as if lessons that were completed on others today had been completed here: the next ones wait for tomorrow,
 * too. The device first saw these courses with them done, and took all that they lead to for open. What a guest has brought along
 * has no day in the account, and nothing waits for it. For display; the account decides.
 */
export function withSyncedPace(
  { learningCards, lessonProgress, accountDays }: SyncedLearner,
  heads: AccountLessons = {},
  lessons: readonly Lesson[],
  now: number,
): LearningCardsRecord {
  const recordedAt = new Map(learningCards.completions.map(({ lessonId, at }) => [lessonId, Date.parse(at)]));
  // Whoever has erased the account's records learns lessons again that are recorded here from the first time.
  const isRecorded = (head: AccountLesson) => {
    const at = recordedAt.get(head.lessonId);
    return at !== undefined && at >= answeredAt(head);
  };
  const unrecorded = Object.fromEntries(Object.entries(heads).filter(([, head]) => !isRecorded(head)));
  const ofToday = new Map([...lessonTimes(unrecorded, accountDays)].filter(([, at]) => now < nextLocalMidnight(at)));
  const completions = lessons.flatMap((lesson) => {
    const { id, courseId } = lesson;
    const at = ofToday.get(id);
    if (at === undefined || !isDailyGatedLesson(lesson)) return [];
    return { lessonId: id, courseId, date: shanghaiDayKey(at), at: new Date(at).toISOString() };
  });
  if (completions.length === 0) return learningCards;
  const courseIds = new Set(completions.map(({ courseId }) => courseId));
  const courses = Object.fromEntries(Object.entries(learningCards.courses).filter(([id]) => !courseIds.has(id)));
  const cards = { ...learningCards, courses, completions: [...learningCards.completions, ...completions] };
  const seen = lessons.filter(({ courseId }) => courseIds.has(courseId));
  return snapshotCourseUnlocks(cards, seen, [], Object.keys(lessonProgress), now);
}

/**
 * The device's record with the account's times. No account hears of a lesson before it is learned: if it seems so, this device's
 * clock was ahead. Only for a clock that is right again, or the next lessons would seem to be open.
 */
export function datedByAccount(cards: LearningCardsRecord, heads: AccountLessons = {}): LearningCardsRecord {
  const heardAt = new Map(Object.values(heads).map(({ lessonId, completedAt = "" }) => [lessonId, completedAt]));
  const completions = cards.completions.map((entry) => {
    const at = Date.parse(heardAt.get(entry.lessonId) ?? "");
    return at < Date.parse(entry.at) ? { ...entry, date: shanghaiDayKey(at), at: new Date(at).toISOString() } : entry;
  });
  return { ...cards, completions };
}

/** When lessons were completed, on whatever device. Those that a guest has brought along have no time in the account. */
export function lessonTimes(heads: AccountLessons, accountDays: readonly DayKey[] = []): ReadonlyMap<string, number> {
  const learned = Object.values(heads).filter(({ completionSource }) => completionSource === "validated");
  const days = new Set(accountDays);
  return new Map(learned.map((head) => [head.lessonId, learnedAt(head, days)]));
}

/**
 * A device without a network tells of a lesson maybe days later. The last question shows on which day it was learned, unless the
 * account counts none on that day, but one when it heard of this: many end with a page to read, which can wait until the next morning.
 */
function learnedAt(head: AccountLesson, accountDays: ReadonlySet<DayKey>): number {
  const heardAt = Date.parse(head.completedAt ?? "");
  const lastAnswer = answeredAt(head);
  const at = Number.isFinite(lastAnswer) ? Math.min(heardAt, lastAnswer) : heardAt;
  const isCounted = (time: number) => accountDays.has(shanghaiDayKey(time));
  return isCounted(heardAt) && !isCounted(at) ? heardAt : at;
}

/** When every question had its first right answer: later answers are reviews. */
function answeredAt({ attempts }: AccountLesson): number {
  const right = Object.values(attempts).flatMap((all) => all.find(({ correct }) => correct) ?? []);
  return Math.max(...right.map(({ attemptedAt }) => Date.parse(attemptedAt)));
}
