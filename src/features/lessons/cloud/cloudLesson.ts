import { learnerProjectUrl } from "../../../cloud/learner/learnerClient";
import type { Lesson } from "../../../domain/course/lesson";
import { assertLearningScope, type LearningScope } from "../../../domain/sync/cloudLessonReply";
import { settings } from "../../../platform/settings/builtSettings";

const { cloudLearningEnabled, courseService, learningSourceId } = settings;

/** Whether the account can keep the lesson's progress: it has to know each question as the course backend published it. */
export function isCloudLessonEligible({ publication, questions }: Lesson): boolean {
  return (
    cloudLearningEnabled &&
    publication !== undefined &&
    publication.origin === courseService.project &&
    publication.questionIds.length === questions.length
  );
}

/** Nothing when the services of this build can't work together. */
export function cloudLessonScope(lesson: Lesson, userId: string): LearningScope | undefined {
  const { publication } = lesson;
  if (!publication || !isCloudLessonEligible(lesson)) return undefined;
  const { origin, courseId, lessonId, version } = publication;
  const scope = {
    project: learnerProjectUrl,
    userId,
    contentOrigin: origin,
    sourceId: learningSourceId,
    courseId,
    lessonId,
    version,
  };
  try {
    assertLearningScope(scope);
    return scope;
  } catch {
    return undefined;
  }
}

export function cloudLessonRoute({ id, publication }: Lesson): string {
  const { courseId = "", lessonId = "", version = 0 } = publication ?? {};
  const query = new URLSearchParams({ mode: "cloud", course: courseId, lesson: lessonId, version: String(version) });
  return `/lesson/${id}?${query}`;
}
