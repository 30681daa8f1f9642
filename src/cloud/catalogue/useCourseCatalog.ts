import { useEffect, useSyncExternalStore } from "react";
import type { CourseCard, Lesson } from "../../domain/course/lesson";
import { onReturn } from "../../platform/learnerReturn";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { settings } from "../../platform/settings/builtSettings";
import { shared } from "../../platform/stoppable";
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
    void syncCourseCatalog();
    return keepUpToDate();
  }, []);
  return useSyncExternalStore(subscribeCatalogSyncStatus, getCatalogSyncStatus);
}

/** Several parts of a page use the courses. Each for itself, they would ask for as many downloads. */
const keepUpToDate = shared((signal) => {
  onReturn((to) => void syncCourseCatalog(to === "network"), signal);
  window.addEventListener("offline", reportOffline, { signal });
  onChangeElsewhere(settings.courseService.publicKey, reviewCourseCache, signal);
});

function useCourseContent() {
  return useSyncExternalStore(subscribeCourseContent, getCourseContent);
}
