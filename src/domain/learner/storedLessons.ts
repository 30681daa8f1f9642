import { isSlug } from "../base/ids";
import { instantText } from "../base/instants";
import { integer, isPlainRecord, oneOf, type PlainRecord, type Schema } from "../base/schema";
import { cleanEntries } from "../base/textMap";
import type { Lesson } from "../course/lesson";
import { normalizeLessonProgress, normalizeQuizAttempts, normalizeUnloadedQuizAttempts } from "../course/lessonAnswers";
import { lessonRatings } from "./learnerDocument";
import { maxStudyMilliseconds } from "./studyTime";

const maxUnloadedIds = 10_000;

/** What a stored document tells of lessons that exist or, with a course backend, may exist again. */
export function readLessonRecords(stored: PlainRecord, lessons: readonly Lesson[], hasCourseBackend: boolean) {
  const loadedIds = new Set(lessons.map((lesson) => lesson.id));
  const unloadedIds = hasCourseBackend ? collectUnloadedLessonIds(stored, loadedIds) : new Set<string>();
  const storedCompletions = texts(stored.completedLessonIds);
  const completed = new Set([
    ...completedLessonsWithPrerequisites(storedCompletions, lessons),
    ...storedCompletions.filter((id) => unloadedIds.has(id)),
  ]);
  const open = lessons.filter(({ requiresCompletedLessonIds = [] }) =>
    requiresCompletedLessonIds.every((id) => completed.has(id)),
  );
  const unfinishedIds = new Set(
    [...open.map((lesson) => lesson.id), ...unloadedIds].filter((id) => !completed.has(id)),
  );
  const positions = Object.entries(normalizeLessonProgress(stored.lessonProgress));

  return {
    completedLessonIds: [...completed],
    historicalLearningIds: readHistoricalLessonIds(stored.historicalLearningIds, loadedIds, hasCourseBackend),
    lessonCompletedAt: entriesOf(completed, stored.lessonCompletedAt, instantText),
    lessonFeedback: entriesOf(completed, stored.lessonFeedback, oneOf(...lessonRatings)),
    lessonProgress: Object.fromEntries(positions.filter(([id]) => unfinishedIds.has(id))),
    studyTimeMillisecondsByLesson: entriesOf(
      new Set([...loadedIds, ...unloadedIds]),
      stored.studyTimeMillisecondsByLesson,
      integer(0, maxStudyMilliseconds),
    ),
    quizAttempts: {
      ...normalizeUnloadedQuizAttempts(stored.quizAttempts, unloadedIds),
      ...normalizeQuizAttempts(stored.quizAttempts, lessons),
    },
  };
}

/**
 * Lessons that the record tells of and no loaded course has. Their course may come back any time, so what was learned in
 * them stays. Throws when there are more than courses could ever have brought.
 */
function collectUnloadedLessonIds(stored: PlainRecord, loadedIds: ReadonlySet<string>): Set<string> {
  const { lessonCompletedAt, lessonProgress, quizAttempts, studyTimeMillisecondsByLesson, lessonFeedback } = stored;
  const maps = [lessonCompletedAt, lessonProgress, quizAttempts, studyTimeMillisecondsByLesson, lessonFeedback];
  const mentioned = [
    ...texts(stored.completedLessonIds),
    ...maps.flatMap((map) => (isPlainRecord(map) ? Object.keys(map) : [])),
  ];
  const unloaded = new Set(mentioned.filter((id) => isUnloadedLesson(id, loadedIds)));
  if (unloaded.size > maxUnloadedIds) throw new Error("未载入课程的历史记录超出容量，原记录已保留。");
  return unloaded;
}

/** Drops completions whose prerequisites aren't completed, and in turn those that build on them. */
function completedLessonsWithPrerequisites(storedIds: readonly string[], lessons: readonly Lesson[]): string[] {
  const stored = new Set(storedIds);
  const completed = new Map(lessons.filter(({ id }) => stored.has(id)).map((lesson) => [lesson.id, lesson]));
  let sizeBefore: number;
  do {
    sizeBefore = completed.size;
    // Courses list their lessons in order, so the first round finds almost all.
    for (const { id, requiresCompletedLessonIds = [] } of completed.values())
      if (!requiresCompletedLessonIds.every((required) => completed.has(required))) completed.delete(id);
  } while (completed.size < sizeBefore);
  return [...completed.keys()];
}

/** Lessons learned elsewhere. They stay while their course isn't loaded, or they could pay a second time. */
function readHistoricalLessonIds(value: unknown, loadedIds: ReadonlySet<string>, hasCourseBackend: boolean): string[] {
  const stored = [...new Set(texts(value))];
  const unloaded = hasCourseBackend ? stored.filter((id) => isUnloadedLesson(id, loadedIds)) : [];
  return [...stored.filter((id) => loadedIds.has(id)), ...unloaded.slice(0, maxUnloadedIds)];
}

function isUnloadedLesson(id: string, loadedIds: ReadonlySet<string>): boolean {
  return !loadedIds.has(id) && isSlug(id, 201);
}

function entriesOf<T>(lessonIds: ReadonlySet<string>, map: unknown, clean: Schema<T>): Record<string, T> {
  return cleanEntries(map, (value, id) => (lessonIds.has(id) ? clean(value) : undefined));
}

function texts(value: unknown): string[] {
  return Array.isArray(value) ? value.filter((entry) => typeof entry === "string") : [];
}
