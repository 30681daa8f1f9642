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
    users += 1;
    triggers ??= listenForTriggers();
    void syncCourseCatalog();
    return () => {
      users -= 1;
      if (users > 0) return;
      triggers?.abort();
      triggers = undefined;
    };
  }, []);
  return useSyncExternalStore(subscribeCatalogSyncStatus, getCatalogSyncStatus);
}

/** Several parts of a page use the courses. With triggers of their own, each would ask for another download. */
let users = 0;
let triggers: AbortController | undefined;

function listenForTriggers(): AbortController {
  const listening = new AbortController();
  const { signal } = listening;
  window.addEventListener("online", () => void syncCourseCatalog(true), { signal });
  window.addEventListener("offline", reportOffline, { signal });
  window.addEventListener("focus", () => void syncCourseCatalog(), { signal });
  // Phones don't tell of the focus when the learner comes back from another application.
  const syncWhenVisible = () => document.visibilityState === "visible" && void syncCourseCatalog();
  document.addEventListener("visibilitychange", syncWhenVisible, { signal });
  window.addEventListener("storage", onStorage, { signal });
  return listening;
}

function onStorage({ key }: StorageEvent): void {
  if (key === null || key === settings.courseService.publicKey) reviewCourseCache();
}

function useCourseContent() {
  return useSyncExternalStore(subscribeCourseContent, getCourseContent);
}
