import { sameCanonicalJson } from "../../src/domain/base/canonicalJson";
import type { Lesson } from "../../src/domain/course/lesson";
import { isRewardEligibleLesson } from "../../src/domain/growth/growthLedger";
import { buildContentVersion, type ContentVersionDescriptor } from "../../src/domain/sync/contentVersion";
import { streamOf } from "../../src/domain/sync/learningHead";
import type { Database } from "../database";
import { addJsonLines, readJsonLines } from "../jsonLines";

/** A lesson version as the learner backend needs it to grade answers and to confirm completions. */
export interface RegisteredLesson extends ContentVersionDescriptor {
  /** Pays XP, and is complete only when everything in it was answered right. */
  readonly rewarded: boolean;
}

/**
 * Every version that was ever released, one a line, oldest first. Lines are only added: a device may come back after a
 * long time with records of an old version.
 */
const registryFile = new URL("lessonVersions.jsonl", import.meta.url);

export const readLessonRegistry = () => readJsonLines<RegisteredLesson>(registryFile);
export const addToLessonRegistry = (lessons: readonly RegisteredLesson[]) => addJsonLines(registryFile, lessons);

/** Brings a database up to date with the registry. */
export async function registerLessons(database: Database, lessons: readonly RegisteredLesson[]): Promise<void> {
  await database.transaction((query) => query("select app.register_lessons($1)", [JSON.stringify(lessons)]));
}

export function describeLessons(lessons: readonly Lesson[]): Promise<RegisteredLesson[]> {
  return Promise.all(
    lessons.map(async (lesson) => ({
      ...(await buildContentVersion(lesson)),
      rewarded: isRewardEligibleLesson(lesson),
    })),
  );
}

/**
 * The lessons that the registry lacks. One that says something else under a known version must not be released, nor one that
 * would pass for another course's.
 */
export function unregisteredLessons(
  registry: readonly RegisteredLesson[],
  lessons: readonly RegisteredLesson[],
): RegisteredLesson[] {
  const known = new Map(registry.map((lesson) => [streamOf(lesson), lesson]));
  const courses = new Map(registry.map(({ lessonId, courseId }) => [lessonId, courseId]));
  return lessons.filter((lesson) => {
    const { lessonId, courseId } = lesson;
    const course = courses.get(lessonId) ?? courseId;
    courses.set(lessonId, course);
    // Ids are put together from those of course and lesson. Learners may still have records of a lesson that is gone.
    if (course !== courseId)
      throw new Error(`${lessonId} of ${courseId} is known as a lesson of ${course}. Rename it.`);
    const registered = known.get(streamOf(lesson));
    if (registered && !sameCanonicalJson(registered, lesson))
      throw new Error(`${lessonId} has changed since ${lesson.contentVersion}. Publish its course as a new version.`);
    return !registered;
  });
}
