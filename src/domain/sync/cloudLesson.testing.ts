import { newUuid } from "../base/ids";
import type { LearningScope } from "./cloudLessonReply";

/** A lesson as one learner studies it in the cloud. */
export function cloudLesson(userId = newUuid()) {
  const publication = {
    contentOrigin: "https://courses.example",
    sourceId: "main",
    courseId: "basics",
    lessonId: "day-1",
    version: 1,
  };
  const scope: LearningScope = { userId, project: "https://learner.example", ...publication };
  return { scope, publication };
}
