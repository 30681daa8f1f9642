import { useEffect, useSyncExternalStore } from "react";
import type { CourseCard, Lesson } from "../../domain/course/lesson";
import { settings } from "../../platform/settings/builtSettings";
import { getCourseContent, subscribeCourseContent } from "../../state/courses/courseContent";
import { listCourses, listLessons, listPublishedCourses, listPublishedLessons } from "../../state/courses/courseLists";
import { courseService } from "../courseService";
import {
  type CatalogSyncStatus,
  getCatalogSyncStatus,
  reportOffline,
  reviewCourseCache,
  subscribeCatalogSyncStatus,
  syncCourseCatalog,
} from "./catalogSync";

interface CourseCatalog {
  readonly courses: readonly CourseCard[];
  readonly lessons: readonly Lesson[];
}

interface PublishedCatalog extends CourseCatalog {
  /** Whether this build has a course backend. */
  readonly configured: boolean;
  readonly status: CatalogSyncStatus;
}

/** Built-in and published courses. They stay up to date while the page is shown. */
export function useCourseCatalog(): CourseCatalog {
  useCatalogRefresh();
  const content = useCourseContent();
  return { courses: listCourses(content), lessons: listLessons(content) };
}

export function usePublishedCatalog(): PublishedCatalog {
  const status = useCatalogRefresh();
  const content = useCourseContent();
  return {
    courses: courseService ? listPublishedCourses(content) : [],
    lessons: courseService ? listPublishedLessons(content) : [],
    configured: courseService !== undefined,
    status,
  };
}

/** Refreshes the courses whenever the learner comes back to the page or to the network. */
export function useCatalogRefresh(): CatalogSyncStatus {
  useEffect(() => {
    const shown = new AbortController();
    const { signal } = shown;
    window.addEventListener("online", () => void syncCourseCatalog(true), { signal });
    window.addEventListener("offline", reportOffline, { signal });
    window.addEventListener("focus", () => void syncCourseCatalog(), { signal });
    window.addEventListener(
      "storage",
      ({ key }) => {
        if (key === null || key === settings.courseService.publicKey) reviewCourseCache();
      },
      { signal },
    );
    void syncCourseCatalog();
    return () => shown.abort();
  }, []);
  return useSyncExternalStore(subscribeCatalogSyncStatus, getCatalogSyncStatus);
}

function useCourseContent() {
  return useSyncExternalStore(subscribeCourseContent, getCourseContent);
}
