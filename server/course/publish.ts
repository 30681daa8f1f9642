import { publishedCourses } from "../../src/content/publishedCourses";
import { isCoursePublishReady, parseCourseImportDocument } from "../../src/domain/course/courseDocument";
import { addToLessonRegistry, readLessonRegistry, unregisteredLessons } from "../learner/lessonRegistry";
import { findEditions } from "./catalogue";
import { addEditions } from "./editions";
import { releasedLessons } from "./releasedLessons";

/**
 * `npm run publish`: gives every course and text that has changed its next version, and registers the lessons of it, so that
 * the learner backend can grade them.
 */
const unfinished = publishedCourses.filter(
  (course) => !parseCourseImportDocument(course) || !isCoursePublishReady(course.title, course.lessons),
);
// Devices refuse a whole catalogue for one bad course.
if (unfinished.length > 0) throw new Error(`Not ready: ${unfinished.map(({ courseId }) => courseId).join(", ")}`);

const { published, unpublished } = await findEditions();
await addEditions(unpublished);
const lessons = await releasedLessons([...published, ...unpublished]);
const added = unregisteredLessons(await readLessonRegistry(), lessons);
await addToLessonRegistry(added);

for (const { name, version, digest } of unpublished)
  console.log(`${name}: ${digest === null ? "withdrawn" : `version ${version}`}`);
console.log(
  unpublished.length + added.length > 0
    ? `${added.length} lessons registered. Commit the registers together with the courses.`
    : "Nothing has changed.",
);
