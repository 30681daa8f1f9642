import { type DayKey, shanghaiDayKey } from "../base/instants";
import type { Lesson } from "../course/lesson";
import { dated, isDailyGatedLesson, snapshotCourseUnlocks } from "./learningCards";
import type { LearningCardsRecord } from "./learningCardsRecord";
import type { LearningCardWallet } from "./learningCardsReply";

export type PacingWallet = Pick<LearningCardWallet, "serverNow" | "latestLessons" | "realStudyDates" | "uses">;

interface SyncedLearner {
  readonly learningCards: LearningCardsRecord;
  readonly lessonProgress: Readonly<Record<string, unknown>>;
  /** What the account has told of its lessons, and of its cards. */
  readonly wallet?: PacingWallet | null | undefined;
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
 * The device's record, as the account sees it: the next lesson of a course waits for the day after the last one, wherever that was
 * learned, unless it was begun or a card has opened it. What a guest has brought along has no day in the account, and nothing waits
 * for it. For display; the account decides.
 */
export function withSyncedPace(
  { learningCards, lessonProgress, wallet }: SyncedLearner,
  heads: AccountLessons | undefined,
  lessons: readonly Lesson[],
  now: number,
): LearningCardsRecord {
  if (!heads) return learningCards;
  const recorded = new Map(learningCards.completions.map(({ lessonId, at }) => [lessonId, Date.parse(at)]));
  const ids = new Set(lessons.map(({ id }) => id));
  const synced = Object.fromEntries(Object.entries(heads).filter(([, { lessonId }]) => ids.has(lessonId)));
  const times = new Map([...recorded, ...lessonTimes(synced, wallet?.realStudyDates, recorded)]);
  for (const lessonId of lessonsToldOf(synced, wallet)) times.delete(lessonId);
  const completions = lessons
    .filter((lesson) => isDailyGatedLesson(lesson) && times.has(lesson.id))
    .map(({ id, courseId }) => ({ lessonId: id, courseId, at: times.get(id)! }))
    .concat((wallet?.latestLessons ?? []).map(latestOfCourse))
    .toSorted((a, b) => a.at - b.at)
    .map((completion) => ({ ...completion, ...dated(completion.at) }));
  const opened = [...Object.keys(lessonProgress), ...(wallet?.uses ?? []).flatMap(({ lessonId }) => lessonId ?? [])];
  const cards = { ...learningCards, lastSeenAt: new Date(now).toISOString(), courses: {}, completions };
  return snapshotCourseUnlocks(cards, lessons, [], opened, now);
}

/** Of these, the account has told when it was the latest of its course, or that it was long ago. */
function lessonsToldOf(heads: AccountLessons, wallet: PacingWallet | null | undefined): string[] {
  if (!wallet?.latestLessons) return [];
  const toldAt = Date.parse(wallet.serverNow);
  return Object.values(heads)
    .filter(
      ({ completionSource, completedAt = "" }) => completionSource !== "none" && !(Date.parse(completedAt) > toldAt),
    )
    .map(({ lessonId }) => lessonId);
}

/** Which lesson it was makes no difference. */
function latestOfCourse({ courseId, completedAt }: { courseId: string; completedAt: string }) {
  return { lessonId: "", courseId, at: Date.parse(completedAt) };
}

/** When lessons were completed, on whatever device. Those that a guest has brought along have no time in the account. */
export function lessonTimes(
  heads: AccountLessons,
  accountDays: readonly DayKey[] = [],
  recorded: ReadonlyMap<string, number> = new Map(),
): ReadonlyMap<string, number> {
  const learned = Object.values(heads).filter(({ completionSource }) => completionSource === "validated");
  const days = new Set(accountDays);
  return new Map(learned.map((head) => [head.lessonId, learnedAt(head, days, recorded.get(head.lessonId))]));
}

/**
 * This device knows when it completed a lesson, unless the learner has erased that and learned it again. Others without a network
 * tell maybe days later. The last question shows on which day it was learned, unless the account counts none on that day, but one
 * when it heard of this: many end with a page to read, which can wait until the next morning.
 */
function learnedAt(head: AccountLesson, accountDays: ReadonlySet<DayKey>, recordedAt = Number.NaN): number {
  const heardAt = Date.parse(head.completedAt ?? "");
  const lastAnswer = answeredAt(head);
  // No account hears of a lesson before it is learned: if it seems so, this device's clock was ahead.
  if (recordedAt >= lastAnswer) return Math.min(recordedAt, heardAt);
  const at = Number.isFinite(lastAnswer) ? Math.min(heardAt, lastAnswer) : heardAt;
  const isCounted = (time: number) => accountDays.has(shanghaiDayKey(time));
  return isCounted(heardAt) && !isCounted(at) ? heardAt : at;
}

/** When every question had its first right answer, on whatever device: later answers are reviews. */
function answeredAt({ attempts }: AccountLesson): number {
  const right = Object.values(attempts).map((all) =>
    Math.min(...all.flatMap(({ correct, attemptedAt }) => (correct ? Date.parse(attemptedAt) : []))),
  );
  return Math.max(...right.filter(Number.isFinite));
}
