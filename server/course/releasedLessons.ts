import offeredLessons from "../../src/content/offeredLessons.data";
import { publishedCourses } from "../../src/content/publishedCourses";
import { noOptionsReference } from "../../src/domain/course/courseVersion";
import { flattenCourseLessons } from "../../src/domain/course/flattenLessons";
import { emptyCourseContent, publishedCourse } from "../../src/domain/course/publishedCourses";
import { describeLessons, type RegisteredLesson } from "../learner/lessonRegistry";
import { type Edition, latestEditions } from "./editions";

/** Every lesson that learners can study now, as the learner backend has to know it. */
export function releasedLessons(editions: readonly Edition[]): Promise<RegisteredLesson[]> {
  const latest = latestEditions(editions);
  const courses = publishedCourses.map(({ courseId, title, subtitle, lessons }) => {
    const { version, publishedAt } = latest.get(courseId)!;
    // Lessons count as published, and earn XP, by having an origin. Which backend it is makes no difference here.
    const origin = "https://courses.test";
    return publishedCourse(courseId, "published", { version, publishedAt, title, subtitle, lessons, origin });
  });
  // Version 2 of the options course was never published.
  const lessons = flattenCourseLessons({ ...emptyCourseContent, courses }, false, true, noOptionsReference);
  return describeLessons([...offeredLessons, ...lessons]);
}
