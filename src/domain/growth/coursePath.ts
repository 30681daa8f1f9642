import { entryOf } from "../base/textMap";
import { missingPrerequisites } from "../course/courseProgress";
import { dayIn } from "../course/dayLabels";
import type { Lesson } from "../course/lesson";
import type { SavedLessonPosition } from "../course/lessonAnswers";
import { type LessonChapter, listLessonChapters, resolveResumeStep } from "../course/lessonFlow";
import { checkLessonUnlock, snapshotCourseUnlocks } from "./learningCards";
import type { LearningCardsRecord } from "./learningCardsRecord";
import { type AccountLessons, type PacingWallet, withSyncedPace } from "./syncedPace";

/** A stretch of the way through a course. */
export interface PathDay {
  readonly day: number;
  readonly nodes: readonly PathNode[];
}

/** A chapter as a stop on the way, and how far the learner has come there. */
export interface PathNode {
  readonly id: string;
  readonly title: string;
  readonly day: number;
  readonly index: number;
  readonly status: "completed" | "current" | "locked";
  readonly lesson: Lesson;
  readonly chapter: LessonChapter;
  readonly canLearn: boolean;
  readonly canResume: boolean;
  readonly resumePercent: number;
  /** A short word for the status, or none. */
  readonly stateText: string;
  /** Why the chapter can't be opened; empty when it can. `{0}` stands for the missing titles. */
  readonly explanation: string;
  /** The lessons to complete first, as far as they are known. */
  readonly missingTitles: readonly string[];
  /** The lesson waits for the next course day. */
  readonly pacingLocked: boolean;
}

interface PathLearner {
  readonly completedLessonIds: readonly string[];
  readonly lessonProgress: Readonly<Record<string, SavedLessonPosition>>;
  readonly learningCards: LearningCardsRecord;
  readonly heads?: AccountLessons | undefined;
  readonly wallet?: PacingWallet | null | undefined;
}

/** The days of a course in order. `lessons` holds those of all courses, whose titles name what has to come first. */
export function buildCoursePath(
  courseId: string,
  lessons: readonly Lesson[],
  learner: PathLearner,
  now: number,
): PathDay[] {
  const { completedLessonIds, lessonProgress } = learner;
  const own = lessons.filter((lesson) => lesson.courseId === courseId);
  const paced = withSyncedPace(learner, learner.heads, own, now);
  const cards = snapshotCourseUnlocks(paced, own, completedLessonIds, Object.keys(lessonProgress), now);
  const titles = new Map(lessons.map(({ id, title }) => [id, title]));
  const days = new Map<number, PathNode[]>();
  for (const lesson of own) {
    const day = dayOf(lesson);
    if (day < 1 || day > 366) continue;
    const nodes = days.get(day) ?? [];
    days.set(day, nodes);
    const missing = missingPrerequisites(lesson, completedLessonIds);
    const missingTitles = missing.flatMap((id) => titles.get(id) ?? []);
    const unlock = checkLessonUnlock(cards, lesson, completedLessonIds, now);
    const isCompleted = completedLessonIds.includes(lesson.id);
    // Other refusals, such as a device clock set back, are for the lesson's own page to explain.
    const pacingLocked = !unlock.allowed && unlock.nextUnlockAt !== null;
    const isOpen = (missing.length === 0 || isCompleted) && !pacingLocked;
    const savedStep = resolveResumeStep(lesson, entryOf(lessonProgress, lesson.id));
    for (const chapter of listLessonChapters(lesson)) {
      const { startIndex, endIndex, id, title } = chapter;
      const step = savedStep ?? 0;
      const isDone = isCompleted || step >= endIndex;
      const canLearn = isOpen && (isDone || startIndex <= step);
      const canResume = canLearn && !isDone && savedStep !== undefined;
      nodes.push({
        id: `${lesson.id}:${id}`,
        title,
        day,
        index: nodes.length,
        status: isDone ? "completed" : canLearn ? "current" : "locked",
        lesson,
        chapter,
        canLearn,
        canResume,
        resumePercent: canResume ? Math.round((100 * (step - startIndex)) / (endIndex - startIndex)) : 0,
        stateText: isDone ? "已完成" : pacingLocked ? "等待开放" : canResume ? "学习中" : canLearn ? "" : "待解锁",
        explanation: canLearn ? "" : explain(pacingLocked, isOpen, missingTitles.length === missing.length),
        missingTitles,
        pacingLocked,
      });
    }
  }
  return [...days].toSorted(([a], [b]) => a - b).map(([day, nodes]) => ({ day, nodes }));
}

function dayOf({ dayLabel }: Lesson): number {
  return Number(dayIn(dayLabel) ?? 1);
}

function explain(pacingLocked: boolean, isOpen: boolean, knowsMissing: boolean): string {
  if (pacingLocked) return "今天的课程已完成。查看下一个课程日的开放倒计时或使用加速卡。";
  if (isOpen) return "请先完成前一小节，再继续这一小节。";
  return knowsMissing ? "请先完成「{0}」，再学习本节。" : "请先完成本节的前置课程。";
}
