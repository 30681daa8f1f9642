import { publishedCourses } from "../../src/content/publishedCourses";
import offeredLessons from "../../src/content/offeredLessons.data";
import { flattenCourseLessons } from "../../src/domain/course/flattenLessons";
import { describeLessons, type RegisteredLesson } from "../learner/lessonRegistry";
import { type Edition, latestEditions } from "./editions";

/** Every lesson that learners can study now, as the learner backend has to know it. */
export function releasedLessons(editions: readonly Edition[]): Promise<RegisteredLesson[]> {
  const latest = latestEditions(editions);
  const courses = publishedCourses.map(({ courseId, title, subtitle, lessons }) => {
    const { version, publishedAt } = latest.get(courseId)!;
    const publishedVersion = { version, publishedAt, title, subtitle, lessons };
    return {
      id: courseId,
      title,
      subtitle,
      status: "published",
      updatedAt: publishedAt,
      lessons,
      publishedVersion,
    } as const;
  });
  const document = { format: "tarnel-course-content", version: 1, courses } as const;
  // Only a version that is never published would be compared with the options course's first.
  const noReference = { origin: "", fingerprint: "", steps: {} };
  return describeLessons([...offeredLessons, ...flattenCourseLessons(document, false, true, noReference)]);
}
