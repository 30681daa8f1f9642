/*
 * Builds a course document at the limit of how many courses are kept, for tests that need a heavy
 * load. The courses, their lessons and pages are generated from indexes, so repeated calls with
 * one origin give equal content.
 */
import type { CatalogLesson } from "./catalogLesson";
import { type CourseContentDocument, type CourseRecord, maxCourses } from "./courseDocument";
import { emptyCourseContent, publishedCourse } from "./publishedCourses";

/**
 * As many courses as a device keeps, with two million characters: one path of a hundred days with five chapters each, the
 * others short.
 */
export function largeCatalogue(origin: string): CourseContentDocument {
  // Index 0 is falsy, so the first course gets 100 days and the others 4.
  const courses = Array.from({ length: maxCourses }, (_, index) => course(`course-${index}`, origin, index ? 4 : 100));
  const catalogSnapshot = { origin, revision: 1_000_000, checkedAt: "2027-01-04T00:00:00.000Z" };
  return { ...emptyCourseContent, courses, catalogSnapshot };
}

function course(id: string, origin: string, days: number): CourseRecord {
  return publishedCourse(id, "published", {
    settings: { visible: true, sortOrder: 0, tags: ["期权投教"] },
    version: 1,
    origin,
    publishedAt: "2027-01-04T00:00:00.000Z",
    title: `课程 ${id}`,
    subtitle: "循序学习期权基础、价格变化与风险管理。",
    lessons: Array.from({ length: days }, (_, day) => lesson(day + 1)),
  });
}

/**
 * Five pages of 6 × 47 = 282 characters give 1,410 per lesson, 141,000 for the long course. Each
 * day after the first requires the one before, which makes the course one chain.
 */
function lesson(day: number): CatalogLesson {
  return {
    id: `day-${day}`,
    title: `第 ${day} 天的课节`,
    dayLabel: `第 ${day} 天`,
    ...(day > 1 && { requiresCompletedLessonIds: [`day-${day - 1}`] }),
    pages: Array.from({ length: 5 }, (_, page) => ({
      heading: `第 ${page + 1} 个概念`,
      body: "权利与义务。".repeat(47),
    })),
    questions: [{ id: "q1", prompt: "买方拥有什么？", choices: ["权利", "义务"], answer: "权利", explanation: "" }],
  };
}
