import { useMemo } from "react";
import { type PracticeStore, usePracticeStore } from "../../cloud/practice/usePracticeStore";
import { type CourseToolContext, type CourseToolId, resolveTeachingContext } from "../../domain/practice/courseTools";
import type { CourseRef } from "../../domain/practice/resultScope";
import { useAppState } from "../../state/appState";
import { useAccessibleCourses } from "./useAccessibleCourses";

interface ToolCourseBridge {
  readonly store: PracticeStore;
  /** The lessons that the learner can open now. */
  readonly courses: readonly CourseRef[];
  /** The goal that applies to the tool now. Runs that the tool saves take it along as `teaching`. */
  readonly teaching: CourseToolContext | undefined;
  /** What is stored, whichever tool, lesson or space it belongs to. */
  readonly previous: CourseToolContext | undefined;
}

/** Ties a tool to the lesson for which the learner uses it. It draws anew whenever a tool saves its draft. */
export function useToolCourseBridge(toolId: CourseToolId): ToolCourseBridge {
  const store = usePracticeStore();
  const { scope } = store;
  const courses = useAccessibleCourses();
  const previous = useAppState().toolWorkspace.courseToolContext;
  const teaching = useMemo(
    () => resolveTeachingContext(previous, toolId, scope, courses),
    [previous, toolId, scope, courses],
  );
  return { store, courses, teaching, previous };
}
