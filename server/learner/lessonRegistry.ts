import type { Lesson } from "../../src/domain/course/lesson";
import { isRewardEligibleLesson } from "../../src/domain/growth/growthLedger";
import { buildContentVersion, type ContentVersionDescriptor } from "../../src/domain/sync/contentVersion";
import type { Query } from "../local/database";

/** A lesson version as the learner backend needs it to grade answers and to confirm completions. */
export interface RegisteredLesson extends ContentVersionDescriptor {
  /** Pays XP, and is complete only when everything in it was answered right. */
  readonly rewarded: boolean;
}

export function describeLessons(lessons: readonly Lesson[]): Promise<RegisteredLesson[]> {
  return Promise.all(
    lessons.map(async (lesson) => ({
      ...(await buildContentVersion(lesson)),
      rewarded: isRewardEligibleLesson(lesson),
    })),
  );
}

/** Adds the versions that the database doesn't have yet. */
export async function registerLessons(query: Query, lessons: readonly RegisteredLesson[]): Promise<void> {
  await query("select app.register_lessons($1)", [JSON.stringify(lessons)]);
}
