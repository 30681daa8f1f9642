import { useMemo } from "react";
import { useCourseCatalog } from "../../cloud/catalogue/useCourseCatalog";
import { accessibleCourseRefs } from "../../domain/practice/courseTools";
import type { CourseRef } from "../../domain/practice/resultScope";
import { useAppState } from "../../state/appState";

/** The lessons that a practice may be linked to. */
export function useAccessibleCourses(): readonly CourseRef[] {
  const { completedLessonIds } = useAppState();
  const { lessons } = useCourseCatalog();
  return useMemo(() => accessibleCourseRefs(lessons, completedLessonIds), [lessons, completedLessonIds]);
}
