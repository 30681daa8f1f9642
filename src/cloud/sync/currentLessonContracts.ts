import type { Lesson } from "../../domain/course/lesson";
import { buildContentVersion } from "../../domain/sync/contentVersion";
import { type LessonContracts, lessonKey } from "../../domain/sync/lessonContracts";
import { settings } from "../../platform/settings/builtSettings";
import { listLessons } from "../../state/courses/courseLists";

const known = new WeakMap<readonly Lesson[], Promise<LessonContracts>>();

/** All lessons on offer with their content versions, the same map until the courses change. */
export function currentLessonContracts(): Promise<LessonContracts> {
  const lessons = listLessons();
  const contracts = known.get(lessons) ?? contractsOf(lessons);
  known.set(lessons, contracts);
  return contracts;
}

async function contractsOf(lessons: readonly Lesson[]): Promise<LessonContracts> {
  const configuredOrigin = settings.courseService.project;
  const entries = lessons.map(async (lesson) => {
    const contract = await buildContentVersion(lesson);
    return [lessonKey(lesson.courseId, lesson.id), { lesson, contract, configuredOrigin }] as const;
  });
  return new Map(await Promise.all(entries));
}
