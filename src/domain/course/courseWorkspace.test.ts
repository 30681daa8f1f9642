/*
 * Exercises the path from raw service settings through the parser to the storage keys under which
 * course content is cached. The table covers the parsed result and its workspace key together. The
 * last test covers the keys of single projects, including an older form that is still read.
 */
import { expect, test } from "vitest";
import {
  courseWorkspaceStorageKey,
  legacyPublishedCacheKey,
  localCourseWorkspace,
  parseCourseServiceSettings,
  publishedCacheKeyFor,
} from "./courseWorkspace";

// The last column is the key without its common prefix "tarnel-course-". A key without an address
// still counts as a cloud setup, even beside a demo flag, so it gets "invalid-config" rather than
// the demo's cache.
test.each([
  [
    { address: " https://courses.example ", key: "k" },
    true,
    "https://courses.example",
    "public-v2:https%3A%2F%2Fcourses.example",
  ],
  [{ address: "https://courses.example/v1" }, true, "", "public-v2:invalid-config"],
  [{ key: "k", publicDemo: "true" }, true, "", "public-v2:invalid-config"],
  [{ publicDemo: "true", basePath: "/demo/" }, false, "", "share-v2:%2Fdemo%2F"],
  [{ address: " ", publicDemo: "yes" }, false, "", "content-v1"],
])("%j keeps its courses in a place of its own", (settings, cloud, project, key) => {
  const parsed = parseCourseServiceSettings(settings);
  expect(parsed).toEqual({ cloud, project, publicKey: `tarnel-course-${key}` });
  expect(courseWorkspaceStorageKey(localCourseWorkspace, parsed)).toBe(parsed.publicKey);
});

// Addresses are normalized before they are compared with the project, so capitals and trailing
// slashes don't split the cache.
test("every spelling of a project's address leads to the same cache", () => {
  const settings = parseCourseServiceSettings({ address: "https://courses.example" });
  for (const address of ["https://COURSES.example", "https://courses.example//"])
    expect(publishedCacheKeyFor(address, settings)).toBe(settings.publicKey);
  const other = "tarnel-course-published-v1:https%3A%2F%2Fother.example%2Fa";
  expect(publishedCacheKeyFor("https://other.example/a/", settings)).toBe(other);
  expect(legacyPublishedCacheKey("https://other.example/a")).toBe(other);
  expect(() => publishedCacheKeyFor("https://courses.example?x", settings)).toThrow("课程项目地址无效。");
});
