/*
 * Checks that a course cache found clean is recognised later, and that a text differing from it by
 * one character is still reported as corrupt.
 */
import { expect, test, vi } from "vitest";
import { largeCatalogue } from "../../domain/course/largeCatalogue.testing";
import { readSettings } from "../../platform/settings/settings";
import { getPublicCourseCacheStatus, readPublishedCourseCache } from "./courseContent";

const origin = "https://courses.example";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_COURSE_SERVICE_URL: "https://courses.example/", VITE_COURSE_SERVICE_KEY: "key" }),
}));

test("courses that were checked open again without it, and are checked once a single letter differs", () => {
  const keep = (text: string) => localStorage.setItem(`tarnel-course-public-v2:${encodeURIComponent(origin)}`, text);
  const courses = JSON.stringify(largeCatalogue(origin));
  const damaged = courses.replace('"title":"课程 course-7"', '"title":"课程 course-8"');
  // The damaged text in between displaces the copy in memory, but leaves no mark as clean. The
  // third round therefore reads the text anew and finds the mark of the first.
  for (const text of [courses, damaged, courses]) {
    keep(text);
    expect(getPublicCourseCacheStatus().status).toBe(text === damaged ? "corrupt" : "ready");
    expect(readPublishedCourseCache()).toEqual(JSON.parse(courses));
  }
});
