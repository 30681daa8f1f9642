import { type ReactNode, useEffect } from "react";
import { entryOf } from "../../domain/base/textMap";
import type { Lesson } from "../../domain/course/lesson";
import { learningPathOf } from "../../domain/course/lessonWays";
import { checkLessonUnlock, isDailyGatedLesson, snapshotCourseUnlocks } from "../../domain/growth/learningCards";
import { useAppState } from "../../state/appState";
import { listLessons } from "../../state/courses/courseLists";
import { useOutlasting } from "../../ui/motion/useOutlasting";
import { BackLink } from "../../ui/navigation/BackLink";
import { Page } from "../../ui/primitives/Page";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { ClosedLesson } from "../growth/ClosedLesson";
import { StreakProtectionBelow } from "../growth/StreakProtection";
import { ReachedPages } from "./ReachedPages";
import { useLearningCards } from "../growth/useLearningCards";

type LessonDailyGateProps = {
  lesson: Lesson;
  /** It was open before, as this device knows: then a lost connection doesn't close it. */
  isBegun?: boolean;
  children: ReactNode;
};

/** Published courses open one lesson a day. Others go straight through. */
export function LessonDailyGate({ lesson, isBegun = false, children }: LessonDailyGateProps) {
  const { accountStorageKey, accountEpoch } = useAppState();
  if (!isDailyGatedLesson(lesson)) return children;
  return (
    <LessonDailyGateView
      key={JSON.stringify([accountStorageKey, accountEpoch, lesson.id])}
      lesson={lesson}
      isBegun={isBegun}
    >
      {children}
    </LessonDailyGateView>
  );
}

/** Once a lesson is open, it stays so until the learner's account says otherwise: a lost connection interrupts nobody. */
function LessonDailyGateView({ lesson, isBegun, children }: LessonDailyGateProps) {
  const { courseId } = lesson;
  const { initializeLearningCourse, completedLessonIds, lessonProgress } = useAppState();
  useEffect(() => void initializeLearningCourse(courseId), [initializeLearningCourse, courseId]);
  const cards = useLearningCards(lesson);
  const record = useUnlockRecord(lesson, cards.now);
  const { owner, access, error } = cards;

  if (isBegun || (owner === null ? record.check.allowed : access?.allowed))
    return (
      <>
        {children}
        <StreakProtectionBelow cards={cards} />
      </>
    );
  const back = <BackLink fallback={learningPathOf(courseId)}>返回学习路径</BackLink>;
  if (owner !== null && !access && !error) return <LessonGateLoading back={back} />;
  const isCompleted = completedLessonIds.includes(lesson.id);
  const position = entryOf(lessonProgress, lesson.id);
  if (owner !== null && (isCompleted || (!access && position)))
    return <ReachedPages lesson={lesson} position={isCompleted ? "end" : position} cards={cards} back={back} />;
  return <ClosedLesson lesson={lesson} record={record} cards={cards} back={back} />;
}

/** What the device's own record says about the lesson. It decides for guests. */
function useUnlockRecord(lesson: Lesson, now: number) {
  const { learningCards, completedLessonIds, lessonProgress } = useAppState();
  const course = listLessons().filter(({ courseId }) => courseId === lesson.courseId);
  const record = snapshotCourseUnlocks(learningCards, course, completedLessonIds, Object.keys(lessonProgress), now);
  return { record, check: checkLessonUnlock(record, lesson, completedLessonIds, now) };
}

/** Most answers come before anybody would have read that something is loading. */
function LessonGateLoading({ back }: { back: ReactNode }) {
  const translate = useInterfaceText();
  const isLate = useOutlasting(true, 250);
  return (
    <Page width="lesson">
      {isLate && back}
      <p role="status" className={isLate ? "secondary" : "visually-hidden"}>
        {translate("正在打开课程…")}
      </p>
    </Page>
  );
}
