import { memo, useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useLocation, useNavigate } from "react-router";
import type { CompleteLesson } from "../../../domain/course/lesson";
import { normalizeQuizAttempts } from "../../../domain/course/lessonAnswers";
import { listLessonChapters } from "../../../domain/course/lessonFlow";
import { lessonVisit } from "../../../domain/course/lessonStart";
import { lessonReturnPath } from "../../../domain/course/lessonWays";
import { useAppState } from "../../../state/appState";
import { listPublishedCourses } from "../../../state/courses/courseLists";
import { useStudyTimeScope } from "../../../state/sideStores/useStudyTimeScope";
import { useStepBack } from "../../../ui/device/useStepBack";
import { useFeedbackTrigger } from "../../../ui/feedback/useFeedbackTrigger";
import { BackButton } from "../../../ui/navigation/BackButton";
import { useBackNavigation } from "../../../ui/navigation/useBackNavigation";
import { useFiguresAhead } from "../demonstrations/LessonVisualization";
import { CompletionScreen } from "./CompletionScreen";
import { ExitDialog } from "./ExitDialog";
import { LessonStudy } from "./lessonStudy";
import { StudyNotices } from "./StudyNotices";
import { StudyScreen } from "./StudyScreen";
import { trackStudyTime } from "./trackStudyTime";
import { useLeaving } from "./useLeaving";
import "./LessonPlayer.css";

type LessonPlayerProps = {
  lesson: CompleteLesson;
  /** When only a part of the lesson is open. */
  chapterId: string | null;
};

/**
 * A lesson from the learner's place in it to its completion. Everything here lives as long as one visit. The sync behind each
 * answer is no reason to draw it again.
 */
export const LessonPlayer = memo(function LessonPlayer({ lesson, chapterId }: LessonPlayerProps) {
  const records = useAppState();
  const scope = useStudyTimeScope();
  const location = useLocation();
  const navigate = useNavigate();
  const visit = lessonVisit(location.state) ?? {};
  const [study] = useState(() => {
    const chapter = listLessonChapters(lesson).find(({ id }) => id === chapterId);
    return new LessonStudy(lesson, chapter, scope && { ...scope, lesson: lesson.id }, records, visit);
  });
  const { isReviewing } = useSyncExternalStore(study.subscribe, study.get);
  const { isCompleted, isBehind } = study;
  const { quizAttempts } = records;
  const attempts = useMemo(
    () => normalizeQuizAttempts(quizAttempts, [lesson])[lesson.id] ?? {},
    [quizAttempts, lesson],
  );

  const back = useBackNavigation(
    lessonReturnPath(lesson, listPublishedCourses()),
    lesson.isIndependentPractice ? "返回练习目录" : "返回课程",
  );
  const leaving = useLeaving(study, back.go);
  const arm = useFeedbackTrigger(lesson.id);

  useEffect(() => void study.open(), [study]);
  useFiguresAhead(lesson);

  const isStudied = !isBehind && (!isCompleted || isReviewing);
  useEffect(() => (isStudied ? trackStudyTime(scope, lesson.id) : undefined), [isStudied, scope, lesson.id]);

  const endReview = () => {
    if (study.chapter || (visit.review && back.hasSource)) back.go();
    else study.endReview();
  };
  const exit = () => {
    if (isReviewing || isBehind) endReview();
    else if (isCompleted) back.go();
    else leaving.ask();
  };
  useStepBack("tarnel:request-lesson-exit", exit);

  const goOn = async () => {
    const fire = arm(study.isAtEnd);
    const leaveChapter = leaving.prepare("小节已保存，离开请求已变化。请确认当前要前往的页面。");
    const advance = await study.goOn();
    if (advance === "step") fire("selection");
    else if (advance === "completed") fire("complete");
    else if (advance === "chapterEnd") leaveChapter();
    else if (advance === "reviewEnd") endReview();
    else if (advance !== "nowhere") {
      const state = { ...location.state, ...advance };
      void navigate(`/lesson/${encodeURIComponent(lesson.id)}`, { replace: true, state });
    }
  };

  if (isCompleted && !isReviewing && !isBehind)
    return <CompletionScreen study={study} backLabel={back.label} onBack={back.go} />;
  return (
    <>
      <StudyScreen
        study={study}
        attempts={attempts}
        arm={arm}
        backControl={<BackButton onClick={exit}>{isReviewing || isBehind ? "结束复习" : back.label}</BackButton>}
        notices={<StudyNotices study={study} />}
        onContinue={goOn}
      />
      {leaving.isAsked && <ExitDialog study={study.get()} leaving={leaving} />}
    </>
  );
});
