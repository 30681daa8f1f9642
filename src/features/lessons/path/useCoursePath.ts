import { useMemo } from "react";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import { lastStudiedLesson, listOpenLessons } from "../../../domain/course/courseProgress";
import type { Lesson } from "../../../domain/course/lesson";
import { buildCoursePath, type PathDay, type PathNode } from "../../../domain/growth/coursePath";
import { useAppState } from "../../../state/appState";
import { useGrowthClock } from "../../../ui/device/useGrowthClock";
import { accountTime, useLearningCards } from "../../growth/useLearningCards";

export interface CoursePath {
  readonly days: readonly PathDay[];
  /** Where the learner goes on. None once everything is done. */
  readonly place: PathNode | undefined;
}

/** The way through a course, and the learner's place on it. `lessons` holds those of all courses. */
export function useCoursePath(courseId: string | undefined, lessons: readonly Lesson[]): CoursePath {
  const { completedLessonIds, lessonProgress, learningCards } = useAppState();
  const heads = useLearningSync().journal?.heads;
  const cards = useLearningCards();
  const { wallet } = cards;
  const now = accountTime(useGrowthClock(true), cards);
  return useMemo(() => {
    if (courseId === undefined) return { days: [], place: undefined };
    const own = lessons.filter((lesson) => lesson.courseId === courseId);
    const lesson = lastStudiedLesson(listOpenLessons(own, completedLessonIds), lessonProgress);
    const learner = { completedLessonIds, lessonProgress, learningCards, heads, wallet };
    const days = buildCoursePath(courseId, lessons, learner, now);
    const nodes = days.flatMap((day) => day.nodes);
    return { days, place: nodes.find((node) => node.lesson.id === lesson?.id && node.status !== "completed") };
  }, [courseId, lessons, completedLessonIds, lessonProgress, learningCards, heads, wallet, now]);
}
