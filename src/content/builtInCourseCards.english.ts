import type { CourseCard } from "../domain/course/lesson";
import type { Translated } from "../domain/course/writtenCourse";

/** Cards that repeat a published course take its English. */
export const builtInCourseCards: Translated<readonly CourseCard[]> = [
  {},
  {},
  {
    title: "The Investor's Path",
    subtitle: "Investing courses from the start to advanced",
    tag: "Long-term investing",
  },
  { title: "Passive Income", subtitle: "4 courses · Table of contents seen", tag: "Long-term investing" },
  { title: "The Crypto Path", subtitle: "8 courses · Table of contents seen", tag: "Investing basics" },
  {},
  {
    title: "Sample Lessons for AI Traders",
    subtitle: "Kept apart · Sources disagree on where these lessons belong and whether they are open",
    tag: "Samples",
  },
];
